/*
 * Plays through the news centre, its popup and its texts as a logged-in player against the sandbox
 * server. Most tests start from the unread total in NewsCenterData, act on the screen and wait
 * until that total or a list has changed. Messages and failures are put into the sandbox while the
 * windows are open, to see what is asked for again. The last test needs no window and checks how
 * times and contents are written.
 */
#include "core/api/ApiPaths.h"
#include "data/news/NewsCenterData.h"
#include "engine/scene/ContentBox.h"
#include "messages/news/NewsMessageCell.h"
#include "messages/news/NewsTexts.h"
#include "services/ServiceCaches.h"
#include "services/news/NewsCenterService.h"
#include "support/fixtures/PlayFixture.h"
#include "ui/lists/PagedList.h"
#include "ui/text/Moment.h"

namespace {

struct News : PlayFixture {
  News() { LogIn(); }

  static bool UnreadBecomes(int count) {
    return WaitUntil([&] { return NewsCenterData::Instance().TotalUnreadNum() == count; });
  }
  void OpenCentre() {
    Lobby().OpenNewsCenterWnd();
    ASSERT_TRUE(Reaches("NewsCenterWnd"));
  }
  bool Lists(int count) {
    // The list doesn't exist before a category has been opened, so a missing one just means to
    // wait on.
    return WaitUntil([&] {
      const auto* const list = Screen.Find<PagedList>("Messages");
      return list && list->RecordCount() == count;
    });
  }
  void Send(const JsonValue& message) { Sandbox.Control("POST", "message", message); }
  void Fail(const QString& path) {
    Sandbox.AddFault(JsonValue::Object({{"path", path}, {"body", kRefusal}}));
  }
  static std::vector<NewsCenterDetailData> Popups() {
    return Await(NewsCenterService::GetNewCenterPopupDetail())->Data;
  }

