#include "shell/entry/PopupProcess.h"

#include <set>

#include "engine/Unasked.h"
#include "shell/entry/EntryRun.h"
#include "shell/entry/TurnQueue.h"

namespace {

using enum PlayEventType;

struct PushedPopup {
  PopupProcess::Opener Open;
  PlayerSession::Ticket Session;
};

constexpr PlayEventType kOccasional[] = {
    RememberMultipleAccount, ResetPassword,   GuestRegisterAndLoginBonus,
    EventAndRewardTip,       FreezeBonusTips, ExitGameInsufficientBalance,
    ReliefRecharge,          PopupSign,       PopLogin};

std::set<PlayEventType> dueSteps = {PopLogin};
std::vector<PushedPopup> heldPushes;
std::shared_ptr<EntryRun> latestRun;
// Of the home page. None when it has come to its end.
std::shared_ptr<Greeting> unfinished;

void StartRun(std::vector<PlayEventType> steps, std::shared_ptr<Greeting> greeting,
              PopupProcess::Action endAction) {
  PopupProcess::Stop();
  latestRun = std::make_shared<EntryRun>(std::move(greeting));
  const Unasked unasked;
  Forget("the entry popups", latestRun->Play(std::move(steps), [endAction] {
    PopupProcess::TriggerWebSocketEvents();
    if (endAction) endAction();
  }));
}

void StartShortRun(std::vector<PlayEventType> steps, PopupProcess::Action endAction) {
  TurnQueue::Instance().EndVisit();
  StartRun(std::move(steps), std::make_shared<Greeting>(), std::move(endAction));
}

void Take(TurnQueue::Rank rank, PopupProcess::Opener popup, PlayerSession::Ticket session) {
  Forget("the popup of a push",
         TurnQueue::Instance().Take(rank, std::move(popup), [session] { return session.IsCurrent(); }));
}

PopupProcess::Opener WithCloseAction(PopupProcess::Opener popup, PopupProcess::Action closeAction) {
  return [popup = std::move(popup), closeAction = std::move(closeAction)](PopupProcess::Action next) {
    popup([closeAction, next] {
      if (closeAction) closeAction();
      next();
    });
  };
}

}  // namespace

void PopupProcess::MakeDue(std::initializer_list<PlayEventType> steps) {
  dueSteps.insert(steps);
  if (unfinished) {
    for (const PlayEventType step : steps) unfinished->Shown.erase(step);
  }
}

void PopupProcess::MakeDueAfterGame() {
  MakeDue({FreezeBonusTips, ExitGameInsufficientBalance, ReliefRecharge});
}

bool PopupProcess::IsDue(PlayEventType step) {
  return dueSteps.contains(step) || std::ranges::count(kOccasional, step) == 0;
}

void PopupProcess::EndTurn(PlayEventType step) {
  dueSteps.erase(step);
}

void PopupProcess::InitialPlayNextStepEvent(Action endAction) {
  if (!unfinished || !unfinished->Session.IsCurrent()) unfinished = std::make_shared<Greeting>();
  std::vector<PlayEventType> steps;
  for (int step = 1; step < static_cast<int>(End); ++step) {
    const auto type = static_cast<PlayEventType>(step);
    if (!unfinished->Shown.contains(type)) steps.push_back(type);
  }
  StartRun(std::move(steps), unfinished, [endAction] {
    unfinished.reset();
    if (endAction) endAction();
  });
}

void PopupProcess::LoggedNotInLobbyHomeEvent(Action endAction) {
  StartShortRun({RememberMultipleAccount, ResetPassword, RegisterWheelResult, EventAndRewardTip,
                 FreezeBonusTips, PopupSign, SwitchLanguage},
                std::move(endAction));
}

void PopupProcess::ExitPlayGameWndNotInLobbyHomeEvent(Action endAction) {
  StartShortRun({FreezeBonusTips, ExitGameInsufficientBalance, ReliefRecharge}, std::move(endAction));
}

void PopupProcess::Stop() {
  if (const auto run = std::exchange(latestRun, {})) run->Stop();
}

PlayEventType PopupProcess::EventType() {
  return latestRun ? latestRun->EventType() : None;
}

std::shared_ptr<void> PopupProcess::HoldBack() {
  return TurnQueue::Instance().HoldBackGreetings();
}

void PopupProcess::ShowInTurn(Opener popup, Action closeAction) {
  Take(TurnQueue::Rank::News, WithCloseAction(std::move(popup), std::move(closeAction)), {});
}

void PopupProcess::ShowRewardInTurn(Opener popup, Action closeAction) {
  Take(TurnQueue::Rank::Reward, WithCloseAction(std::move(popup), std::move(closeAction)), {});
}

void PopupProcess::RegisterWebSocketEvent(Opener popup) {
  if (popup) heldPushes.push_back({std::move(popup)});
}

void PopupProcess::TriggerWebSocketEvents() {
  for (const PushedPopup& push : std::exchange(heldPushes, {}))
    Take(TurnQueue::Rank::Reward, push.Open, push.Session);
}
