/*
 * Shows the security state of the account and offers the steps and rewards that belong to it.
 * Reload fetches the bindings and the reward conditions together, then Draw derives every item
 * from the site, the profile, binding_ and bonusConditionData_. Later replies change one of these
 * members and draw again. Loads can overlap, so bindingLoads_ and conditions_ decide which reply
 * may still be stored. Closing the phone window or claiming a reward leads to RefreshRewards.
 */
#include "account/security/SecurityCenterWnd.h"

#include "account/BindReward.h"
#include "account/BoundAccount.h"
#include "data/AskAgain.h"
#include "data/LobbyGameListData.h"
#include "data/PlayerInformation.h"
#include "engine/Attempt.h"
#include "engine/WaitAtMost.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"
#include "ui/loading/LoadingScope.h"

REGISTER_COMPONENT(SecurityItem);
REGISTER_COMPONENT(SecurityCenterWnd);

namespace {

const Ref<PublicConfig>& CurrentSite() {
  return LobbyGameListData::Instance().SiteData;
}

const Ref<PlayerInfoData>& CurrentPlayer() {
  return PlayerInformation::Instance().PlayerData();
}

}  // namespace

void LobbyScene::OpenSecurityCenterWnd(Action closeAction) {
  ShowWnd<SecurityCenterWnd>(LobbyWindows::SecurityCenterWndAssets, std::move(closeAction));
}

void SecurityCenterWnd::OnCreate() {
  Listen(AccountList->UnitClicked, [this](SecurityCenterAccountUnit& unit) { ClickAccountUnit(unit); });
  OnTap(AccountItem->Button, [this] { return ClaimReward(TaskRewardType::WITHDRAW_ACCOUNT); });
  OnTap(PhoneArea->Button, &SecurityCenterWnd::ClickPhoneBtn);
  OnTap(EmailAddressArea->Button, [this] { return ClaimReward(TaskRewardType::EMAIL); });
  OnTap(ResetPasswordArea->Button, [this] {
    LobbyScene::Instance()->OpenSecurityCenterResetPasswordWnd(WhileHere([this] { Run(Reload()); }));
  });
  OnTap(RetryBtn, &SecurityCenterWnd::Reload);
  Listen(AskAgain(), [this] {
    // A visitor has no rewards, and asking for them would tell him to log in.
    if (PlayerInformation::Instance().IsLogin()) Run(LoadConditions());
  });
  // Rewards and accounts are read again with the profile: a reward may have been claimed in the background,
  // and an account saved whose answer was lost.
  Listen(PlayerInformation::Instance().PlayerInfoDataCallBack, [this] {
    Run(LoadConditions());
    Run(RenewAccounts());
  });
}

Task<> SecurityCenterWnd::SetData(Action closeAction) {
  BindBack(std::move(closeAction));
  return Reload();
}

Task<> SecurityCenterWnd::Reload() {
  const LoadingScope loading;
  co_await WhenAll({GetBindingDataAsync(), GetPlayerBonusConditionAsync()});
  // If the channels couldn't be had, the list is left as it is and Draw reports the failure.
  if (binding_.AccountInfoData) AccountList->SetData(*binding_.AccountInfoData, false);
  Draw();
  // Set after drawing: until then LoadConditions only stores its reply and leaves the first
  // drawing to Reload.
  isLoaded_.Set(true);
}

Task<> SecurityCenterWnd::GetBindingDataAsync() {
  // RenewAccounts counts its loads here too, so of two that overlap only the one begun last may
  // write binding_.
  const auto load = bindingLoads_.Begin();
  BindingData data = co_await BindingData::Load();
  if (load.IsLatest()) binding_ = std::move(data);
}

Task<> SecurityCenterWnd::RenewAccounts() {
  // Returning before Begin matters: a renewal during the first load would make that load outdated,
  // and its banks would be lost with it.
  if (!binding_.AccountInfoData) co_return;
  const auto load = bindingLoads_.Begin();
  const auto accounts = co_await BoundAccounts();
  // A failed renewal keeps the accounts already shown. The banks aren't touched in either case.
  if (accounts && load.IsLatest() && IsAlive()) SendEditWithdrawalAccount(accounts);
}

Task<> SecurityCenterWnd::GetPlayerBonusConditionAsync() {
  // This is no coroutine, so the old conditions are cleared during the call itself. RefreshRewards
  // relies on that when it draws before waiting, and a reward just claimed isn't offered again.
  bonusConditionData_ = nullptr;
  return WaitAtMost(kAsidePatienceMilliseconds, LoadConditions());
}

Task<> SecurityCenterWnd::LoadConditions() {
  const int question = conditions_.Ask();
  const auto conditions = co_await BindReward::Conditions();
  // The reply is checked before Take, so a failed one isn't counted as an answer, and conditions
  // that an earlier question brought stay in place.
  if (!IsAlive() || !conditions || !conditions_.Take(question)) co_return;
  bonusConditionData_ = conditions;
  if (isLoaded_.Get()) Draw();
}

Task<> SecurityCenterWnd::RefreshRewards() {
  const LoadingScope loading;
  const Task<> conditions = GetPlayerBonusConditionAsync();
  // Until the conditions are known, the window offers nothing to claim.
  Draw();
  co_await conditions;
  Draw();
}

void SecurityCenterWnd::Draw() {
  level_.Set(
      static_cast<int>(SecurityRules::LevelOf(CurrentSite(), CurrentPlayer(), binding_.AccountInfoData)));
  ShowWithdrawalAccountState();
  ShowPhoneBindState();
  ShowEmailBindState();
  ShowResetPasswordState();
}

