/*
 * Holds the state of a page that is redrawn from the server after each step the player takes. Draw
 * fills the members and properties, and the taps read them later, so they describe the last detail
 * that had a config. The account list and its form have a life of their own: they load separately
 * and the form may outlast a redraw.
 */
#pragma once

// The window of the newbie bonus: three quests, and the reward for finishing them.

#include "account/security/BindingData.h"
#include "account/security/SecurityCenterBind.h"
#include "account/security/WithdrawalAccountList.h"
#include "engine/scene/Scene.h"
#include "kit/activity/ActivityPageWnd.h"
#include "kit/activity/RewardHero.h"
#include "services/rewards/ActivityBonus.h"

class RookieWnd : public ActivityPageWnd {
 public:
  Part<ButtonItem> RegisterBtn{this, "RegisterBtn"};
  Part<ButtonItem> VerifyPhoneBtn{this, "VerifyPhoneBtn"};
  Part<ButtonItem> LoginBtn{this, "LoginBtn"};
  Part<ButtonItem> ClaimRewardBtn{this, "ClaimRewardBtn"};
  Part<ButtonItem> ReloadChannelsBtn{this, "ReloadChannelsButton"};
  RewardHero Hero{this};
  Part<TextItem> EventInstructions{this, "EventInstructions"};
  Part<TextItem> FinalInterpretation{this, "FinalInterpretation"};
  Part<TextItem> RewardTitleTip{this, "RewardTitleTip"};
  Part<TextItem> RewardTip{this, "RewardTip"};
  Part<ButtonItem> ViewBonusBtn{this, "ViewBonusBtn"};
  Part<PictureSlot> RechargedImage{this, "RechargedImage"};
  Part<WithdrawalAccountList> AccountList{this, "AccountList"};
  // Whether the quest of logging in on the app can be done in this build; the template says.
  Property<bool> IsSupport{this, "isSupport"};

 protected:
  void OnCreate() override;
  Task<> Draw(Ref<ActivityDetailData> detail) override;
  QString DescriptionOf(const ActivityDetailData& detail) const override;

 private:
  void ShowResult(PlayerApplicationStatus status);
  void ShowTexts(const RookieConfig& config);
  Task<> ShowWithdrawalAccount(bool isWanted);
  void ClickAccountUnit(const SecurityCenterAccountUnit& unit);
  // The pointer alone isn't enough: a form can be destroyed by others while it is still held here.
  bool IsFormOpen() const { return securityCenterBind_ && securityCenterBind_->IsAlive(); }
  void CloseForm();
  Task<> ClickClaimRewardBtn();

  // Null until the first Draw with a config. Claiming dereferences it, so the claim button may
  // show only after that.
  Ref<ActivityDetailData> detailData_;
  Decimal bonus_;
  ActivityBonusData paid_;  // the bonus with the place where it lies
  std::vector<BankListData> bankDatas_;
  // Tells an overtaken load of the account list from the newest one.
  LatestCall channelLoads_;
  Part<TemplateItem> formTemplate_{this, "FormTemplate"};
  std::shared_ptr<SecurityCenterBind> securityCenterBind_;
  // "none", "quests", "due" or "result"
  Property<QString> panel_{this, "panel"};
  // "shown", "none" or "failed"; ShowWithdrawalAccount also reads it back to learn whether a list
  // is on show.
  Property<QString> channels_{this, "channels"};
  Property<bool> isLogin_{this, "loggedIn"};
  Property<bool> needsPhone_{this, "needsPhone"};
  Property<bool> taskPass1_{this, "taskPass1"};
  Property<bool> taskPass2_{this, "taskPass2"};
  Property<bool> taskPass3_{this, "taskPass3"};
  // True for a bonus that was applied, false for the other results.
  Property<bool> isGranted_{this, "granted"};
  Property<QStringList> questNames_{this, "questNames"};
  Property<QStringList> activityTips_{this, "activityTips"};
};
