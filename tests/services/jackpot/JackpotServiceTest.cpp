/*
 * Plays the jackpot service through its three parts, exchange, draw and ranking, against the
 * sandbox's ledger. Coins are spent to join, bets supply the turnover, and control orders end a
 * draw or move the days on. Ids from an info answer are used in the later calls, so reading the
 * info comes first. Rewards are checked by the change in the player's money, and the last tests
 * cover error pages, path ids and odd JSON values.
 */
#include "services/jackpot/JackpotService.h"

#include "services/news/NewsCenterService.h"
#include "support/fixtures/ServiceTable.h"

struct JackpotServices : SandboxServices {
  static QString Get(const char* path) { return QStringLiteral("GET /activity-api/jackpot/") + path; }
  static QString Post(const char* path) { return QStringLiteral("POST /activity-api/jackpot/") + path; }
  static void IsTrue(bool data) { EXPECT_TRUE(data); }

  // Reads one amount from the ledger itself, independently of what the service reports.
  Decimal Has(const char* what) const { return Sandbox.Control("GET", "ledger")[what].ToDecimal(); }
  // The win equals the stake, so turnover grows while the player's money stays the same. This
  // keeps the payment checks free of betting losses.
  void Bet(int stake) const {
    Sandbox.Control("POST", "bet", JsonValue::Object({{"stake", stake}, {"win", stake}}));
  }
  // Asks for the schedule afresh, so the status reflects the bets and orders made just before.
  static ExchangeStatus Status() { return Await(JackpotService::ScheduleExchange())->Data->Status; }
};

TEST_F(JackpotServices, AnExchangeIsReleasedOnceByItsTurnover) {
  LogIn();
  // The player's money, frozen or not. The sum stays the same if the bets also unlock a card of the bonus
  // wallet.
  const Decimal worth = Has("balance") + Has("frozen");
  QString period;
  Expect(Get("exchange/info"), {}, JackpotService::GetJackpotExchangeInfo(), [&](const auto& info) {
    period = info->PeriodId;
    EXPECT_EQ(info->ExchangeProbability, 0.5_m);
    EXPECT_EQ(info->ExchangePool.at(1).ExchangeRatio, 2);
  });
  // Left without its closing brace, so that a test can end the body or add further fields.
  const QString named = R"({"periodId":")" + period + '"';
  Expect(Post("exchange/support"), {named + '}'}, JackpotService::GetExchangeHelp(period),
         [](const auto& help) {
           EXPECT_EQ(help->Multiple, 3);
           EXPECT_EQ(help->BetReturnRatio.at(0).BetCount, 100);
         });
  // An amount of 5000 is refused and costs nothing: only the 100 applied for next is missing from
  // the coins.
  EXPECT_FALSE(Await(JackpotService::ApplyExchange(period, 5000))->IsSuccess());
  // The decimal is written as 100.0 and must reach the body in that form, not as 100.
  Expect(Post("exchange/apply"), {named + R"(,"exchangeAmount":100.0})"},
         JackpotService::ApplyExchange(period, 100.0_m), IsTrue);
  EXPECT_EQ(Has("coins"), 1150);
  Bet(100);
  Expect(Get("exchange/schedule"), {}, JackpotService::ScheduleExchange(), [](const auto& task) {
    EXPECT_EQ(task->Status, ExchangeStatus::InProgress);
    EXPECT_EQ(task->CurrentAmount, 100);
    // The target is the 51 paid in the end times the multiple of 3 from the help page.
    EXPECT_EQ(task->TargetAmount, 153);
  });
  // Turnover reaches 160 here and passes the target of 153. The third bet goes on beyond it and
  // must not release the money a second time.
  Bet(60);
  Bet(60);
  EXPECT_EQ(Status(), ExchangeStatus::ReceivedNotify);
  EXPECT_EQ(Has("balance") + Has("frozen"), worth + 51);
  // The result stays at ReceivedNotify until the client confirms that it was shown. Only then is
  // the status None again.
  Expect(Post("exchange/exchangeResultHasDisplayed"), {}, JackpotService::SetExchangeResultHasDisplayed(),
         IsTrue);
  EXPECT_EQ(Status(), ExchangeStatus::None);

  // With the first exchange closed, a new one can be started. Giving it up clears it at once,
  // while the next one is left to run out over eight days.
  Await(JackpotService::ApplyExchange(period, 10));
  Expect(Post("exchange/giveUp"), {named + '}'}, JackpotService::GiveupExchange(period), IsTrue);
  EXPECT_EQ(Status(), ExchangeStatus::None);
  Await(JackpotService::ApplyExchange(period, 10));
  Sandbox.Control("POST", "day", JsonValue::Object({{"days", 8}}));
  EXPECT_EQ(Status(), ExchangeStatus::Expired);
}

