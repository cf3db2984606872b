#pragma once

// The security centre: it shows how well the account is secured, leads to what is missing, and pays the
// rewards for it.

#include "account/security/BindingData.h"
#include "account/security/SecurityItem.h"
#include "account/security/SecurityRules.h"
#include "account/security/WithdrawalAccountList.h"
#include "engine/AnswerOrder.h"
#include "engine/LatestCall.h"
#include "services/activity/welcome/PlayerBonus.h"
#include "ui/BaseCanvasWnd.h"

class SecurityCenterWnd : public BaseCanvasWnd {
 public:
  Part<SecurityItem> AccountItem{this, "AccountItem"};
  Part<WithdrawalAccountList> AccountList{this, "AccountList"};
  Part<SecurityItem> PhoneArea{this, "PhoneArea"};
  Part<SecurityItem> EmailAddressArea{this, "EmailAddressArea"};
  Part<SecurityItem> ResetPasswordArea{this, "ResetPasswordArea"};
  Part<ButtonItem> RetryBtn{this, "ReloadButton"};

  Task<> SetData(Action closeAction);

 protected:
  void OnCreate() override;

 private:
  Task<> Reload();
  Task<> GetBindingDataAsync();
  Task<> RenewAccounts();
  // Reads which rewards are open. Waits only a while for the reply, and draws one that comes later.
  Task<> GetPlayerBonusConditionAsync();
  Task<> LoadConditions();
  Task<> RefreshRewards();

  void Draw();
  void ShowWithdrawalAccountState();
  void ShowPhoneBindState();
  void ShowEmailBindState();
  void ShowContact(const SecurityItem& item, ContactState state, TaskRewardType reward) const;
  void ShowResetPasswordState();

  void ClickAccountUnit(const SecurityCenterAccountUnit& unit);
  void SendEditWithdrawalAccount(const Ref<FundAccountInfoData>& data);
  Task<> ClickPhoneBtn();
  Task<> ClaimReward(TaskRewardType type);

  BindingData binding_;
  Ref<PlayerBonusConditionData> bonusConditionData_;
  LatestCall bindingLoads_;
  AnswerOrder conditions_;
  Property<bool> isLoaded_{this, "loaded"};
  Property<int> level_{this, "level"};
  Property<bool> hasAccounts_{this, "hasAccounts"};
  Property<bool> haveAccountsFailed_{this, "accountsFailed"};
};
