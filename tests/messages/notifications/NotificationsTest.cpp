/*
 * Covers the site's push notifications from the rule for when one is live to the three places that
 * show them: the banner on the home page, the popup for a single one and the popup with pages.
 * Notifications are mostly built by Saying with an end relative to the current clock, so that a
 * negative number of minutes gives one that is over. The popups are opened directly through the
 * dialogs, while the banner takes its notifications from the sandbox.
 */
#include "messages/notifications/Notifications.h"

#include "core/api/ApiPaths.h"
#include "data/LobbyGameListData.h"
#include "lobby/home/LobbyHomeWnd.h"
#include "messages/news/NewsTexts.h"
#include "services/ServiceCaches.h"
#include "support/fixtures/PlayFixture.h"

namespace {

const QString kSinglePopup = DialogManager::PopPushNotificationSingleAssetsName;
const QString kPagerPopup = DialogManager::PopPushNotificationAssetsName;

struct SiteNotifications : PlayFixture {
  static int64_t InMinutes(int minutes) {
    // The clock counts milliseconds, so a minute is 60,000. Zero gives the present moment.
    return Clock::Instance().Now().time_since_epoch().count() + minutes * 60'000;
  }
  static PushNotificationData Saying(const QString& content, PushNotificationLinkType link = {},
                                     int endsIn = 60) {
    return {.Content = content, .LinkType = link, .DisplayEndTimeTicks = InMinutes(endsIn), .Status = true};
  }
  static PushNotification& Banner() {
    return *Lobby().GetLobbyComponent<LobbyHomeWnd>("LobbyHomeWnd")->PushNotification;
  }
  bool BannerRestsAt(int index) {
    // The index may change while the cells are still moving, so both conditions have to hold
    // before a test touches the banner.
    return WaitUntil([&] { return Banner().CurrDataIndex() == index && !Banner().Scroller->IsScrolling(); });
  }
  void OpenSingle(const PushNotificationData& notification) {
    // Answers kept from an earlier popup would hide what the sandbox is now set to return.
    ServiceCaches::Clear();
    Dialogs().PopPushNotificationSingle(notification);
    ASSERT_TRUE(Opens(kSinglePopup));
  }
};

TEST_F(SiteNotifications, AreLiveFromTheirStartUntilJustBeforeTheirEnd) {
  const int64_t now = InMinutes(0);
  // Taken from the start time of a notification, so that it has gone through the same conversion
  // to the site's time as the values it is compared with.
  const SiteTime moment = PushNotificationData{.DisplayStartTimeTicks = now}.DisplayStartTime();
  // The start belongs to the period and the end doesn't: a notification that ends at this very
  // moment is over. A start of -1 means no limit, but an end of -1 is over like any time in the
  // past. Without Status even the right period doesn't help.
  const std::tuple<int64_t, int64_t, bool, bool> cases[] = {
      {now, now + 1000, true, true},  {-1, now + 1000, true, true},  {now + 1000, now + 2000, true, false},
      {now - 1000, now, true, false}, {now - 1000, -1, true, false}, {now, now + 1000, false, false}};
  for (const auto& [start, end, isOn, isLive] : cases) {
    const PushNotificationData data{
        .DisplayStartTimeTicks = start, .DisplayEndTimeTicks = end, .Status = isOn};
    EXPECT_EQ(Notifications::IsLive(data, moment), isLive) << start - now << ' ' << end - now;
  }
}

TEST_F(SiteNotifications, EscapesBecomeEmojiInEveryLanguage) {
  // Raw strings keep the backslashes for the code under test. An escape may have four or five hex
  // digits, or be a pair of surrogates that together give one emoji. Whatever has too few digits
  // stays as it was written.
  const std::pair<const char*, const char*> cases[] = {
      {R"(a \u1f381 b)", "a 🎁 b"},
      {R"(\u2764 \u00e9!)", "❤ é!"},
      {R"(\ud83c\udf81)", "🎁"},
      {R"(\u12 \u\u\u C:\users)", R"(\u12 \u\u\u C:\users)"}};
  for (const auto& [content, text] : cases) EXPECT_EQ(NewsTexts::Readable(content).toStdString(), text);
  Stage::UseLanguage(VersionInfo::Languages::Lang_hi_IN);
  OpenSingle(Saying(R"(5° हिन्दी\u1f381)"));
  EXPECT_EQ(Screen.Find<TextItem>("ContentText")->Text(), "5° हिन्दी🎁");
}

TEST_F(SiteNotifications, TheBannerTurnsByItselfGoesOnFromADragAndOpensWhatItShows) {
  ASSERT_TRUE(WaitUntil([&] { return Banner().Scroller->GetNumberOfCells() == 3; }));
  // Nobody has touched the banner yet, so it has moved on from its first cell by itself.
  ASSERT_TRUE(BannerRestsAt(1));
  // Stopped so that it holds still for the picture. The drag below has to set it going again.
  Banner().RepeatControl(false);
  Save("messages/notification-banner");
  const QPointF right = Banner().Scroller->mapToScene({Banner().Scroller->width() - 10, 22});
  Swipe(right, {-200, 0});
  ASSERT_TRUE(BannerRestsAt(2));
  // After the drag to the last of three cells nothing else is done. The banner gets to 0 only if
  // it turns again by itself and goes round to the beginning.
  ASSERT_TRUE(BannerRestsAt(0));
  Screen.Tap("NotificationScroller");
  ASSERT_TRUE(Opens(kSinglePopup));
  EXPECT_TRUE(Screen.Find<TextItem>("ContentText")->Text().startsWith("Welcome"));
  Save("messages/notification");

  Sandbox.Control("DELETE", "notifications");
  // The banner learns of the deletion when it loads its data again. With nothing left to show it
  // disappears.
  Await(Banner().SetData());
  EXPECT_FALSE(Screen.Find("PushNotification"));
}

TEST_F(SiteNotifications, ALongTextScrollsAndOneThatIsOverIsNotShown) {
  OpenSingle(Saying(QString("Forty characters of a very long notice. ").repeated(50),
                    PushNotificationLinkType::Deposit));
  // A range above zero means that the text is higher than its view and can be scrolled.
  EXPECT_GT(NearestItem<ScrollViewItem>(Screen.Find("ContentText"))->Range().y(), 0);
  Save("messages/notification-long");
  Tap("CloseButton");
  // It ended a minute ago, so the popup shows its empty state in place of the text.
  OpenSingle(Saying("Over", PushNotificationLinkType::Deposit, -1));
  EXPECT_TRUE(Screen.Find("NotData"));
  EXPECT_FALSE(Screen.Find("ContentText"));
  Save("messages/notification-over");
}

TEST_F(SiteNotifications, LinksOpenTheirWindowsButNotAnActivityThatHasEnded) {
  using enum PushNotificationLinkType;
  LogIn();
  // The first entry is a full std::pair and fixes the type for the two in plain braces.
  for (const auto& [link, window] :
       {std::pair(Deposit, "DepositWnd"), {Jackpot, "JackpotWnd"}, {Activity, "ActivityWnd"}}) {
    OpenSingle(Saying("Look", link));
    Tap("LinkButton");
    EXPECT_TRUE(Reaches(window));
    ASSERT_TRUE(Closes(kSinglePopup));
  }
  PushNotificationData ended = Saying("Look", Activity);
  ended.ActivityType = ActivityType::Custom;
  ended.ActivityId = "gone";
  // The delay keeps the question about the activity open for a while after the tap. The popup must
  // not close before the answer, as it has to stay when the activity has ended.
  Sandbox.AddFault(JsonValue::Object({{"path", "/activity-api/*"}, {"delay", 300}}));
  OpenSingle(ended);
  Tap("LinkButton");
  EXPECT_TRUE(Shows(TextOf("ToastActivityEnds")));
  EXPECT_TRUE(Dialogs().CheckOpenDialogWnd(kSinglePopup));
}

TEST_F(SiteNotifications, ThePagerHasAPageAndADotForEachLiveOne) {
  LogIn();
  // The middle one is over and is left out, so "Second" becomes page 1 of two.
  const std::vector list = {Saying("First"), Saying("Over", {}, -1),
                            Saying("Second", PushNotificationLinkType::Jackpot)};
  Dialogs().ShowPopPushNotification(list, 1);
  ASSERT_TRUE(Opens(kPagerPopup));
  const auto* const pages = Screen.Find<ScrollerEX>("Pages");
  const auto isAt = [&](int page) {
    // The page is the scroll position in widths, rounded: with a width of 300, a position of 300
    // is page 1.
    return WaitUntil(
        [&] { return !pages->IsScrolling() && qRound(pages->ScrollPosition() / pages->width()) == page; });
  };
  EXPECT_EQ(pages->DataList().size(), 2);
  ASSERT_TRUE(isAt(1));
  Save("messages/notification-pages");
  // The button found first is that of page 0. Its parent, the dot, carries the selected state.
  const QQuickItem* const firstDot = Screen.Find("PointButton")->parentItem();
  EXPECT_FALSE(firstDot->property("selected").toBool());
  Screen.Tap("PointButton");
  ASSERT_TRUE(isAt(0));
  EXPECT_TRUE(firstDot->property("selected").toBool());
  const QPointF from = pages->mapToScene({pages->width() - 20, 60});
  Screen.Finger.Press(from);
  // The finger goes 200 to the left in three steps, which pulls in the page on the right.
  for (const int way : {20, 100, 200}) Screen.Finger.Move(from - QPointF(way, 0));
  Screen.Finger.Release(from - QPointF(200, 0));
  ASSERT_TRUE(isAt(1));
  EXPECT_FALSE(firstDot->property("selected").toBool());
  Tap("LinkButton");
  EXPECT_TRUE(Reaches("JackpotWnd"));
  ASSERT_TRUE(Closes(kPagerPopup));

  Dialogs().ShowPopPushNotification({list[0]}, -1);
  ASSERT_TRUE(Opens(kPagerPopup));
  // A single page needs no dots.
  EXPECT_FALSE(Screen.Find("PointButton"));
  Tap("CloseButton");
  bool isClosed = false;
  // With no notification at all the callback must still run, or a caller that waits for it would
  // never go on.
  Dialogs().ShowPopPushNotification({}, -1, [&] { isClosed = true; });
  EXPECT_TRUE(WaitUntil([&] { return isClosed; }));
}

}  // namespace