void SecurityCenterWnd::ShowWithdrawalAccountState() {
  const auto& accounts = binding_.AccountInfoData;
  hasAccounts_.Set(SecurityRules::OffersAccounts(CurrentSite(), accounts));
  // Missing accounts are a failure only for a logged-in player on a site that offers binding. For
  // a visitor they are normal.
  haveAccountsFailed_.Set(!accounts && CurrentPlayer() && CurrentSite() && CurrentSite()->IsShowBindAccount);

  const bool isBound = HasBoundAccount(accounts);
  // The reward can be claimed once an account is bound and the task is still open. The tag below
  // is set in either case.
  const bool isDue = isBound && BindReward::IsOpen(bonusConditionData_, TaskRewardType::WITHDRAW_ACCOUNT);
  AccountItem->IsPassed.Set(isBound);
  AccountItem->Description.Set(
      TextOf(isBound ? "SecurityCenterAccountPassed" : "SecurityCenterAccountDescribe"));
  AccountItem->ButtonKey.Set(isDue ? "SecurityCenterClaimReward" : "");
  AccountItem->AwardText.Set(BindReward::Tag(bonusConditionData_, TaskRewardType::WITHDRAW_ACCOUNT));
}

void SecurityCenterWnd::ShowPhoneBindState() {
  const auto& player = CurrentPlayer();
  const ContactState phone = SecurityRules::PhoneOf(player);
  PhoneArea->Object()->SetActive(CurrentSite() && CurrentSite()->IsShowBindPhone);
  // Relies on PhoneOf not reporting a bound phone without a player. Trimming removes the blank
  // that an empty country code would leave, so "" and "123" give "123".
  PhoneArea->Description.Set(phone.IsBound ? (player->PhoneCode + ' ' + player->Phone).trimmed()
                                           : TextOf("SecurityCenterPhoneDescribe"));
  ShowContact(*PhoneArea, phone, TaskRewardType::PHONE);
}

void SecurityCenterWnd::ShowEmailBindState() {
  const bool isShown = SecurityRules::ShowsEmail(CurrentSite(), CurrentPlayer());
  EmailAddressArea->Object()->SetActive(isShown);
  // The lines below read the player without a check, so ShowsEmail has to be false when there is
  // none.
  if (!isShown) return;
  EmailAddressArea->Description.Set(CurrentPlayer()->Email);
  // The state is fixed as bound and passed, so the reward alone makes the difference for the
  // button.
  ShowContact(*EmailAddressArea, {.IsBound = true, .IsPassed = true}, TaskRewardType::EMAIL);
}

void SecurityCenterWnd::ShowContact(const SecurityItem& item, ContactState state,
                                    TaskRewardType reward) const {
  const QString tag = BindReward::Tag(bonusConditionData_, reward);
  item.IsPassed.Set(state.IsPassed);
  // HasButton is told whether there is a reward tag, so the same contact state can come with or
  // without a button. An empty key means none.
  item.ButtonKey.Set(state.HasButton(!tag.isEmpty()) ? state.ButtonKey() : "");
  item.AwardText.Set(tag);
}

void SecurityCenterWnd::ShowResetPasswordState() {
  const auto& player = CurrentPlayer();
  ResetPasswordArea->Object()->SetActive(bool(player));
  if (!player) return;
  // The item counts as passed exactly when the profile doesn't ask for the reset icon.
  ResetPasswordArea->IsPassed.Set(!player->IsShowResetIcon);
  ResetPasswordArea->Description.Set(
      TextOf(player->IsShowResetIcon ? "SecurityCenterPassword_2" : "SecurityCenterPassword_1"));
}

void SecurityCenterWnd::ClickAccountUnit(const SecurityCenterAccountUnit& unit) {
  // The form gets copies of the channel and the banks. After a save it returns all channels, which
  // replace those of this window.
  LobbyScene::Instance()->OpenSecurityCenterBindWnd(
      unit.InfoData(), binding_.BankDatas,
      WhileHere([this](const auto& data) { SendEditWithdrawalAccount(data); }));
}

void SecurityCenterWnd::SendEditWithdrawalAccount(const Ref<FundAccountInfoData>& data) {
  // The data must not be null, as it is dereferenced below. RenewAccounts checks this, and the
  // form calls back only after finding its channel in the data.
  binding_.AccountInfoData = data;
  AccountList->Update(*data);
  Draw();
}

Task<> SecurityCenterWnd::ClickPhoneBtn() {
  // A verified phone leaves only the reward to claim.
  if (SecurityRules::PhoneOf(CurrentPlayer()).IsPassed) co_return co_await ClaimReward(TaskRewardType::PHONE);
  // The window for the phone number claims the reward itself.
  LobbyScene::Instance()->OpenSecurityCenterPhoneEmailWnd(true, WhileHere([this] { Run(RefreshRewards()); }));
}

Task<> SecurityCenterWnd::ClaimReward(TaskRewardType type) {
  if (!BindReward::IsOpen(bonusConditionData_, type)) co_return;
  // The conditions are read again after a failed claim too, so that the buttons follow what the
  // server now says.
  const bool isPaid = co_await BindReward::Claim(type);
  // After a payment a failure of the refresh isn't told, because the popup with the reward is in front.
  co_await (isPaid ? Quietly([this] { return RefreshRewards(); }) : RefreshRewards());
}
