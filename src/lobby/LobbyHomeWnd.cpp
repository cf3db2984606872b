/*
 * Opens the lobby's home page and turns a tap on one of its tiles into the opening of another
 * window. OnCreate subscribes to the tiles, and a tap hands the tile's text to OpenByName, which
 * matches it against the windows' asset names. OnEnable fills in the name and logo from
 * LobbyGameListData, so they follow that store whenever the page is enabled anew.
 */
#include "lobby/LobbyHomeWnd.h"

#include "data/LobbyGameListData.h"
#include "data/PreferenceData.h"
#include "engine/storage/Paths.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"

using namespace LobbyWindows;

namespace {

constexpr AssetsConfigData kTileWindows[] = {
    LobbyGameWndAssets, DepositWndAssets, WithdrawWndAssets, ActivityWndAssets,
    VIPClubWndAssets,   JackpotWndAssets, AgentWndAssets,    NewsCenterWndAssets,
};

void OpenByName(const QString& name) {
  LobbyScene* const lobby = LobbyScene::Instance();
  // This window has its own opener; those in the table share OpenStandInWnd.
  if (name == PersonalWndAssets.AssetsName) return lobby->OpenPersonalWnd();
  for (const AssetsConfigData& window : kTileWindows) {
    if (name == window.AssetsName) return lobby->OpenStandInWnd(window);
  }
  // A misspelt name shows up only here, at the tap, not when the page is created.
  throw std::runtime_error("no tile opens " + name.toStdString());
}

}  // namespace

REGISTER_COMPONENT(LobbyHomeWnd);

void LobbyScene::OpenLobbyHomeWnd(bool goRanking, Action closeAction) {
  // On this early return goRanking and closeAction are dropped; they don't reach the page that is
  // there.
  if (CheckLobbyComponentInstanceDict(LobbyHomeWndAssets.AssetsName)) return;
  PreferenceData::SetIsLoginWaitPlayGameWndShow(false);
  Forget("opening the home page", OpenWnd<LobbyHomeWnd>(LobbyHomeWndAssets, std::move(closeAction),
                                                        [goRanking](LobbyHomeWnd& window, Action back) {
                                                          window.IsJumpToVIPRank = goRanking;
                                                          window.CloseAction = std::move(back);
                                                        }));
}

void LobbyScene::CloseLobbyHomePopShow(bool isForceClosing) {
  if (auto* const home = GetLobbyComponent<LobbyHomeWnd>(LobbyHomeWndAssets.AssetsName))
    home->ForceClosePopShow = isForceClosing;
}

void LobbyHomeWnd::OnCreate() {
  for (ButtonItem* tile : Tiles.All()) {
    // The name is read once, here, so a later change of the property doesn't alter where the tile
    // leads.
    clicks_.push_back(
        tile->Clicked.Subscribe([name = tile->property("opens").toString()] { OpenByName(name); }));
  }
}

void LobbyHomeWnd::OnEnable() {
  const LobbyGameListData& site = LobbyGameListData::Instance();
  if (site.SiteData) SiteNameText->SetText(site.SiteData->SiteName);
  if (site.LogoSprite.isNull()) {
    Logo->SetSource(QUrl::fromLocalFile(Paths::Shipped() + "/app_logo.png"));
  } else {
    Logo->SetImage(site.LogoSprite);
  }
}
