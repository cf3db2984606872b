#pragma once

// Plays the popups that greet a player, one after another: on the home page, after a login and after a game.
// A new run replaces the one under way, and goes on where that one was. TurnQueue says when each popup may
// open.

#include <functional>
#include <memory>

#include "engine/Task.h"
#include "services/PlayerSession.h"

// The entry steps, in the order in which they are played.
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

  // Makes steps due that wait for an occasion: the program's start, a login, the end of a game. Each stays
  // due for the present player until it has had its turn, also after a reload of the application.
  static void MakeDue(std::initializer_list<PlayEventType> steps);
  static void MakeDueAfterGame();
  static bool IsDue(PlayEventType step);
  static void EndTurn(PlayEventType step);

  // Starts the home page's run, which plays every step. After a run that was cut short, and for a player who
  // is back from where a popup has led him, it plays only those that weren't shown.
  static void InitialPlayNextStepEvent(Action endAction);
  // Start the short runs after a login and after a game, when another window than the home page is in front.
  static void LoggedNotInLobbyHomeEvent(Action endAction);
  static void ExitPlayGameWndNotInLobbyHomeEvent(Action endAction);
  // Plays the step that needs the player's profile, if that comes after the run has begun.
  static void PlayWhatNeedsTheProfile();
  // Drops the rest of the run, with its end action.
  static void Stop();
  // The step being played: End after a run, None after one that was stopped.
  static PlayEventType EventType();
  // Whether the run will still play that step, or plays it now.
  static bool IsToCome(PlayEventType step);

  // While a copy of the result lives no entry popup opens, as something else greets the player first.
  static std::shared_ptr<void> HoldBack();

  // Opens the popup when nothing is in the way, and those handed over before are gone. It waits while the
  // player for whom it was meant is away, and is dropped when another has come. The close action runs before
  // the next popup's turn.
  static void ShowInTurn(Opener popup, Action closeAction = {});
  // Does the same for news of the player's money, which reaches him where he is, unless he plays or types.
  static void ShowRewardInTurn(Opener popup, Action closeAction = {}, PlayerSession::Owner owner = {});
  // Keeps a popup with news of paid money until TriggerWebSocketEvents, which every run calls at its end.
  static void RegisterWebSocketEvent(Opener popup, PlayerSession::Owner owner = {});
  static void TriggerWebSocketEvents();
};
