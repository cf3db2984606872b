// Tests that an open page follows when the player's money moves elsewhere, or when its offer ends.

#include "activities/OfferFixture.h"
#include "activities/rewards/DueRewards.h"
#include "core/api/ApiPaths.h"
#include "data/AskAgain.h"
#include "data/LobbyGameListData.h"
#include "data/PlayerInformation.h"
#include "data/PreferenceData.h"
#include "data/activity/ActivityData.h"
#include "engine/Unasked.h"
#include "services/activity/ActivityClaims.h"
#include "support/QuickTime.h"
#include "ui/text/CountDown.h"

namespace {

// The helpers change the account without touching the open page, so a test can check that the page
// notices by itself. An ASSERT that fails inside a helper leaves just that helper, and the test
// runs on to its own checks.
struct OpenPage : OfferFixture {
  // Claims rewards as the popup of the floating gift button does, while another page is open.
  void ClaimElsewhere(ActivityType type) {
    // Without this the load below could be answered from the caches that the open page has filled.
    ServiceCaches::Clear();
    Await(ActivityData::Instance().GetActivityAndUnReceiveBonus());
    auto rewards = DueRewards::InStore();
    // Keeps just the rewards of the wanted type, so the page loses its offer through its own
    // reward and not through a neighbour's. An empty rest fails here, not later as a wait that
    // runs out.
    std::erase_if(rewards, [&](const auto& reward) { return reward.Message.activityType != type; });
    ASSERT_FALSE(rewards.empty());
    Await(DueRewards::Receive(rewards));
  }
  // Opens a chest of the page "Invite Friends" as another device would.
  void OpenAChestElsewhere() {
    // The claim goes straight to the service and not through a tap, so the open page has to find
    // out about it.
    const auto detail = DetailOf("recommend");
    for (const auto& chest : detail->RecommendDetailData->ExtraDatas) {
      // A chest without a record id has nothing to claim by. The loop goes on after a success,
      // because HasAChestDue() stays true as long as one visible chest is still due.
      if (chest.Receive || chest.recordId.isEmpty()) continue;
      ASSERT_TRUE(Await(ActivityService::ReceiveBonus(chest.recordId))->IsSuccess());
    }
    Await(RefreshBalance());
  }
  // Returns a check that searches the screen anew at every call. It keeps the pointer and not the
  // text, so the name must outlive it, as a literal does.
  std::function<bool()> Button(const char* name) const {
    return [this, name] { return Screen.Find(name) != nullptr; };
  }
  // Joins the texts of all visible labels of that name. With none on the screen the joined text is
  // empty and the answer is false.
  bool AsksForADeposit() { return Texts("RemindText").join("").contains("Deposit today"); }
  bool HasAChestDue() {
    return std::ranges::any_of(All("ChestUnit"),
                               [](const auto* each) { return each->property("due").toBool(); });
  }
  // Pays a deposit as a player does in a browser, while the client shows another page.
  void PayElsewhere(int amount) {
    // The deposit happens in the sandbox alone. The refresh after it gives the client its chance
    // to hear of the money.
    Deposit(amount);
    Await(RefreshBalance());
  }
};

TEST_F(OpenPage, NeverAsksForWhatIsDone) {
  using enum ActivityType;
  // Offers has to hold before Happens runs and has to fail afterwards. Checking both keeps a case
  // from passing just because its page never showed the offer.
  const struct {
    const char* What;
    std::function<void()> Open;
    std::function<bool()> Offers;
    std::function<void()> Happens;
  } cases[] = {
      {"a deposit", [] { Lobby().OpenThreeRechargeBonusWnd("three-deposits"); }, Button("ReceiveBtn"),
       [this] { PayElsewhere(5000); }},
      {"a comeback", [] { Lobby().OpenDailyLossCompensationWnd(DetailOf("comeback")); },
       [this] { return AsksForADeposit(); }, [this] { PayElsewhere(2000); }},
      {"its popup", [] { Dialogs().ShowPopupDailyLossCompensation(DetailOf("comeback"), {}); },
       [this] { return AsksForADeposit(); }, [this] { PayElsewhere(2000); }},
      {"the first cashback's popup", [] { Dialogs().ShowPopupFirstRechargeCashback(DetailOf("cashback")); },
       Button("ClaimButton"), [this] { ClaimElsewhere(FirstRechargeCashback); }},
      {"a loss cover", [] { Lobby().OpenActivityPage(Profit_Loss, "daily-loss"); }, Button("ReceiveBtn"),
       [this] { ClaimElsewhere(Profit_Loss); }},
      {"a rebate", [] { Lobby().OpenRebackWaterWnd("slots-rebate"); }, Button("ReceiveBtn"),
       [this] { ClaimElsewhere(Rebate_Water); }},
      {"a commission", [] { Lobby().OpenAgentWnd("agent-centre", {}, AgentTagType::Commission); },
       Button("GetBonusBtn"), [this] { ClaimElsewhere(Commission); }},
      {"a chest for friends", [] { Lobby().OpenAgentWnd("agent-centre", {}, AgentTagType::Invite); },
       [this] { return HasAChestDue(); }, [this] { OpenAChestElsewhere(); }},
  };
  for (const auto& [what, open, offers, happens] : cases) {
    SCOPED_TRACE(what);
    // Starts from a fresh account for every case, since claims and deposits use offers up. The two
    // comeback cases, for example, both need a player who is still asked for today's deposit.
    Sandbox.Reset();
    LogIn();
    open();
    // Waits for the loading sign to go as well, so that the change meets a page that has finished
    // loading.
    ASSERT_TRUE(WaitUntil([&] { return offers() && !UILoading::Current()->IsShow(); }));
    happens();
    // Nothing is tapped or reopened before this, so the open page itself must drop the offer.
    EXPECT_TRUE(WaitUntil([&] { return !offers(); }));
    // Some cases open a popup and others a page, so both are cleared.
    Dialogs().ClearAllPopupDialog();
    Lobby().ClearWnd();
  }
}

TEST_F(OpenPage, PromisesNothingOnceItsTimeIsOver) {
  using namespace std::chrono;
  // The next midnight by the site's calendar. At 15:30 on the 4th, floor gives 0:00 on the 4th and
  // the added day gives 0:00 on the 5th, which is then turned back into a timestamp.
  const auto midnight = [] {
    const LobbyGameListData& site = LobbyGameListData::Instance();
    return CountDown::AtUnixMilliseconds(site.ToTimestamp(floor<days>(site.SiteNow()) + days(1)));
  };
  const auto endOfStage = [] {
    return CountDown::AtUnixMilliseconds(
        DetailOf("three-deposits")->ThreeRechargeBonusDetailData->ApplyTimeDatas.back().CanApplyTimeTicks);
  };
  // This end is looked up on the client by the player's Uid and the offer's countdown, so it needs
  // a player who is logged in.
  const auto endOfCashback = [] {
    const auto end = PreferenceData::GetFirstRechargeCashbackTime(
        PlayerInformation::Instance().PlayerData()->Uid,
        DetailOf("cashback")->ExtJson().FirstRechargeCashbackCountDown);
    return UtcTime(end->time_since_epoch());
  };
  const struct {
    const char* What;
    bool IsNewcomers;
    // A function and not a value, because the deadlines depend on the player and the offers, which
    // are set up anew in every turn of the loop.
    std::function<UtcTime()> End;
    std::function<void()> Open;
  } cases[] = {
      {"a comeback", false, midnight, [] { Lobby().OpenDailyLossCompensationWnd(DetailOf("comeback")); }},
      {"its popup", false, midnight,
       [] { Dialogs().ShowPopupDailyLossCompensation(DetailOf("comeback"), {}); }},
      {"a stage", true, endOfStage, [] { Lobby().OpenThreeRechargeBonusWnd("three-deposits"); }},
      {"a cashback", true, endOfCashback, [] { Lobby().OpenFirstRechargeCashbackWnd("cashback"); }},
      {"its popup", true, endOfCashback,
       [] { Dialogs().ShowPopupFirstRechargeCashback(DetailOf("cashback")); }},
  };
  for (const auto& [what, isNewcomers, end, open] : cases) {
    SCOPED_TRACE(what);
    Sandbox.Reset();
    isNewcomers ? LogInAsNewPlayer() : LogIn();
    const QuickTime byHand;
    Clock& clock = Clock::Instance();
    // Worked out before the clock is set by hand, as daysLeft below compares it with the present
    // time.
    const UtcTime deadline = end();
    // Rounded up, so that the server's later jump covers the whole rest: 5 hours left give 1 day,
    // and 30 hours give 2.
    const auto daysLeft = ceil<days>(deadline - clock.Now()).count();
    clock.SetManual(deadline - 1s);
    // Either button counts as an offer, so one check serves the pages and the popups. Advancing by
    // 0 leaves the manual time where it is.
    const auto offers = [&] {
      clock.Advance(0);
      return Screen.Find("ConfirmBtn") || Screen.Find("ReceiveBtn");
    };
    open();
    ASSERT_TRUE(WaitUntil([&] { return offers() && Requests.IsQuietFor(100); }));

    // The server's clock is behind, so by the server the offer still runs and stays on the page.
    const int asked = Sandbox.RequestCount(kDetailPath);
    // The clock stood one second before the deadline, so it now stands two seconds after it. The
    // client has to ask the server again and not remove the offer on its own clock's word.
    clock.Advance(3000);
    ASSERT_TRUE(
        WaitUntil([&] { return Sandbox.RequestCount(kDetailPath) > asked && Requests.IsQuietFor(100); }));
    EXPECT_TRUE(offers());
    // Now the server passes the deadline too, so the next answer can end the offer.
    Sandbox.Control("POST", "day", JsonValue::Object({{"days", daysLeft}}));
    // Together with the steps before, -1 + 3 + 58 seconds, this is 60 seconds after the deadline.
    // By then the client must have looked again.
    clock.Advance(58'000);
    EXPECT_TRUE(WaitUntil([&] { return !offers(); }));
    Dialogs().ClearAllPopupDialog();
    Lobby().ClearWnd();
  }
}

TEST_F(OpenPage, CoversNoAmountThatWasWon) {
  const struct {
    std::function<void()> Open;
    const char* Claim;
  } cases[] = {
      {[] { Lobby().OpenDailyLossCompensationWnd(DetailOf("comeback")); }, "ReceiveBtn"},
      {[] { Dialogs().ShowPopupDailyLossCompensation(DetailOf("comeback"), {}); }, "ConfirmBtn"},
      {[] { Lobby().OpenFirstRechargeCashbackWnd("cashback"); }, "ClaimButton"},
  };
  LogIn();
  Deposit(500);
  for (const auto& [open, claim] : cases) {
    open();
    ASSERT_TRUE(WaitUntil([&] { return Screen.Find(claim) && !UILoading::Current()->IsShow(); }));
    // Slows the reload that may follow a claim, so it is still under way when the bonus popup
    // opens. The delays are added after the page has loaded, or they would hold up its opening
    // too.
    for (const char* path : {kDetailPath, "/activity-api/activity/list"})
      Sandbox.AddFault(JsonValue::Object({{"path", path}, {"delay", 2000}}));
    Tap(claim);
    ASSERT_TRUE(Opens("PopupActivityBonus"));
    // Checked at once and without waiting, since a wait could outlast the loading sign that must
    // not cover the amount.
    EXPECT_FALSE(UILoading::Current()->IsShow());
    Dialogs().ClearAllPopupDialog();
    // The next case loads its detail while opening, which these delays would slow down.
    Sandbox.ClearFaults();
    Lobby().ClearWnd();
  }
}

TEST_F(OpenPage, SaysThatItsOfferHasEndedAndGoes) {
  using enum ActivityType;
  LogIn();
  // The loop takes its element type from the first pair, which is why that one is spelled out and
  // the others can be plain braces.
  for (const auto& [type, id] : {std::pair{FirstRechargeCashback, "cashback"},
                                 {Custom, "share-your-win"},
                                 {GrabPacket, "packet-rain"}}) {
    SCOPED_TRACE(id);
    Lobby().OpenActivityPage(type, id, CountClosing());
    ASSERT_TRUE(WaitUntil([&] { return Screen.Find("ActivityMenu") && Requests.IsQuietFor(300); }));
    // Switches the offer off on the server alone. The page gets its chance to learn of it through
    // the balance refresh in PayElsewhere().
    Sandbox.Control("PUT", "activity", JsonValue::Object({{"id", id}, {"on", false}}));
    PayElsewhere(100);
    EXPECT_TRUE(Shows("This offer has ended"));
    EXPECT_TRUE(Reaches("LobbyHomeWnd"));
  }
  // The counter isn't reset between the three offers, so it ends at 3 when each page reports its
  // closing once.
  EXPECT_EQ(Closings, 3);
}

TEST_F(OpenPage, OffersTheBonusThatIsEarnedMeanwhile) {
  LogInAsNewPlayer();
  Lobby().OpenThreeRechargeBonusWnd("three-deposits");
  ASSERT_TRUE(Reaches("ThreeRechargeBonusWnd"));
  // The page has to be done with its requests first. Otherwise the missing button below could just
  // mean that it hasn't loaded yet.
  EXPECT_TRUE(WaitUntil([&] { return Requests.IsQuietFor(300); }));
  EXPECT_FALSE(Screen.Find("ClaimDueButton"));
  PayElsewhere(500);
  // The win equals the stake, so the bet adds turnover without costing the player money.
  Bet(400, 400);
  Await(RefreshBalance());
  EXPECT_TRUE(WaitUntil(Button("ClaimDueButton")));
}

TEST_F(OpenPage, APopupOutlastsABadLineAndThenAsksAgain) {
  LogIn();
  for (const bool isCashback : {false, true}) {
    const auto detail = DetailOf(isCashback ? "cashback" : "comeback");
    isCashback ? Dialogs().ShowPopupFirstRechargeCashback(detail)
               : Dialogs().ShowPopupDailyLossCompensation(detail, {});
    ASSERT_TRUE(WaitUntil([&] { return Dialogs().DialogBoxCount() == 1 && Requests.IsQuietFor(100); }));
    Sandbox.AddFault(
        JsonValue::Object({{"path", QString(ApiPaths::GetActivityDetailsUrl)}, {"close", true}}));
    // Sends the reload to the server, where it meets the closed connection, and not to a cached
    // answer.
    ServiceCaches::Clear();
    const int asked = Sandbox.RequestCount(ApiPaths::GetActivityDetailsUrl);
    {
      const Unasked unasked;  // as a push does
      PlayerInformation::Instance().PlayerInfoDataCallBack.Raise();
    }
    // The higher count proves that the reload was tried and failed. Without it the next check
    // would also pass for a popup that never asked.
    ASSERT_TRUE(WaitUntil([&] {
      return Sandbox.RequestCount(ApiPaths::GetActivityDetailsUrl) > asked && Requests.IsQuietFor(300);
    }));
    EXPECT_EQ(Dialogs().DialogBoxCount(), 1);

    // The offer ends on the server, and the next reload closes its popup.
    AnswerData(kDetailPath, "{}");
    // AnswerData() has already removed the closed connection and emptied the caches, so this
    // reload gets a success without any activity in it.
    AskAgain().Raise();
    EXPECT_TRUE(WaitUntil([] { return Dialogs().DialogBoxCount() == 0; }));
    Dialogs().ClearAllPopupDialog();
    Sandbox.ClearFaults();
  }
}

TEST_F(OpenPage, SaysNothingOfItsOffersEndOnceItIsLeft) {
  LogIn();
  Lobby().OpenActivityPage(ActivityType::FirstRechargeCashback, "cashback");
  ASSERT_TRUE(WaitUntil([&] { return Screen.Find("ActivityMenu") && Requests.IsQuietFor(300); }));
  Sandbox.Control("PUT", "activity", JsonValue::Object({{"id", "cashback"}, {"on", false}}));
  const QString list = "/activity-api/activity/list";
  const int asked = Sandbox.RequestCount(list);
  // Holds the list back for a second, so that the player can leave while the answer is on its way.
  // The count below confirms that the request has gone out before the tap.
  Sandbox.AddFault(JsonValue::Object({{"path", list}, {"delay", 1000}}));
  PayElsewhere(100);
  ASSERT_TRUE(WaitUntil([&] { return Sandbox.RequestCount(list) > asked; }));
  Tap("BackButton");
  // Waits longer than the delay of one second, so a late toast would have had time to appear. A
  // passing test therefore spends the full two seconds here.
  EXPECT_FALSE(WaitUntil([&] { return Screen.Find("ToastText"); }, 2000));
}

}  // namespace
