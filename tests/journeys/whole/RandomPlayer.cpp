// A player who taps, drags, types and goes back at random, while the platform fails now and then and pushes
// arrive. ./test --random STEPS SEED plays longer, or another game, which is on an untidy site if SEED is
// even.

#include <QRandomGenerator>

#include "data/PlayerInformation.h"
#include "engine/OutsideAddress.h"
#include "engine/scene/ContentBox.h"
#include "engine/scene/TextFieldItem.h"
#include "engine/scene/TextItem.h"
#include "journeys/Journey.h"
#include "services/account/AccountService.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/popups/DialogManager.h"
#include "support/EntryPopups.h"
#include "support/Wait.h"
#include "support/look/Sight.h"
#include "support/player/Keyboard.h"
#include "support/player/Pointer.h"
#include "support/player/WayHome.h"
#include "support/servers/SandboxLogin.h"
#include "support/watch/RequestWatch.h"
#include "ui/loading/UILoading.h"
#include "ui/text/Money.h"

namespace {

constexpr int kUsualSteps = 300;
constexpr int kStepsBetweenChecks = 250;
// The player begins as a guest. After so many steps, or a logout, he logs in as the demonstration account.
constexpr int kStepsOfAPlayer = 2000;
constexpr int kStepsOfAFault = 12;
constexpr int kKeptBalanceMilliseconds = 5100;
constexpr int kStepsToTell = 25;

const QStringList kTyped = {"100",  "500",        "12.5",     "0",        "99999999999", "-1",
                            "ruby", "9000000001", "demo1234", "<b>%1{0}", "हिन्दी",       ""};
const std::pair<const char*, JsonValue> kFaults[] = {
    {"close", true},
    {"delay", 700},
    {"cut", true},
    {"body", R"({"code":"1","success":false,"message":"Not now"})"},
    {"body", R"({"code":"0","success":true,"data":null})"},
    {"body", R"({"code":"0","success":true,"data":{"a)"},
    {"statuses", JsonValue::Array({500})},
    {"statuses", JsonValue::Array({503, 502, 503})},
};
const std::pair<const char*, const char*> kHappenings[] = {
    {"deposit", R"({"amount": 1000})"},
    {"bet", R"({"stake": 100, "win": 40})"},
    {"bonus", R"({"amount": 50, "multiple": 3, "frozen": true})"},
    {"coins", R"({"coins": 10, "points": 10})"},
    {"red-packet", R"({"kind": "given"})"},
    {"message", R"({"title": "Hello", "content": "A new table opens.", "popup": true, "link": "deposit"})"},
    {"manual-reward", R"({"amount": 20, "title": "Thank you"})"},
};

int Setting(const char* name, int otherwise) {
  return qEnvironmentVariableIsSet(name) ? qEnvironmentVariableIntValue(name) : otherwise;
}

bool IsCovered() {
  return !LobbyScene::Instance() || (UILoading::Current() && UILoading::Current()->IsShow());
}

class RandomPlayer : public Journey {
 protected:
  void PlayAtRandom(int steps) {
    OutsideAddress::SetLauncher([](const QUrl&) { return true; });
    const EntryPopupsOn popups;
    if (seed_ % 2 == 0) Sandbox.Control("PUT", "untidy");
    Launch();
    Settle();
    for (step_ = 1; step_ <= steps && !testing::Test::HasFailure(); ++step_) {
      Disturb();
      Act();
      WaitUntil([] { return false; }, Chance(10) ? 250 : random_.bounded(40));
      // Mostly the player waits until the loading overlay has gone. Now and then he goes on tapping while it
      // is there.
      if (!Chance(15)) Await("the overlay to go", [this] { return !IsAway(); });
      if (step_ % kStepsBetweenChecks == 0 || step_ == steps) Settle();
    }
    std::printf("%d steps; %d kinds of button in %d screens\n", step_ - 1, int(taps_.size()),
                int(screens_.size()));
    isDone_ = true;
  }

  ~RandomPlayer() {
    if (!isDone_ || testing::Test::HasFailure())
      std::printf("The last steps:\n%s\n", qPrintable(told_.join('\n')));
  }

 private:
  bool Chance(int percent) { return random_.bounded(100) < percent; }
  template <class Range>
  const auto& AnyOf(const Range& range) {
    return range[random_.bounded(int(std::size(range)))];
  }
  QPointF AnyPoint() {
    return QPointF(random_.bounded(Window().width()), random_.bounded(Window().height()));
  }

  void Tell(const QString& what) {
    told_ << QStringLiteral("%1 %2").arg(step_).arg(what);
    if (told_.size() > kStepsToTell) told_.removeFirst();
    if (isTalkative_) std::printf("%s\n", qPrintable(told_.last())), std::fflush(stdout);
  }

  void Disturb() {
    if (step_ == faultEnds_) Sandbox.ClearFaults();
    if (step_ > faultEnds_ && Chance(4) && !requests_.Paths.isEmpty()) {
      const auto& [how, value] = AnyOf(kFaults);
      QString path = AnyOf(requests_.Paths);
      // Statuses fail only the next replies, so they go to any path of the service.
      if (how == QByteArray("statuses")) path = path.section('/', 0, 1) + "/*";
      Tell("fault: " + path + ' ' + how);
      Break(path, how, value);
      faultEnds_ = step_ + kStepsOfAFault;
    }
    if (Chance(1)) {
      const auto& [control, body] = AnyOf(kHappenings);
      Tell(QStringLiteral("the platform: ") + control);
      if (control != QByteArray("bet") || Balance() >= 100)
        Sandbox.Control("POST", control, Json::Read<JsonValue>(QByteArray(body)));
    }
  }

