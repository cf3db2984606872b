/*
 * Plays the client from within a test. A journey enters through InOwnProcess(), which runs the
 * same test again in a copy of this program, and there Launch() creates the client that the other
 * steps drive. A typical step waits for a condition, looks an item up in the window's tree and
 * sends pointer events to it. A wait in vain throws, which skips the remaining steps. Steps that
 * use the window need Launch() first, and the destructor closes a client that plays in a window.
 */
#include "journeys/Journey.h"

#include <QGuiApplication>
#include <QProcess>
#include <QTimer>

#include "app/UIGlobal.h"
#include "core/common/BuildConfigData.h"
#include "data/Balance.h"
#include "engine/scene/ContentBox.h"
#include "engine/scene/ScrollViewItem.h"
#include "engine/scene/TextFieldItem.h"
#include "engine/scene/TextItem.h"
#include "lobby/home/LobbyHomeWnd.h"
#include "services/ServiceCall.h"
#include "services/account/AccountService.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/popups/DialogManager.h"
#include "start/BuiltInText.h"
#include "support/Wait.h"
#include "support/player/Pointer.h"
#include "support/servers/ChildProcess.h"
#include "support/servers/XServer.h"
#include "support/stage/Screen.h"
#include "ui/loading/UILoading.h"
#include "ui/web/IWebview.h"

namespace {

constexpr auto kOwnProcess = "JOURNEY_HAS_ITS_OWN_PROCESS";
constexpr auto kInAWindow = "JOURNEYS_IN_A_WINDOW";
// A single wait may take 40 seconds and the whole copy 180, so a wait in vain can report itself
// before the parent gives up.
constexpr int kPatienceMilliseconds = 40'000;
constexpr int kJourneyMilliseconds = 180'000;
constexpr int kRestMilliseconds = 350;
constexpr int kCloseMilliseconds = 20'000;

// Searches depth first, children before their parent and the highest sibling first. An invisible
// item hides its whole subtree. The stable sort keeps the order of siblings with equal z: A, B and
// C with z 0, 1 and 0 are visited as B, C, A.
QQuickItem* Topmost(QQuickItem* root, const std::function<bool(QQuickItem*)>& isWanted) {
  if (!root->isVisible()) return nullptr;
  QList<QQuickItem*> children = root->childItems();
  std::ranges::stable_sort(children, {}, &QQuickItem::z);
  for (auto child = children.rbegin(); child != children.rend(); ++child) {
    if (QQuickItem* const found = Topmost(*child, isWanted)) return found;
  }
  return isWanted(root) ? root : nullptr;
}

bool IsOverlayShown() {
  return UILoading::Current() && UILoading::Current()->IsShow();
}

}  // namespace

bool Journey::IsInAWindow() {
  return qEnvironmentVariableIsSet(kInAWindow);
}

// In the parent the variable is unset, so the code below starts a copy. The copy runs the test
// from its beginning and meets the calls for all parts, but plays just the one that the variable
// names.
void Journey::InOwnProcess(const std::function<void()>& play, const QByteArray& part) {
  if (qEnvironmentVariableIsSet(kOwnProcess)) {
    if (qgetenv(kOwnProcess) == part) play();
    return;
  }

  const testing::TestInfo& test = *testing::UnitTest::GetInstance()->current_test_info();
  // The copy runs only this test. Variables that give each process a share of the tests could leave it out.
  for (const char* name : {"GTEST_TOTAL_SHARDS", "GTEST_SHARD_INDEX"}) qunsetenv(name);
  QProcess copy;
  // Read after the two variables are gone, so that the copy doesn't inherit them.
  QProcessEnvironment environment = QProcessEnvironment::systemEnvironment();
  environment.insert(kOwnProcess, part);
  std::optional<XServer> display;
  if (IsInAWindow()) {
    environment.insert("DISPLAY", display.emplace().Name());
    environment.insert("QT_QPA_PLATFORM", "xcb");
    environment.insert("QT_QUICK_BACKEND", "rhi");
  }
  copy.setProcessEnvironment(environment);
  copy.setProcessChannelMode(QProcess::MergedChannels);
  StartChild(copy, QCoreApplication::applicationFilePath(),
             {QStringLiteral("--gtest_filter=%1.%2").arg(test.test_suite_name(), test.name())});
  const bool hasEnded = copy.waitForFinished(kJourneyMilliseconds);
  const QByteArray said = copy.readAll();
  // An exit code of 0 isn't enough, because a run that skips its test ends with 0 too. The line
  // about one passed test shows that it was really played.
  EXPECT_TRUE(hasEnded && copy.exitStatus() == QProcess::NormalExit && copy.exitCode() == 0 &&
              said.contains("[  PASSED  ] 1 test"))
      << said.toStdString();
  EXPECT_FALSE(said.contains(".qml:")) << "a template complained:\n" << said.toStdString();
}

