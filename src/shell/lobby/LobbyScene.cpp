#include "shell/lobby/LobbyScene.h"

#include "app/UIGlobal.h"
#include "app/sound/BgmAssetsController.h"
#include "core/api/ApiSettings.h"
#include "data/AskAgain.h"
#include "data/Balance.h"
#include "data/LobbyGameListData.h"
#include "data/PlayerInformation.h"
#include "data/PreferenceData.h"
#include "data/UserNotices.h"
#include "data/activity/ActivityData.h"
#include "engine/audio/ClickSound.h"
#include "localization/MessageLibrary.h"
#include "services/LoginEnds.h"
#include "services/WriteUnderWay.h"
#include "services/account/AccountService.h"
#include "services/account/PendingLogout.h"
#include "shell/lobby/LobbyWindows.h"
#include "shell/popups/DialogManager.h"
#include "ui/SwipeBackGesture.h"
#include "ui/layout/UIUtils.h"
#include "ui/loading/LoadingScope.h"
#include "ui/loading/UILoading.h"

using namespace LobbyWindows;

namespace {

constexpr int kLastActivityMilliseconds = 1000;
constexpr int kDayLookMilliseconds = 60'000;

LobbyScene* current = nullptr;
ClockTimer nextLookAtDay;

struct ResultCode {
  QString Code;

  static constexpr auto Fields() { return std::tuple(Field("code", &ResultCode::Code)); }
};

bool RejectsLogin(const QByteArray& body) {
  const auto& codes = LoginEnds::kTakenOverCodes;
  // Most replies are told apart without reading them.
  if (std::ranges::none_of(codes, [&](const char* code) { return body.contains(code); })) return false;
  try {
    return std::ranges::count(codes, Json::Read<ResultCode>(body).Code) > 0;
  } catch (const JsonError&) {
    return false;
  }
}

// How many windows are open beside the home page, which doesn't count, so that a swipe there can open the
// side menu.
int WindowsAboveHome() {
  if (!current) return 0;
  return current->CanvasWndCount() - current->CheckLobbyComponentInstanceDict(LobbyHomeWndAssets.AssetsName);
}

void PlayLobbyMusic(bool isHeard) {
  BgmAssetsController::Instance().PlayAudio(isHeard ? std::optional(BgmAssetsController::BgmType::lobby)
                                                    : std::nullopt);
}

// Puts the floating buttons into that place of the lobby. Without one they float above every window.
void HangFloatingButtons(QQuickItem* lobbyRect) {
  const UIGlobal* const root = UIGlobal::Existing();
  const DialogManager* const dialogs = root ? root->FindUnit<DialogManager>() : nullptr;
  if (!dialogs) return;
  UIUtils::SetParentKeepWorldRect(*dialogs->FloatingButtonsRoot,
                                  lobbyRect ? *lobbyRect : *dialogs->FloatingRect);
}

// Loads the pages that stand open anew when the site's day has ended: what can be claimed changes with it.
// The day is read once a minute, so that the players don't all ask the server in the same second.
void FollowDay() {
  using std::chrono::days, std::chrono::floor;
  const auto today = floor<days>(LobbyGameListData::Instance().SiteNow());
  nextLookAtDay = Clock::Instance().After(kDayLookMilliseconds, [today] {
    const bool isOver = floor<days>(LobbyGameListData::Instance().SiteNow()) != today;
    if (isOver && PlayerInformation::Instance().IsLogin()) RefreshAfterOffer();
    FollowDay();
  });
}

}  // namespace

REGISTER_COMPONENT(LobbyScene);

LobbyScene* LobbyScene::Instance() {
  return current;
}

void LobbyScene::OnCreate() {
  current = this;
}