TEST_F(JackpotServices, ADrawGrowsByItsStakesAndPaysItsWinner) {
  LogIn();
  JackpotLotteryPool pool;
  Expect(Get("lottery/info"), {}, JackpotService::GetJackpotLotteryInfo(), [&](const auto& info) {
    // Copied out of the answer, because the id, type and amount from before the draw are needed
    // further down.
    pool = info->LotteryPool.at(3);
    EXPECT_EQ(pool.PoolType, JackpotLotteryPoolTimeType::month);
    // 28 days is the shortest month, so the check holds in any month the test runs.
    EXPECT_GE(pool.EndTime() - pool.StartTime(), std::chrono::days(28));
  });
  EXPECT_FALSE(Await(JackpotService::ApplyLottery(pool.InfoId, 12.5_m))->IsSuccess());
  Expect(Post("lottery/apply"), {R"({"infoId":")" + pool.InfoId + R"(","participateAmount":100.0})"},
         JackpotService::ApplyLottery(pool.InfoId, 100),
         [](const auto& joined) { EXPECT_TRUE(joined->IsSuccess); });
  EXPECT_EQ(Has("coins"), 1150);
  Bet(200);

  // Read after the bet and before the draw, so the difference is the prize alone.
  const Decimal balance = Has("balance");
  // The winner has to be the player logged in here, since the prize is looked for in this ledger.
  Sandbox.Control("POST", "jackpot-draw", JsonValue::Object({{"type", "MONTH"}, {"winner", "9000000001"}}));
  Expect(Get("lottery/winningHistory/MONTH"), {}, JackpotService::GetJackpotLotteryHistory(pool.PoolType),
         [&](const auto& draw) {
           EXPECT_EQ(draw->InfoId, pool.InfoId);
           // The 51 is what the pool gained from the 100 coins and the bet of 200 since it was
           // read.
           EXPECT_EQ(draw->PoolAmount, pool.PoolAmount + 51);
           EXPECT_EQ(Has("balance"), balance + draw->WinningPlayer.at(0).WinningAmount);
         });
  EXPECT_EQ(Await(NewsCenterService::GetNewCenterPopupDetail())->Data.at(0).Title, "Monthly Draw")
      << "the winner isn't told";
  // The id still belongs to the drawn pool, so joining with it again is refused.
  EXPECT_EQ(Await(JackpotService::ApplyLottery(pool.InfoId, 100))->Message, "This draw has ended");
  Expect(Get("lottery/support/DAY-4"), {}, JackpotService::GetJackpotLotteryHelp("DAY-4"),
         [](const auto& help) { EXPECT_EQ(help->BetReturnRatio.size(), 6); });
  Expect(Get("lottery/summary"), {}, JackpotService::GetJackpotLotterySummaryData(),
         [](const auto& summary) { EXPECT_EQ(summary->TotalwinningPlayer, 12); });
}

TEST_F(JackpotServices, YesterdaysPlaceIsPaidOnce) {
  LogIn();
  Expect(Get("ranking/inProgress"), {}, JackpotService::GetTodayRank(), [](const auto& ranking) {
    // Rank is a text that counts from one, so a rank of "3" is found at index 2.
    EXPECT_EQ(ranking->PlayerRank.at(ranking->SelfRank->Rank.toInt() - 1).Nickname, "Demo Player");
    EXPECT_EQ(std::ranges::count(ranking->PlayerRank, true, &PlayerRank::IsRobot), 3);
  });
  Expect(Get("ranking/support"), {}, JackpotService::GetJackpotRankHelp(),
         [](const auto& help) { EXPECT_EQ(help->PrizeRanking.at(1).ReceiveBonus, 1000); });
  PlayerRank own;
  // Keeps a copy of the player's own place, whose id and prize are needed for the claim.
  Expect(Get("ranking/history"), {}, JackpotService::GetYesterdayRank(),
         [&](const auto& ranking) { own = *ranking->SelfRank; });

  const Decimal balance = Has("balance");
  Expect(Post("ranking/receiveReward"), {R"({"infoDetailId":")" + own.InfoDetailId + R"("})"},
         JackpotService::ReceiveJackpotReward(own.InfoDetailId),
         [](const auto& paid) { EXPECT_TRUE(paid->IsPaid(false)); });
  EXPECT_FALSE(Await(JackpotService::ReceiveJackpotReward(own.InfoDetailId))->IsSuccess());
  // Compared after the refused second claim, so a double payment would show here.
  EXPECT_EQ(Has("balance"), balance + own.PrizeRankAmount);
}

