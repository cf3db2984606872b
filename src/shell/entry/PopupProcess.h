#pragma once

// The popups that greet a player one after another: on the home page, after a login and after a game. A new
// run replaces the one under way, and none goes on while a game is open.

#include "engine/Task.h"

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

  // What a login leaves for the next run.
  static inline bool IsRememberMultipleAccounts = false;
  static inline bool IsShowResetPassword = false;

  // Every step; the home page's run.
  static void InitialPlayNextStepEvent(Action endAction);
  // The short runs, for when another window than the home page is in front.
  static void LoggedNotInLobbyHomeEvent(Action endAction);
  static void ExitPlayGameWndNotInLobbyHomeEvent(Action endAction);
  // Drops the rest of the run, with its end action.
  static void Stop();
  // The step being played: End after a run, None after one that was stopped.
  static PlayEventType EventType();

  // While a copy of the result lives no entry popup opens, as something else greets the player first.
  static std::shared_ptr<void> HoldBack();
  static Task<> AwaitRelease();

  // Holds the popup of a push until the end of the next run. It goes with the player whom it was meant for.
  static void RegisterWebSocketEvent(Opener popup);
  // Shows what is held, once each and in turn.
  static void TriggerWebSocketEvents();
  // Opens it when those handed over before are gone: two may need the same popup.
  static void ShowInTurn(Opener popup);
};
