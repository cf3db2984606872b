#include "vip/jackpot/lottery/PopupJackpotLottery.h"

#include "app/UIGlobal.h"
#include "services/jackpot/JackpotService.h"
#include "shell/popups/DialogManager.h"
#include "ui/text/Money.h"
#include "vip/jackpot/CoinEntry.h"
#include "vip/jackpot/CoinsLeft.h"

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
  BindClose(std::move(closeAction), Background::Stays);
  if (pool.HasDrawLimit && pool.DrawLimitLeft <= 0) {
    Close();
    return UIGlobal::DialogManager().ShowPopPrompt(
        {.Content = TextOf("JackpotLotteryLimitRemind"), .ShowCloseBtn = true});
  }
  successAction_ = std::move(successAction);
  infoId_ = pool.InfoId;
  availableCurrency_ = availableCurrency;

  const QString coins = TextOf("CurrencyCoins", {{"Currency", currencyName}});
  AvaliableCurrencyText->SetText(Money::Figure(availableCurrency) + ' ' + coins);
  isFixed_.Set(pool.ParticipantAmountLimit > 0);
  FixedCurrencyText->SetText(Money::Figure(pool.ParticipantAmountLimit) + ' ' + coins);
  JoinCurrencyInput->SetPlaceholder(TextOf("JackpotLotteryJoinPlaceholder", {{"Currency", coins}}));
  RemindText->SetText(pool.HasDrawLimit
                          ? TextOf("JackpotLotteryJoinLimitRemind", {{"Times", pool.DrawLimitLeft.Trimmed()}})
                          : TextOf("JackpotLotteryJoinRemind"));
  SetStake(pool.ParticipantAmountLimit);
}

void PopupJackpotLottery::SetStake(const Decimal& stake) {
  submitCurrency_ = stake;
  SubmitButton->SetInteractable(stake > 0 && stake <= availableCurrency_);
}

Task<> PopupJackpotLottery::ClickSubmitButton() {
  const auto answer =
      co_await AnswerOf("joining a draw", JackpotService::ApplyLottery(infoId_, submitCurrency_));
  if (answer && (!answer->IsSuccess() || !answer->Data)) co_return UserNotices::ToastRefusal(answer->Message);
  if (answer && !answer->Data->IsSuccess) co_return UserNotices::ToastRefusal(answer->Data->Message);
  if (!answer && !co_await HasSpent(answer, availableCurrency_))
    co_return UserNotices::ToastNoAnswer(answer.WasNeverSent, TextOf("JackpotOutcomeUnknown"));
  if (successAction_) successAction_();
  Close();
}
