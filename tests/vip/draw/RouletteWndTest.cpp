/*
 * Plays the lucky wheel as a player would: each screen test logs in or stays a visitor, opens the
 * window, taps items by name and compares the texts on screen with the requests that the sandbox
 * server has counted. The sandbox keeps the draws, so its faults can lose a reply although the
 * draw has been booked. Tests set a fault just before the step it is meant for and clear it before
 * they count on ordinary answers again. The last two tests need no window and call the text and
 * table helpers directly.
 */
#include "account/AccountScreens.h"
#include "data/LobbyGameListData.h"
#include "support/player/WheelSight.h"
#include "ui/lists/PagedList.h"
#include "vip/draw/RouletteTables.h"
#include "vip/draw/RouletteTexts.h"

namespace {

const QString kDrawPath = ApiPaths::LuckyDrawUrl;
const QString kDrawDetailPath = ApiPaths::GetActivityDetailsUrl;
const QString kDrawPrizeList = DialogManager::PopActivityMultipleAwardAssetsName;

struct LuckyDraw : AccountScreens {
  // A failed assertion returns from this method alone, and the test goes on. The wait has to
  // precede Hurry, because Wheel dereferences whatever Find returns.
  void Open() {
    Lobby().OpenRouletteWnd("vip-wheel");
    ASSERT_TRUE(Reaches("RouletteWnd") && Appears("Wheel"));
    Hurry(Wheel());
  }
  // The item is looked up at every call, so tests may close and reopen the window between calls.
  // Call it only while the wheel is on screen.
  QQuickItem& Wheel() const { return *Screen.Find("Wheel"); }
  void NextPrize(const char* kind) const {
    Sandbox.Control("PUT", "vip-wheel", JsonValue::Object({{"next", kind}}));
  }
  [[nodiscard]] static bool APopupOpens() {
    return WaitUntil([] { return Dialogs().DialogBoxCount() > 0; });
  }
  // Searches the item and all its descendants, depth first, and stops at the first visible text
  // that contains the words. The item must not be null, as its children are read even where the
  // cast fails.
  static bool Says(const QQuickItem* item, const QString& words) {
    const auto* const text = qobject_cast<const TextItem*>(item);
    if (text && text->isVisible() && text->Text().contains(words)) return true;
    return std::ranges::any_of(item->childItems(),
                               [&](const QQuickItem* child) { return Says(child, words); });
  }
};

TEST_F(LuckyDraw, ThePointerRestsOnWhatThePopupNames) {
  const QString coins = LobbyGameListData::Instance().CurrencyName;
  // Each row holds the prize kind, the text under the pointer and the words in the popup. For the
  // random kinds just the sign or the coin name is compared, since the amount is open. "Draws
  // left: 2" follows from three draws a day less the one just made.
  const std::tuple<const char*, QString, QString> prizes[] = {
      {"fixedBrl", Money::Text(8), Money::Text(8)},
      {"randomBrl", Money::Sign() + " ?", Money::Sign()},
      {"randomJackpot", coins + " ?", coins},
      {"custom", "Gift", "Smart watch"},
      {"thank", TextOf("RouletteRewardNull"), "Draws left: 2"}};
  LogIn();
  for (const auto& [kind, onWheel, inPopup] : prizes) {
    SCOPED_TRACE(kind);
    // Five prizes need more than one day's three draws, and the last row counts on a day with a
    // single draw used, so every round starts a new day.
    Sandbox.Control("POST", "day", JsonValue::Object({{"days", 1}}));
    Open();
    NextPrize(kind);
    Tap("DrawBtn");
    ASSERT_TRUE(APopupOpens());
    // Read only once the popup is open, so that the wheel's resting place is compared and not a
    // field it passes on the way.
    EXPECT_EQ(UnderThePointer(Wheel())["text"].toString(), onWheel);
    EXPECT_TRUE(WaitUntil([&] { return Says(Dialogs().PopupRect.Get(), inPopup); }));
    Dialogs().ClearAllPopupDialog();
    Tap("BackButton");
    ASSERT_TRUE(Reaches("LobbyHomeWnd"));
  }
}

TEST_F(LuckyDraw, EachTapDrawsOnceUntilTheDaysDrawsAreUsed) {
  LogIn();
  Open();
  EXPECT_TRUE(Shows("Spin (3 left)"));
  Save("vip/draw");
  // The delay keeps the reply out while all three taps of a round are made, so the second and
  // third meet a draw under way.
  Break(kDrawPath, "delay", 150);
  for (int drawn = 1; drawn <= 3; ++drawn) {
    Tap("HubButton");
    Tap("DrawBtn");
    Tap("GoldBtn");
    ASSERT_TRUE(APopupOpens());
    // Three taps add one request. Had GoldBtn changed the tier in mid-draw, HubButton would draw
    // nothing in the next round and the count would fall behind.
    EXPECT_EQ(Sandbox.RequestCount(kDrawPath), drawn);
    Dialogs().ClearAllPopupDialog();
  }
  EXPECT_TRUE(Reads("LockTimeText").contains(QRegularExpression(R"(^\d\d : \d\d : \d\d$)")));
  Tap("HubButton");
  Save("vip/draw-waiting");
  EXPECT_EQ(Sandbox.RequestCount(kDrawPath), 3);
}

TEST_F(LuckyDraw, OtherTiersNameTheirLevelsAndDontSpin) {
  LogIn();
  Open();
  Tap("GoldBtn");
  EXPECT_EQ(Reads("LevelRestrictionText"), "For VIP6~VIP10");
  EXPECT_TRUE(Shows(Money::Text(40)));
  Tap("HubButton");
  EXPECT_TRUE(Reads("ToastText", "For VIP6~VIP10"));
  Save("vip/draw-gold");
  Tap("RightBtn");
  const QString prizes = Reads("VipNameText");
  // Taken before the event is raised, or the reload could already be in the count and the wait for
  // one more would fail.
  const int asked = Sandbox.RequestCount(kDrawDetailPath);
  PlayerInformation::Instance().PlayerInfoDataCallBack.Raise();
  // Waiting for the request and then for quiet lets the fresh data reach the window. Without it
  // the next check would read the old texts and prove nothing.
  ASSERT_TRUE(IsAsked(kDrawDetailPath, asked + 1) && WaitUntil([&] { return Requests.IsQuietFor(100); }));
  EXPECT_EQ(Reads("LevelRestrictionText") + Reads("VipNameText"), "For VIP6~VIP10" + prizes)
      << "he looks at them while money moves";
  Tap("DiamondBtn");
  Save("vip/draw-diamond");
  EXPECT_EQ(Sandbox.RequestCount(kDrawPath), 0);
  Tap("SilverBtn");
  EXPECT_TRUE(Screen.Find("DrawBtn"));
}

TEST_F(LuckyDraw, AVisitorIsAskedToLogInAndThenSeesHisDraws) {
  Open();
  Tap("DrawBtn");
  ASSERT_TRUE(Opens(DialogManager::PopLoginAndRegisterAssetsName));
  LogInThroughThePopup();
  EXPECT_TRUE(Shows("Spin (3 left)"));
  // Logging in must not carry out the visitor's earlier tap by itself; he sees his three draws and
  // none is spent.
  EXPECT_EQ(Sandbox.RequestCount(kDrawPath), 0);
}

// A refused draw leaves the count at 3. A closed connection hides a draw that the server has
// booked, so the window loads the count again and shows 2.
TEST_F(LuckyDraw, ARefusalChangesNothingAndALostReplyReloads) {
  LogIn();
  Open();
  Refuse(kDrawPath);
  Tap("DrawBtn");
  EXPECT_TRUE(Shows("Not now") && Shows("Spin (3 left)"));
  Sandbox.ClearFaults();
  Break(kDrawPath, "close");
  Tap("DrawBtn");
  EXPECT_TRUE(Shows("couldn't confirm") && Shows("Spin (2 left)"));
  EXPECT_EQ(Wheel().property("angle").toDouble(), 0);
}

TEST_F(LuckyDraw, ThereIsNoWheelWhileItsDrawsCantBeKnown) {
  LogIn();
  Open();
  Break(kDrawPath, "close");
  // With this path broken too, the reload after the lost draw fails, and the window can't tell
  // whether 3 or 2 draws are left.
  Break(kDrawDetailPath, "close");
  Tap("DrawBtn");
  ASSERT_TRUE(Shows("couldn't confirm") && WaitUntil([] { return !UILoading::Current()->IsShow(); }));
  EXPECT_FALSE(Screen.Find("DrawBtn"));
  Sandbox.ClearFaults();
  Dialogs().ClearAllPopupDialog();
  Tap("ReloadButton");
  ASSERT_TRUE(Shows("Spin (2 left)"));
  Tap("DrawBtn");
  EXPECT_TRUE(APopupOpens() && Shows("Spin (1 left)"));
}

TEST_F(LuckyDraw, WhoLeavesInMidSpinIsToldHisPrizeAlsoWhereHeHasToLogInAgain) {
  for (const bool isLoggedOut : {false, true}) {
    SCOPED_TRACE(isLoggedOut);
    LogIn();
    Open();
    // Open has already set a pace; this call sets another, as the test must catch the wheel while
    // it still turns.
    Hurry(Wheel(), 60);
    NextPrize("custom");
    Tap("DrawBtn");
    ASSERT_TRUE(Appears("SpiningMask"));
    // The logout falls between the draw and the closing of the window, so the prize has to outlast
    // the session and is told after the next login.
    if (isLoggedOut) LogOut();
    Lobby().ClearWnd();
    if (isLoggedOut) LogIn();
    EXPECT_TRUE(Opens(kDrawPrizeList) && Shows("Smart watch"));
    Dialogs().ClearAllPopupDialog();
  }
}

TEST_F(LuckyDraw, ANextDrawThatStaysDueIsAskedForEverMoreSlowly) {
  LogIn();
  // With this nextTime the countdown stands at zero from the start, so the window asks again by
  // itself, and the same answer leaves the draw due.
  Answer(kDrawDetailPath, R"({"wheel": {"roulettePrizeVo": {"currentMedalGrade": "m", "prize": {"m":
      {"bonusItems": [{"type": "coupon"}], "numberOfDraws": {"nextTime": 1000}}}}}})");
  Open();
  EXPECT_EQ(Reads("LockTimeText"), "00 : 00 : 00");
  const int asked = Sandbox.RequestCount(kDrawDetailPath);
  ASSERT_TRUE(IsAsked(kDrawDetailPath, asked + 1));
  Sandbox.ClearFaults();
  // The fault is gone, so one more request would bring DrawBtn back. That it stays away for 2500
  // shows that the pause has grown since the first repeat.
  EXPECT_FALSE(WaitUntil([&] { return Screen.Find("DrawBtn") != nullptr; }, 2500));
  EXPECT_TRUE(Shows("Spin (3 left)"));
}

