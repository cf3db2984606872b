#pragma once

// The popup of the daily sign-in: the calendar, the milestones above it, and what today still asks for.

#include "activities/sign_in/CumulateAwardUnit.h"
#include "activities/sign_in/ReSignOffer.h"
#include "kit/activity/HideTodayToggle.h"
#include "ui/BasePopup.h"
#include "ui/lists/ScrollerEX.h"
#include "ui/lists/UnitGroup.h"
#include "ui/text/HrefText.h"
#include "ui/widgets/FillItem.h"

class PopupSignIn : public BasePopup {
 public:
  // The popup shows once the player's progress has come, and closes when there is none.
  void SetData(Action closeAction);

 protected:
  void OnCreate() override;

 private:
  Task<> Load();
  // Loads the progress anew when money has moved: what was read right after a claim may be old.
  Task<> Renew();
  void Show(const Ref<SignProcessData>& process);
  void ShowHead();
  void ShowMilestones();
  void ShowCondition();
  void ShowDays();
  void ShowDescription();

  Task<> SetSingInReward(SignType type, SignDayData day);
  void ShowAuditPromptMessage();
  Task<> ReSignCheckAsync(SignDayData day);
  Task<> SetReSignIn(ReSignOffer offer, SignDayData day);
  Task<> Collect(Task<ApiReply<SignRewardData>> request);

  void GoDeposit();
  void GoBet();

  Ref<SignProcessData> ProcessData;
  std::optional<SignDayData> dayToSign_;
  // True from a tap until all that it has asked for has come.
  bool isBusy_ = false;

  Part<TextItem> TitleText{this, "TitleText"};
  Part<TextItem> VIPText{this, "VIPText"};
  Part<TextItem> VIPBonusText{this, "VIPBonusText"};
  Part<TextItem> CumulateTotalDayText{this, "CumulateTotalDayText"};
  Part<FillItem> CumulateBar{this, "CumulateBar"};
  UnitGroup<CumulateAwardUnit> CumulateUnits{this, "CumulateTemplate"};
  Part<ScrollerEX> LoopScroller{this, "Days"};
  Part<ButtonItem> SignTodayBtn{this, "SignTodayBtn"};
  Part<HrefText> DescriptionText{this, "DescriptionText"};
  Part<HideTodayToggle> NotShowToggle{this, "NotShowToggle"};
  Property<bool> isLoaded_{this, "loaded"};
  Property<int> milestoneCount_{this, "milestones"};
  Property<int> rowCount_{this, "rows"};
  Property<QVariantList> conditions_{this, "conditions"};
};
