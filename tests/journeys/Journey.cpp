#include "journeys/Journey.h"

#include <QProcess>

#include "app/UIGlobal.h"
#include "engine/scene/TextItem.h"
#include "lobby/home/LobbyHomeWnd.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/popups/DialogManager.h"
#include "start/BuiltInText.h"
#include "support/ChildProcess.h"
#include "support/Pointer.h"
#include "support/Screen.h"
#include "support/Wait.h"
#include "ui/loading/UILoading.h"

namespace {

constexpr auto kOwnProcess = "JOURNEY_HAS_ITS_OWN_PROCESS";
constexpr int kPatienceMilliseconds = 40'000;
constexpr int kJourneyMilliseconds = 180'000;
constexpr int kRestMilliseconds = 350;

QQuickItem* Topmost(QQuickItem* root, const std::function<bool(QQuickItem*)>& isWanted) {
  if (!root->isVisible()) return nullptr;
  QList<QQuickItem*> children = root->childItems();
  std::ranges::stable_sort(children, {}, &QQuickItem::z);
  for (auto child = children.rbegin(); child != children.rend(); ++child) {
    if (QQuickItem* const found = Topmost(*child, isWanted)) return found;
  }
  return isWanted(root) ? root : nullptr;
}

}  // namespace

void Journey::InOwnProcess(const std::function<void()>& play) {
  if (qEnvironmentVariableIsSet(kOwnProcess)) return play();

  const testing::TestInfo& test = *testing::UnitTest::GetInstance()->current_test_info();
  // The copy runs this one test, whichever share of the program it belongs to.
  for (const char* name : {"GTEST_TOTAL_SHARDS", "GTEST_SHARD_INDEX"}) qunsetenv(name);
  QProcess copy;
  QProcessEnvironment environment = QProcessEnvironment::systemEnvironment();
  environment.insert(kOwnProcess, "1");
  copy.setProcessEnvironment(environment);
  copy.setProcessChannelMode(QProcess::MergedChannels);
  StartChild(copy, QCoreApplication::applicationFilePath(),
             {QStringLiteral("--gtest_filter=%1.%2").arg(test.test_suite_name(), test.name())});
  const bool hasEnded = copy.waitForFinished(kJourneyMilliseconds);
  const QByteArray said = copy.readAll();
  EXPECT_TRUE(hasEnded && copy.exitStatus() == QProcess::NormalExit && copy.exitCode() == 0 &&
              said.contains("[  PASSED  ] 1 test"))
      << said.toStdString();
  EXPECT_FALSE(said.contains(".qml:")) << "a template complained:\n" << said.toStdString();
}

void Journey::Launch() {
  client_.emplace(QStringList{"client"} + Player.Arguments());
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

bool Journey::Shows(const QString& text) {
  if (text.isEmpty()) throw std::invalid_argument("every screen shows an empty text");
  return Topmost(client_->Window().contentItem(), [&](QQuickItem* item) {
    const auto* const label = qobject_cast<TextItem*>(item);
    return label && label->Text().contains(text);
  });
}

void Journey::AwaitText(const QString& text) {
  Await('"' + text + '"', [&] { return Shows(text); });
}

void Journey::Tap(const QString& name) {
  Await(name, [&] {
    client_->Window().grabWindow();  // lays out what is new
    const UILoading* const overlay = UILoading::Current();
    return Find(name) && !(overlay && overlay->IsShow());
  });
  Pointer(&client_->Window()).Tap(Find(name));
}

void Journey::Save(const QString& name) {
  WaitUntil([] { return false; }, kRestMilliseconds);
  SaveNow(name);
}

void Journey::SaveNow(const QString& name) {
  SaveScreen(client_->Window(), "journeys/" + name);
}

void Journey::ExpectPrompt(const char* textKey) {
  Await(textKey,
        [&] { return UIGlobal::DialogManager().LocalPopPromptInstance() && Shows(BuiltInText(textKey)); });
  EXPECT_EQ(LobbyScene::Instance(), nullptr);
}

void Journey::ExpectLobby() {
  Await("the filled home page", [&] {
    const UILoading* const overlay = UILoading::Current();
    return Find("CategoryButton") && !Find("HomeSkeleton") && !(overlay && overlay->IsShow());
  });
  client_->Window().grabWindow();
  Pointer(&client_->Window()).Tap(Find("GameCategoryParent")->childItems().first());
  Await("the list of games", [&] { return LobbyScene::Instance()->CanvasWndCount() == 2; });
  Tap("BackButton");
  Await("the home page", [] {
    const LobbyScene& lobby = *LobbyScene::Instance();
    return lobby.CanvasWndCount() == 1 && lobby.GetLobbyComponent<LobbyHomeWnd>("LobbyHomeWnd")->IsSettled();
  });
  EXPECT_EQ(Find("Progress"), nullptr) << "the launch screen is still there";
}

void Journey::Break(const QString& path, const char* how, const JsonValue& value) const {
  Sandbox.AddFault(JsonValue::Object({{"path", path}, {how, value}}));
}
