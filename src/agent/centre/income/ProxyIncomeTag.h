#pragma once

// The agent's income of today, yesterday and all time, each by its sources.

#include "agent/centre/AgentTab.h"
#include "engine/Attempt.h"
#include "services/activity/referral/ReferralCentre.h"
#include "ui/lists/UnitGroup.h"
#include "ui/loading/PageFigures.h"

class ProxyIncomeType : public UIComponent {
 public:
  Part<TextItem> TypeName{this, "TypeName"};
  Part<TextItem> TypeAmount{this, "TypeAmount"};

  // Fills the block. Figures that the server leaves out have no row.
  void SetData(const PoxyIncomeOverviewDetailData& income, const QString& name, bool isFirst);

 private:
  Property<bool> isFirst_{this, "leads"};
  Property<QVariantList> sources_{this, "sources"};
  Property<QVariantList> counts_{this, "counts"};
};

class ProxyIncomeTag : public AgentTab {
 public:
  UnitGroup<ProxyIncomeType> IncomeTypes{this, "IncomeTypeTemplate"};
  Part<ButtonItem> RetryBtn{this, "ReloadButton"};

  AgentTagType TagType() const override { return AgentTagType::Income; }
  void OnSelect() override { Run(LoadData()); }
  void OnReturn() override {
    Forget("the agent's income", Attempt("the agent's income", [this] { return LoadData(); }));
  }

 protected:
  void OnCreate() override {
    OnTap(RetryBtn, &ProxyIncomeTag::LoadData);
    figures_.RenewBy([this] { Run(LoadData()); });
  }

 private:
  Task<> LoadData();

  PageFigures figures_{this};
};
