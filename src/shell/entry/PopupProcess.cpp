/*
 * Starts and stops the entry runs, and keeps what outlasts a single run: which steps are due, the
 * greeting on the home page, and the popups that were pushed meanwhile. Starting a run through
 * StartRun stops the one before it, and a run that reaches its end releases the held pushes into
 * TurnQueue. MakeDue and EndTurn open and close a step's turn, and EntryRun asks IsDue before it
 * plays one.
 */
#include "shell/entry/PopupProcess.h"

#include <map>

#include "data/PlayerInformation.h"
#include "engine/Unasked.h"
#include "shell/entry/EntryRun.h"
#include "shell/entry/TurnQueue.h"

namespace {

using enum PlayEventType;

struct PushedPopup {
  PopupProcess::Opener Open;
  PlayerSession::Owner Owner;
};

// These steps play just after MakeDue has named them. The others are due without an entry in
// DueSteps.
constexpr PlayEventType kOccasional[] = {
    RememberMultipleAccount,     ResetPassword,  EventAndRewardTip, FreezeBonusTips,
    ExitGameInsufficientBalance, ReliefRecharge, PopupSign,         PopLogin};

// PopLogin is due from the start, without a call to MakeDue.
std::map<PlayEventType, PlayerSession::Owner>& DueSteps() {
  static std::map<PlayEventType, PlayerSession::Owner> steps = {{PopLogin, {}}};
  return steps;
}

std::vector<PushedPopup> heldPushes;
std::shared_ptr<EntryRun> latestRun;
// Weak, so that it doesn't keep the run alive but tells whether one still exists.
std::weak_ptr<EntryRun> lateRun;
// Renewed by StartRun, it tells whether a run has begun in the current session.
std::optional<PlayerSession::Ticket> greetedSession;
std::shared_ptr<Greeting> greetingAtHome;

void StartRun(std::vector<PlayEventType> steps, std::shared_ptr<Greeting> greeting,
              PopupProcess::Action endAction) {
  // The earlier run must be stopped before latestRun is replaced, or its waiting popup would still
  // take its turn.
  PopupProcess::Stop();
  greetedSession.emplace();
  latestRun = std::make_shared<EntryRun>(std::move(greeting));
  const Unasked unasked;
  Forget("the entry popups", latestRun->Play(std::move(steps), [endAction] {
    PopupProcess::TriggerWebSocketEvents();
    if (endAction) endAction();
  }));
}

// The run gets a Greeting of its own, so its steps aren't marked as shown in the one on the home
// page.
void StartShortRun(std::vector<PlayEventType> steps, PopupProcess::Action endAction) {
  TurnQueue::Instance().EndVisit();
  StartRun(std::move(steps), std::make_shared<Greeting>(), std::move(endAction));
}

// A popup whose owner was replaced is dropped. If he is merely not here, it pauses and keeps its
// place for his return.
TurnQueue::Wish WishOf(const PlayerSession::Owner& owner) {
  const PlayerSession::Presence presence = owner.Now();
  if (presence == PlayerSession::Presence::Replaced) return TurnQueue::Wish::IsOver;
  return presence == PlayerSession::Presence::Here ? TurnQueue::Wish::Holds : TurnQueue::Wish::Pauses;
}

void Take(TurnQueue::Rank rank, PopupProcess::Opener popup, PlayerSession::Owner owner) {
  Forget("the popup of a push",
         TurnQueue::Instance().Take(rank, std::move(popup), [owner] { return WishOf(owner); }));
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
  for (const PlayEventType step : steps) {
    // Assigning replaces an entry that an earlier player left, whose owner would keep the step
    // from being due for this one.
    DueSteps().insert_or_assign(step, PlayerSession::Owner());
    // Without this, a greeting that is taken up again would leave the step out of its list.
    if (greetingAtHome) greetingAtHome->Shown.erase(step);
  }
}

void PopupProcess::MakeDueAfterGame() {
  MakeDue({FreezeBonusTips, ExitGameInsufficientBalance, ReliefRecharge});
}

bool PopupProcess::IsDue(PlayEventType step) {
  // EntryRun::Play skips a step that isn't due without ending its turn, so ResetPassword stays due
  // until PlayWhatNeedsTheProfile.
  if (step == ResetPassword && !PlayerInformation::Instance().PlayerData()) return false;
  const auto due = DueSteps().find(step);
  // With no entry, NewsCenter is due and PopupSign isn't. With one, the step is due while the
  // entry's owner is here.
  return due == DueSteps().end() ? std::ranges::count(kOccasional, step) == 0
                                 : due->second.Now() == PlayerSession::Presence::Here;
}

void PopupProcess::EndTurn(PlayEventType step) {
  DueSteps().erase(step);
}

void PopupProcess::InitialPlayNextStepEvent(Action endAction) {
  const bool isBack = TurnQueue::Instance().EndExcursion();
  // A greeting that was cut short goes on with the steps not yet shown. One that has ended starts
  // afresh, unless the player is back from an excursion.
  if (!greetingAtHome || !greetingAtHome->Session.IsCurrent() || (greetingAtHome->HasEnded && !isBack))
    greetingAtHome = std::make_shared<Greeting>();
  greetingAtHome->HasEnded = false;
  std::vector<PlayEventType> steps;
  for (int step = 1; step < static_cast<int>(End); ++step) {
    const auto type = static_cast<PlayEventType>(step);
    if (!greetingAtHome->Shown.contains(type)) steps.push_back(type);
  }
  // The greeting is captured by value, because greetingAtHome may point to another one by the time
  // the run ends.
  StartRun(std::move(steps), greetingAtHome, [endAction, greeting = greetingAtHome] {
    greeting->HasEnded = true;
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

// Plays the step in a run of its own, because the greetings' run may be past it.
void PopupProcess::PlayWhatNeedsTheProfile() {
  const bool hasBegun = greetedSession && greetedSession->IsCurrent();
  // Before the session's first run there is nothing to make up for, as that run has the step in
  // its own list. An unexpired lateRun means that the step is already being played.
  if (!hasBegun || !IsDue(ResetPassword) || !lateRun.expired()) return;
  const auto run = std::make_shared<EntryRun>(std::make_shared<Greeting>());
  lateRun = run;
  const Unasked unasked;
  Forget("the entry popups", run->Play({ResetPassword}, [] {}));
}

void PopupProcess::Stop() {
  // The pointer is cleared first, and the local copy keeps the run alive during the call.
  if (const auto run = std::exchange(latestRun, {})) run->Stop();
}

PlayEventType PopupProcess::EventType() {
  return latestRun ? latestRun->EventType() : None;
}

bool PopupProcess::IsToCome(PlayEventType step) {
  return latestRun && latestRun->IsToCome(step);
}

std::shared_ptr<void> PopupProcess::HoldBack() {
  return TurnQueue::Instance().HoldBackGreetings();
}

void PopupProcess::ShowInTurn(Opener popup, Action closeAction) {
  Take(TurnQueue::Rank::News, WithCloseAction(std::move(popup), std::move(closeAction)), {});
}

void PopupProcess::ShowRewardInTurn(Opener popup, Action closeAction, PlayerSession::Owner owner) {
  Take(TurnQueue::Rank::Reward, WithCloseAction(std::move(popup), std::move(closeAction)), std::move(owner));
}

void PopupProcess::RegisterWebSocketEvent(Opener popup, PlayerSession::Owner owner) {
  if (popup) heldPushes.push_back({std::move(popup), std::move(owner)});
}

void PopupProcess::TriggerWebSocketEvents() {
  // The list is emptied before the loop, so no push is queued twice, and one that is registered
  // meanwhile waits for the next call.
  for (const PushedPopup& push : std::exchange(heldPushes, {}))
    Take(TurnQueue::Rank::Reward, push.Open, push.Owner);
}
