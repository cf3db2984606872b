#pragma once

// Gives turns to the popups that come up without having been asked for: greetings, the news of pushes, and
// rewards that met another one. None of them ever covers a popup, a prompt, the error page or a game, nor
// what the player has asked for and still waits for, nor a form that he has begun to fill in. Only a reward
// comes to a page to which the popup before has led him.

#include <QPointer>
#include <functional>
#include <memory>
#include <vector>

#include "engine/Task.h"
#include "engine/scene/SceneObject.h"

class TurnQueue : public std::enable_shared_from_this<TurnQueue> {
 public:
  using Action = std::function<void()>;
  // Opens a popup at once, which takes `next` as its close action. All that the popup needs must have been
  // fetched before.
  using Opener = std::function<void(Action next)>;
  enum class Wish { Holds, Pauses, IsOver };
  using Condition = std::function<Wish()>;

  // The kinds of popups, in the order in which they get their turns. News also waits until
  // the player has left the pages where he deposits and withdraws.
  enum class Rank { Reward, News, Greeting };

  // The lobby's queue. What waits in it ends with the lobby.
  static TurnQueue& Instance();
  static void End();
  static QString PageInFront();
  // The page on which a greeting welcomes the player, while that greeting opens. Else empty.
  static QString PageToGreet();
  // Whether the player's finger is on the screen, what he has asked for is on its way, or he looks into the
  // top bar's menu.
  static bool IsPlayerBusy();

  // Opens the popup in its turn. Ends when it is gone, or when its turn comes and it isn't wanted any more.
  // True when it ran its close action.
  Task<bool> Take(Rank rank, Opener open, Condition wish);

  // While a copy of the result lives no greeting gets its turn. Hold one while news is on its way, because
  // news comes before greetings.
  std::shared_ptr<void> HoldBackGreetings();

  // Lets news and greetings come to the page on which the player is, even if a popup has led him there.
  void EndVisit();

  // Call it when a popup leads the player away from that page. If it is the home page, its greetings go on
  // when he is back, as if he had never left.
  void LeadFrom(const QString& page);
  // Whether the player is back from where a popup has led him. True only once.
  bool EndExcursion() { return std::exchange(isOnExcursion_, false); }

 private:
  struct Turn {
    Rank Place;
    Opener Open;
    Condition Wish;
    // True for news from a page above a game, such as the bonus for a deposit in mid-game, which is told
    // there. All else waits for the game's end.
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
  // Ends the wait of the popups whose turn hasn't come.
  Completion<> change_;
  bool isOnExcursion_ = false;
  bool isServing_ = false;
  bool hasEnded_ = false;
};
