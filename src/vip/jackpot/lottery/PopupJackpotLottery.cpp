/*
 * Lets the player put a stake on one pool's draw. SetData fills the popup and sets the first
 * stake, typing replaces it through SetStake, and the submit button sends whatever SetStake kept
 * last. The balance and the pool's id are copied at opening, so a stake is checked against the
 * balance of that moment. A refusal leaves the popup open, while a stake that went through runs
 * the success action and closes it.
 */
#include "vip/jackpot/lottery/PopupJackpotLottery.h"

#include "app/UIGlobal.h"
#include "services/jackpot/JackpotService.h"
#include "shell/popups/DialogManager.h"
#include "ui/text/Money.h"
#include "vip/jackpot/CoinEntry.h"
#include "vip/jackpot/HasSpent.h"

REGISTER_COMPONENT(PopupJackpotLottery);

void DialogManager::ShowPopupJackpotLottery(const Decimal& availableCurrency, const QString& currencyName,
                                            const JackpotLotteryPool& pool, Action successAction,
                                            Action closeAction) {
  Show<PopupJackpotLottery>(PopupJackpotLotteryAssetsName, std::move(closeAction), availableCurrency,
                            currencyName, pool, std::move(successAction));
}

void PopupJackpotLottery::OnCreate() {
  CoinEntry::Prepare(*JoinCurrencyInput);
  Listen(JoinCurrencyInput->ValueChanged,
         [this](const QString&) { SetStake(CoinEntry::Take(*JoinCurrencyInput, availableCurrency_)); });
  OnTap(SubmitButton, &PopupJackpotLottery::ClickSubmitButton);
}

void PopupJackpotLottery::SetData(const Decimal& availableCurrency, const QString& currencyName,
                                  const JackpotLotteryPool& pool, Action successAction, Action closeAction) {
  // Bound before the limit is checked, so that the early Close below already has its close action.
  BindClose(std::move(closeAction), Background::Stays);
  if (pool.HasDrawLimit && pool.DrawLimitLeft <= 0) {
    Close();
    return UIGlobal::DialogManager().ShowPopPrompt(
        {.Content = TextOf("JackpotLotteryLimitRemind"), .ShowCloseBtn = true});
  }
  successAction_ = std::move(successAction);
  // Must be stored before SetStake runs at the end, because SetStake compares the stake with it.
  availableCurrency_ = availableCurrency;
  infoId_ = pool.InfoId;
  const QString coins = TextOf("CurrencyCoins", {{"Currency", currencyName}});
  AvaliableCurrencyText->SetText(Money::Figure(availableCurrency) + ' ' + coins);
  JoinCurrencyInput->SetPlaceholder(TextOf("JackpotLotteryJoinPlaceholder", {{"Currency", coins}}));
  // A limit above 0 is the stake itself: with 50 the popup opens with 50 ready to submit. With 0
  // the last line sets a stake of 0, and the button stays off until an amount is typed.
  isFixed_.Set(pool.ParticipantAmountLimit > 0);
  FixedCurrencyText->SetText(Money::Figure(pool.ParticipantAmountLimit) + ' ' + coins);
  RemindText->SetText(pool.HasDrawLimit
                          ? TextOf("JackpotLotteryJoinLimitRemind", {{"Times", pool.DrawLimitLeft.Trimmed()}})
                          : TextOf("JackpotLotteryJoinRemind"));
  SetStake(pool.ParticipantAmountLimit);
}

// Keeps the stake and allows submitting only above 0 and up to the balance: with a balance of 100,
// a stake of 100 passes, while 0 and 100.01 don't.
void PopupJackpotLottery::SetStake(const Decimal& stake) {
  submitCurrency_ = stake;
  SubmitButton->SetInteractable(stake > 0 && stake <= availableCurrency_);
}

Task<> PopupJackpotLottery::ClickSubmitButton() {
  // Made before the request, so that the check after the wait concerns the player who sent the
  // stake.
  const PlayerSession::Owner player;
  const auto answer =
      co_await AnswerOf("joining a draw", JackpotService::ApplyLottery(infoId_, submitCurrency_));
  // After a logout somebody else may be reading the screen.
  if (player.Now() != PlayerSession::Presence::Here) co_return Close();
  // A refusal comes either in the answer itself or in the Data of an answer that succeeded. The
  // toast takes its message from the level that refused. A missing answer is no refusal and goes
  // on to HasSpent.
  const bool isDenied = answer && answer->Data && !answer->Data->IsSuccess;
  if (answer && (isDenied || !answer->IsSuccess())) {
    UserNotices::ToastReason(answer->IsSuccess() ? answer->Data->Message : answer->Message);
    // The draw may have ended, so the pools are loaded anew.
    if (successAction_) successAction_();
    co_return;
  }
  const auto end = [this] {
    if (successAction_) successAction_();
    Close();
  };
  // Without an answer it is unknown whether the stake was taken, so HasSpent is asked, with the
  // balance from the opening. It gets the closing step too, because on false this method returns
  // without running it or the toast.
  if (!answer && !co_await HasSpent(player, answer, availableCurrency_, end)) co_return;
  end();
  UserNotices::ToastSuccess(TextOf("JackpotLotteryJoined"));
}
