#pragma once

// EntryRun plays a list of entry steps on the page where the player is, and ends when he goes elsewhere. A
// step is a coroutine that asks what it must and shows its popup:
//
//   co_await run.Show([&](Action next) { Dialogs().ShowPopupFirstRechargeCashback(offer, next); });

#include <set>

#include "engine/Event.h"
#include "engine/Task.h"
#include "services/PlayerSession.h"
#include "shell/entry/PopupProcess.h"

// Remembers the steps that one player has been shown since he came to the home page. It outlives a run that
// is cut short, also when a popup has led him elsewhere, so that the next run goes on with the rest.
struct Greeting {
  std::set<PlayEventType> Shown;
  bool HasEnded = false;
  PlayerSession::Ticket Session;
};

class EntryRun : public std::enable_shared_from_this<EntryRun> {
 public:
  using Action = PopupProcess::Action;

  // The function that plays a step. It is EntrySteps::Play, unless a test puts another in its place.
  static Task<> (*PlayStep)(EntryRun& run, PlayEventType step);

  explicit EntryRun(std::shared_ptr<Greeting> greeting) : greeting_(std::move(greeting)) {}

  Task<> Play(std::vector<PlayEventType> steps, Action endAction);
  void Stop() { isStopped_ = true; }
  // Whether the run was stopped, or another player has come.
  bool IsOver() const { return isStopped_ || !greeting_->Session.IsCurrent(); }
  // The step that is being played. None when the run was stopped.
  PlayEventType EventType() const { return isStopped_ ? PlayEventType::None : eventType_; }
  bool IsToCome(PlayEventType step) const;

  // Opens a popup in its turn. Ends when the popup is gone, or when the run is over. True when the popup ran
  // `next`.
  Task<bool> Show(std::function<void(Action next)> open);
  // Whether a step has shown an offer to deposit, which takes the place of the advertisements.
  bool HasOfferedDeposit() const;

 private:
  std::shared_ptr<Greeting> greeting_;
  Subscription windows_;
  std::vector<PlayEventType> steps_;
  PlayEventType eventType_ = PlayEventType::None;
  bool isStopped_ = false;
};
