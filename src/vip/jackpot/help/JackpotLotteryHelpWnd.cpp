/*
 * Opens the lottery's help window and fills it in two steps. SetData first writes texts built from
 * the site's and the currency's names, then waits for the server's help. What comes back supplies
 * the picture, may replace the second explanation, and feeds the table of bets.
 */
#include "vip/jackpot/help/JackpotLotteryHelpWnd.h"

#include "data/LobbyGameListData.h"
#include "engine/Attempt.h"
#include "services/jackpot/JackpotService.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"
#include "ui/loading/LoadingScope.h"
#include "ui/text/Money.h"
#include "vip/jackpot/PageRecord.h"

REGISTER_COMPONENT(JackpotLotteryHelpWnd);

void LobbyScene::OpenJackpotLotteryHelpWnd(const QString& id, const QString& currencyName,
                                           Action closeAction) {
  ShowWnd<JackpotLotteryHelpWnd>(LobbyWindows::JackpotLotteryHelpWndAssets, std::move(closeAction), id,
                                 currencyName);
}

// The strings come by value so that the coroutine's frame owns them after the caller has gone on.
Task<> JackpotLotteryHelpWnd::SetData(QString id, QString currencyName, Action backAction) {
  BindBack(std::move(backAction));
  const LoadingScope loading;
  const TextData names{{"name", LobbyGameListData::Instance().GameName},
                       {"currency", currencyName},
                       {"mainCurrency", Money::Sign()}};
  WhatIsTitle.Set(TextOf("JackpotHelpWhatDream", names));
  WhatIsContent->SetText(TextOf("JackpotHelpWhatDreamContent", names));
  JackpotTitle.Set(TextOf("JackpotHelpJackpot", names).trimmed());
  JackpotContent->SetText(TextOf("JackpotHelpJackpotContent", names));

  const auto reply = co_await PageRecord("the lottery's help", JackpotService::GetJackpotLotteryHelp(id));
  // A failed request and a reply without a record both become null here, and both end the loading.
  const auto help = reply.value_or(nullptr);
  if (!help) co_return;
  const ExtJsonDetailData more = help->ExtJson();
  TitleImage->Load(more.ActivityPopImage);
  if (more.HasActivityDescription)
    IsContainHTML(JackpotContent.Get(), more.ActivityDescription, kPageFontSize);
  // The table isn't awaited, so the loading scope ends without it.
  Run(Attempt("what bets earn", [&] { return PopupValidBetInfo->Init(help->BetReturnRatio); }));
}
