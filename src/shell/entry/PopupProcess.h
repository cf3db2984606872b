#pragma once

// The popups that greet a player one after another: on the home page, after a login and after a game. A new
// run replaces the one under way, and goes on where that one was. TurnQueue says when each may open.

#include <functional>
#include <memory>

#include "engine/Task.h"
#include "services/PlayerSession.h"

// In the order in which they are played.
enum class PlayEventType {
  None,
  RememberMultipleAccount,
  ResetPassword,
  SwitchLanguage,
  GuestRegisterAndLoginBonus,
  RegisterWheel,
  RegisterWheelResult,
  EventAndRewardTip,
  VIPUpLevel,
  FreezeBonusTips,
  NewsCenter,
  Packet,
  ExitGameInsufficientBalance,
  FirstRechargeCashback,
  ProfitLoss_FirstRecharge,
  ReliefRecharge,
  RecommendRoulette,
  PublicityPopupAds,
  PopupSign,
  PopLogin,
  End,
};

class PopupProcess {
 public:
  using Action = std::function<void()>;
  // Opens a popup, which takes `next` as its close action.
  using Opener = std::function<void(Action next)>;

  // Some steps wait for an occasion: the program's start, a login, the end of a game. It makes them due until
  // each has had its turn, also after a reload of the application. They are due for him who plays now.
  static void MakeDue(std::initializer_list<PlayEventType> steps);
  static void MakeDueAfterGame();
  static bool IsDue(PlayEventType step);
  static void EndTurn(PlayEventType step);

  // Every step; the home page's run. After one that was cut short, and for a player who is back from where a
  // popup has led him, those that weren't shown.
  static void InitialPlayNextStepEvent(Action endAction);
  // The short runs, for when another window than the home page is in front.
  static void LoggedNotInLobbyHomeEvent(Action endAction);
  static void ExitPlayGameWndNotInLobbyHomeEvent(Action endAction);
  // For a profile that comes after the run has begun.
  static void PlayWhatNeedsTheProfile();
  // Drops the rest of the run, with its end action.
  static void Stop();
  // The step being played: End after a run, None after one that was stopped.
  static PlayEventType EventType();
  // Whether the run will still play that step, or plays it now.
  static bool IsToCome(PlayEventType step);

  // While a copy of the result lives no entry popup opens, as something else greets the player first.
  static std::shared_ptr<void> HoldBack();

  // Opens it when nothing is in the way, and those handed over before are gone. While the player whom it was
  // meant for is away it waits for him, and it goes when another has come. The close action runs before the
  // next one's turn.
  static void ShowInTurn(Opener popup, Action closeAction = {});
  // For the news of paid money, which reaches the player where he is, unless he plays or types.
  static void ShowRewardInTurn(Opener popup, Action closeAction = {}, PlayerSession::Owner owner = {});
  // The same, but not before the end of the next run.
  static void RegisterWebSocketEvent(Opener popup);
  static void TriggerWebSocketEvents();
};
