#include "shell/entry/PopupProcess.h"

#include "app/UIGlobal.h"
#include "shell/entry/EntryRun.h"

namespace {

struct HeldPush {
  PopupProcess::Action Handler;
  PlayerSession::Ticket Session{};
};

std::vector<HeldPush> heldPushes;
std::shared_ptr<EntryRun> latestRun;

void StartRun(std::vector<PlayEventType> steps, PopupProcess::Action endAction) {
  if (!PopupProcess::PlaysSteps) {
    steps.clear();
    endAction = nullptr;
  }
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

void PopupProcess::RegisterWebSocketEvent(Action handler) {
  if (handler) heldPushes.push_back({std::move(handler)});
}

void PopupProcess::TriggerWebSocketEvents() {
  for (const HeldPush& push : std::exchange(heldPushes, {})) {
    if (push.Session.IsCurrent()) Guarded("the popup of a push", push.Handler);
  }
}
