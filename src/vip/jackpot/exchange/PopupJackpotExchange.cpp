/*
 * Takes the player's amount of coins, shows what it yields and submits it. OnInputEdit runs on
 * each change of the input and at the end of SetData, and keeps submitCurrency_, the yield and the
 * button in step. ClickSubmitButton sends that amount. An exchange that was made, or may have
 * been, ends in ReloadAndClose, which starts the waiting that the exchange's section then follows.
 */
#include "vip/jackpot/exchange/PopupJackpotExchange.h"

#include "engine/Guard.h"
#include "engine/WaitAtMost.h"
#include "services/jackpot/JackpotService.h"
#include "shell/popups/DialogManager.h"
#include "ui/loading/LoadingScope.h"
#include "ui/text/Money.h"
#include "vip/jackpot/CoinEntry.h"
#include "vip/jackpot/HasSpent.h"
#include "vip/jackpot/exchange/AwaitedExchange.h"
#include "vip/jackpot/exchange/ExchangeYield.h"

REGISTER_COMPONENT(PopupJackpotExchange);

void DialogManager::ShowPopupJackpotExchange(const Decimal& availableCurrency, const QString& currencyName,
                                             const Ref<JackpotExchangeData>& data,
                                             PopupJackpotExchange::Reload successAction, Action closeAction) {
  Show<PopupJackpotExchange>(PopupJackpotExchangeAssetsName, std::move(closeAction), availableCurrency,
                             currencyName, data, std::move(successAction));
}

void PopupJackpotExchange::OnCreate() {
  CoinEntry::Prepare(*MoneyInputField);
  Listen(MoneyInputField->ValueChanged, [this](const QString&) { OnInputEdit(); });
  OnTap(SubmitButton, &PopupJackpotExchange::ClickSubmitButton);
}

void PopupJackpotExchange::SetData(const Decimal& availableCurrency, const QString& currencyName,
                                   const Ref<JackpotExchangeData>& data, Reload successAction,
                                   Action closeAction) {
  BindClose(std::move(closeAction), Background::Stays);
  successAction_ = std::move(successAction);
  data_ = data;
  availableCurrency_ = availableCurrency;
  BalanceText->SetText(Money::Figure(availableCurrency) + ' ' +
                       TextOf("JackpotCoins", {{"Currency", currencyName}}));
  RemindText->SetText(TextOf("ExchangeWndTip", {{"currency", currencyName}}));
  // The typed amount is read again: above a game the figures may come anew while the player types.
  OnInputEdit();
}

void PopupJackpotExchange::OnInputEdit() {
  submitCurrency_ = CoinEntry::Take(*MoneyInputField, availableCurrency_);
  // ClickSubmitButton reads data_ without testing it, so the button must be off while there is no
  // offer.
  SubmitButton->SetInteractable(data_ && submitCurrency_ > 0);
  // For example, 250 coins at a rate of 0.01 in a tier with a bonus of 5 yield 250 * 0.01 * 105 /
  // 100 = 2.625, which is cut to 2.62.
  ExchangeText->SetText(Money::Text(data_ ? ExchangeYield(*data_, submitCurrency_) : Decimal()));
}

Task<> PopupJackpotExchange::ClickSubmitButton() {
  // Notes who is playing before the request, so that the reply can be checked against that player.
  const PlayerSession::Owner player;
  const LoadingScope loading;
  const auto answer = co_await AnswerOf("an exchange of coins",
                                        JackpotService::ApplyExchange(data_->PeriodId, submitCurrency_));
  // After a logout somebody else may be reading the screen.
  if (player.Now() != PlayerSession::Presence::Here) co_return Close();
  if (answer && !UserNotices::Accepted(answer)) {
    // The offer may have ended with its week, so it is loaded anew for the next time.
    if (successAction_) Run(successAction_(false));
    // After a refusal the popup stays open, and no waiting begins.
    co_return;
  }
  // A success without data means that no exchange was made, so nothing is awaited or reloaded.
  if (answer && !answer->Data) co_return UserNotices::Toast(TextOf("JackpotExchangeNotMade"));
  // A reply that gets this far confirms the exchange. HasSpent is asked only when there was no
  // reply.
  if (answer || co_await HasSpent(player, answer, availableCurrency_, [this] { Run(ReloadAndClose()); }))
    co_await ReloadAndClose();
}

// Closes the popup whatever becomes of the reload, because the coins are spent, or may be.
Task<> PopupJackpotExchange::ReloadAndClose() {
  // This must come before the reload, which asks whether an exchange is due to tell a task that
  // isn't booked yet from none at all.
  AwaitedExchange::Begin();
  try {
    // A copy is run, because the reload may call SetData and replace successAction_ while it is
    // still going.
    if (const Reload reload = successAction_) co_await WaitAtMost(kAsidePatienceMilliseconds, reload(true));
  } catch (...) {
    LogError("the reload after an exchange", std::current_exception());
  }
  Close();
}
