/*
 * Opens the lobby's first page and decides in which order its widgets load and reload. A start, a
 * login change, a return, a retry and AskAgain lead to RefreshWidgets, which starts the activities
 * and, if wanted, the games, and hands both tasks to RefreshAround for the other widgets.
 * RefreshBelow then marks the rankings as due, and RefreshWhatIsNear loads them and the foot once
 * they lie near the view. isInited_ tells the first load from later ones.
 */
#include "lobby/home/LobbyHomeWnd.h"

#include <QScopeGuard>

#include "app/UIGlobal.h"
#include "data/AskAgain.h"
#include "data/DataOrLog.h"
#include "data/LobbyGameListData.h"
#include "data/PlayerInformation.h"
#include "data/PreferenceData.h"
#include "data/activity/ActivityData.h"
#include "data/game/GameCollectData.h"
#include "data/game/RankData.h"
#include "data/news/NewsCenterData.h"
#include "engine/Attempt.h"
#include "engine/WaitAtMost.h"
#include "services/PlayerSession.h"
#include "services/game/GameService.h"
#include "shell/bars/LobbyBottom.h"
#include "shell/bars/LobbyTopbar.h"
#include "shell/entry/PopupProcess.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"
#include "shell/popups/DialogManager.h"
#include "ui/layout/UIMoneBehaviourUtils.h"

using LobbyWindows::LobbyHomeWndAssets;

namespace {

// The page appears whole, unless a widget takes longer than this.
constexpr int kHomePatienceMilliseconds = 1200;
// After this time the player is greeted, and what lies further down loads, whatever is still missing.
constexpr int kWidgetPatienceMilliseconds = 4000;
constexpr double kSearchScrollSeconds = 0.3;
constexpr double kToTopSeconds = 0.5;
constexpr double kToRankSeconds = 0.8;
constexpr int kSettledMilliseconds = 1500;
// How far below the view things load, in heights of the view. It counts once the page has settled: before,
// they would hold up what can be seen.
constexpr double kNearBelowTheView = 0.75;
// From this scroll position on the page counts as being at its top, where the position is 1.
constexpr double kCountsAsTop = 0.99;

void PopupProcessEnd() {
  LobbyTopbar* const bar = LobbyTopbar::Current();
  if (!bar || !PlayerInformation::Instance().IsLogin()) return;
  bar->OpenWithdrawBubble();
  bar->DepositClips->RestartAnimation();
}

}  // namespace

REGISTER_COMPONENT(LobbyHomeWnd);
REGISTER_COMPONENT(LobbyHomeWnd_Mode1);
REGISTER_COMPONENT(LobbyHomeWnd_Mode2);

void LobbyScene::OpenLobbyHomeWnd(bool goRanking, Action closeAction) {
  if (CheckLobbyComponentInstanceDict(LobbyHomeWndAssets.AssetsName)) return;
  const Unasked unasked;
  Forget("opening the home page", OpenWnd<LobbyHomeWnd>(LobbyHomeWndAssets, std::move(closeAction),
                                                        [goRanking](LobbyHomeWnd& window, Action back) {
                                                          window.IsJumpToVIPRank = goRanking;
                                                          window.CloseAction = std::move(back);
                                                        }));
}

void LobbyHomeWnd::OnCreate() {
  OnTap(RetryBtn, [this] {
    CarouselController->RefreshData();
    return RefreshWidgets(Groups::Reload);
  });
  Listen(PlayerInformation::Instance().LoginStateChange, [this] { Run(WndBackTo(Groups::Reload)); });
  Listen(PlayerSession::Changed(), [this] { isRankDue_ = isInited_; });
  Listen(AskAgain(), [this] { FillGaps(); });
  Listen(NewsCenterData::Instance().OnNotifyNewsCenterDetail,
         [] { UIGlobal::DialogManager().ShowPushedNews(); });
}

void LobbyHomeWnd::OnStart() {
  LobbyGameCategoryList->OnClickSearchAction = [this] { OpenLobbySearchGame(true); };
  LobbySearchGame->CancelSearchAction = [this] { OpenLobbySearchGame(false); };
  LobbySearchGame->EndEditAction = [this](bool isShow) { OnSearchEnded(isShow); };
  Listen(ScrollRect->ValueChanged, [this](QPointF) {
    OnScrollChanged();
    Run(RefreshWhatIsNear());
  });
  Run(Init());
}

void LobbyHomeWnd::OnEnable() {
  // Until Init is through there is nothing to come back to, as Init loads the widgets itself.
  if (!isInited_) return;
  const Unasked unasked;
  OnScrollChanged();
  Run(WndBackTo(Groups::Stay));
}

