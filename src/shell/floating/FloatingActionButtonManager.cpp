/*
 * Keeps the lobby's floating buttons in step with the login, the window on top and the activity
 * stores. Init subscribes to these sources, and UpdateDataCallBack then builds the whole list anew
 * from the site's configuration instead of changing single buttons. An entry becomes a built-in
 * button or a link, or is left out if its builder returns nothing. Taps go through SwitchWndHandle
 * and IRemoveFromWnd, which remember window names and close covered windows after a delay. Init
 * needs a lobby, and one live instance is held from OnCreate to OnDestroy.
 */
#include "shell/floating/FloatingActionButtonManager.h"

#include "data/LobbyGameListData.h"
#include "data/PlayerInformation.h"
#include "data/activity/ActivityData.h"
#include "shell/floating/WaitingRewards.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"

REGISTER_COMPONENT(FloatingActionButtonManager);

namespace {

// The delayed build only reads the stores again; it loads nothing itself.
constexpr int kFirstRetryMilliseconds = 2500;
// How long it takes until a new window covers the old one.
constexpr int kSwitchMilliseconds = 600;
// More buttons don't fit on a screen.
constexpr size_t kMostButtons = 20;

FloatingActionButtonManager* liveManager = nullptr;

// Expects a button that its builder has already filled. An address with another ending, or an
// empty one, leaves the icon and the animation as they were.
void SetPicture(UIButtonDraggableData& button, const QString& address) {
  if (address.endsWith(".png") || address.endsWith(".jpg") || address.endsWith(".jpeg")) {
    button.ImgUrl = address;
  } else if (address.endsWith(".gif")) {
    button.GifImageUrl = address;
  } else {
    return;
  }
  // The animation would show through the operator's picture.
  button.AnimAddresableName.clear();
}

// False for the window on top as well as for one the lobby no longer holds, so the timers below
// remove neither.
bool IsCovered(const LobbyScene& lobby, const QString& wndName) {
  return lobby.CheckLobbyComponentInstanceDict(wndName) && !lobby.IsCurrentWnd(wndName);
}

}  // namespace

FloatingActionButtonManager* FloatingActionButtonManager::Instance() {
  return liveManager;
}

void FloatingActionButtonManager::OnCreate() {
  if (liveManager) {
    Console::Error(QStringLiteral("FloatingActionButtonManager _Instance != null"));
    liveManager->Destroy();
  }
  liveManager = this;
}

void FloatingActionButtonManager::OnDestroy() {
  // When a newer instance has taken over, the pointer is already its own and must stay.
  if (liveManager == this) liveManager = nullptr;
  // The callbacks hold a bare pointer to this object, so they have to end with it.
  subscriptions_.clear();
  for (ClockTimer* timer : {&firstRetry_, &switch_, &removal_}) timer->Cancel();
  lookForPacket_.Cancel();
}

void FloatingActionButtonManager::Init() {
  LobbyScene& lobby = *LobbyScene::Instance();
  ActivityData& activities = ActivityData::Instance();
  // Init runs each time the group is shown. The assignment replaces the earlier subscriptions, so
  // that one event doesn't cause several rebuilds.
  subscriptions_ = {
      PlayerInformation::Instance().LoginStateChange.Subscribe([this] { UpdateDataCallBack(); }),
      lobby.AddChangeStacWndEvent(
          [this](const QString& from, const QString&) { UpdateCollapseButtonList(from); }),
      activities.ReddotDataChange.Subscribe([this] { UpdateDataCallBack(); }),
      lobby.AddUnReciveBonusEvent([this] { RefreshRewards(); }),
  };
  if (!activities.ActivityAndUnReceiveBonusData || !activities.ActivityInfoData)
    firstRetry_ = Clock::Instance().After(kFirstRetryMilliseconds, [this] { UpdateDataCallBack(); });
  UpdateDataCallBack();
}

void FloatingActionButtonManager::UpdateCollapseButtonList(const QString& fromWndName) {
  // The timer in IRemoveFromWnd compares this name with the window that was on top at the tap.
  lastWndName_ = fromWndName;
  UpdateDataCallBack();
}