  void Act() {
    const int choice = random_.bounded(100);
    if (choice < 68) return TapSomething();
    if (choice < 84) return Drag(AnyPoint(), QPointF(random_.bounded(-60, 60), random_.bounded(-500, 300)));
    if (choice < 88) return Drag({4, 400}, {220, 0});
    if (choice < 91) return Pointer(&Window()).DoubleTap(AnyPoint());
    Tell("back");
    WayHome::TapBack(Window());
  }

  void Drag(QPointF from, QPointF by) {
    Tell("drag");
    Pointer finger(&Window());
    finger.Press(from);
    for (const double share : {0.3, 0.6, 1.0}) finger.Move(from + by * share);
    finger.Release(from + by);
  }

  // Taps a random button, but rather one that has been tapped less often. Types something if it is a text
  // field.
  void TapSomething() {
    LayOutNow(Window().contentItem());
    std::vector<SeenItem> seen = SeenItemsOf(Window());
    std::erase_if(seen, [](const SeenItem& one) { return one.Text != nullptr; });
    if (seen.empty()) return;
    const SeenItem* chosen = &AnyOf(seen);
    for (int look = 0; look < 4; ++look) {
      if (const SeenItem& other = AnyOf(seen); Boredom(other.Item) < Boredom(chosen->Item)) chosen = &other;
    }
    const QString name = NameOf(chosen->Item);
    ++taps_[name];
    ++labelledTaps_[name + LabelOf(chosen->Item)];
    screens_.insert(name.section('/', 0, 0));
    Tell("tap " + name);
    const bool isField = qobject_cast<TextFieldItem*>(chosen->Item);
    Pointer(&Window()).Tap(WayHome::FreestPointOf(chosen->Open));
    if (!isField) return;
    Keyboard keys(&Window());
    keys.Press(Qt::Key_A, Qt::ControlModifier);
    keys.Type(AnyOf(kTyped));
    if (Chance(50)) keys.Press(Qt::Key_Return);
  }

  // How little a tap on the item would bring. Rows of a list share a name: a row that was never tapped is
  // new, but all taps on its list count a little.
  double Boredom(const QQuickItem* item) const {
    const QString name = NameOf(item);
    return labelledTaps_.value(name + LabelOf(item)) + taps_.value(name) / 12.0;
  }

  static QString LabelOf(const QQuickItem* item) {
    const auto labels = item->findChildren<TextItem*>();
    return labels.isEmpty() ? QString() : labels.last()->Text();
  }

  // The item's name as "Screen/Button". The screen is the outermost component that isn't the lobby itself or
  // the layer of popups.
  static QString NameOf(const QQuickItem* item) {
    QString screen;
    for (const QQuickItem* around = item; around; around = around->parentItem()) {
      const QString component = around->property("component").toString();
      if (!component.isEmpty() && component != "LobbyScene" && component != "DialogManager" &&
          component != "UIGlobal")
        screen = component;
    }
    return screen + '/' + item->objectName();
  }

  // Checks that taps lead home from the present screen, and that the home page shows the ledger's balance.
  void Settle() {
    Tell("settling");
    Sandbox.ClearFaults();
    GoHome();
    if (!PlayerInformation::Instance().IsLogin() || step_ % kStepsOfAPlayer == kStepsBetweenChecks) LogIn();
    const auto isRight = [this] {
      const auto* const shown = qobject_cast<TextItem*>(Find("TopbarAmount"));
      return shown && shown->Text() == Money::Figure(Balance());
    };
    // The last request for the balance may have failed. Then the player refreshes it by its button.
    if (!WaitUntil(isRight, 3000)) {
      Tell("refreshing the balance");
      GoHome();
      ::Await(Delay(kKeptBalanceMilliseconds));
      Tap("RefreshButton");
    }
    Await("the ledger's balance", isRight);
  }

  // Whether the player must wait. If a restart of the application fails and offers to try again, he does so.
  bool IsAway() {
    if (!LobbyScene::Instance() && Find("ComfirmBtn")) {
      Sandbox.ClearFaults();
      Pointer(&Window()).Tap(Find("ComfirmBtn"));
    }
    return IsCovered();
  }

  void GoHome() {
    QElapsedTimer sinceTap;
    sinceTap.start();
    Await("the way home", [&] {
      if (IsAway() || !requests_.IsQuietFor(300) || !sinceTap.hasExpired(300)) return false;
      sinceTap.restart();
      if (WayHome::IsThere(Window())) return true;
      WayHome::TapBack(Window());
      return false;
    });
  }

  void LogIn() {
    if (PlayerInformation::Instance().IsLogin()) ::Await(AccountService::Logout());
    GoHome();
    LogInAt(Sandbox);
    GoHome();
  }

  const int seed_ = Setting("RANDOM_SEED", 1);
  QRandomGenerator random_{quint32(seed_)};
  const bool isTalkative_ = Setting("RANDOM_TELLS", 0);
  RequestWatch requests_;
  QHash<QString, int> taps_;
  QHash<QString, int> labelledTaps_;
  QSet<QString> screens_;
  QStringList told_;
  int step_ = 0;
  int faultEnds_ = 0;
  bool isDone_ = false;
};

}  // namespace

JOURNEY_OF(RandomPlayer, Whole, ARandomPlayerMeetsNoDeadEnd) {
  PlayAtRandom(Setting("RANDOM_STEPS", kUsualSteps));
}
