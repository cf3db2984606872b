#include "wallet/deposit/DepositExternalWallet.h"

#include "data/PlayerInformation.h"
#include "services/wallet/Amounts.h"
#include "shell/lobby/LobbyScene.h"
#include "wallet/payment/OutsideWallet.h"

REGISTER_COMPONENT(DepositExternalWallet);

namespace {

const QString kWalletUse = QStringLiteral("DEPOSIT");

using OutsideWallet::WalletAnswer;

template <class Reply>
QString NoBalance(const Reply& reply) {
  UserNotices::ToastRefusal(reply ? reply->Message : QString());
  return {};
}

}  // namespace

void DepositExternalWallet::OnCreate() {
  GoToButton->SetCaption(TextOf("DepositAndWithdrawPurchase") + " Wunzo");
  OnTap(GoToButton, &DepositExternalWallet::OpenWalletPage);
  OnTap(RefreshButton, [this] {
    if (!isRefreshing_.Get() && LobbyScene::PassesLoginGate([] {})) Run(BalanceRefresh());
  });
  Listen(PlayerInformation::Instance().LoginStateChange, [this] {
    if (!accountId_.isEmpty()) Show(accountId_);
  });
}

void DepositExternalWallet::Show(const QString& accountId) {
  accountId_ = accountId;
  Object()->SetActive(true);
  UpdateBalance({});
  Run(BalanceRefresh());
}

void DepositExternalWallet::Hide() {
  refreshes_.Drop();
  accountId_.clear();
  balance_ = 0;
  Object()->SetActive(false);
}

Task<> DepositExternalWallet::BalanceRefresh() {
  const auto refresh = refreshes_.Begin();
  const bool canAsk = PlayerInformation::Instance().IsLogin() && !accountId_.isEmpty();
  isRefreshing_.Set(canAsk);
  if (!canAsk) co_return;
  if (const int64_t wait = nextRequestAt_ - Clock::Instance().Milliseconds(); wait > 0)
    co_await Delay(static_cast<int>(wait));
  if (!refresh.IsLatest() || !IsAlive()) co_return;

  nextRequestAt_ = Clock::Instance().Milliseconds() + kCoolDownMilliseconds;
  std::optional<QString> balance;
  try {
    balance = co_await AskForBalance(accountId_);
  } catch (const std::exception&) {
    UserNotices::ShowFailure("the outside wallet's balance", std::current_exception());
  }
  if (!refresh.IsLatest() || !IsAlive()) co_return;
  isRefreshing_.Set(false);
  if (balance) UpdateBalance(*balance);
}

Task<> DepositExternalWallet::BalanceAfterOrder() {
  UpdateBalance({});
  return BalanceRefresh();
}

Task<QString> DepositExternalWallet::AskForBalance(QString accountId) {
  const auto binding = co_await FundService::GetHobCheckEmailBinding(accountId, kWalletUse);
  const auto state = WalletAnswer(binding);
  const bool isBound = state.ShouldCallVerificationApi || state.BindingStatus;
  // The player binds his wallet on its page: that he hasn't yet is no failure.
  if (state.Success && !isBound && binding->Message.isEmpty()) co_return QString();
  if (!state.Success || !isBound) co_return NoBalance(binding);
  if (state.ShouldCallVerificationApi) {
    const auto verification = co_await FundService::GetHobInfo(accountId, kWalletUse, "verification");
    const auto verified = WalletAnswer(verification);
    if (!verified.Success || !verified.BindingStatus) co_return NoBalance(verification);
  }
  const auto reply = co_await FundService::GetHobInfo(accountId, kWalletUse, "balance");
  const auto answer = WalletAnswer(reply);
  co_return answer.Success ? answer.Balance : NoBalance(reply);
}

void DepositExternalWallet::UpdateBalance(const QString& value) {
  balance_ = Amounts::Parse(value).value_or(0);
  BalanceText->SetText(value.isEmpty() ? QStringLiteral("–") : value);
  OnBalanceRefresh.Raise();
}

Task<> DepositExternalWallet::OpenWalletPage() {
  const auto again = [this, self = shared_from_this()] {
    if (IsAlive()) Run(OpenWalletPage());
  };
  if (!LobbyScene::PassesLoginGate(again)) co_return;
  co_await OutsideWallet::OpenPage(accountId_, kWalletUse);
}
