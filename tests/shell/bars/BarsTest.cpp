/*
 * Runs the lobby's top and bottom bars against the sandbox server and compares what they show with
 * its ledger, its requests and the page that is open. A balance can be read again after a push, a
 * change of page or a write, and the tests tell these ways apart by counting requests per path and
 * by making replies slow or wrong. Such faults stay until they are cleared, so their place among
 * the steps matters. The rest covers the tabs, the red dot, the withdrawal bubble and the offer of
 * another language.
 */
#include "core/api/ApiPaths.h"
#include "core/push/WebsocketManager.h"
#include "data/Balance.h"
#include "data/PreferenceData.h"
#include "data/activity/ActivityData.h"
#include "data/news/NewsCenterData.h"
#include "kit/rewards/Claim.h"
#include "services/WriteUnderWay.h"
#include "services/account/RedeemCodes.h"
#include "services/activity/ActivityClaims.h"
#include "shell/bars/LobbyBottom.h"
#include "shell/bars/LobbyTopbar.h"
#include "support/QuickTime.h"
#include "support/fixtures/PlayFixture.h"
#include "ui/text/Money.h"

namespace {

struct BarsTest : PlayFixture {
  static LobbyTopbar& Top() { return *LobbyTopbar::Current(); }
  // Reads the ledger once, before it waits, so a change to the money must be made before this is
  // called. Visibility is part of the condition because a hidden text can still hold the right
  // figure.
  [[nodiscard]] bool ShowsLedgerBalance() const {
    const QString balance = Money::Figure(Ledger()["balance"].ToDecimal());
    return WaitUntil([&] { return Top().AmountText->isVisible() && Top().AmountText->Text() == balance; });
  }
  // Returns all the selected tabs rather than the first, so that two lit at once fail the
  // comparison with a list of one.
  static std::vector<MenuType> Selected() {
    std::vector<MenuType> selected;
    for (const MenuUnit* unit : LobbyBottom::Current()->MenuUnits.All())
      if (unit->IsSelected()) selected.push_back(unit->Type());
    return selected;
  }
};

}  // namespace

TEST_F(BarsTest, TheBalanceFollowsTheLedgerAndNeverReachesTheNextPlayer) {
  ASSERT_TRUE(WaitUntil([] { return Top().BonusTipText->Text().startsWith("+₹"); }));
  Save("lobby/bars-visitor");
  LogIn();
  ASSERT_TRUE(ShowsLedgerBalance());
  for (const int amount : {500, 1'234'567}) {
    Sandbox.Control("POST", "deposit", JsonValue::Object({{"amount", amount}}));
    // The push carries no amount. The bar has to read the new balance from the server, and after
    // two deposits in a row the last one must win.
    UIGlobal::Instance().OnMessageReceive(R"({"bizType":"UPDATE_AMOUNT","content":null})");
  }
  ASSERT_TRUE(ShowsLedgerBalance());
  NewsCenterData::Instance().SetTotalUnreadNum(2);
  EXPECT_TRUE(Top().PointObject->isVisible());
  Resize({360, 640});
  Tap("DepositMoreButton");
  Save("lobby/bars-more");
  Tap("WithdrawButton");
  ASSERT_TRUE(Reaches("WithdrawWnd"));
  EXPECT_FALSE(Top().DepositMoreList->isVisible());

  // The check after this login doesn't wait: the figure of the player before must be gone by then,
  // even while the activity replies fail.
  Sandbox.AddFault(JsonValue::Object({{"path", "/activity-api/activity/*"}, {"body", R"({"code":"500"})"}}));
  LogInAsNewPlayer();
  EXPECT_FALSE(Top().AmountText->isVisible());
}

TEST_F(BarsTest, ABalanceThatMayHaveChangedIsNoFigureUntilItCanBeRead) {
  LogIn();
  ASSERT_TRUE(ShowsLedgerBalance());
  // Makes a refresh fail on both paths that it reads. Nine failures are lined up for each, so that
  // a request that is tried again doesn't get through.
  const auto failsToLoad = [this] {
    JsonValue failures = JsonValue::Array();
    while (failures.Items().size() < 9) failures.Append(503);
    for (const QString path : {ApiPaths::GetAmountInfo, ApiPaths::GetPlayerInfo})
      Sandbox.AddFault(JsonValue::Object({{"path", path}, {"statuses", failures}}));
    Await(RefreshBalance());
  };
  failsToLoad();
  EXPECT_TRUE(Top().AmountText->isVisible()) << "nothing has happened";
  // A redeemed code may have changed the balance. From here on the old figure can't be vouched
  // for, and the same failed refresh that kept it above must now hide it.
  ASSERT_TRUE(Await(AccountService::SubmitRedeemCode("WELCOME50"))->IsSuccess());
  failsToLoad();
  EXPECT_FALSE(Top().AmountText->isVisible());
  Sandbox.ClearFaults();
  EXPECT_TRUE(ShowsLedgerBalance());
}

