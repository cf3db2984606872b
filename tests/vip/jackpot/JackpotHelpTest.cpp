/*
 * Checks the help pages of the jackpot: the exchange rules built from server data, the operator's
 * text that takes their place, the log lines for refused pages and the names in the help popup.
 * Most answers are set before a page opens, since it reads them on loading. The rules test calls
 * ExchangeRules directly and steers it through the site's audit model, while the others go through
 * the lobby.
 */
#include "services/ServiceCaches.h"
#include "services/jackpot/JackpotLotteryModels.h"
#include "support/watch/ConsoleLines.h"
#include "vip/jackpot/JackpotScreens.h"
#include "vip/jackpot/help/ExchangeRules.h"

namespace {

using JackpotHelp = JackpotScreens;

TEST_F(JackpotHelp, TheExchangesRulesFollowTheTiersAndTheAuditModel) {
  using enum WithdrawAuditModel;
  // Each case gives the audit model, the JSON members behind the fixed probability of 0.5, and
  // phrases the text must hold. The number before "All times" shows how many rules were written
  // before it. Amounts are cut, not rounded: 0.99 × 0.5 × 1.01 = 0.49995 reads 0.49. Where one
  // tier ends at 2000 and the next begins there, the second is explained with 2,001: 2001 × 0.5 ×
  // 1.1 = 1,100.55.
  const struct {
    WithdrawAuditModel Model;
    QString Members;
    QStringList Holds;
  } cases[] = {
      {DEPOSIT_AND_BONUS_AUDIT, R"("multiple": 3, "exchangePool": [{"minAmount": 5}])", {"(4) All times"}},
      {DEPOSIT_AND_BONUS_AUDIT,
       R"("exchangePool": [{"minAmount": 1000, "exchangeRatio": 5}, {"minAmount": 0.99, "exchangeRatio": 1}])",
       {"(4) Examples", "1,000 Gems × 0.5 × 105% = ₹ 525", "101% = ₹ 0.49", "(5) All times"}},
      {DEPOSIT_AND_BONUS_AUDIT,
       R"("exchangePool": [{"minAmount": 500, "maxAmount": 2000, "exchangeRatio": 5},
                           {"minAmount": 2000, "maxAmount": 5000, "exchangeRatio": 10}])",
       {"500 Gems × 0.5 × 105% = ₹ 262.5", "2,001 Gems × 0.5 × 110% = ₹ 1,100.55"}},
      {FREEZE_AND_BONUS_AUDIT, R"("multiple": 0)", {"(4) All times"}},
      {FREEZE_AND_BONUS_AUDIT,
       R"("multiple": 3.0, "days": 7, "bonusSendWay": "freeze")",
       {"(4) The money (₹) stays frozen until you have bet 3× its amount within 7 days", "(5) All"}},
      {FREEZE_AND_BONUS_AUDIT, R"("multiple": 2, "bonusSendWay": "freeze")", {"bet 2× its amount."}},
      {FREEZE_AND_BONUS_AUDIT, R"("multiple": 2, "bonusSendWay": "withdraw")", {"Please note\n(4) "}},
      {WITHDRAWAL_AUDIT, R"("days": 5)", {"(4) All times"}},
      {WITHDRAWAL_AUDIT, R"("multiple": 2)", {"bet 2× its amount."}},
      {WITHDRAWAL_AUDIT,
       R"("multiple": 2, "days": 5, "exchangePool": [{"exchangeRatio": 1}])",
       {"(5) Turnover", "× 2", "days): 5", "(6) All"}},
  };
  for (const auto& [model, members, holds] : cases) {
    // ExchangeRules takes the model from the shared site data and not as an argument, so it has to
    // be set before each call.
    LobbyGameListData::Instance().SiteData->AuditModel = model;
    const QString rules = ExchangeRules(
        Json::Read<JackpotExchangeHelpData>(R"({"exchangeProbability": 0.50,)" + members + '}'), "Gems");
    for (const QString& words : holds) EXPECT_TRUE(rules.contains(words)) << qPrintable(words + '\n' + rules);
  }
}

