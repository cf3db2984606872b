/*
 * Follows messages, announcements, the side menu and the language through the client, with the
 * sandbox sending what a server would. Counts are read from the properties of the shown items and
 * compared with each other across pages, so a place that isn't updated is noticed. Most journeys
 * begin with ReachHome, which clears the popups that would catch the first taps. What has to be
 * there at the start, such as the time zone and the announcements, is set before it, and the last
 * journey starts a second client to see what was kept.
 */
#include <ctime>

#include "core/api/ApiPaths.h"
#include "data/PlayerInformation.h"
#include "data/PreferenceData.h"
#include "data/news/NewsCenterData.h"
#include "engine/scene/TextFieldItem.h"
#include "journeys/Journey.h"
#include "services/account/AccountService.h"
#include "services/news/PushNotificationService.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/popups/DialogManager.h"
#include "support/Wait.h"
#include "support/servers/ChildProcess.h"
#include "ui/lists/ScrollerEX.h"
#include "ui/loading/UILoading.h"
#include "ui/menus/UISidebar.h"

namespace {

struct WithMessages : Journey {
  void ReachHome() {
    Launch();
    ExpectLobby();
    UIGlobal::DialogManager().ClearAllPopupDialog();
  }
  // An openness of 1 means fully open. Before that the entries are still moving, and a tap could
  // miss.
  void AwaitSideMenu() {
    Await("the side menu", [&] {
      const auto* const menu = qobject_cast<UISidebar*>(Find("Sidebar"));
      return menu && menu->Openness() == 1;
    });
  }
  static int Unread() { return NewsCenterData::Instance().TotalUnreadNum(); }
};

}  // namespace

// Opening a page of a pushed message marks it as read. With two pages, the second still counts as unread at
// first.
JOURNEY_OF(WithMessages, Messages, APushPopsUpAndClosingItLowersEveryCount) {
  const auto send = [&](const char* title, bool popsUp) {
    Sandbox.Control("POST", "message", JsonValue::Object({{"title", title}, {"popup", popsUp}}));
  };
  // Gives an empty string when the item is missing, so a wait simply goes on until it appears.
  const auto reads = [&](const char* name, const char* property) {
    return Find(name) ? Find(name)->property(property).toString() : QString();
  };
  ReachHome();
  send("Good news", true);
  Await("the popup", [&] { return Find("Pages") && Shows("Good news"); });
  Save("news-pushed");
  // The shown message is reported as read once, before others arrive to change the counts.
  Await("its report", [&] { return Sandbox.RequestCount(ApiPaths::ReadNews) == 1; });
  // This one raises the unread count without a page in the popup, so it is the one that stays
  // unread to the end.
  send("A quiet one", false);
  send("More news", true);
  AwaitText("1 / 2");
  // The unread ones are the quiet message and the second page, which hasn't been opened yet.
  // Reading that page brings the count to 1.
  Await("the raised count", [&] { return reads("TipText", "text") == "2"; });
  Tap("NextPageButton");
  AwaitText("2 / 2");
  Tap("CloseButton");
  Await("the lowered count", [&] { return !Find("Pages") && reads("TipText", "text") == "1"; });

  Tap("MenuAccount");
  AwaitItem("MessageCount");
  // The same count stands in several places, and each must have followed the change.
  EXPECT_EQ(reads("MessageCount", "count"), "1");
  EXPECT_EQ(reads("NewsCenterBtn", "count"), "1");
  Tap("MenuHome");
  AwaitWindow("LobbyHomeWnd");
  Tap("SidebarButton");
  AwaitSideMenu();
  EXPECT_EQ(reads("NewsTipNum", "count"), "1");
  Save("side-menu");
  Tap("SidebarNewsButton");
  AwaitItem("NoticeObj");
  EXPECT_EQ(reads("NoticeObj", "count"), "1");
  Tap("AllReadButton");
  Await("that all is read", [&] { return Unread() == 0 && !Find("NoticeObj"); });
}