TEST_F(BarsTest, WithoutThePushChannelTheBalanceFollowsAtEachChangeOfPage) {
  const QString path = ApiPaths::GetAmountInfo;
  const auto pay = [this] { Sandbox.Control("POST", "deposit", JsonValue::Object({{"amount", 500}})); };
  Lobby().OpenSettingsWnd();
  ASSERT_TRUE(Reaches("SettingsWnd"));
  EXPECT_EQ(Sandbox.RequestCount(path), 0) << "a visitor has none";
  LogIn();
  // With the channel closed no push tells of the payments below, so a change of page is what has
  // to bring the new figure.
  ASSERT_TRUE(ShowsLedgerBalance() && !WebsocketManager::IsOpen());
  pay();
  Tap("BackButton");
  ASSERT_TRUE(ShowsLedgerBalance());

  // A slow read from before doesn't take the place of a newer one.
  ASSERT_TRUE(WaitUntil([&] { return Requests.IsQuietFor(300); }));
  // Holds up one read that starts before the payment, while the page changes after it start newer
  // ones.
  Sandbox.AddFault(JsonValue::Object({{"path", path}, {"delay", 2000}}));
  const int asked = Sandbox.RequestCount(path);
  Lobby().OpenSettingsWnd();
  // The slow read must have reached the server before the payment, or it would not be the older
  // one.
  ASSERT_TRUE(WaitUntil([&] { return Sandbox.RequestCount(path) == asked + 1; }));
  pay();
  for (const char* page : {"LobbyHomeWnd", "SettingsWnd", "LobbyHomeWnd"}) {
    page == QLatin1String("SettingsWnd") ? Lobby().OpenSettingsWnd() : Lobby().BackToLobbyHomeWnd();
    ASSERT_TRUE(Reaches(page));
  }
  EXPECT_TRUE(ShowsLedgerBalance());
  // Lets the slow read finish, so that it doesn't mix with the request count of the next part.
  ASSERT_TRUE(WaitUntil([&] { return Requests.IsQuietFor(300); }));

  Sandbox.AddFault(JsonValue::Object({{"path", path}, {"body", R"({"code":"500","message":"Not now"})"}}));
  const int read = Sandbox.RequestCount(path);
  Lobby().OpenSettingsWnd();
  ASSERT_TRUE(WaitUntil([&] { return Sandbox.RequestCount(path) == read + 1; }));
  // The balance has been read since the last payment, so one refused read is no reason to hide it.
  // The wait runs its full 300 milliseconds to catch a figure that vanishes late.
  EXPECT_FALSE(WaitUntil([&] { return !Top().AmountText->isVisible(); }, 300));
}

