#pragma once

// The prize list: every line at once, each with the way to where its prize has gone.

#include "engine/scene/Scene.h"
#include "kit/rewards/RewardIcon.h"
#include "ui/BasePopup.h"
#include "ui/art/CountUpItem.h"

class PopActivityMultipleAward : public BasePopup {
 public:
  Part<TextItem> Title{this, "RewardTitle"};
  // Of several sums of money.
  Part<CountUpItem> TotalAmount{this, "TotalAmount"};
  Part<TextItem> TermsText{this, "TermsText"};
  Part<ButtonItem> InstructionsBtn{this, "SharedInstructionsBtn"};
  Part<QQuickItem> AwardUnitRect{this, "AwardUnitRect"};
  Part<TemplateItem> UnitTemplate{this, "UnitTemplate"};
  Part<ButtonItem> ConfirmBtn{this, "ConfirmBtn"};
  Part<ButtonItem> GoToBtn{this, "GoToBtn"};
  Part<ButtonItem> ViewBtn{this, "ViewBtn"};

  // Without lines it closes at once. The confirm action runs only on the way to the VIP wheel.
  void SetData(std::vector<ActivityBonusData> lines, Action confirmAction, Action closeAction);

  // For the rows.
  bool Participate = false;  // the site has a VIP wheel
  bool IsRecommendCoinActive = false;
  void FollowAward(const ActivityBonusData& line);
  void ViewWhereItWent();

 private:
  Task<> Draw(std::vector<ActivityBonusData> lines);
  Task<> ReadWhatToOffer();
  void ShowOnly(const ActivityBonusData& line);
  void ShowSeveral(const std::vector<ActivityBonusData>& lines);

  Action confirmAction_;
  Property<bool> isReady_{this, "ready"};
  Property<bool> celebrates_{this, "celebrates"};
  Property<bool> isFrozen_{this, "frozen"};
};
