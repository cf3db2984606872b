#pragma once

// The popups that greet a player one after another: on the home page, after a login and after a game. A new
// run replaces the one under way, and none goes on while a game is open.

#include <functional>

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

  // What a login leaves for the next run.
  static inline bool IsRememberMultipleAccounts = false;
  static inline bool IsShowResetPassword = false;
  // While off, a run only lets the held pushes go. Tests of other things meet a quiet lobby this way.
  static inline bool PlaysSteps = true;

  // Every step; the home page's run.
  static void InitialPlayNextStepEvent(Action endAction);
  // The short runs, for when another window than the home page is in front.
  static void LoggedNotInLobbyHomeEvent(Action endAction);
  static void ExitPlayGameWndNotInLobbyHomeEvent(Action endAction);
  // Drops the rest of the run, with its end action.
  static void Stop();
  // The step being played: End after a run, None after one that was stopped.
  static PlayEventType EventType();

  // Holds the popup of a push until the end of the next run. It goes with the player whom it was meant for.
  static void RegisterWebSocketEvent(Action handler);
  // Runs what is held, once each and in order.
  static void TriggerWebSocketEvents();
};