void FloatingActionButtonManager::UpdateDataCallBack() {
  const LobbyScene* const lobby = LobbyScene::Instance();
  // Timers and finished loads may call this after the component or the lobby has gone.
  if (!IsAlive() || !lobby) return;
  CollapseButtonDraggable->StandOut(lobby->IsCurrentWnd(LobbyWindows::LobbyHomeWndAssets.AssetsName));
  CollapseButtonDraggable->SetData(CreateCollapseButtonDataList());
  CollapseButtonDraggable->SetReddot(CheckRewardReddot());
  CollapseButtonDraggable->Show();
}

// Loads the waiting rewards, because the push only says that there is a new one.
void FloatingActionButtonManager::RefreshRewards() {
  if (!PlayerInformation::Instance().IsLogin()) return;
  Forget("the waiting rewards", ActivityData::Instance().RefreshRewards());
}

void FloatingActionButtonManager::RefreshPacketGrabTriggerAsync() {
  Forget("the waiting packets", RefreshAfter(ActivityData::Instance().GetPacketGrabTriggerAsync()));
}

Task<> FloatingActionButtonManager::RefreshAfter(Task<> fetch) {
  co_await fetch;
  // The manager may have been destroyed during the fetch; the called method checks that itself.
  UpdateDataCallBack();
}

bool FloatingActionButtonManager::CheckRewardReddot() {
  return WaitingRewards::Now().HasUnseen;
}

std::vector<UIButtonDraggableData> FloatingActionButtonManager::CreateCollapseButtonDataList() {
  std::vector<UIButtonDraggableData> buttons;
  const Ref<PublicConfig> site = LobbyGameListData::Instance().SiteData;
  if (!site) return buttons;
  for (const PopupLayerModel& entry : site->PopupLayer) {
    if (!entry.Status) continue;
    // Counts finished buttons, not entries: of 25 active entries, 6 without a button leave 19, and
    // the limit isn't reached.
    if (buttons.size() == kMostButtons) break;
    if (Button button = CreateFloatButtonData(entry)) buttons.push_back(std::move(*button));
  }
  return buttons;
}

FloatingActionButtonManager::Button FloatingActionButtonManager::CreateFloatButtonData(
    const PopupLayerModel& popupLayer) {
  // Any type other than "fixed" is treated as a link.
  Button button = popupLayer.CollapseButtonType == "fixed" ? CreateBuiltInButton(popupLayer)
                                                           : CreateLinkButton(popupLayer);
  if (!button) return button;
  button->IsNoCollapse = !popupLayer.Collapse;
  // Has to follow the builder, because a picture clears the animation that the builder has set.
  SetPicture(*button, popupLayer.Img);
  return button;
}

// Closes the window that the previous button has opened, once the new one covers it. Where the tap has led to
// a login or a prompt instead, the player keeps the window he is in.
void FloatingActionButtonManager::SwitchWndHandle(const QString& wndAssetsName) {
  // A new tap replaces the check that the last one planned.
  switch_.Cancel();
  const QString previous = std::exchange(lastOpenWndName_, wndAssetsName);
  if (previous.isEmpty() || previous == wndAssetsName) return;
  // If Deposit was opened by a button and Jackpot is tapped next, Deposit is removed after 600 ms,
  // provided Jackpot is on top by then. The lobby is looked up again because it may have ended
  // meanwhile.
  switch_ = Clock::Instance().After(kSwitchMilliseconds, [previous, wndAssetsName] {
    LobbyScene* const lobby = LobbyScene::Instance();
    if (lobby && lobby->IsCurrentWnd(wndAssetsName) && IsCovered(*lobby, previous))
      lobby->LobbyComponentInstanceRemove(previous, false);
  });
}

void FloatingActionButtonManager::IRemoveFromWnd() {
  // Must be read before the tap opens anything, or it would name the new window.
  const QString left = LobbyScene::Instance()->GetCurrentWndName();
  removal_ = Clock::Instance().After(kSwitchMilliseconds, [this, left] {
    LobbyScene* const lobby = LobbyScene::Instance();
    // Removes the left window only if the last change of the stack started from it. Going from A
    // to B with three windows open removes A; with two, both stay.
    if (lobby && lobby->CanvasWndCount() > 2 && lastWndName_ == left && IsCovered(*lobby, left))
      lobby->LobbyComponentInstanceRemove(left, true);
  });
}
