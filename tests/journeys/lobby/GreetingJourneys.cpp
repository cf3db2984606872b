// Journeys of a curious player who taps everything that the entry popups offer. Wherever that leads him, no
// further entry popup may interrupt him.

#include "engine/scene/ContentBox.h"
#include "journeys/Journey.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/popups/DialogManager.h"
#include "support/EntryPopups.h"
#include "support/Wait.h"
#include "support/look/Sight.h"
#include "support/player/Pointer.h"
#include "support/player/WayHome.h"
#include "support/servers/SandboxLogin.h"
#include "ui/loading/UILoading.h"

namespace {

// Popups that belong to a greeting. Each may come once in a greeting, and only over the home page
// with no other popup open.
const QStringList kGreetings = {"PopupEventAndRewardTips",
                                "PopFreezeBonusTips",
                                "PopupNewsCenter",
                                "PopPacketPage",
                                "PopupFirstRechargeCashback",
                                "PopupDailyLossCompensation",
                                "PopRecommendRoulettePage",
                                "PopPublicityADFullPage",
                                "PopupSignIn"};
// Popups that tell of paid money. They may come on any page.
const QStringList kRewards = {"PopupActivityBonus", "PopActivityMultipleAward", "PopActivityAward",
                              "PopBetReward"};
// Toggles that would switch a popup off for later greetings, so the player doesn't tap them.
const QStringList kToggles = {"NotShowToggle", "AdNotShowToggle"};
// Time given to an animation to settle, and to an unwanted popup to show itself.
constexpr int kMomentMilliseconds = 700;

// Taps everything new inside the popups of repeated greetings and checks where each of them opens.
// The subscription checks popups as they load, while the loop taps and waits. What was tapped is
// remembered over all greetings, so each round gets further than the last; what was met is
// forgotten when a new greeting begins.
class GreetedPlayer : public Journey {
 protected:
  // Goes through one greeting after another until nothing new is left to tap. The first must show all
  // expected popups.
  void FollowEverything(const QStringList& expected) {
    opened_ = Dialogs().OnLoadDialogFinish.Subscribe([this] { LookAtWhatOpened(); });
    // Ends at the first greeting that adds nothing to followed_. The limit of 40 turns a journey
    // that would never end into a failure.
    for (int greeting = 0; greeting < 40; ++greeting) {
      const qsizetype known = followed_.size();
      GoThroughGreeting();
      for (const QString& popup : expected)
        EXPECT_TRUE(greeting > 0 || met_.contains(popup)) << qPrintable(popup) << " was lost";
      if (followed_.size() == known) {
        std::printf("%d greetings; followed %s\n", greeting + 1, qPrintable(followed_.join(", ")));
        return;
      }
      // These steps are made due again, so that the next greeting has popups to offer. The trip to
      // the settings and back is what starts it.
      PopupProcess::MakeDue(
          {PlayEventType::EventAndRewardTip, PlayEventType::FreezeBonusTips, PlayEventType::PopupSign});
      LobbyScene::Instance()->OpenSettingsWnd();
      AwaitWindow("SettingsWnd");
      Tap("BackButton");
    }
    ADD_FAILURE() << "there is always something new";
  }

 private:
  static DialogManager& Dialogs() { return UIGlobal::DialogManager(); }
  static bool IsHome() { return LobbyScene::Instance()->IsCurrentWnd("LobbyHomeWnd"); }
  static bool IsCalm() { return LobbyScene::Instance() && !UILoading::Current()->IsShow(); }

  void LookAtWhatOpened() {
    for (const QString& popup : kGreetings) {
      // The signal may come while a popup noted earlier is still open. Such a popup is skipped, or
      // it would be counted as having come twice.
      if (!Dialogs().CheckOpenDialogWnd(popup) || open_.contains(popup)) continue;
      open_ << popup;
      EXPECT_FALSE(met_.contains(popup)) << qPrintable(popup) << " came twice";
      met_ << popup;
      EXPECT_TRUE(IsHome()) << qPrintable(popup) << " covers a page";
      EXPECT_EQ(Dialogs().DialogBoxCount(), 1) << qPrintable(popup) << " covers a popup";
    }
  }

