#pragma once

// The lobby's first page, a scroll view of widgets. It decides when they load. Each fetches and fails on its
// own, and without a word: the player waits only for games that he tries to load again. Every layout has its
// own template of the page, which names one of the three classes below. They differ in whether the recent
// wins show.

#include "engine/Clock.h"
#include "engine/scene/ScrollViewItem.h"
#include "lobby/about/LobbyAboutUS.h"
#include "lobby/games/GameCategoryList.h"
#include "lobby/games/GameRecentPlay.h"
#include "lobby/games/GameRecommendGroup.h"
#include "lobby/games/GameTrialPlay2.h"
#include "lobby/games/LobbySearchGame.h"
#include "lobby/home/LobbyQuickBar.h"
#include "lobby/home/LobbyQuickBar2.h"
#include "lobby/home/LobbyRecentWins.h"
#include "lobby/ranks/LobbyRank.h"
#include "messages/notifications/PushNotification.h"
#include "ui/BaseCanvasWnd.h"
#include "ui/carousel/CarouselController.h"

class LobbyHomeWnd : public BaseCanvasWnd {
 public:
  Part<ScrollViewItem> ScrollRect{this, "HomeScroll"};
  Part<::CarouselController> CarouselController{this, "Banners"};
  Part<::PushNotification> PushNotification{this, "PushNotification"};
  Part<::LobbyQuickBar> LobbyQuickBar{this, "LobbyQuickBar"};
  Part<::LobbyRecentWins> LobbyRecentWins{this, "LobbyRecentWins", Optional};
  Part<GameCategoryList> LobbyGameCategoryList{this, "GameCategoryList"};
  Part<::LobbySearchGame> LobbySearchGame{this, "LobbySearchGame"};
  // The parent of the three lists of games below.
  Part<QQuickItem> GameLists{this, "GameLists"};
  Part<::GameRecentPlay> GameRecentPlay{this, "GameRecentPlay"};
  Part<::GameTrialPlay2> GameTrialPlay2{this, "GameTrialPlay2"};
  Part<GameRecommendGroup> LobbyGameRecommendGroup{this, "GameRecommendGroup"};
  Part<::LobbyRank> LobbyRank{this, "LobbyRank"};
  Part<::LobbyQuickBar2> LobbyQuickBar2{this, "LobbyQuickBar2"};
  Part<::LobbyAboutUS> LobbyAboutUS{this, "LobbyAboutUS"};
  Part<ButtonItem> RetryBtn{this, "HomeRetryButton"};

  bool IsJumpToVIPRank = false;

  // True once all widgets have had their first answer and none waits for one. Nothing in the client calls it.
  bool IsSettled() const { return isInited_ && refreshes_ == 0; }
  void SmoothScrollToTop(double duration);
  void OpenLobbySearchGame(bool isShow);

 protected:
  void OnCreate() override;
  void OnStart() override;
  void OnEnable() override;

  virtual Task<> RefreshRankData();

 private:
  enum class Groups { Stay, Reload };

  Task<> Init();
  Task<> WndBackTo(Groups groups);
  Task<> RefreshWidgets(Groups groups);
  Task<> RefreshGames(Task<> activities);
  Task<> RefreshActivities(bool isReload);
  Task<> RefreshAround(Task<> games, Task<> activities);
  void RefreshBelow();
  void FillGaps();
  Task<> RefreshSiteData();
  Task<> JumpsToVIPRank();
  Task<> RefreshWhatIsNear();
  bool IsNearTheView(const QQuickItem& widget) const;
  void OnScrollChanged();
  void OnSearchEnded(bool isShow);

  bool isInited_ = false;
  int refreshes_ = 0;
  // Whether the rankings and the page's foot have yet to load. They wait until the player comes near them.
  bool isRankDue_ = false;
  bool isAboutUsDue_ = true;
  double nearBelowTheView_ = 0;
  QPointF offsetBeforeSearch_;
  LatestCall siteRequests_;
  ClockTimer patience_;
  ClockTimer settled_;
  Property<bool> isLoading_{this, "loading"};
};

// The home page that shows the recent wins, if the site wants them and there are any.
class LobbyHomeWnd_Mode1 : public LobbyHomeWnd {
 protected:
  Task<> RefreshRankData() override;
};

// The home page that keeps the recent wins up to date, but hidden.
class LobbyHomeWnd_Mode2 : public LobbyHomeWnd {
 protected:
  Task<> RefreshRankData() override;
};