TEST_F(BarsTest, ABalanceThatFollowsItsPushIsLookedUpOnceMore) {
  LogIn();
  ASSERT_TRUE(ShowsLedgerBalance());
  const QuickTime time;
  // In the first round nothing changes between the two looks. In the second, 500 arrive after the
  // first look, so the second look alone can bring them.
  for (const int late : {0, 500}) {
    const int profiles = Sandbox.RequestCount(ApiPaths::GetPlayerInfo);
    const int balances = Sandbox.RequestCount(ApiPaths::GetAmountInfo);
    Await(RefreshBalance());
    // The first look has to be counted before the deposit, or it might already include the money
    // and prove nothing about the second.
    ASSERT_TRUE(WaitUntil([&] { return Sandbox.RequestCount(ApiPaths::GetAmountInfo) > balances; }));
    if (late > 0) Sandbox.Control("POST", "deposit", JsonValue::Object({{"amount", late}}));
    const QString balance = Money::Figure(Ledger()["balance"].ToDecimal());
    time.SecondsUntil([&] {
      return Sandbox.RequestCount(ApiPaths::GetAmountInfo) > balances + 1 &&
             Top().AmountText->Text() == balance;
    });
    EXPECT_EQ(Top().AmountText->Text(), balance);
    // Gives a third look time to happen. The counts below allow exactly two of each request, so
    // the bar must not go on asking.
    time.Pass(10'000);
    EXPECT_EQ(Sandbox.RequestCount(ApiPaths::GetPlayerInfo), profiles + 2);
    EXPECT_EQ(Sandbox.RequestCount(ApiPaths::GetAmountInfo), balances + 2);
  }

  const int profiles = Sandbox.RequestCount(ApiPaths::GetPlayerInfo);
  // The temporary object is destroyed at the end of this statement, which ends the write at once.
  // With the flag set, its end must not lead to a look at the profile.
  std::make_unique<WriteUnderWay>()->WasNeverSent = true;
  time.Pass(5000);
  EXPECT_EQ(Sandbox.RequestCount(ApiPaths::GetPlayerInfo), profiles) << "what was never sent changes nothing";
  RefreshAfterClaim();
  ASSERT_TRUE(WaitUntil([&] { return Sandbox.RequestCount(ApiPaths::GetPlayerInfo) > profiles; }));
  Sandbox.Control("POST", "deposit", JsonValue::Object({{"amount", 500}}));
  const QString balance = Money::Figure(Ledger()["balance"].ToDecimal());
  time.SecondsUntil([&] { return Top().AmountText->Text() == balance; });
  EXPECT_EQ(Top().AmountText->Text(), balance) << "after a claim";

  // A refused code was still sent, unlike the write above. When the read that follows is refused
  // too, the figure is hidden until a later look succeeds.
  ASSERT_FALSE(Await(AccountService::SubmitRedeemCode("NONE"))->IsSuccess());
  Sandbox.AddFault(
      JsonValue::Object({{"path", QString(ApiPaths::GetAmountInfo)}, {"body", R"({"code":"500"})"}}));
  Await(RefreshBalance());
  ASSERT_TRUE(WaitUntil([&] { return !Top().AmountText->isVisible(); }));
  Sandbox.ClearFaults();
  // Nothing in the test asks for the balance here. The second look has to come by itself.
  time.SecondsUntil([&] { return Top().AmountText->isVisible(); });
  EXPECT_TRUE(Top().AmountText->isVisible()) << "only the first look was refused";
}

TEST_F(BarsTest, ARedDotThatIsStillToldRightAfterItsClaimGoesByItself) {
  LogInAsNewPlayer();
  const auto hasDot = [] {
    return std::ranges::any_of(LobbyBottom::Current()->MenuUnits.All(), [](const MenuUnit* unit) {
      return unit->Type() == MenuType::Activity && unit->ReddotObj->isVisible();
    });
  };
  const JsonValue reward = JsonValue::Object({{"id", "daily-loss"}, {"amount", 40}});
  const QString id = Sandbox.Control("POST", "reward", reward)["id"].ToText();
  const QString path = ApiPaths::GetReddotInfoUrl;
  // The replies lag behind the claim, so the refresh right after it still tells of the dot.
  Sandbox.AddFault(JsonValue::Object({{"path", path}, {"late", 200}}));
  Await(ActivityData::Instance().RefreshRewards());
  ASSERT_TRUE(hasDot());

  const QuickTime time;
  const int reads = Sandbox.RequestCount(path);
  ASSERT_TRUE(Await(ActivityService::ReceiveBonus(id))->IsSuccess());
  Await(ActivityData::Instance().RefreshRewards());
  EXPECT_TRUE(hasDot());
  time.SecondsUntil([&] { return !hasDot(); });
  EXPECT_FALSE(hasDot());
  // One read belongs to the refresh after the claim and still shows the dot. The other comes by
  // itself and clears it.
  EXPECT_EQ(Sandbox.RequestCount(path), reads + 2);
}

TEST_F(BarsTest, EachTabOpensItsPageAndClosesTheOthers) {
  LogIn();
  // A chosen language keeps the question about it from covering the tabs.
  PreferenceData::SetPlayerSelectsLanguage("en_US");
  // Home is selected at the start and stands last here, so each tap changes the page and the loop
  // ends where the next part begins.
  const std::tuple<const char*, const char*, MenuType> tabs[] = {
      {"MenuActivity", "ActivityWnd", MenuType::Activity},
      {"MenuJackpot", "JackpotWnd", MenuType::Jackpot},
      {"MenuAccount", "PersonalWnd", MenuType::Account},
      {"MenuRecommend", "AgentActivityPage", MenuType::Recommend},
      {"MenuSport", "RebackWaterPage", MenuType::Sport},
      {"MenuHome", "LobbyHomeWnd", MenuType::Home}};
  for (const auto& [button, page, type] : tabs) {
    Tap(button);
    ASSERT_TRUE(Reaches(page)) << page;
    EXPECT_EQ(Selected(), std::vector{type});
    // The page before must have been closed, not just covered.
    EXPECT_EQ(Lobby().LobbyComponentDict().size(), 1);
  }
  // A page that isn't opened by a tab takes the bottom bar away until the player goes back.
  Lobby().OpenActivityPage(ActivityType::Profit_Loss, "daily-loss");
  ASSERT_TRUE(Reaches("ProfitLossWnd"));
  EXPECT_FALSE(Screen.Find("MenuHome"));
  Tap("BackButton");
  EXPECT_TRUE(Screen.Find("MenuHome"));
}

TEST_F(BarsTest, AVisitorIsAskedInAndTheSelectionStays) {
  for (const auto& [button, popup] :
       {std::pair("MenuSport", "PopLoginAndRegister"), {"MenuRecommend", "PopNotLogInAgentActivity"}}) {
    Tap(button);
    EXPECT_TRUE(Opens(popup));
    // The popup has opened but the page hasn't changed, so the tab that was tapped must not light
    // up.
    EXPECT_EQ(Selected(), std::vector{MenuType::Home});
    Dialogs().ClearAllPopupDialog();
  }
  // Without this id the Recommend tab has no page to lead to. Its place then depends on the audit
  // model of the site.
  SiteSettingData::Instance().CustomUniversalAgentActivityId.clear();
  for (const auto& [model, sixth] :
       {std::pair("WITHDRAWAL_AUDIT", "MenuVIP"), {"DEPOSIT_AND_BONUS_AUDIT", "MenuLogin"}}) {
    ChangeSite(JsonValue::Object({{"withdrawAuditModel", model}}));
    ActivityData::Instance().ReddotDataChange.Raise();
    EXPECT_TRUE(Screen.Find(sixth));
    EXPECT_FALSE(Screen.Find("MenuRecommend"));
  }
}

TEST_F(BarsTest, TheBubbleComesOnceAndAgainOnlyAfterAGameWithHalfFree) {
  LogIn();
  ASSERT_TRUE(ShowsLedgerBalance());
  WithdrawTip& tip = *Top().WithdrawTip;
  // Hides the bubble first, so that a true result comes from this call of SetBubble and not from
  // an earlier one.
  const auto shows = [&](const Decimal& free) {
    tip.Hide();
    tip.SetBubble(100, free);
    return tip.IsEnabled();
  };
  EXPECT_TRUE(shows(29));
  EXPECT_TRUE(tip.RemindText->Text().startsWith("29%"));
  // The bubble has been shown once, so even 80 percent free doesn't bring it again before a game.
  EXPECT_FALSE(shows(80));
  PlayerInformation::Instance().EnterPlayGameWndCallBack.Raise();
  EXPECT_FALSE(shows(49.9_m));
  // Exactly half is enough. The attempt with 49.9 hasn't used up the chance that the game gave.
  EXPECT_TRUE(shows(50));
  Save("lobby/bars-bubble");
  tip.SetData(100, 0);
  EXPECT_TRUE(tip.RemindText->Text().startsWith("0%") && !tip.ProgressBar->isVisible());
  // A total of zero has no percentage, so the tip is switched off instead of showing one.
  tip.SetData(0, 0);
  EXPECT_FALSE(tip.IsEnabled());
  // The bubble at 50 has used up the last game, so another one is needed before it can open again.
  PlayerInformation::Instance().EnterPlayGameWndCallBack.Raise();
  Top().OpenWithdrawBubble();
  Tap("ClickButton");
  EXPECT_TRUE(Reaches("WithdrawWnd"));
}

TEST_F(BarsTest, TheOtherLanguageIsOfferedOnce) {
  LogIn();
  int wentOn = 0;
  Lobby().OpenSwitchLanguage([&] { ++wentOn; });
  ASSERT_TRUE(Shows("also speaks हिन्दी"));
  EXPECT_TRUE(Shows("Switch to हिन्दी"));
  EXPECT_EQ(wentOn, 0);
  Tap("CancelBtn");
  Lobby().OpenSwitchLanguage([&] { ++wentOn; });
  // One call comes from the cancelled question and one directly from the second offer, which goes
  // on without asking.
  EXPECT_EQ(wentOn, 2);
}
