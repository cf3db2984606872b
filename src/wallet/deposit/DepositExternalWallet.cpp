/*
 * Keeps the shown balance in step with the outside wallet. Show, a refresh tap, a change of login,
 * an order and the return from the wallet's page all lead to BalanceRefresh. It spaces out the
 * requests, lets AskForBalance do the calls and passes the answer to UpdateBalance, which raises
 * OnBalanceRefresh. Each refresh checks after its waits that it is still the latest.
 */
#include "wallet/deposit/DepositExternalWallet.h"

#include <QGuiApplication>

#include "core/common/ServerWords.h"
#include "data/PlayerInformation.h"
#include "services/wallet/Amounts.h"
#include "shell/lobby/LobbyScene.h"
#include "wallet/payment/OutsideWallet.h"

REGISTER_COMPONENT(DepositExternalWallet);

namespace {

const QString kWalletUse = QStringLiteral("DEPOSIT");

using OutsideWallet::WalletAnswer;

// Shows the refusal and returns the empty text that stands for an unknown balance.
template <class Reply>
QString NoBalance(const Reply& reply) {
  UserNotices::ToastRefusal(reply ? reply->Message : QString());
  return {};
}

}  // namespace

void DepositExternalWallet::OnCreate() {
  OnTap(GoToButton, &DepositExternalWallet::OpenWalletPage);
  OnTap(RefreshButton, [this] {
    // The gate gets an empty action because a login reaches the listener below, which shows the
    // account anew.
    if (!isRefreshing_.Get() && LobbyScene::PassesLoginGate([] {})) Run(BalanceRefresh());
  });
  Listen(PlayerInformation::Instance().LoginStateChange, [this] {
    if (!accountId_.isEmpty()) Show(accountId_);
  });
  QObject::connect(qGuiApp, &QGuiApplication::applicationStateChanged, Object(),
                   [this](Qt::ApplicationState state) {
                     // The exchange comes last, so the flag is used up only by a real return, and
                     // one return asks once.
                     if (state == Qt::ApplicationActive && IsAlive() && std::exchange(isAway_, false))
                       Run(BalanceRefresh());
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
  // A request at 10,000 ms sets the next to 15,000, so a refresh at 12,000 waits 3,000 ms.
  if (const int64_t wait = nextRequestAt_ - Clock::Instance().Milliseconds(); wait > 0)
    co_await Delay(static_cast<int>(wait));
  // A refresh overtaken during the wait ends before it sends a request or moves the cool-down.
  if (!refresh.IsLatest() || !IsAlive()) co_return;

  nextRequestAt_ = Clock::Instance().Milliseconds() + kCoolDownMilliseconds;
  std::optional<Answer> answer;
  try {
    answer = co_await AskForBalance(accountId_);
  } catch (const std::exception&) {
    UserNotices::ShowFailure("the outside wallet's balance", std::current_exception());
  }
  // An overtaken refresh must not switch off the refreshing flag, which now belongs to the newer
  // one.
  if (!refresh.IsLatest() || !IsAlive()) co_return;
  isRefreshing_.Set(false);
  // A refusal also counts as an answer, with an empty balance, and so clears the old one; only an
  // exception leaves it.
  if (answer) UpdateBalance(*answer);
}

Task<> DepositExternalWallet::BalanceAfterOrder() {
  UpdateBalance({});
  return BalanceRefresh();
}

// Takes the account by value, as accountId_ may change while the calls are under way.
Task<DepositExternalWallet::Answer> DepositExternalWallet::AskForBalance(QString accountId) {
  const auto binding = co_await FundService::GetHobCheckEmailBinding(accountId, kWalletUse);
  const auto state = WalletAnswer(binding);
  // A wallet that still needs verification counts as bound here; the reply to that call then
  // decides.
  const bool isBound = state.ShouldCallVerificationApi || state.BindingStatus;
  // The player binds his wallet on its page: that he hasn't yet is no failure.
  if (state.Success && !isBound) {
    if (const QString words = ServerWords::ForPlayer(binding->Message); !words.isEmpty())
      UserNotices::ToastRefusal(words);
    co_return Answer{.IsLinked = false};
  }
  if (!state.Success) co_return Answer{NoBalance(binding)};
  if (state.ShouldCallVerificationApi) {
    const auto verification = co_await FundService::GetHobInfo(accountId, kWalletUse, "verification");
    const auto verified = WalletAnswer(verification);
    if (!verified.Success || !verified.BindingStatus) co_return Answer{NoBalance(verification)};
  }
  const auto reply = co_await FundService::GetHobInfo(accountId, kWalletUse, "balance");
  const auto answer = WalletAnswer(reply);
  co_return Answer{answer.Success ? answer.Balance : NoBalance(reply)};
}

void DepositExternalWallet::UpdateBalance(const Answer& answer) {
  // Text that can't be parsed counts as 0 but is still shown as it came; an empty one shows a
  // dash.
  balance_ = Amounts::Parse(answer.Balance).value_or(0);
  BalanceText->SetText(answer.Balance.isEmpty() ? QStringLiteral("–") : answer.Balance);
  isLinked_.Set(answer.IsLinked);
  GoToButton->SetCaption(answer.IsLinked ? TextOf("DepositAndWithdrawPurchase") + " Wunzo"
                                         : TextOf("WithdrawBindAccount"));
  OnBalanceRefresh.Raise();
}

Task<> DepositExternalWallet::OpenWalletPage() {
  if (!LobbyScene::PassesLoginGate(*this, [this] { Run(OpenWalletPage()); })) co_return;
  const bool isOpened = co_await OutsideWallet::OpenPage(accountId_, kWalletUse);
  // A failed second opening must not erase the flag of an earlier one that succeeded.
  isAway_ |= isOpened;
}
