#pragma once

// The agent centre's first tab: the link to pass on, the player's figures, the best agents and the rules.

#include "agent/centre/AgentTab.h"
#include "kit/referral/ProxySocialMediaBtn.h"
#include "services/activity/referral/ReferralCentre.h"
#include "ui/lists/UnitGroup.h"
#include "ui/web/CanvasWebViewHost.h"

class AgentTagAll : public AgentTab {
 public:
  Part<TextItem> LinkTxt{this, "LinkTxt"};
  Part<ButtonItem> CopyBtn{this, "CopyBtn"};
  Part<ButtonItem> LinkButton{this, "LinkButton"};
  Part<ButtonItem> ViewAllBtn{this, "ViewAllBtn"};
  Part<ButtonItem> RetryBtn{this, "ReloadButton"};
  Part<QQuickItem> SharLinkBlock{this, "SharLinkBlock"};
  UnitGroup<ProxySocialMediaBtn> SocialMediaBtns{this, "SocialMediaBtnTemplate"};
  Part<TextItem> RuleText{this, "RuleText"};
  Part<TextItem> RuleTipText{this, "RuleTipText"};
  Part<CanvasWebViewHost> HostWebView{this, "WebViewHost"};

  // Once, whichever tab is selected.
  void SetData(Action actionGoToViewAll, const QString& activityId);
  AgentTagType TagType() const override { return AgentTagType::ALL; }

 protected:
  void OnEnable() override { UpdateFloatingButtons(); }
  void OnDisable() override { floatingButtonsHidden_.End(); }

 private:
  void ClickCopyUrlBtn();
  Task<> LoadFigures();
  Task<> LoadRanking();
  Task<> LoadShareButtons();
  void DrawRuleTexts();
  Task<> LoadRulesPage(QString activityId);
  void UpdateFloatingButtons();

  QString shareUrl_;
  Subscription floatingButtonsHidden_;
  Property<QString> phase_{this, "phase"};
  Property<QVariantList> income_{this, "income"};
  Property<QVariantList> referrals_{this, "referrals"};
  Property<QVariantList> ranks_{this, "ranks"};
  Property<bool> hasRulesPage_{this, "hasRulesPage"};
};