TEST_F(JackpotServices, TheCoinsOfAGameCountFromItsStart) {
  using JackpotService::GetSumPlayerBetBonusInTimeBetweenAsync;
  LogInAsNewPlayer();
  // An empty start gives no result, while a text that is no time throws. Callers have to expect
  // both.
  EXPECT_FALSE(Await(GetSumPlayerBetBonusInTimeBetweenAsync("")));
  EXPECT_THROW(Await(GetSumPlayerBetBonusInTimeBetweenAsync("yesterday")), std::runtime_error);

  Sandbox.Control("POST", "deposit", JsonValue::Object({{"amount", 500}}));
  Bet(250);
  // 05:30:00.250 at +05:30 is 00:00:00.250 UTC, which makes 1577836800250 milliseconds. The
  // fraction must survive the conversion.
  const QString start = "2020-01-01T05:30:00.250+05:30";
  const QString route = Post("playerJackpotBonus/sumPlayerBetBonusInTimeBetween");
  // The bet of 250 earned 2.5 and lies after the start. Without an end, null is sent and the range
  // stays open.
  Expect(route, {R"({"start":"1577836800250","end":null})"}, GetSumPlayerBetBonusInTimeBetweenAsync(start),
         [](const auto& sum) { EXPECT_EQ(sum->TotalAmount, 2.5_m); });
  // This end lies less than 100 seconds after the start, long before the bet, so the sum is 0.
  Expect(route, {R"("end":"1577836900000")"},
         GetSumPlayerBetBonusInTimeBetweenAsync(start, UtcTime(std::chrono::seconds(1577836900))),
         [](const auto& sum) { EXPECT_EQ(sum->TotalAmount, 0); });
}

using JackpotReplies = ServiceFixture;

TEST_F(JackpotReplies, AnErrorPageGivesNoResultAndAnIdStaysOneSegment) {
  Server.Handle([](const auto&) { return TestServer::Answer{.Status = 500, .Body = "<html>"}; });
  // A status of 500 with a body that isn't JSON gives an empty result instead of an exception. The
  // slashes in the id are escaped and add no path segments.
  EXPECT_FALSE(Await(JackpotService::GetJackpotLotteryHelp("a/../b")));
  EXPECT_EQ(Server.Last().Target, "/activity-api/jackpot/lottery/support/a%2F..%2Fb");
  // None leaves the last segment empty, but a value outside the enum is an error of the caller and
  // throws.
  EXPECT_FALSE(Await(JackpotService::GetJackpotLotteryHistory(JackpotLotteryPoolTimeType::None)));
  EXPECT_EQ(Server.Last().Target, "/activity-api/jackpot/lottery/winningHistory/");
  EXPECT_THROW(Await(JackpotService::GetJackpotLotteryHistory(JackpotLotteryPoolTimeType{9})),
               std::invalid_argument);
}

TEST(JackpotModelsTest, LargePoolsKeepTheirCentsAndNullIsNotAnUnknownText) {
  // A float keeps about seven digits, so these eleven would lose their cents in one.
  EXPECT_EQ(Json::Read<JackpotLotteryHistory>(QByteArray(R"({"poolAmount":123456789.01})")).PoolAmount,
            123456789.01_m);
  const auto tasks = Json::Read<std::vector<JackpotExchangeScheduleData>>(
      QByteArray(R"([{"bonusSendWay":null,"status":3},{"bonusSendWay":"post","status":9}])"));
  // Null takes the member's default, Freeze, whereas the unknown text "post" becomes None. For the
  // status, 3 is Finish and the unknown 9 is None.
  EXPECT_EQ(tasks[0].BonusSendWay, ActivityBonusSendWayEnum::Freeze);
  EXPECT_EQ(tasks[0].Status, ExchangeStatus::Finish);
  EXPECT_EQ(tasks[1].BonusSendWay, ActivityBonusSendWayEnum::None);
  EXPECT_EQ(tasks[1].Status, ExchangeStatus::None);
}
