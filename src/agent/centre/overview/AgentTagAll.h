#pragma once

// The agent centre's first tab: the link to pass on, the player's figures, the best agents and the rules.

#include "agent/centre/AgentTab.h"
#include "services/activity/referral/ReferralCentre.h"
#include "ui/loading/PageFigures.h"
#include "ui/web/CanvasWebViewHost.h"

class AgentTagAll : public AgentTab {
 public:
  Part<ButtonItem> LinkButton{this, "LinkButton"};
  Part<ButtonItem> ViewAllBtn{this, "ViewAllBtn"};
  PartList<ButtonItem> RetryBtns{this, "ReloadButton"};
  Part<TextItem> RuleText{this, "RuleText"};
  Part<TextItem> RuleTipText{this, "RuleTipText"};
  Part<CanvasWebViewHost> HostWebView{this, "WebViewHost"};

  // Sets the tab up and loads it. Called once, whichever tab is selected.
  void SetData(Action actionGoToViewAll, const QString& activityId);
  AgentTagType TagType() const override { return AgentTagType::ALL; }

 protected:
  void OnEnable() override { UpdateFloatingButtons(); }
  void OnDisable() override { floatingButtonsHidden_.End(); }

 private:
  Task<> LoadFigures();
  Task<> LoadRanking();
  void DrawRuleTexts();
  Task<> LoadRulesPage(QString activityId);
  void UpdateFloatingButtons();

  Subscription floatingButtonsHidden_;
  PageFigures figures_{this};
  Property<QVariantList> income_{this, "income"};
  Property<QVariantList> referrals_{this, "referrals"};
  Property<QString> rankPhase_{this, "rankPhase"};
  Property<QVariantList> ranks_{this, "ranks"};
  Property<bool> hasRulesPage_{this, "hasRulesPage"};
};
