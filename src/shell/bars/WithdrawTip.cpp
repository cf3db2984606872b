/*
 * Decides whether the bubble is due, fills it from the two amounts its caller passes in, and leads
 * a tap on to a page. The short form hides itself by the timer end_, the long form has none, and
 * both are filled by Show.
 */
#include "shell/bars/WithdrawTip.h"

#include "data/PlayerInformation.h"
#include "data/activity/ActivityData.h"
#include "shell/lobby/LobbyScene.h"
#include "ui/text/Money.h"

REGISTER_COMPONENT(WithdrawTip);

namespace {

constexpr int kShownMilliseconds = 5000;

}  // namespace

void WithdrawTip::OnCreate() {
  OnTap(ClickButton, &WithdrawTip::LeadOn);
  Listen(PlayerInformation::Instance().EnterPlayGameWndCallBack, [this] { isShowBubble_ = true; });
}

void WithdrawTip::SetBubble(const Decimal& balance, const Decimal& canWithdrawAmount) {
  const auto& player = PlayerInformation::Instance().PlayerData();
  if (balance <= 0 || !player) return Hide();
  // A player already served needs both the flag, which entering a game sets, and enough to
  // withdraw: of 100, an amount of 50 passes and 49 doesn't. A refusal leaves the flag set for the
  // next call.
  if (player->Uid == userId_ && !(isShowBubble_ && canWithdrawAmount * 2 >= balance)) return;

  isShowBubble_ = false;
  userId_ = player->Uid;
  Show("WithdrawTipShortRemind", balance, canWithdrawAmount);
  end_ = Clock::Instance().After(kShownMilliseconds, [this] { Hide(); });
}

void WithdrawTip::SetData(const Decimal& balance, const Decimal& canWithdrawAmount) {
  // Otherwise the timer of an earlier short form would hide the long one.
  end_.Cancel();
  if (balance <= 0) return Hide();
  Show("WithdrawTipLongRemind", balance, canWithdrawAmount);
  ProgressBar->setVisible(canWithdrawAmount > 0);
}

void WithdrawTip::Show(const char* remindKey, const Decimal& balance, const Decimal& canWithdrawAmount) {
  RemindText->SetText(TextOf(remindKey, {{"Percent", Money::Percent(canWithdrawAmount, balance)}}));
  ProgressText->SetText(Money::Figure(canWithdrawAmount) + " / " + Money::Figure(balance));
  ProgressBar->SetFill(canWithdrawAmount, balance);
  Object()->SetActive(true);
}

Task<> WithdrawTip::LeadOn() {
  const auto status = co_await ActivityData::Instance().UserActivityStatusAsync();
  // Without a status the bubble stays open and can be tapped again.
  if (!status) co_return;
  Hide();
  status->HasRecharge ? LobbyScene::Instance()->OpenWithdrawWnd() : LobbyScene::Instance()->OpenDepositWnd();
}
