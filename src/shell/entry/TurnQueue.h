#pragma once

// What comes up without having been asked for takes turns here: greetings, the news of pushes, and rewards
// that met another one. None of it ever covers a popup, a prompt, the error page or a game, nor what the
// player has asked for and still waits for, nor a form that he has begun to fill in. Only a reward comes to a
// page to which the one before has led him.

#include <QPointer>
#include <functional>
#include <memory>
#include <vector>

#include "engine/Task.h"
#include "engine/scene/SceneObject.h"

class TurnQueue : public std::enable_shared_from_this<TurnQueue> {
 public:
  using Action = std::function<void()>;
  // Opens a popup at once, which takes `next` as its close action. What must be fetched first has been.
  using Opener = std::function<void(Action next)>;
  enum class Wish { Holds, Pauses, IsOver };
  using Condition = std::function<Wish()>;

  // In the order in which they go. News also waits for the end of a form that isn't begun, and until the
  // player has left the pages where he deposits.
  enum class Rank { Reward, News, Greeting };

  // The lobby's. What waits in it ends with the lobby.
  static TurnQueue& Instance();
  static void End();
  static QString PageInFront();
  // While a greeting opens; else empty.
  static QString PageToGreet();
  // Whether his finger is on the screen, what he has asked for is on its way, or he looks into the top bar's
  // menu.
  static bool IsPlayerBusy();

  // Ends when the popup is gone, and when its turn has come and it is no longer wanted. True when it ran its
  // close action.
  Task<bool> Take(Rank rank, Opener open, Condition wish);

  // While a copy of the result lives no greeting has its turn, as news is on its way that goes before it.
  std::shared_ptr<void> HoldBackGreetings();

  // What comes next belongs to the page on which the player is, even if he was led there.
  void EndVisit();

  // A popup leads the player from the home page to another. Back from there he is as one who never left.
  void LeadFrom(const QString& page);
  // Whether he comes back so. True once.
  bool EndExcursion() { return std::exchange(isOnExcursion_, false); }

 private:
  struct Turn {
    Rank Place;
    Opener Open;
    Condition Wish;
    // Such as the bonus for a deposit in mid-game: it is told there. All else waits for the game's end.
    bool IsAboveGame = false;
    Completion<bool> IsClosed{};
  };

  Task<> Serve();
  Task<> UntilQuiet();
  bool MayGo(const Turn& turn) const;
  Task<> UntilOthersMayGo();

  std::vector<Turn> turns_;
  std::weak_ptr<void> newsOnItsWay_;
  // The page to which the last popup has led the player.
  QPointer<SceneObject> visited_;
  // Wakes the turns that may not go.
  Completion<> change_;
  bool isOnExcursion_ = false;
  bool isServing_ = false;
  bool hasEnded_ = false;
};
