#include "vip/jackpot/lottery/PopupJackpotLottery.h"

#include "app/UIGlobal.h"
#include "engine/Guard.h"
#include "services/jackpot/JackpotService.h"
#include "shell/popups/DialogManager.h"
#include "ui/text/Money.h"
#include "vip/jackpot/CoinEntry.h"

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
  ApiReply<JackpotLotteryApplyData> reply;
  try {
    reply = co_await JackpotService::ApplyLottery(infoId_, submitCurrency_);
  } catch (...) {
    LogError("joining a draw", std::current_exception());
  }
  if (reply && (!reply->IsSuccess() || !reply->Data)) co_return UserNotices::ToastRefusal(reply->Message);
  if (reply && !reply->Data->IsSuccess) co_return UserNotices::ToastRefusal(reply->Data->Message);
  // Without a reply the stake may have been taken all the same: the form goes and the coins are read anew.
  if (!reply) UserNotices::Toast(TextOf("JackpotOutcomeUnknown"));
  if (successAction_) successAction_();
  Close();
}