// This happens before Launch(), so a journey can still choose otherwise in its first steps, as
// Walk::Prepare() does with the skin.
Journey::Journey() {
  BuildConfigData::BuildConfig().UseLayout = VersionInfo::Layout::Layout_Mode1;
  BuildConfigData::BuildConfig().UseSkin = VersionInfo::Skin::Skin_FluorescentBlack;
}

Journey::~Journey() {
  if (!client_ || !IsInAWindow()) return;
  AskToClose(Window());
  // A window that closes ends the event loop with 0. If it is still open after 20 seconds, the
  // timer ends the loop with 1, so a hang becomes a failed expectation.
  QTimer::singleShot(kCloseMilliseconds, [] { QCoreApplication::exit(1); });
  EXPECT_EQ(QGuiApplication::exec(), 0) << "the window doesn't close";
}

// client_ is the last member, so it is destroyed before the installation and the sandbox it plays
// against.
void Journey::Launch(const QStringList& options) {
  client_.emplace(QStringList{"client"} + Player.Arguments() + options);
}

void Journey::Await(const QString& what, const std::function<bool()>& condition) {
  if (WaitUntil(condition, kPatienceMilliseconds)) return;
  SaveUnchecked(client_->Window(), "journeys/failed");
  throw std::runtime_error("waited in vain for " + what.toStdString());
}

QQuickItem* Journey::Find(const QString& name) {
  return Topmost(client_->Window().contentItem(),
                 [&](QQuickItem* item) { return item->objectName() == name; });
}

QQuickItem* Journey::FindText(const QString& text) {
  // Every label contains the empty text, so a wait for it would end at once and prove nothing.
  if (text.isEmpty()) throw std::invalid_argument("every screen shows an empty text");
  return Topmost(client_->Window().contentItem(), [&](QQuickItem* item) {
    const auto* const label = qobject_cast<TextItem*>(item);
    return label && label->Text().contains(text);
  });
}

void Journey::AwaitText(const QString& text) {
  Await('"' + text + '"', [&] { return Shows(text); });
}

void Journey::AwaitItem(const QString& name) {
  Await(name, [&] { return Find(name) && !IsOverlayShown(); });
}

void Journey::AwaitWindow(const QString& key) {
  Await(key, [&] {
    return LobbyScene::Instance() && LobbyScene::Instance()->IsCurrentWnd(key) && !IsOverlayShown();
  });
}

void Journey::Tap(const QString& name) {
  Await(name, [&] {
    LayOutNow(Window().contentItem());
    return Find(name) && !IsOverlayShown();
  });
  // The item is looked up again, because the wait hands back no pointer and the scene may have
  // changed between its rounds.
  Pointer(&Window()).Tap(Find(name));
}

void Journey::Choose(const QString& name) {
  Await(name, [&] {
    QQuickItem* const item = Find(name);
    const auto* const button = qobject_cast<ButtonItem*>(item);
    return item && item->isEnabled() && (!button || button->IsInteractable()) && !IsOverlayShown();
  });
  ScrollAndTap(Find(name));
}

