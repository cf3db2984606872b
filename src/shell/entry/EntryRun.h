#pragma once

// One pass through a list of entry steps, on the page where the player is. It ends when he goes elsewhere. A
// step is a coroutine that asks what it must and shows its popup:
//
//   co_await run.Show([&](Action next) { Dialogs().ShowPopupFirstRechargeCashback(offer, next); });

#include <set>

#include "engine/Event.h"
#include "engine/Task.h"
#include "services/PlayerSession.h"
#include "shell/entry/PopupProcess.h"

// What one player has been shown since he came to the home page. It outlives a run that is cut short, and the
// way to where a popup has led him, so that the next goes on with the rest.
struct Greeting {
  std::set<PlayEventType> Shown;
  bool HasEnded = false;
  PlayerSession::Ticket Session;
};

class EntryRun : public std::enable_shared_from_this<EntryRun> {
 public:
  using Action = PopupProcess::Action;

  // What plays a step: EntrySteps::Play, unless another takes its place.
  static Task<> (*PlayStep)(EntryRun& run, PlayEventType step);

  explicit EntryRun(std::shared_ptr<Greeting> greeting) : greeting_(std::move(greeting)) {}

  Task<> Play(std::vector<PlayEventType> steps, Action endAction);
  void Stop() { isStopped_ = true; }
  // Also when another player has come.
  bool IsOver() const { return isStopped_ || !greeting_->Session.IsCurrent(); }
  // None when it was stopped.
  PlayEventType EventType() const { return isStopped_ ? PlayEventType::None : eventType_; }
  bool IsToCome(PlayEventType step) const;

  // Waits for the popup's turn and ends when it is gone, or when the run is over. True when the popup ran
  // `next`.
  Task<bool> Show(std::function<void(Action next)> open);
  // An offer to deposit takes the place of the advertisements.
  bool HasOfferedDeposit() const;

 private:
  std::shared_ptr<Greeting> greeting_;
  Subscription windows_;
  std::vector<PlayEventType> steps_;
  PlayEventType eventType_ = PlayEventType::None;
  bool isStopped_ = false;
};
