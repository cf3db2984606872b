/*
 * Finds out whether the player's outside wallet is bound and keeps that state for the page. Show,
 * and the return from the wallet's page, start UpdateHobInfo, which marks the state as being
 * checked, waits if it must, and lets AskForBinding question the server. The latest refresh alone
 * may report its answer, and UpdateState passes each change on through Changed.
 */
#include "wallet/withdraw/WithdrawalHOBMode.h"

#include <QGuiApplication>

#include "core/common/ServerWords.h"
#include "engine/Guard.h"
#include "wallet/payment/OutsideWallet.h"

REGISTER_COMPONENT(WithdrawalHOBMode);

namespace {

const QString kWalletRoad = QStringLiteral("WITHDRAW");
// The wallet mustn't be asked often: a question within the cool-down of the last one waits for the pause.
constexpr int kWalletCoolDownMilliseconds = 5000;
constexpr int kWalletPauseMilliseconds = 3000;

using OutsideWallet::WalletAnswer;

template <class Reply>
void TellMessage(const Reply& reply) {
  if (reply) UserNotices::Toast(reply->Message);
}

}  // namespace

void WithdrawalHOBMode::OnCreate() {
  OnTap(ViewButton, &WithdrawalHOBMode::OpenWalletPage);
  OnTap(BindButton, &WithdrawalHOBMode::OpenWalletPage);
  // Object() is the connection's context, so Qt drops the connection when that object is
  // destroyed. The exchange clears the flag as it reads it, so one opened page leads to one new
  // question, however often the player switches apps afterwards.
  QObject::connect(
      qGuiApp, &QGuiApplication::applicationStateChanged, Object(), [this](Qt::ApplicationState state) {
        if (state == Qt::ApplicationActive && IsAlive() && std::exchange(isUpdateHobInfo_, false))
          Run(UpdateHobInfo(0));
      });
}

void WithdrawalHOBMode::Show(const WithdrawChannel& channel) {
  Object()->SetActive(true);
  NameText->SetText(channel.MonetaryInfo.ChannelName);
  BOHIcon->Load(channel.IconUrl());
  // If the last question was 2000 ms ago, this one waits 3000 ms. From 5000 ms on, or when none
  // was asked yet, it goes out at once.
  const bool isTooSoon =
      lastAPITime_ && Clock::Instance().Milliseconds() - *lastAPITime_ < kWalletCoolDownMilliseconds;
  Run(UpdateHobInfo(isTooSoon ? kWalletPauseMilliseconds : 0));
}

void WithdrawalHOBMode::Hide() {
  // Without this, an answer still on its way would change the state and raise Changed for a wallet
  // that is no longer shown.
  refreshes_.Drop();
  isUpdateHobInfo_ = false;
  Object()->SetActive(false);
}

Task<> WithdrawalHOBMode::UpdateHobInfo(int waitMilliseconds) {
  const auto refresh = refreshes_.Begin();
  UpdateState(false, true);
  if (waitMilliseconds > 0) co_await Delay(waitMilliseconds);
  // Checked before the time is noted, so a refresh that was replaced during its pause neither asks
  // the wallet nor starts a new cool-down.
  if (!refresh.IsLatest() || !IsAlive()) co_return;

  lastAPITime_ = Clock::Instance().Milliseconds();
  bool isBind = false;
  try {
    isBind = co_await AskForBinding();
  } catch (const std::exception&) {
    LogError("the outside wallet's binding", std::current_exception());
    UserNotices::ToastRefusal({});
  }
  if (refresh.IsLatest()) UpdateState(isBind, false);
}

Task<bool> WithdrawalHOBMode::AskForBinding() {
  const auto account = co_await FundService::GetHobWithdrawAccount();
  // Kept beyond this call, because OpenWalletPage needs it. A failed request empties it, so no
  // earlier account's id lingers.
  accountId_ = account && account->IsSuccess() && account->Data ? account->Data->Id : QString();
  if (accountId_.isEmpty()) {
    TellMessage(account);
    co_return false;
  }

  const auto check = co_await FundService::GetHobCheckEmailBinding(accountId_, kWalletRoad);
  const auto state = WalletAnswer(check);
  const bool isBind = state.Success && state.BindingStatus;
  if (!state.Success || !state.ShouldCallVerificationApi) {
    // A wallet that isn't bound yet is no failure.
    if (!isBind)
      state.Success ? UserNotices::Toast(ServerWords::ForPlayer(check->Message)) : TellMessage(check);
    co_return isBind;
  }

  // This second check can turn an unbound answer into a bound one, but not the reverse: if it
  // fails, its message is shown and the first check's answer stands.
  const auto verification = co_await FundService::GetHobInfo(accountId_, kWalletRoad, "verification");
  const auto verified = WalletAnswer(verification);
  if (verified.Success && verified.BindingStatus) co_return true;
  TellMessage(verification);
  co_return isBind;
}

void WithdrawalHOBMode::UpdateState(bool isBind, bool isChecking) {
  // Both values are set before the event, so a listener that calls IsBind gets the new state.
  isBind_.Set(isBind);
  isChecking_.Set(isChecking);
  Changed.Raise();
}

Task<> WithdrawalHOBMode::OpenWalletPage() {
  const bool isOpened = co_await OutsideWallet::OpenPage(accountId_, kWalletRoad);
  // Or-ing keeps an earlier opening on record when a further try fails.
  isUpdateHobInfo_ |= isOpened;
}