TEST_F(JackpotHelp, TheOperatorsOwnDescriptionOfTheExchangeIsKept) {
  Open();
  ScrollAndTap("ExchangeHelpButton");
  ASSERT_TRUE(Reaches("JackpotExchangeHelpWnd"));
  EXPECT_TRUE(Reads("JackpotContent").contains("500 Aurum Coins × 0.5 × 105% = ₹ 262.5"));
  Save("vip/jackpot-exchange-help");
  Tap("BackButton");
  ASSERT_TRUE(Reaches("JackpotWnd"));

  // The refusal leaves the page without a text and with a ReloadButton, through which the next
  // answer can be fetched without leaving the page.
  Refuse(ApiPaths::GetJackpotExchnageHelp);
  ScrollAndTap("ExchangeHelpButton");
  ASSERT_TRUE(Reaches("JackpotExchangeHelpWnd"));
  Sandbox.ClearFaults();
  Answer(ApiPaths::GetJackpotExchnageHelp, R"({"betReturnRatio": [{"apiTypeId": "1"}],
         "extJson": {"i18nData": {"en_US":
             {"hasActivityDescription": true, "activityDescription": "Our own words"}}}})");
  Tap("ReloadButton");
  EXPECT_TRUE(Reads("JackpotContent", "Our own words"));
}

TEST_F(JackpotHelp, APageThatTheServerRefusesIsNamedInTheLog) {
  // Records and Ranks are the exact numbers of the two log lines expected for a path. The first
  // four pages log a missing result; the lobby's jackpot page logs missing ranks instead.
  const struct {
    QString Path;
    void (*Open)();
    int Records = 0;
    int Ranks = 0;
  } cases[] = {
      {ApiPaths::GetJackpotExchnageHelp, [] { Lobby().OpenJackpotExchangeHelpWnd("1", "Gems"); }, 1},
      {"/activity-api/jackpot/lottery/support/*", [] { Lobby().OpenJackpotLotteryHelpWnd("1", "Gems"); }, 1},
      {ApiPaths::GetJackpotRankHelp, [] { Lobby().OpenJackpotRankHelpWnd(); }, 1},
      {"/activity-api/jackpot/lottery/winningHistory/*",
       [] { Lobby().OpenJackpotHistoryWnd(JackpotLotteryPoolTimeType::day); }, 1},
      {ApiPaths::GetJackpotTodayRank, [] { Lobby().OpenJackpotWnd(); }, 0, 1},
  };
  for (const auto& [path, open, records, ranks] : cases) {
    // Created anew for each case and before the page opens, so that lines of an earlier case are
    // not counted.
    const ConsoleLines errors(ConsoleLevel::Error);
    Refuse(path);
    open();
    EXPECT_TRUE(WaitUntil([&] {
      return errors.All().count("ApiResult IS NULL") == records &&
             errors.All().count("Jackpot PlayerRanks Is Null ") == ranks;
    })) << qPrintable(path);
    Sandbox.ClearFaults();
    Lobby().ClearWnd();
  }
}

TEST_F(JackpotHelp, ThePopupNamesItsRowsByTheLobbysCategories) {
  // Two categories share the type "a", and the first one, Reels, gives the name. It also wins over
  // the row's own apiTypeName, while "x" has no category and gets no row ahead of it.
  Answer(ApiPaths::GetCategoryNavigation,
         R"([{"apiTypeId": "a", "name": "Reels"}, {"apiTypeId": "a", "name": "Twin"}])");
  Answer(ApiPaths::GetJackpotConfigBetRation,
         R"([{"apiTypeId": "x"}, {"apiTypeId": "a", "apiTypeName": "Own", "betcount": 100, "bond": 2}])");
  // Cached categories would keep the answers above from being asked for, so the caches are emptied
  // before the popup opens.
  ServiceCaches::Clear();
  Dialogs().ShowPopupJackpotHelp();
  EXPECT_TRUE(Reads("GameTypeText", "Reels"));
  EXPECT_EQ(Reads("ValidBetText"), "Every 100");
}

}  // namespace
