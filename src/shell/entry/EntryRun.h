#pragma once

// One pass through a list of entry steps. A step is a coroutine that asks what it must and shows its popup:
//
//   co_await run.Show([&](Action next) { Dialogs().ShowPopupFirstRechargeCashback(offer, next); });

#include "engine/Task.h"
#include "services/PlayerSession.h"
#include "shell/entry/PopupProcess.h"

class EntryRun : public std::enable_shared_from_this<EntryRun> {
 public:
  using Action = PopupProcess::Action;
  enum class Outcome { NotShown, Closed, Left };

  // What plays a step: EntrySteps::Play, unless another takes its place.
  static Task<> (*PlayStep)(EntryRun& run, PlayEventType step);

  // An offer to deposit was shown, which takes the place of the advertisements.
  bool IsTriggerRechargeActivity = false;

  // Stops the other. A popup that it has open keeps its turn, and isn't shown a second time.
  void Replace(EntryRun& earlier);
  Task<> Play(std::vector<PlayEventType> steps, Action endAction);
  void Stop() { isStopped_ = true; }
  PlayEventType EventType() const { return isStopped_ ? PlayEventType::None : eventType_; }

  // False when the run is over, a game has opened or the player has changed since the step began.
  bool MayShow() const;
  // Ends when the popup is gone, and at once when the opener drops the request. A popup that goes without
  // running `next` has led the player elsewhere: that ends the run.
  Task<Outcome> Show(std::function<void(Action next)> open);

 private:
  struct Turn {
    Task<bool> IsClosed;
    PlayEventType Step;
    PlayerSession::Ticket Session;
  };

  bool IsOver() const;
  Task<Outcome> AwaitTurn();

  PlayEventType eventType_ = PlayEventType::None;
  PlayerSession::Ticket stepSession_;
  std::optional<Turn> turn_;
  bool isStopped_ = false;
};