// Widgets that take 0.8 s end the loading state at 0.8 s. If they take 3 s, the timer ends it at
// 1.2 s and Init goes on at 3 s. If they take 10 s, Init goes on at 4 s without them.
Task<> LobbyHomeWnd::Init() {
  patience_ = Clock::Instance().After(kHomePatienceMilliseconds, [this] {
    if (IsAlive()) isLoading_.Set(false);
  });
  co_await WaitAtMost(kWidgetPatienceMilliseconds,
                      WhenAll({PushNotification->SetData(), RefreshWidgets(Groups::Reload)}));
  isLoading_.Set(false);
  isInited_ = true;
  // Until this timer fires the margin is 0, so RefreshWhatIsNear leaves out what starts below the
  // view. Widening the margin scrolls nothing, so the check has to be run by hand.
  settled_ = Clock::Instance().After(kSettledMilliseconds, [this] {
    if (!IsAlive()) return;
    nearBelowTheView_ = kNearBelowTheView;
    Run(RefreshWhatIsNear());
  });
  // A page that is covered by now greets the player when it comes back.
  if (IsEnabled()) PopupProcess::InitialPlayNextStepEvent(PopupProcessEnd);
  if (IsJumpToVIPRank) co_await JumpsToVIPRank();
}

Task<> LobbyHomeWnd::JumpsToVIPRank() {
  // Cleared before the wait, so that a scroll meanwhile doesn't load the rankings a second time.
  // The jump waits for the answer, to act on fresh rankings.
  isRankDue_ = false;
  co_await LobbyRank->Refresh();
  LobbyRank->JumpsToVIPRank();
  UIMoneBehaviourUtils::ScrollToChild(*ScrollRect, *LobbyRank->Object(), kToRankSeconds);
}

Task<> LobbyHomeWnd::WndBackTo(Groups groups) {
  if (isInited_ && IsEnabled() && !PlayerInformation::Instance().IsOnlyProfileLate())
    PopupProcess::InitialPlayNextStepEvent(PopupProcessEnd);
  CarouselController->RefreshData();
  return RefreshWidgets(groups);
}

Task<> LobbyHomeWnd::RefreshWidgets(Groups groups) {
  // Stay also reloads while there are no groups at all, such as after a first load that brought
  // none.
  const bool isReload = groups == Groups::Reload || LobbyGameRecommendGroup->GameRecommendUnits.Count() == 0;
  const Task<> activities = RefreshActivities(isReload);
  const Task<> games = isReload ? RefreshGames(activities) : WhenAll({});
  // Declared after the two calls above, so that only RefreshAround starts under it, not the games
  // of a retry.
  const Unasked unasked;
  return RefreshAround(games, activities);
}

// The groups of games show as soon as they can, whatever else is still missing.
Task<> LobbyHomeWnd::RefreshGames(Task<> activities) {
  co_await LobbyGameRecommendGroup->RefreshData(activities);
  const Unasked unasked;
  // New groups push the rest of the page down, so positions must be brought up to date before
  // RefreshWhatIsNear measures them.
  LayOutNow(ScrollRect->Content());
  Run(RefreshWhatIsNear());
}

Task<> LobbyHomeWnd::RefreshActivities(bool isReload) {
  ActivityData& activities = ActivityData::Instance();
  LobbyQuickBar2->RefreshData();
  if (!isReload && !activities.LobbyActivityList().empty()) co_return;
  co_await Attempt("the lobby's activities", [&] { return activities.GetActivityList(); });
  LobbyQuickBar2->RefreshData();
}

// Loads the other widgets side by side, but for those that need the site's switches or the activities.
Task<> LobbyHomeWnd::RefreshAround(Task<> games, Task<> activities) {
  // A counter, not a flag, because refreshes may overlap. The guard counts down on every way out,
  // the early co_return included.
  ++refreshes_;
  const auto ended = qScopeGuard([this] { --refreshes_; });
  if (PlayerInformation::Instance().IsLogin()) GameCollectData::Instance().GetGameCollectList();
  // The quick bar reads SiteData, as do the recent wins in Mode1, hence this wait comes first. It
  // and the two below can last 4 s each, so the first RefreshBelow may come only after 12 s.
  co_await WaitAtMost(kWidgetPatienceMilliseconds, RefreshSiteData());

  std::vector<Task<>> rest{
      games,
      activities,
      LobbyGameCategoryList->RefreshData(),
      Attempt("the recent games", [this] { return GameRecentPlay->RefreshData(); }),
      Attempt("the trial games", [this] { return GameTrialPlay2->RefreshData(); }),
      Attempt("the winners", [this] { return RefreshRankData(); }),
  };
  co_await WaitAtMost(kWidgetPatienceMilliseconds, activities);
  rest.push_back(Attempt("the quick bar", [this] { return LobbyQuickBar->SetData(); }));

  const Task<> all = WhenAll(std::move(rest));
  co_await WaitAtMost(kWidgetPatienceMilliseconds, all);
  RefreshBelow();
  // If everything came in time, one RefreshBelow is enough. Otherwise late widgets may change the
  // layout, so it runs again after them.
  if (all.IsDone()) co_return;
  co_await all;
  RefreshBelow();
}

void LobbyHomeWnd::RefreshBelow() {
  isRankDue_ = true;
  LayOutNow(ScrollRect->Content());
  Run(RefreshWhatIsNear());
}