TEST_F(LuckyDraw, WithoutPrizesTheWindowGoesBack) {
  Answer(kDrawDetailPath, "{}");
  bool isClosed = false;
  Lobby().OpenRouletteWnd("vip-wheel", [&] { isClosed = true; });
  EXPECT_TRUE(WaitUntil([&] { return isClosed; }) && Reaches("LobbyHomeWnd"));
}

TEST_F(LuckyDraw, ThePrizePagesBeginAtThePlayersMedal) {
  LogIn();
  Open();
  EXPECT_EQ(Reads("VipNameText"), "VIP3~5");
  ASSERT_TRUE(WaitUntil([&] { return Screen.Find("Pages")->height() >= 5 * 60; }));
  // Rendering the window once settles its layout before the scroll position is set.
  Screen.Window.grabWindow();
  ScrollViewItem& page = *ScrollViewItem::Around(&Wheel());
  page.ScrollTo({0, 400});
  Tap("RightBtn");
  EXPECT_TRUE(Reads("VipNameText", "VIP6~8") && Shows("A bonus of " + Money::Text(40)));
  Save("vip/draw-prizes");
  // Turning a prize page must not throw the player back to the top.
  EXPECT_EQ(page.Offset().y(), 400);
  // The first tap returns from VIP6~8 to VIP3~5, the second reaches the first page, where LeftBtn
  // is gone.
  for (int turn = 0; turn < 2; ++turn) Tap("LeftBtn");
  EXPECT_FALSE(Screen.Find("LeftBtn"));
}

