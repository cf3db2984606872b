#pragma once

// What comes up without having been asked for takes turns here: greetings, the news of pushes, and rewards
// that met another one. None of it ever covers a popup, a prompt, the error page or a game, nor what the
// player has asked for and still waits for, nor a page to which the one before has led him.

#include <deque>
#include <functional>
#include <memory>
#include <optional>

#include "engine/Event.h"
#include "engine/Task.h"

class TurnQueue : public std::enable_shared_from_this<TurnQueue> {
 public:
  using Action = std::function<void()>;
  // Opens a popup at once, which takes `next` as its close action. What must be fetched first has been.
  using Opener = std::function<void(Action next)>;
  using Condition = std::function<bool()>;

  // In the order in which they go.
  enum class Rank { News, Greeting };

  // The lobby's. What waits in it ends with the lobby.
  static TurnQueue& Instance();
  static void End();

  // Ends when the popup is gone, and when its turn has come and it is no longer wanted. True when it ran its
  // close action.
  Task<bool> Take(Rank rank, Opener open, Condition isWanted);

  // While a copy of the result lives no greeting has its turn, as news is on its way that goes before it.
  std::shared_ptr<void> HoldBackGreetings();

  // What comes next belongs to the page on which the player is, even if he was led there.
  void EndVisit();

 private:
  struct Turn {
    Opener Open;
    Condition IsWanted;
    // Such as the bonus for a deposit in mid-game: it is told there. All else waits for the game's end.
    bool IsAboveGame = false;
    Completion<bool> IsClosed{};
  };

  Task<> Serve();
  Task<> UntilFree();
  std::optional<Completion<>> InTheWay();
  bool IsSomethingOnItsWay() const;

  std::deque<Turn> news_;
  std::deque<Turn> greetings_;
  std::weak_ptr<void> newsOnItsWay_;
  // Ends when the player leaves the page to which the last popup has led him.
  std::optional<Completion<>> visit_;
  // Wakes what waits for the end of a game.
  Completion<> gameChange_;
  Subscription windowChange_;
  bool isServing_ = false;
  bool hasEnded_ = false;
};