void LobbyScene::OnStart() {
  MakeGreetingsDue();
  WatchDeposits();
  FollowDay();
  subscriptions_ = {
      Globals::ApiSettings().OnResponse.Subscribe([this](Ref<ApiResponse> response) {
        OnResponse(*response);
        return response;
      }),
      PlayerInformation::Instance().SubscribeLoginStateChangeAsync([this] { return ActiveEvent(); }),
      PlayerInformation::Instance().PlayerInfoDataCallBack.Subscribe([this] { FollowPlayer(); }),
      PlayerInformation::Instance().LoginStateChange.Subscribe([] {
        const PlayerInformation& player = PlayerInformation::Instance();
        if (player.IsOnlyProfileLate()) return StartWhatNeedsTheProfile();
        if (player.IsLogin()) Forget("the refresh after a login", UpdateWhenLogin());
      }),
      OnShowBlackMode.Subscribe([this](const QString& name) { HandleShowBlackMode(name); }),
      AddChangeStacWndEvent([this](const QString&, const QString& to) { GlobalChangeStacWndEvent(to); }),
      UIGlobal::Reloading.Subscribe([this] { ClearCanvasWnd(); }),
      AskAgain().Subscribe([] { Forget("what was left out", FetchWhatWasLeftOut()); }),
      WriteUnderWay::HasEnded().Subscribe([ended = WriteUnderWay::Ended()]() mutable {
        const int before = std::exchange(ended, WriteUnderWay::Ended());
        if (ended != before) LookForLateFigures();
      }),
  };
  UIGlobal::SwipeBackGesture().OpenWindows = WindowsAboveHome;
  Forget("the sound effects", BgmAssetsController::Instance().InitSeAssets());
  PlayClickSound = [] { BgmAssetsController::Instance().PlayClick(); };
  PlayLobbyMusic(true);
  OpenLobbyHomeWnd();
  UIGlobal::DialogManager().ShowAllFAB(true);
  if (UILoading* const overlay = UILoading::Current()) overlay->Cancel();
}

void LobbyScene::OnDestroy() {
  if (current == this) current = nullptr;
  if (!current) EndEntryPopups();
  subscriptions_.clear();
  lastOpenActivityIdRoutine_.Cancel();
  HangFloatingButtons(nullptr);
  if (!current) {
    EndFloatingButtons();
    nextLookAtDay.Cancel();
  }
  WindowStack::OnDestroy();
}

void LobbyScene::OnStackEmpty(const QString& failedName) {
  if (failedName != LobbyHomeWndAssets.AssetsName) return OpenLobbyHomeWnd();
  UIGlobal::DialogManager().ShowLocalPopPrompt({
      .Content = MessageLibrary::Instance().GetDefaultLibraryString("DownloadAssetsFail"),
      .ComfirmAction =
          [] {
            if (current) current->OpenLobbyHomeWnd();
          },
  });
}

Task<> LobbyScene::Open(const AssetsConfigData& config, Action closeAction, SetUpWithBack setUp) {
  // When the window in front opens anew, the page below it isn't to flash up, as it would behind the caller's
  // spinner.
  std::optional<LoadingScope> cover;
  if (config.Place == WndPlace::Window && IsCurrentWnd(config.AssetsName)) {
    UILoading* const overlay = UILoading::Current();
    if (overlay && overlay->GlobalLoading && overlay->GlobalLoading->isVisible()) overlay->Cancel();
    cover = LoadingScope::BlackMode();
  }
  // A window that is open closes first. One that others cover would stay out of sight, one in front may show
  // another offer, and the button that asks for it would seem dead.
  CloseWnd(config);
  return LoadLobbyComponentInstance(config, ParentFor(config.Place), [=, this](SceneObject& instance) {
    const auto covered = LobbyComponentDict();
    auto drawing = setUp(instance, BackAction(config.AssetsName, instance, closeAction));
    SelectTab(config, covered);
    if (std::string_view(config.AssetsName) == PersonalWndAssets.AssetsName) kickGuard_ = false;
    return drawing;
  });
}

void LobbyScene::OnBroughtBack(const AssetsConfigData& config) {
  SelectTab(config, LobbyComponentDict());
}

void LobbyScene::SelectTab(const AssetsConfigData& config,
                           const QHash<QString, QPointer<SceneObject>>& covered) {
  if (!config.Menu) return;
  MenuSelected.Raise(menuType_ = *config.Menu);
  // A tab closes all that it covers: no way leads back below it, and a window that stayed there could never
  // be opened again.
  for (const auto& [name, window] : covered.asKeyValueRange()) {
    if (window && name != config.AssetsName && GetLobbyObject(name) == window)
      LobbyComponentInstanceRemove(name, false);
  }
}

QQuickItem* LobbyScene::ParentFor(WndPlace place) const {
  if (place == WndPlace::Window) return nullptr;
  return place == WndPlace::Content ? LobbyContent.Get() : LobbyContentFull.Get();
}

// The action by which a window closes. It closes the instance for which it was made, never a later one of the
// same key.
LobbyScene::Action LobbyScene::BackAction(const QString& name, SceneObject& instance, Action closeAction) {
  const auto close = [](QString key, QPointer<SceneObject> window, Action first) {
    const auto isOpen = [&] { return window && current && current->GetLobbyObject(key) == window; };
    if (!isOpen()) return;
    if (first) Guarded("the close action of a window", first);
    if (isOpen()) current->LobbyComponentInstanceRemove(key, true);
  };
  return std::bind_front(close, name, QPointer(&instance), std::move(closeAction));
}