  void GoThroughGreeting() {
    met_.clear();
    const auto hasEnded = [] {
      return PopupProcess::EventType() == PlayEventType::End && !Dialogs().InFront();
    };
    while (true) {
      Await("a popup or the end of the greeting", [&] {
        // Forgets the popups that have closed, so that a second opening in the same greeting is
        // noticed.
        open_.removeIf([](const QString& popup) { return !Dialogs().CheckOpenDialogWnd(popup); });
        return IsCalm() && (Dialogs().InFront() || (IsHome() && hasEnded()));
      });
      if (!Dialogs().InFront()) return;
      // The condition never holds, so this is a plain pause.
      WaitUntil([] { return false; }, kMomentMilliseconds);
      // During the pause the popup may have closed or the loading screen come up, so the state is
      // judged again before a tap.
      if (!IsCalm() || !Dialogs().InFront()) continue;
      // When all of a popup has been tapped, going back is what closes it and lets the next one
      // come.
      if (!TapSomethingNew()) WayHome::TapBack(Window());
      LookAtThePage();
    }
  }

  bool TapSomethingNew() {
    // Positions must be up to date before the visible items and their free areas are worked out.
    LayOutNow(Window().contentItem());
    for (const SeenItem& seen : SeenItemsOf(Window())) {
      const QString name = seen.Item->objectName();
      const QString place = InWhichPopup(seen.Item) + '/' + name;
      // A place such as "PopupSignIn/CloseButton" is tapped once in the whole journey. A leading
      // slash means that the item lies in no popup, so the pages beneath are left alone.
      if (seen.Text || name.isEmpty() || kToggles.contains(name) || place.startsWith('/') ||
          followed_.contains(place))
        continue;
      // Noted before the tap, so that LookAtThePage can name it as the last one.
      followed_ << place;
      Pointer(&Window()).Tap(WayHome::FreestPointOf(seen.Open));
      return true;
    }
    return false;
  }

  // Climbs from the item to the popup that holds it and gives that popup's component name, or an
  // empty string when there is none.
  static QString InWhichPopup(const QQuickItem* item) {
    for (; item; item = item->parentItem()) {
      if (Dialogs().PopupIsExisted(item)) return item->property("component").toString();
    }
    return {};
  }

  // If the last tap has led to another page, checks that no entry popup covers it, and goes home.
  void LookAtThePage() {
    WaitUntil([] { return false; }, kMomentMilliseconds);
    Await("what he asked for", IsCalm);
    if (IsHome()) return;
    // After the last popup the next visit to the home page begins a new greeting.
    if (PopupProcess::EventType() == PlayEventType::End) met_.clear();
    const QString page = LobbyScene::Instance()->GetCurrentWndName();
    const QString last = followed_.last();
    while (Dialogs().InFront()) {
      // Popups that the player had opened before may still lie above the page.
      WayHome::TapBack(Window());
      WaitUntil([] { return false; }, kMomentMilliseconds);
    }
    const auto isCovered = [] {
      const auto* const popup = Dialogs().InFront();
      return popup && !kRewards.contains(InWhichPopup(popup));
    };
    // Passes when the whole moment goes by without a popup that isn't about paid money.
    EXPECT_FALSE(WaitUntil(isCovered, kMomentMilliseconds))
        << qPrintable(last) << " led to " << qPrintable(page) << ", which was covered";
    Await("the way home", [this] {
      // Goes back one step per check, and ends only when the home page is there and nothing is
      // loading.
      if (!IsCalm() || IsHome()) return IsCalm() && IsHome();
      WayHome::TapBack(Window());
      WaitUntil([] { return false; }, kMomentMilliseconds);
      return false;
    });
  }

  // Held as a member, so that the popups are watched through all greetings.
  Subscription opened_;
  QStringList open_;
  QStringList met_;
  QStringList followed_;
};

}  // namespace

JOURNEY_OF(GreetedPlayer, Greeting, ANewGuestFollowsEverything) {
  const EntryPopupsOn popups;
  Launch();
  FollowEverything(
      {"PopupEventAndRewardTips", "PopupFirstRechargeCashback", "PopRecommendRoulettePage", "PopupSignIn"});
}

JOURNEY_OF(GreetedPlayer, Greeting, ANewMemberFollowsEverything) {
  Launch();
  ExpectLobby();
  // Made after the guest has reached the lobby and before the login, so the greeting under test is
  // the member's.
  const EntryPopupsOn popups;
  Sandbox.Control("POST", "account",
                  JsonValue::Object({{"username", "9111111111"}, {"password", "demo1234"}}));
  LogInAt(Sandbox, "9111111111");
  FollowEverything(
      {"PopupEventAndRewardTips", "PopupFirstRechargeCashback", "PopRecommendRoulettePage", "PopupSignIn"});
}

JOURNEY_OF(GreetedPlayer, Greeting, TheDemonstrationPlayerFollowsEverything) {
  Launch();
  ExpectLobby();
  const EntryPopupsOn popups;
  LogInAt(Sandbox);
  FollowEverything({"PopupEventAndRewardTips", "PopRecommendRoulettePage", "PopupSignIn"});
}
