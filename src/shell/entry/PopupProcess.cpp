#include "shell/entry/PopupProcess.h"

#include <QScopeGuard>
#include <deque>

#include "app/UIGlobal.h"
#include "shell/entry/EntryRun.h"
#include "shell/entry/PopupTurn.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"

namespace {

struct PushedPopup {
  PopupProcess::Opener Open;
  PlayerSession::Ticket Session{};
};

struct Greeting {
  Completion<> IsOver;

  ~Greeting() {
    PostToMain([over = IsOver] { over.Set(); });
  }
};

std::vector<PushedPopup> heldPushes;
std::deque<PushedPopup> duePushes;
bool isShowingPushes = false;
std::shared_ptr<EntryRun> latestRun;
std::weak_ptr<Greeting> latestGreeting;

bool IsGameInFront() {
  const LobbyScene* const lobby = LobbyScene::Instance();
  return lobby && lobby->IsCurrentWnd(LobbyWindows::PlayGameWndAssets.AssetsName);
}

Task<> ShowPushes() {
  if (std::exchange(isShowingPushes, true)) co_return;
  const auto ended = qScopeGuard([] { isShowingPushes = false; });
  const auto greeting = PopupProcess::HoldBack();
  while (!duePushes.empty()) {
    // A game takes every popup away, so the rest waits for its end.
    if (IsGameInFront()) {
      std::ranges::move(std::exchange(duePushes, {}), std::back_inserter(heldPushes));
      co_return;
    }
    const PushedPopup push = std::move(duePushes.front());
    duePushes.pop_front();
    if (push.Session.IsCurrent()) co_await PopupTurn::UntilGone("the popup of a push", push.Open);
  }
}

void StartRun(std::vector<PlayEventType> steps, PopupProcess::Action endAction) {
  const auto run = std::make_shared<EntryRun>();
  if (const auto earlier = std::exchange(latestRun, run)) run->Replace(*earlier);
  Forget("the entry popups", run->Play(std::move(steps), [endAction] {
    UIGlobal::IsFirstInHomeWnd = false;
    PopupProcess::TriggerWebSocketEvents();
    if (endAction) endAction();
  }));
}

}  // namespace

void PopupProcess::InitialPlayNextStepEvent(Action endAction) {
  std::vector<PlayEventType> steps;
  for (int step = 1; step < static_cast<int>(PlayEventType::End); ++step)
    steps.push_back(static_cast<PlayEventType>(step));
  StartRun(std::move(steps), std::move(endAction));
}

void PopupProcess::LoggedNotInLobbyHomeEvent(Action endAction) {
  using enum PlayEventType;
  StartRun({RememberMultipleAccount, ResetPassword, RegisterWheelResult, EventAndRewardTip, FreezeBonusTips,
            PopupSign},
           std::move(endAction));
}

void PopupProcess::ExitPlayGameWndNotInLobbyHomeEvent(Action endAction) {
  using enum PlayEventType;
  StartRun({FreezeBonusTips, ExitGameInsufficientBalance, ReliefRecharge}, std::move(endAction));
}

void PopupProcess::Stop() {
  if (const auto run = std::exchange(latestRun, {})) run->Stop();
}

PlayEventType PopupProcess::EventType() {
  return latestRun ? latestRun->EventType() : PlayEventType::None;
}

std::shared_ptr<void> PopupProcess::HoldBack() {
  auto greeting = latestGreeting.lock();
  if (!greeting) latestGreeting = greeting = std::make_shared<Greeting>();
  return greeting;
}

Task<> PopupProcess::AwaitRelease() {
  const auto next = [] {
    const auto greeting = latestGreeting.lock();
    return greeting ? std::optional(greeting->IsOver.GetTask()) : std::nullopt;
  };
  while (const auto isOver = next()) co_await *isOver;
}

void PopupProcess::RegisterWebSocketEvent(Opener popup) {
  if (popup) heldPushes.push_back({std::move(popup)});
}

void PopupProcess::TriggerWebSocketEvents() {
  std::ranges::move(std::exchange(heldPushes, {}), std::back_inserter(duePushes));
  Forget("the popups of pushes", ShowPushes());
}

void PopupProcess::ShowInTurn(Opener popup) {
  duePushes.push_back({std::move(popup)});
  Forget("the popups of pushes", ShowPushes());
}