JOURNEY_OF(WithMessages, Messages, TheNextPlayerOnTheDeviceSeesNoneOfIt) {
  ReachHome();
  Sandbox.Control("POST", "message", JsonValue::Object({{"title", "For the first"}, {"popup", false}}));
  // Waits for the first message to be counted before the next is sent, so the first player
  // certainly has something that could be left behind.
  Await("the count", [] { return Unread() == 1; });
  Sandbox.Control("POST", "message", JsonValue::Object({{"title", "For the first too"}, {"popup", true}}));
  AwaitText("For the first too");

  ::Await(AccountService::Logout());
  // The logout itself must take the popup away; nothing here closes it.
  Await("that the popup goes", [&] { return !Find("Pages"); });
  Sandbox.Control("POST", "account", JsonValue::Object({{"username", "9666666666"}, {"password", "abc123"}}));
  UIGlobal::DialogManager().ShowPopLogin();
  Await("the form", [&] { return Find("PopLogin") && !UILoading::Current()->IsShow(); });
  Find("AccountField")->findChild<TextFieldItem*>()->SetText("9666666666");
  Find("PasswordField")->findChild<TextFieldItem*>()->SetText("abc123");
  qobject_cast<ButtonItem*>(Find("SubmitButton"))->Clicked.Raise();
  Await("the next player", [&] { return PlayerInformation::Instance().IsLogin() && !Find("SubmitButton"); });
  EXPECT_EQ(Unread(), 0);
  EXPECT_TRUE(NewsCenterData::Instance().DetailDatas.empty());
  LobbyScene::Instance()->OpenNewsCenterWnd();
  // The page must have loaded before the absence of a title means anything.
  AwaitText("Announcements");
  EXPECT_FALSE(Shows("For the first"));
}

// The device's clock is twelve and a half hours behind the site's. By it the announcement of last night would
// be live, and the present one yet to come.
JOURNEY_OF(WithMessages, Messages, ADeviceInAnotherZoneShowsWhatIsLiveByTheSitesTime) {
  // In this notation a plus sign means west of Greenwich, so the zone is seven hours behind UTC.
  // It is set before the client starts, and tzset makes the process take it over.
  qputenv("TZ", "FAR+7");
  tzset();
  ASSERT_EQ(QDateTime::currentDateTime().offsetFromUtc(), -7 * 3600);
  // Removes what the sandbox has by default, so that the banner can be compared with a full list.
  Sandbox.Control("DELETE", "notifications");
  // Start and end are minutes from now. A clock 750 minutes behind would stand at -750, which lies
  // within -840 to -5 and before -5, so it would pick "Last night" and miss "Right now".
  for (const auto& [content, start, end] : {std::tuple("Last night", -14 * 60, -5),
                                            {"Right now", -5, 30},
                                            {"Soon", 30, 14 * 60},
                                            {"All week", -3 * 24 * 60, 3 * 24 * 60}})
    Sandbox.Control("POST", "notifications",
                    JsonValue::Object({{"content", content}, {"start", start}, {"end", end}}));
  ReachHome();

  const auto* const strip = qobject_cast<ScrollerEX*>(Find("NotificationScroller"));
  ASSERT_TRUE(strip);
  QStringList live;
  for (int index = 0; index < std::ssize(strip->DataList()); ++index)
    live << strip->RecordAt<PushNotificationData>(index).Content;
  EXPECT_EQ(live, QStringList({"Right now", "All week"}));
  Save("notification-banner");
  // While it scrolls, the banner is between two announcements and a tap may not open one.
  Await("a resting banner", [&] { return !strip->IsScrolling(); });
  Tap("NotificationScroller");
  Await("its popup", [&] { return Find("ContentText"); });
  // The banner may have moved on by now, so either of the live texts is accepted.
  EXPECT_TRUE(live.contains(Find("ContentText")->property("text").toString()));
}