  static constexpr const char* kRefusal = R"({"code":"1","success":false,"message":"Not now"})";
  const QString Popup = DialogManager::PopupNewsCenterAssetsName;
};

// The category has 24 messages. The first page brings 20 and the second the remaining 4, after
// which the list is complete. Going through it lowers the total from 8 to 6, and marking the rest
// brings it to 0.
TEST_F(News, ACategoryComesInPagesAndReadingLowersTheCounts) {
  ASSERT_TRUE(UnreadBecomes(8));
  OpenCentre();
  ASSERT_TRUE(Shows("Mark all read"));
  Save("messages/news");
  Tap("BENEFITS_NOTIFICATION");
  ASSERT_TRUE(Lists(20));
  Save("messages/news-list");
  auto* const list = Screen.Find<PagedList>("Messages");
  list->LoadMore();
  ASSERT_TRUE(Lists(24));
  EXPECT_EQ(list->GetState(), PagedList::State::Complete);
  Tap("BackButton");
  EXPECT_TRUE(UnreadBecomes(6));
  Tap("AllReadButton");
  EXPECT_TRUE(UnreadBecomes(0));
  EXPECT_TRUE(Shows("all caught up"));
  EXPECT_FALSE(Screen.Find("AllReadButton"));
  EXPECT_FALSE(Screen.Find("NoticeObj"));
}

TEST_F(News, MessagesThatWereMarkedStayReadAndAreCountedOnceMore) {
  ASSERT_TRUE(UnreadBecomes(8));
  // The late answer leaves time to mark everything as read before the list has arrived.
  Sandbox.AddFault(JsonValue::Object({{"path", QString(ApiPaths::GetNewsCenterList)}, {"late", 300}}));
  OpenCentre();
  Tap("AllReadButton");
  EXPECT_TRUE(Shows("all caught up"));
  // The window already shows the messages as read, while the total still comes from the count
  // before. A later count brings it to 0.
  EXPECT_EQ(NewsCenterData::Instance().TotalUnreadNum(), 8);
  EXPECT_TRUE(UnreadBecomes(0));
}

TEST_F(News, ALinkOpensItsWindowAndTheCategoryIsLoadedAnewAfterIt) {
  OpenCentre();
  Tap("BENEFITS_NOTIFICATION");
  ASSERT_TRUE(Lists(20));
  // The cells need their final places before the link's centre can be mapped to the scene.
  LayOutNow(Screen.Window.contentItem());
  const QQuickItem* const link =
      Screen.Find<PagedList>("Messages")->GetSelectCellViewEX<NewsMessageCell>(0)->LinkButton.Get();
  Screen.Finger.Tap(link->mapToScene(link->boundingRect().center()));
  ASSERT_TRUE(Reaches("DepositWnd"));
  // Sent while the deposit window is open, so it can only show up if the category is loaded again
  // on return.
  Send(JsonValue::Object({{"title", "Meanwhile"}, {"category", "BENEFITS_NOTIFICATION"}}));
  Lobby().LobbyComponentInstanceRemove("DepositWnd", true);
  EXPECT_TRUE(Shows("Meanwhile"));

  Tap("BackButton");
  ASSERT_TRUE(Shows("Mark all read"));
  Lobby().OpenSettingsWnd();
  ASSERT_TRUE(Reaches("SettingsWnd"));
  Lobby().LobbyComponentInstanceRemove("SettingsWnd", true);
  ASSERT_TRUE(Reaches("NewsCenterWnd"));
  EXPECT_FALSE(Screen.Find("Messages")) << "the player has left that category";
}

TEST_F(News, FailedCategoriesAreAskedAgainAndFailedActivitiesHoldNothingBack) {
  Fail(ApiPaths::GetNewsCenterList);
  OpenCentre();
  ASSERT_TRUE(WaitUntil([&] { return Screen.Find("RetryButton"); }));
  Sandbox.ClearFaults();
  // Without this a stored activity list could answer, and the failure set next would never be met.
  ServiceCaches::Clear();
  Fail(ApiPaths::GetActivityListUrl);
  Tap("RetryButton");
  Tap("ACCOUNT_INFO");
  EXPECT_TRUE(Lists(20));
}

// Covers one popup that is filled again while it is open: it starts with two messages, moves to
// the second and is then given all four. It must keep its place, so "1 / 2" is followed by "2 /
// 4".
TEST_F(News, ThePopupReportsEachPageOnceByButtonOrSwipeAndItsCloseRecounts) {
  ASSERT_TRUE(UnreadBecomes(8));
  for (const char* title : {"Third", "Second", "First"})
    Send(JsonValue::Object({{"title", title}, {"content", "Hello"}, {"popup", true}}));
  auto messages = Popups();
  ASSERT_EQ(messages.size(), 4);
  // A reference to the shared list, not a copy. It shows below which messages the popup has taken
  // out.
  auto& waiting = NewsCenterData::Instance().DetailDatas = messages;
  waiting.push_back({.Id = "later"});
  int closes = 0;
  Dialogs().ShowPopupNewsCenter({messages[0], messages[1]}, 0, [&] { ++closes; });
  ASSERT_TRUE(Shows("1 / 2"));
  EXPECT_FALSE(Screen.Find("PreviousPageButton"));
  Tap("NextPageButton");
  Dialogs().ShowPopupNewsCenter(messages);
  ASSERT_TRUE(Shows("2 / 4"));
  Screen.Finger.TapAfter(700);
  ASSERT_TRUE(Shows("3 / 4")) << "an impatient reader";
  Save("messages/news-popup-plain");
  Screen.Finger.Press({300, 450});
  for (const double x : {270, 200, 100}) Screen.Finger.Move({x, 450});
  Screen.Finger.Release({100, 450});
  ASSERT_TRUE(Shows("4 / 4"));
  EXPECT_FALSE(Screen.Find("NextPageButton"));
  Save("messages/news-popup");
  Tap("PreviousPageButton");
  Tap("CloseButton");
  ASSERT_TRUE(Closes(Popup));
  // The callback came with the first call. The second call, which brought none, must not drop it
  // or run it early.
  EXPECT_EQ(closes, 1);
  ASSERT_EQ(waiting.size(), 1) << "what has popped up would come again with the next message";
  EXPECT_EQ(waiting[0].Id, "later");
  // 8 unread, 3 more sent and 4 read in the popup leave 7.
  EXPECT_TRUE(UnreadBecomes(7));
  // Page 2 was on show in both calls and page 3 was visited twice, yet there is one report for
  // each message.
  EXPECT_EQ(Sandbox.RequestCount(ApiPaths::ReadNews), 4);
}

TEST_F(News, ThePopupStaysForAnEndedActivityAndGoesWithALinkOrItsPlayer) {
  NewsCenterDetailData message{.Id = "M",
                               .Title = "Uma promoção especial para o fim de semana",
                               .Content = QString("Aproveite enquanto durar. ").repeated(20),
                               .JumpLinkType = JumpType::Inside,
                               .LinkType = LinkTarget2::Activity,
                               .ActivityType = ActivityType::Custom,
                               .ActivityId = "gone"};
  Resize({360, 640});
  Dialogs().ShowPopupNewsCenter({message});
  ASSERT_TRUE(Opens(Popup));
  Save("messages/news-popup-small");
  Tap("LinkButton");
  // No activity has the id "gone", so there is nothing to open. The popup stays, and the same
  // popup is used with another link next.
  EXPECT_TRUE(Shows("has ended"));
  message.LinkType = LinkTarget2::Jackpot;
  Dialogs().ShowPopupNewsCenter({message});
  Tap("LinkButton");
  EXPECT_TRUE(Reaches("JackpotWnd"));
  ASSERT_TRUE(Closes(Popup));

  Dialogs().ShowPopupNewsCenter({message});
  ASSERT_TRUE(Opens(Popup));
  // A message belongs to the player it was fetched for, so a change of player closes the popup.
  LogInAsNewPlayer();
  EXPECT_FALSE(Dialogs().CheckOpenDialogWnd(Popup));
}

TEST_F(News, TimesGoByTheSitesDayAndTextsLoseTagsAndEscapes) {
  using namespace std::chrono;
  const LobbyGameListData& site = LobbyGameListData::Instance();
  // One o'clock in the morning of 10 March 2030 by the site's time, so that a few hours are enough
  // to cross midnight.
  const SiteTime now(sys_days(2030y / March / 10).time_since_epoch() + 1h);
  const auto written = [&](const QString& stamp) {
    return NewsTexts::PublishTime({.PublishTimeString = stamp}, now);
  };
  const auto ago = [&](hours age) { return written(QString::number(site.ToTimestamp(now - age))); };
  // One hour back is midnight of the same day and gives the hour. Two hours back is 23:00 on 9
  // March, which is "Yesterday" although it is so recent. 26 hours back is 8 March and gives the
  // day, and 2400 hours are 100 days, which lead into 2029 and need the year.
  EXPECT_EQ(ago(1h), Moment::Hour(now - 1h));
  EXPECT_EQ(ago(2h), "Yesterday");
  EXPECT_EQ(ago(26h), Moment::DayOfYear(now - 26h));
  EXPECT_EQ(ago(2400h), Moment::Day(now - 2400h));
  // A stamp that is empty or no number gives no time at all.
  for (const char* stamp : {"", "soon"}) EXPECT_EQ(written(stamp), "");
  EXPECT_EQ(NewsTexts::Readable("<p><strong>Go</strong> \\u1f579!</p>"), QString::fromUtf8("Go \U0001f579!"));

  const NewsCenterDetailData message{.CreatedTimeTicks = site.ToTimestamp(now)};
  EXPECT_EQ(NewsTexts::ListedTime(message), "10/03/2030 01:00:00");
  // Bengali writes the listed time with dashes, while the created time keeps its slashes.
  VersionSetup::Version.UseLanguage = VersionInfo::Languages::Lang_BN_BD;
  EXPECT_EQ(NewsTexts::ListedTime(message), "10-03-2030 01:00:00");
  EXPECT_EQ(NewsTexts::CreatedTime(message), "10/03/2030 01:00:00");
  // The language is global and would carry over into later tests.
  VersionSetup::Version.UseLanguage = VersionInfo::Languages::Lang_en_US;
}

}  // namespace