Task<> LobbyHomeWnd::RefreshWhatIsNear() {
  const auto& groups = LobbyGameRecommendGroup->GameRecommendUnits;
  for (size_t i = 0; i < groups.Count(); ++i) {
    if (IsNearTheView(*groups[i].ListGroup->Object())) groups[i].ShowGames();
  }
  std::vector<Task<>> loads;
  // Each flag is cleared before its load starts, because scrolling calls this again while the load
  // still runs.
  if (isRankDue_ && IsNearTheView(*LobbyRank->Object())) {
    isRankDue_ = false;
    loads.push_back(LobbyRank->Refresh());
  }
  if (isAboutUsDue_ && IsNearTheView(*LobbyAboutUS->Object())) {
    isAboutUsDue_ = false;
    loads.push_back(Attempt("the page's foot", [this] { return LobbyAboutUS->RefreshData(); }));
  }
  if (loads.empty()) co_return;
  ++refreshes_;
  const auto ended = qScopeGuard([this] { --refreshes_; });
  co_await WhenAll(std::move(loads));
}

// Asks again for what had no answer, and moves nothing that shows. A covered page asks when it is back.
void LobbyHomeWnd::FillGaps() {
  // Set before the check, so that a covered page also loads its foot again when OnEnable refreshes
  // it.
  isAboutUsDue_ = true;
  if (!IsEnabled()) return;
  CarouselController->RefreshData();
  Run(RefreshWidgets(Groups::Stay));
}

bool LobbyHomeWnd::IsNearTheView(const QQuickItem& widget) const {
  // Only the widget's top edge counts, so what lies above the view is near too. In a view 800 high
  // the limit is 800 at first and 1400 once the page has settled.
  return widget.mapToItem(ScrollRect.Get(), QPointF()).y() < ScrollRect->height() * (1 + nearBelowTheView_);
}

Task<> LobbyHomeWnd::RefreshSiteData() {
  const auto ticket = siteRequests_.Begin();
  const auto site = co_await DataOrLog("GetSiteData", GameService::GetSiteDataAsync());
  // An answer that a newer request has overtaken is dropped, and after a failure the former site
  // data stays.
  if (site && ticket.IsLatest() && IsAlive()) LobbyGameListData::Instance().SiteData = site;
}

Task<> LobbyHomeWnd::RefreshRankData() {
  const auto fetch = [](RankType type) { return [type] { return RankData::Instance().GetRankData(type); }; };
  const auto day = Attempt("the day's winners", fetch(RankType::Day));
  co_await Attempt("the week's winners", fetch(RankType::Week));
  co_await day;
}

// Both modes use LobbyRecentWins without a check, so their layouts must contain it, though the
// part is declared optional.
Task<> LobbyHomeWnd_Mode1::RefreshRankData() {
  co_await LobbyHomeWnd::RefreshRankData();
  if (!IsAlive()) co_return;
  const auto& site = LobbyGameListData::Instance().SiteData;
  LobbyRecentWins->Refresh();
  LobbyRecentWins->Object()->SetActive(site && site->RecentWin && LobbyRecentWins->HasWins());
}

Task<> LobbyHomeWnd_Mode2::RefreshRankData() {
  co_await LobbyHomeWnd::RefreshRankData();
  if (!IsAlive()) co_return;
  LobbyRecentWins->Object()->SetActive(false);
  LobbyRecentWins->Refresh();
}

// While the page is scrolled, the bottom bar's home button leads to its top.
void LobbyHomeWnd::OnScrollChanged() {
  LobbyBottom* const bottom = LobbyBottom::Current();
  if (!bottom) return;
  // A page without room to scroll counts as being at its top, whatever its position says. With
  // room, 0.985 is scrolled and 0.995 is not.
  const bool isScrolled = ScrollRect->Range().y() > 0 && ScrollRect->NormalizedPosition().y() < kCountsAsTop;
  bottom->SwtichSelectedState(MenuType::Home, isScrolled,
                              WhileHere([this] { SmoothScrollToTop(kToTopSeconds); }));
}

void LobbyHomeWnd::SmoothScrollToTop(double duration) {
  ScrollRect->ScrollTo({}, duration);
}

void LobbyHomeWnd::OpenLobbySearchGame(bool isShow) {
  LobbyGameCategoryList->Object()->SetActive(!isShow);
  if (!isShow) {
    LobbySearchGame->Object()->SetActive(false);
    // The page must have its old height back before it scrolls, or the saved offset could lie past
    // its end.
    LayOutNow(ScrollRect->Content());
    return ScrollRect->ScrollTo(offsetBeforeSearch_, kSearchScrollSeconds);
  }
  offsetBeforeSearch_ = ScrollRect->Offset();
  LobbySearchGame->Show();
  // The search field moves to the top, because the results need the room below it.
  UIMoneBehaviourUtils::ScrollToChild(*ScrollRect, *LobbySearchGame->Object(), kSearchScrollSeconds);
}

void LobbyHomeWnd::OnSearchEnded(bool isShow) {
  // This hides the parent of all three lists, so widgets below may move near the view without any
  // scroll to report it.
  GameLists->setVisible(isShow);
  if (!isShow) {
    LayOutNow(ScrollRect->Content());
    return Run(RefreshWhatIsNear());
  }
  Run(GameTrialPlay2->RefreshData());
  Run(GameRecentPlay->RefreshData());
}