JOURNEY_OF(WithMessages, Messages, EveryEntryOfTheSideMenuOpensItsPage) {
  ReachHome();
  // A tall window gives the menu room for its many entries.
  Window().resize(390, 1400);
  Tap("SidebarButton");
  Await("the entries", [&] { return Find("SidebarCategory:SLOTS") && Find("SidebarMoreButton"); });
  // The page to which each entry leads. It is empty for promotions, which are told by their activity.
  QMap<QString, QString> pages = {{"SidebarJackpotButton", "JackpotWnd"},
                                  {"SidebarNewsButton", "NewsCenterWnd"},
                                  {"SidebarMoreButton", "ActivityWnd"}};
  // Collects the visible categories and promotions by their name's prefix. It is a std::function
  // because it passes itself on to the children.
  const std::function<void(QQuickItem*)> gather = [&](QQuickItem* item) {
    if (!item->isVisible()) return;
    if (item->objectName().startsWith("SidebarCategory:")) pages[item->objectName()] = "LobbyGameWnd";
    if (item->objectName().startsWith("SidebarPromotion:")) pages[item->objectName()] = QString();
    std::ranges::for_each(item->childItems(), gather);
  };
  gather(Find("Sidebar"));
  // Three entries are listed by hand, so at least ten more must have been found. Otherwise the
  // loop below could pass while testing next to nothing.
  ASSERT_GT(pages.size(), 12);

  LobbyScene& lobby = *LobbyScene::Instance();
  for (const auto& [name, window] : pages.asKeyValueRange()) {
    const QString entry = name, page = window;
    AwaitSideMenu();
    Tap(entry);
    // The activity's id is awaited first, because the lobby remembers it only for a moment.
    if (page.isEmpty()) Await(entry, [&] { return lobby.LastOpenActivityId == entry.section(':', 1); });
    // A promotion has no fixed page, so for it any page other than the home page will do.
    Await("the page of " + entry, [&] {
      if (UILoading::Current()->IsShow()) return false;
      return page.isEmpty() ? !lobby.IsCurrentWnd("LobbyHomeWnd") : lobby.IsCurrentWnd(page);
    });
    UIGlobal::DialogManager().ClearAllPopupDialog();
    // Leads back to the home page, where the next round expects the side menu to be open again.
    lobby.ClearWnd();
  }
  AwaitSideMenu();
  // Kept out of the loop, because this entry opens a popup and not a page.
  Tap("SidebarActivityButton");
  Await("the rewards", [] {
    return UIGlobal::DialogManager().CheckOpenDialogWnd(DialogManager::PopupEventAndRewardTipsAssetsName);
  });
}

JOURNEY_OF(WithMessages, Messages, TheLanguageChangesFromItsMenuAndStaysAfterARestart) {
  ReachHome();
  Tap("MenuAccount");
  Tap("LanguageBtn");
  Await("the menu", [&] { return Find("pt_BR"); });
  Save("language-menu");
  Tap("pt_BR");
  AwaitText("Início");
  EXPECT_EQ(PreferenceData::GetUseLanguage(), VersionInfo::Languages::Lang_pt_BR);

  ExpectLobby();
  Quit();
  // Forgets the first client's requests, so that whatever is counted next comes from the second
  // one.
  Sandbox.Control("DELETE", "requests");
  // A client in a process of its own has nothing of the first one's memory. With the same
  // arguments, it can know the language only from what was stored.
  QProcess again;
  StartChild(again, qEnvironmentVariable("BUILD_DIR") + "/bin/client", Player.Arguments());
  const QString askedByHomePage = ApiPaths::GetPushNotificationUrl;
  ASSERT_TRUE(WaitUntil([&] { return Sandbox.RequestCount(askedByHomePage) > 0; }, 60'000));
  // The other process's screen can't be looked at from here, so its language is read from the
  // request that it sends.
  EXPECT_TRUE(Json::Write(Sandbox.LastRequest(askedByHomePage)).contains("_LANGUAGE=pt_BR"));
  again.terminate();
  // The process should have ended before its object is destroyed at the end of the journey.
  again.waitForFinished();
}