void Journey::ScrollAndTap(QQuickItem* item) {
  if (IsBelowAPopup(item)) UIGlobal::DialogManager().ClearAllPopupDialog();
  LayOutNow(item->window()->contentItem());
  // Leaves 100 above the item where the range allows it. With a range of 500, an item at 900
  // scrolls to 500 instead of 800, and one at 40 scrolls to 0. The tap's place is worked out after
  // the scroll, since that moves the item.
  if (ScrollViewItem* const view = ScrollViewItem::Around(item))
    view->ScrollTo(
        {0, std::clamp(item->mapToItem(view->Content(), QPointF()).y() - 100, 0.0, view->Range().y())});
  // The tap goes to the left end, because the rows of the bonus wallet's funds have a question mark in their
  // middle.
  Pointer(item->window()).Tap(item->mapToScene({std::min(20.0, item->width() / 2), item->height() / 2}));
}

void Journey::Fill(const QString& name, const QString& text) {
  AwaitItem(name);
  // The item must be a field or have one among its descendants, as the result is used without a
  // test.
  auto* const field = qobject_cast<TextFieldItem*>(Find(name));
  (field ? field : Find(name)->findChild<TextFieldItem*>())->SetText(text);
}

void Journey::Save(const QString& name) {
  // The condition never holds, so this waits for the full 350 milliseconds.
  WaitUntil([] { return false; }, kRestMilliseconds);
  SaveNow(name);
}

void Journey::SaveNow(const QString& name) {
  SaveScreen(client_->Window(), (IsInAWindow() ? "journeys/window/" : "journeys/") + name);
}

void Journey::AskForBalance() {
  DropKeptBalances();
  // The lambda captures nothing, so its coroutine doesn't depend on the lambda object, which is
  // gone when this function returns. A missing answer is caught, as the journeys provoke it and
  // look for the prompt instead.
  constexpr auto kAsk = []() -> Task<> {
    try {
      co_await AccountService::GetAmountInfo();
    } catch (const NoAnswer&) {
    }
  };
  Forget("the balance", kAsk());
}

void Journey::ExpectPrompt(const char* textKey) {
  Await(textKey,
        [&] { return UIGlobal::DialogManager().LocalPopPromptInstance() && Shows(BuiltInText(textKey)); });
  EXPECT_EQ(LobbyScene::Instance(), nullptr);
}

void Journey::ExpectLobby() {
  Await("the filled home page",
        [&] { return Find("CategoryButton") && !Find("HomeSkeleton") && !IsOverlayShown(); });
  // The picture is thrown away. Taking it makes the window lay out and render a frame, so the
  // entries have their places before one is tapped.
  client_->Window().grabWindow();
  const auto entries = Find("GameCategoryParent")->childItems();
  Pointer(&client_->Window()).Tap(*std::ranges::find_if(entries, [](const QQuickItem* entry) {
    return entry->property("component") == "GameCategoryUnit";
  }));
  // Two windows mean that the list has opened over the home page. Going back leaves one, and this
  // return is the second time that kHomePageAsks counts.
  Await("the list of games", [&] { return LobbyScene::Instance()->CanvasWndCount() == 2; });
  Tap("BackButton");
  Await("the home page", [] {
    const LobbyScene& lobby = *LobbyScene::Instance();
    return lobby.CanvasWndCount() == 1 && lobby.GetLobbyComponent<LobbyHomeWnd>("LobbyHomeWnd")->IsSettled();
  });
  EXPECT_EQ(Find("Progress"), nullptr) << "the launch screen is still there";
}

void Journey::PayBonusesAtOnce() const {
  Sandbox.Control("PUT", "site", JsonValue::Object({{"withdrawAuditModel", "WITHDRAWAL_AUDIT"}}));
}

// The kind of fault becomes a key of its own: Break("/__checkDo", "close") sends the path together
// with "close": true.
void Journey::Break(const QString& path, const char* how, const JsonValue& value) const {
  Sandbox.AddFault(JsonValue::Object({{"path", path}, {how, value}}));
}
