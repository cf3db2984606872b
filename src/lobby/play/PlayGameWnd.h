#pragma once

// The window in which one game runs: the provider's page beside a header, upright or on its side. Every way
// out ends in the back action that the launch hands it.

#include "engine/Backoff.h"
#include "lobby/play/GameNativeFloatingBtn.h"
#include "lobby/play/PlayGameExchange.h"
#include "lobby/play/PlayGamePageHeader.h"
#include "lobby/play/SportsPage.h"
#include "services/PlayerSession.h"
#include "services/game/GameModels.h"
#include "ui/BaseCanvasWnd.h"
#include "ui/layout/ScreenTurner.h"
#include "ui/loading/LoadingScope.h"
#include "ui/web/CanvasWebViewHost.h"

class PlayGameWnd : public BaseCanvasWnd {
 public:
  Part<QQuickItem> CanvasVObject{this, "CanvasVObject"};
  Part<PlayGamePageHeader> PlayGamePageHeaderV{this, "PlayGamePageHeaderV"};
  Part<QQuickItem> WebViewRootV{this, "WebViewRootV"};
  Part<QQuickItem> CanvasHObject{this, "CanvasHObject"};
  Part<PlayGamePageHeader> PlayGamePageHeaderH{this, "PlayGamePageHeaderH"};
  Part<QQuickItem> WebViewRootH{this, "WebViewRootH"};
  Part<GameNativeFloatingBtn> FloatingBtn{this, "FloatingBtn"};
  Part<CanvasWebViewHost> WebViewHost{this, "WebViewHost"};
  Part<PlayGameExchange> Exchange{this, "Exchange"};

  // Keeps the player's money in the game until the window ends, see GameMoney.
  std::shared_ptr<void> MoneyInGame;

  // Whether the address lies on the API's host, on any port. A game whose page goes there is over.
  static bool IsApiAddress(const QUrl& url);

  void SetData(const Ref<GameLink>& gameLink, const QString& name, const QString& apiId,
               const QString& gameId, bool isTrial);
  void SetOnClose(Action backAction) { BindBack(std::move(backAction)); }
  // Moves new money into the game. Called whenever some may have come in.
  void TakeDeposit();

  // Shows the game, and closes all popups over it.
  void ShowWebView();
  void HideWebView();
  bool IsShowWebView() const { return WebViewHost->isVisible(); }
  // GiveWayToPopup hides the game and turns the window upright. CloeseGamePopupWnd brings the game back as
  // the player had turned it.
  void GiveWayToPopup();
  void CloeseGamePopupWnd();
  std::array<PlayGamePageHeader*, 2> Headers() const {
    return {&*PlayGamePageHeaderV, &*PlayGamePageHeaderH};
  }

 protected:
  void OnCreate() override;
  void OnEnable() override;
  void OnDisable() override;
  void OnDestroy() override;

 private:
  void SetUpHeaders();
  void UpdateCollect();

  void UpdateView(const Ref<GameLink>& link);
  void LoadUrl(const GameLink& link);
  void SpecialGameLuckySports(const QString& url);
  // Tells the player that the game can't be opened. The reason is for the log.
  void Fail(const QString& reason);
  QString GameForLog() const;
  void OnWebViewLoadFinished();

  void SwitchScreen(ScreenOrientation mode);
  void ClickRotionScreenButton();
  void ClickBackButton();
  Task<> MoveDepositIn();
  void OnGameNotifyConfig(const QString& content);
  void OnKickout(const QString& content);
  bool IsRealPlay() const;

  QString gameName_;
  QString apiId_;
  QString gameId_;
  bool isTrial_ = true;
  PlayerSession::Owner player_;

  ScreenOrientation chosenOrientation_ = ScreenOrientation::Portrait;
  ScreenTurner screen_;
  bool isLoadFinished_ = false;
  bool isDepositLeft_ = false;
  bool isDepositMoving_ = false;
  Backoff depositTries_;
  std::optional<SportsPage> sportsPage_;
  std::optional<LoadingScope> cover_;
  ClockTimer coverTimer_;
};
