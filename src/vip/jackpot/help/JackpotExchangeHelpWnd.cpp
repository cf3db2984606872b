/*
 * Shows the help page of an exchange period. SetData writes the titles and the general text, which
 * need no request, and then returns Init, which loads the period's help and fills in the rest. The
 * retry button runs the same Init again.
 */
#include "vip/jackpot/help/JackpotExchangeHelpWnd.h"

#include "data/LobbyGameListData.h"
#include "engine/Attempt.h"
#include "services/jackpot/JackpotService.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"
#include "ui/loading/LoadingScope.h"
#include "ui/text/Money.h"
#include "vip/jackpot/PageRecord.h"
#include "vip/jackpot/help/ExchangeRules.h"

REGISTER_COMPONENT(JackpotExchangeHelpWnd);

void LobbyScene::OpenJackpotExchangeHelpWnd(const QString& id, const QString& currencyName,
                                            Action closeAction) {
  ShowWnd<JackpotExchangeHelpWnd>(LobbyWindows::JackpotExchangeHelpWndAssets, std::move(closeAction), id,
                                  currencyName);
}

Task<> JackpotExchangeHelpWnd::SetData(QString id, QString currencyName, Action backAction) {
  BindBack(std::move(backAction));
  // The id and the name are copied into the action, because the parameters are gone by the time of
  // a tap.
  OnTap(RetryButton, [=, this] { return Init(id, currencyName); });
  const TextData names{{"name", LobbyGameListData::Instance().GameName},
                       {"currency", currencyName},
                       {"mainCurrency", Money::Sign()}};
  WhatIsTitle.Set(TextOf("JackpotHelpWhatDream", names));
  WhatIsContent->SetText(TextOf("JackpotHelpWhatDreamContent", names));
  JackpotTitle.Set(TextOf("JackpotHelpCoinsExchange", names));
  return Init(id, currencyName);
}

Task<> JackpotExchangeHelpWnd::Init(QString id, QString currencyName) {
  const LoadingScope loading;
  const auto reply = co_await PageRecord("the exchange's help", JackpotService::GetExchangeHelp(id));
  const auto help = reply.value_or(nullptr);
  // This is set after each load, so a retry that succeeds clears the earlier failure.
  hasFailed_.Set(!help);
  if (!help) co_return;
  const ExtJsonDetailData more = help->ExtJson();
  CoverImage->Load(more.ActivityPopImage);
  // A description from the server replaces the built rules, but only if it is both announced and
  // not empty.
  if (more.HasActivityDescription && !more.ActivityDescription.isEmpty()) {
    IsContainHTML(JackpotContent.Get(), more.ActivityDescription, kPageFontSize);
  } else {
    JackpotContent->SetText(ExchangeRules(*help, currencyName));
  }
  // This part isn't awaited, so the loading scope ends without it.
  Run(Attempt("what bets earn", [&] { return PopupValidBetInfo->Init(help->BetReturnRatio); }));
}