TEST_F(LuckyDraw, FitsTheSmallestScreen) {
  LogIn();
  Cramp();
  Open();
  Save("vip/draw-small");
  Tap("RecordBtn");
  ASSERT_TRUE(Appears("AwardTypeText"));
  Save("vip/draw-records-small");
}

TEST_F(LuckyDraw, PastDrawsComePageByPage) {
  const QString path = ApiPaths::DrawRecordUrl;
  // A visitor gets the empty text without any request being sent.
  Dialogs().ShowPopRouletteRecord();
  EXPECT_TRUE(Shows("haven't spun"));
  EXPECT_EQ(Sandbox.RequestCount(path), 0);
  Tap("CloseButton");

  LogIn();
  Open();
  Tap("RecordBtn");
  ASSERT_TRUE(Appears("AwardTypeText"));
  Save("vip/draw-records");
  auto& list = *Screen.Find<PagedList>("Draws");
  EXPECT_EQ(list.RecordCount(), 20);
  list.LoadMore();
  ASSERT_TRUE(WaitUntil([&] { return list.GetState() == PagedList::State::Complete; }));
  // The first page brings 20 records and LoadMore the remaining 16, after which the list is
  // complete.
  EXPECT_EQ(list.RecordCount(), 36);
  Answer(path, R"({"model":[{"rewardType":"vip_wheel","valuable":2}]})");
  Await(list.Reload());
  EXPECT_TRUE(WaitUntil([&] { return Screen.Find<TextItem>("PriceAmount")->Text() == "2"; }));
  Sandbox.ClearFaults();
  // A successful code with null data has to read as no draws, not as a failure.
  Sandbox.AddFault(JsonValue::Object({{"path", path}, {"body", R"({"code":"200","data":null})"}}));
  Await(list.Reload());
  EXPECT_TRUE(Shows("haven't spun"));
}

