/*
 * Takes the page of the seven day bonus through its steps: apply, deposit in time, play and claim.
 * The first tests let the sandbox do the bookkeeping and open the page again after each deposit or
 * bet to load the new state. Later ones use OpenWith, which puts a made-up detail reply with a
 * chosen applyStatus under the page. SevenDayRules is also asked directly for the wording of the
 * terms and of the time left.
 */
#include "activities/OfferFixture.h"
#include "activities/seven_days/SevenDayRules.h"
#include "data/PreferenceData.h"
#include "data/activity/ActivityData.h"
#include "support/player/WebPage.h"

namespace {

struct SevenDayBonusTest : OfferFixture {
  void Open() {
    // Closes a page left from before, so that each Open loads the details again.
    Lobby().CloseWnd({"SevenDayBonusWnd"});
    Lobby().OpenSevenDayBonusWnd("seven-days");
    ASSERT_TRUE(Reaches("SevenDayBonusWnd"));
  }
  // The state goes inside sevenRecharge, while more is placed behind it at the top level and so
  // has to begin with a comma.
  void OpenWith(const QString& state, const QString& more = {}) {
    AnswerData(kDetailPath, R"({"activityName":"Week","sevenRecharge":{"bonusConfig":{"bonus":10},)" + state +
                                "}" + more + "}");
    Open();
  }
  // Gives a moment the way the server's replies hold it, in milliseconds since the epoch. It is
  // counted from the client's own clock, which the countdowns are compared with.
  static QString InSeconds(int seconds) {
    const auto moment = Clock::Instance().Now() + std::chrono::seconds(seconds);
    return QString::number(std::chrono::floor<std::chrono::milliseconds>(moment).time_since_epoch().count());
  }
};

TEST_F(SevenDayBonusTest, IsAppliedForDepositedForPlayedForAndClaimed) {
  LogIn();
  EXPECT_TRUE(PreferenceData::CheckReddotFlag("seven_day_bonus"));
  Open();
  EXPECT_FALSE(PreferenceData::CheckReddotFlag("seven_day_bonus"));
  EXPECT_TRUE(Shows("takes ₹ 250 in valid bets"));
  SaveAtRest("seven-days-apply");
  Tap("ParticipateActivityBtn");
  ASSERT_TRUE(Shows("Time left to deposit"));
  // The 72 hours have just begun to run. The seconds are left out because they change while the
  // test looks.
  EXPECT_TRUE(Shows("71 : 59 : "));
  SaveAtRest("seven-days-deposit");

  Deposit(2000);
  Open();
  EXPECT_TRUE(Shows(TextOf("SevenDayCanPlay")));
  EXPECT_FALSE(Screen.Find("DepositNowBtn"));
  Bet(100, 100);
  Open();
  EXPECT_TRUE(Shows("100/1,000"));
  SaveAtRest("seven-days-bets");
  // Together with the first bet this makes 100 + 2 × 500 = 1,100, which passes the 1,000 required.
  for (int round = 0; round < 2; ++round) Bet(500, 500);
  Await(ActivityData::Instance().RefreshRewards());
  Open();
  EXPECT_TRUE(Shows(TextOf("SevenDayEarned")));
  EXPECT_FALSE(Screen.Find("PromotionProgressObj"));
  SaveAtRest("seven-days-earned");

  // The reward waits among the unclaimed ones, and can be claimed on this page.
  const Decimal before = Worth();
  // 10% of the deposit of 2,000.
  EXPECT_EQ(Texts("BarAmount"), QStringList("₹ 200"));
  Tap("ClaimDueButton");
  EXPECT_TRUE(WaitUntil([&] { return Worth() == before + 200 && !Screen.Find("ClaimDueButton"); }));
}

TEST_F(SevenDayBonusTest, WhereBonusesAreFrozenItIsUnlockedInTheBonusWallet) {
  ChangeSite(JsonValue::Object({{"withdrawAuditModel", "FREEZE_AND_BONUS_AUDIT"}}));
  LogIn();
  ASSERT_TRUE(Await(ActivityService::SevenDayRechargeApplyAsync("seven-days"))->IsSuccess());
  const Decimal frozen = Ledger()["frozen"].ToDecimal();
  Deposit(2000);
  // The bonus of 200, 10% of the deposit, is frozen at once and not only after the bets.
  EXPECT_EQ(Ledger()["frozen"].ToDecimal(), frozen + 200);
  Open();
  EXPECT_TRUE(Shows(TextOf("SevenDayCanPlay")));
  for (int round = 0; round < 10; ++round) Bet(5000, 5000);
  EXPECT_EQ(Ledger()["frozen"].ToDecimal(), 0);
  Open();
  EXPECT_TRUE(Shows("Your bonus wallet has the details") && Shows("₹ 200"));
  EXPECT_FALSE(Screen.Find("ClaimDueButton"));
}

TEST_F(SevenDayBonusTest, ItsTrackLeadsForward) {
  // Each case gives the applyStatus, the number of steps the track shows as done, and the text.
  // Applying completes one step ("01") and the deposit a second ("04"); before that, none is done.
  const std::tuple<const char*, int, const char*> cases[] = {{"03", 0, "SevenDayApplyOpens"},
                                                             {"99", 0, "SevenDayNoDeposit"},
                                                             {"00", 0, "SevenDayCanApply"},
                                                             {"01", 1, "SevenDayDepositEnds"},
                                                             {"04", 2, "SevenDayCanPlay"}};
  LogIn();
  for (const auto& [status, done, note] : cases) {
    // %2 fills both times, so that whichever one a status uses lies 15 minutes ahead.
    OpenWith(QStringLiteral(R"("applyStatus":"%1","canApplyTime":%2,"expiredTime":%2)")
                 .arg(status, InSeconds(900)));
    EXPECT_TRUE(Shows(TextOf(note))) << status;
    EXPECT_EQ(Screen.Find("Track")->property("done"), done) << status;
    EXPECT_EQ(Texts("StepName"), (QStringList{"Apply", "Deposit", "Play"}));
  }
  OpenWith(R"("applyStatus":"99")");
  Tap("DepositNowBtn");
  EXPECT_TRUE(Reaches("DepositWnd"));
}

TEST_F(SevenDayBonusTest, ItsCountDownsEndInTheNextStep) {
  // Hours run on past a day: 30 hours stay "30" and aren't turned into a day and 6 hours.
  EXPECT_EQ(SevenDayRules::TimeLeft(std::chrono::seconds(30 * 3600 + 5 * 60 + 7)), "30 : 05 : 07");
  LogIn();
  OpenWith(R"("applyStatus":"03","canApplyTime":)" + InSeconds(2));
  int asked = Sandbox.RequestCount(kDetailPath);
  EXPECT_TRUE(WaitUntil([&] { return Screen.Find("ParticipateActivityBtn") != nullptr; }, 10'000));
  // When the time to apply comes, the page offers the button by itself, without asking the server
  // again.
  EXPECT_EQ(Sandbox.RequestCount(kDetailPath), asked);

  // If the server's reply is the same after the end, the page reloads once and no more.
  OpenWith(R"("applyStatus":"01","expiredTime":)" + InSeconds(3));
  asked = Sandbox.RequestCount(kDetailPath);
  // The wait goes well beyond the 3 seconds of the countdown, so that a second reload would show
  // up in the count.
  WaitUntil([] { return false; }, 8000);
  EXPECT_EQ(Sandbox.RequestCount(kDetailPath), asked + 1);
  EXPECT_TRUE(Shows("00 : 00 : 00"));

  // Without expiredTime there is nothing to count down to, and the site's own description takes
  // the place of the built one.
  OpenWith(R"("applyStatus":"01")",
           R"(,"extJson":{"i18nData":{"en_US":{"isCustomDesc":true,"customDesc":"Our own words"}}})");
  EXPECT_FALSE(Screen.Find("DountdownTimerText"));
  EXPECT_TRUE(Shows("Our own words"));
  EXPECT_FALSE(Screen.Find("DetailText"));
  Tap("DepositNowBtn");
  EXPECT_TRUE(Reaches("DepositWnd"));
}

TEST_F(SevenDayBonusTest, ALinkInOurOwnWordsLeadsToAPageAndBack) {
  LogIn();
  OpenWith(
      R"("applyStatus":"01")",
      R"(,"extJson":{"i18nData":{"en_US":{"isCustomDesc":true,"customDesc":"<a href='/service'>Ask</a>"}}})");
  const auto host = [this] { return Screen.Find<CanvasWebViewHost>("WebViewHost"); };
  // The script can click the link only after the page has loaded; before that, links[0] doesn't
  // exist.
  ASSERT_TRUE(Becomes(*host(), CanvasWebViewHost::Ready));
  host()->ExecuteJavaScript("document.links[0].click()");
  ASSERT_TRUE(Reaches("WebViewWnd"));
  EXPECT_TRUE(WaitForWeb([this] { return Sandbox.RequestCount("/service") == 1; }));
  Tap("BackButton");
  ASSERT_TRUE(Reaches("SevenDayBonusWnd"));
  EXPECT_EQ(AskPage(*host(), "document.body.innerText.trim()"), "Ask");
}

TEST_F(SevenDayBonusTest, ItsTermsFollowTheAuditModel) {
  using enum WithdrawAuditModel;
  using Way = ActivityBonusSendWayEnum;
  // Each case gives the audit model, the way the bonus is sent, how many times it has to be bet,
  // and how the terms must end. In the first, 3 × ₹ 50 = ₹ 150.
  const std::tuple<WithdrawAuditModel, Way, int, const char*> cases[] = {
      {WITHDRAWAL_AUDIT, Way::None, 3, "a bonus of ₹ 50 takes ₹ 150 in valid bets."},
      {DEPOSIT_AND_BONUS_AUDIT, Way::Freeze, 0, "goes to your balance."},
      {FREEZE_AND_BONUS_AUDIT, Way::Freeze, 0, "goes to your bonus wallet."},
      {FREEZE_AND_BONUS_AUDIT, Way::Withdraw, 3, "each ₹ 1 of bonus takes ₹ 3 in valid bets."},
  };
  ActivityDetailData detail = *DetailOf("seven-days");
  for (const auto& [model, way, audit, end] : cases) {
    detail.BonusSendWay = way;
    detail.Audit = audit;
    // A MaxBonus of 0 means no upper limit, so the terms name the 10% alone and not "up to ₹ 0".
    for (const auto& [most, offer] : {std::pair(500, "up to ₹ 500."), {0, "earns 10% extra."}}) {
      detail.SevenDayBonusDetailData->ConfigDatas->MaxBonus = most;
      const QString terms = SevenDayRules::Terms(detail, model);
      EXPECT_TRUE(terms.endsWith(end) && terms.contains("72 hours to deposit") && terms.contains(offer))
          << qPrintable(terms);
    }
  }
  // There is no wording for this pair, and the result is an empty text, not the terms of another
  // model.
  detail.BonusSendWay = Way::None;
  EXPECT_EQ(SevenDayRules::Terms(detail, FREEZE_AND_BONUS_AUDIT), "");

  ChangeSite(JsonValue::Object({{"withdrawAuditModel", "FREEZE_AND_BONUS_AUDIT"}}));
  OpenWith(R"("applyStatus":"04","effectiveNeedProgressVo":{"effectiveNow":5,"effectiveNeed":5})");
  EXPECT_TRUE(Shows(TextOf("SevenDayCanPlay")));
  EXPECT_FALSE(Screen.Find("PromotionProgressObj"));
}

}  // namespace