Subscription LobbyScene::AddUnReciveBonusEvent(OnUnReciveBonus handler) {
  return UnReciveBonus.Subscribe(std::move(handler));
}

void LobbyScene::ITempCurrOpenActivityId(const QString& id) {
  LastOpenActivityId = id;
  lastOpenActivityIdRoutine_ =
      Clock::Instance().After(kLastActivityMilliseconds, [this] { LastOpenActivityId.clear(); });
}

void LobbyScene::PlaySoundEffect(SeType type) {
  using Effect = BgmAssetsController::SeType;
  BgmAssetsController::Instance().PlaySe(type == SeType::great ? Effect::great : Effect::jackpot);
}

Task<> LobbyScene::FetchActivities() {
  ActivityData& activities = ActivityData::Instance();
  co_await activities.GetActivityHomeDataAsync(activities.GetCustomUniversalAgentActivityId());
  activities.ReddotDataChange.Raise();
}

Task<> LobbyScene::ActiveEvent() {
  // The former player's windows go at once, because the new one may open a window before the other listeners
  // have heard of him.
  FollowPlayer();
  MakeGreetingsDue();
  const QString page = GetCurrentWndName();
  co_await FetchActivities();
  if (!IsAlive() || IsCurrentWnd(LobbyHomeWndAssets.AssetsName)) co_return;
  kickGuard_ = false;
  // Where the login has led the player to another page, the home page greets him later.
  if (IsCurrentWnd(page)) StartAfterLoginPopups();
}

// Closes the windows and popups of another player. A session that is lost, and not ended by the player,
// leaves his own open until he is back.
void LobbyScene::FollowPlayer() {
  const bool hasLoggedOut = !PlayerInformation::Instance().IsLogin() && PreferenceData::IsNeverLogin();
  UIGlobal::DialogManager().ClearDialogsOf([hasLoggedOut](PlayerSession::Owner& owner) {
    const PlayerSession::Presence presence = owner.Renew();
    return MayBeAnother(presence) || (hasLoggedOut && presence == PlayerSession::Presence::Away);
  });
  hasLoggedOut ? ReleaseWindows() : LeaveToPlayer(LobbyHomeWndAssets.AssetsName);
}

void LobbyScene::GlobalChangeStacWndEvent(const QString& toWndName) {
  HangFloatingButtons(toWndName == LobbyHomeWndAssets.AssetsName ? LobbyFloatingRect.Get() : nullptr);
  PlayLobbyMusic(!CheckLobbyComponentInstanceDict(PlayGameWndAssets.AssetsName));
}

void LobbyScene::LeaveGame() {
  if (!IsCurrentWnd(PlayGameWndAssets.AssetsName)) return;
  CloseWnd(PlayGameWndAssets);
  StopEntryPopups();
}

void LobbyScene::HandleShowBlackMode(const QString& wndName) {
  if (wndName != PlayGameWndAssets.AssetsName) return;
  StopEntryPopups();
  UIGlobal::DialogManager().ClearAllPopupDialog();
}

void LobbyScene::OnResponse(const ApiResponse& response) {
  if (kickGuard_ || !PlayerInformation::Instance().IsLogin() || !RejectsLogin(response.BodyUtf8())) return;
  if (PendingLogout::IsUnderWay() || (response.Request && !response.Request->IsOfCurrentSession())) return;
  kickGuard_ = true;
  Forget("the kick-out", KickOut());
}

Task<> LobbyScene::KickOut() {
  try {
    co_await AccountService::Logout();
  } catch (...) {
    Console::Warning("[Warn] Kick out - " + DescribeError(std::current_exception()));
  }
  UIGlobal::AddMainThreadExecutionQueue([this, lobby = weak_from_this()] {
    if (const auto kept = lobby.lock(); kept && IsAlive()) CleanUpAfterKickOut();
  });
}

void LobbyScene::CleanUpAfterKickOut() {
  kickGuard_ = false;
  // The player has logged in again by now, or somebody else has.
  if (PlayerInformation::Instance().IsLogin()) return;
  PreferenceData::SetIsNeverLogin(true);
  ClearCanvasWnd();
  DialogManager& dialogs = UIGlobal::DialogManager();
  UserNotices::Toast(MessageLibrary::GetTextString("606"));
  dialogs.ClearAllPopupDialog();
  dialogs.ShowPopLogin();
  ClosePersonalWnd();
  OpenPersonalWnd();
  Console::Error(QStringLiteral("我被搶登"));
}