TEST_F(LuckyDraw, AResultNamesItsPrizeAndACouponLeadsToTheCoupons) {
  using enum RouletteBonusItemType;
  LogIn();
  const auto show = [](RouletteBonusItemType kind) {
    Dialogs().ShowPopRouletteDrawResult({}, RouletteDrawResultData{.Type = kind, .PrizeAmount = 25});
  };
  show(Null);
  EXPECT_TRUE(Shows("Not this time"));
  Tap("ConfirmBtn");
  show(RandomJackpot);
  EXPECT_TRUE(Shows(", worth 25"));
  Tap("ConfirmBtn");
  show(Coupon);
  EXPECT_TRUE(Shows(Money::Text(25)));
  Save("vip/draw-result");
  Tap("GoToGiftVoucherBtn");
  EXPECT_TRUE(Reaches("CouponWnd") && Closes(DialogManager::PopRouletteDrawResultAssetsName));
}

// Without any game names the coupon keeps its own name. Once names are there, its type 2 is looked
// up: a list with only type 1 gives the plain word, one with type 2 gives "Slots".
TEST_F(LuckyDraw, ACouponIsNamedAfterItsGames) {
  const RouletteBonusItemData coupon{
      .Type = RouletteBonusItemType::Coupon, .Name = "Own name", .ApiTypeId = "2", .Discount = 15};
  EXPECT_EQ(RouletteTexts::LineOf(coupon, {}).Name, "Own name");
  EXPECT_EQ(RouletteTexts::LineOf(coupon, {{"1", "Sports"}}).Name, "coupon");
  EXPECT_EQ(RouletteTexts::LineOf(coupon, {{"2", "Slots"}}).Content, "Slots coupon worth " + Money::Text(15));
}

TEST(RouletteTables, ATierShowsThePlayersTableOrItsHighest) {
  using enum RouletteType;
  // The last number of each entry ties a medal list to its tier, here 2 to Gold and 1 to Silver.
  // Gold's list ends in d, which has no prize table, and no entry names Diamond.
  RoulettePrizeData prizes{.CurrentMedalGrade = "a",
                           .VIPRouletteNumDatas = {{"c,d", "", 1, 2}, {"a,b", "", 1, 1}},
                           .DicPrizeDatas = {{"b", {}}, {"a", {}}, {"c", {}}}};
  EXPECT_EQ(RouletteTables::MedalOnTier(prizes, Silver), "a");
  EXPECT_EQ(RouletteTables::MedalOnTier(prizes, Gold), "");
  EXPECT_EQ(RouletteTables::MedalOnTier(prizes, Diamond), "");
  prizes.CurrentMedalGrade = "c";
  // The player's c is not on Silver, so the last medal of Silver's list "a,b" is taken.
  EXPECT_EQ(RouletteTables::MedalOnTier(prizes, Silver), "b");
  EXPECT_EQ(RouletteTables::MedalOnTier(prizes, Gold), "c");
  prizes.CurrentMedalGrade = "unknown";
  EXPECT_EQ(RouletteTables::CurrentMedal(prizes), "");
  prizes.CurrentMedalGrade.clear();
  // An empty grade falls back to the first table as listed, b, and not to the first by alphabet;
  // an unknown grade gives nothing.
  EXPECT_EQ(RouletteTables::CurrentMedal(prizes), "b");
}

}  // namespace
