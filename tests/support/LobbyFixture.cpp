/*
 * Brings up the real lobby on a stage and waits until it is quiet. The constructor prepares the
 * paths, the site data, the app root and the loading overlay, in that order, before LoadLobby
 * opens the home page. Reaches reads the overlay without a check, so the overlay has to exist by
 * then.
 */
#include "support/LobbyFixture.h"

#include <QThread>

#include "app/UIGlobal.h"
#include "engine/scene/SceneManager.h"
#include "engine/storage/Paths.h"
#include "lobby/home/LobbyHomeWnd.h"
#include "shell/lobby/LobbyScene.h"
#include "support/PlainWnd.h"
#include "ui/loading/UILoading.h"

LobbyStage::LobbyStage(QSize size) : Screen(size) {
  Console::SetListener([this](ConsoleLevel, const QString& line) {
    // Lines from other threads are dropped, since Log has no lock.
    if (QThread::currentThread() == qApp->thread()) Log << line;
  });
  Paths::SetShipped(SourcePath("shipped"));
  // Only an empty store gets this site; one that is already set stays.
  if (auto& site = LobbyGameListData::Instance().SiteData; !site)
    site = PublicConfig{.SiteName = "Aurum Demo"};
  UIGlobal::Instance();
  if (!UILoading::Current()) UILoading::CreateUniversal(UIGlobal::Instance().Object());
  LoadLobby();
}

LobbyStage::~LobbyStage() {
  // The listener holds this object, so it must go before Log does.
  Console::SetListener(nullptr);
}

void LobbyStage::LoadLobby() {
  SceneManager::UnloadScene();
  Screen.Load("assets/templates/lobby/" + VersionSetup::Version.UseLayoutAdressable() + ".qml");
  if (!Reaches("LobbyHomeWnd")) throw std::runtime_error("the lobby did not open");
  AwaitHome();
}

bool LobbyStage::Reaches(const QString& wndName) const {
  return WaitUntil([&] { return Lobby().IsCurrentWnd(wndName) && !UILoading::Current()->IsShow(); }, 30'000);
}

void LobbyStage::AwaitHome() {
  const auto isSettled = [] {
    const auto* const home = Lobby().GetLobbyComponent<LobbyHomeWnd>("LobbyHomeWnd");
    // Without a home page there is nothing to wait for, so this counts as settled.
    return !home || home->IsSettled();
  };
  if (!WaitUntil(isSettled, 30'000)) throw std::runtime_error("the home page did not settle");
}

LobbyScene& LobbyStage::Lobby() {
  return *LobbyScene::Instance();
}

void LobbyStage::OpenPlainWnd(const AssetsConfigData& config, std::function<void()> closeAction) {
  Screen.Assets.AddTemplate(config.AssetsName, PlainWnd::kWindowTemplate);
  Lobby().ShowWnd<PlainWnd>(config, std::move(closeAction), QString(config.AssetsName));
}

void LobbyStage::Swipe(QPointF from, QPointF by) {
  Screen.Finger.Press(from);
  Screen.Finger.Move(from + by);
  Screen.Finger.Release(from + by);
}
