#pragma once

// Keeps the push channel open while a player is logged in. There are two rules for reconnecting: the channel
// itself tries again after a second, so that a short drop goes unnoticed, but only a few times in its life
// (WebSocketSettings). Once it has given up, the network or the server is away for longer: then this opens it
// again after growing pauses, which spare both, and at once when the device has a network again or the pages
// ask anew for what an outage has kept from them.

#include <functional>

#include "engine/Backoff.h"
#include "engine/LatestCall.h"
#include "engine/Task.h"
#include "services/PlayerSession.h"

class PushConnection {
 public:
  static constexpr int kFirstPause = 15'000;  // milliseconds; doubles while the server stays away
  static constexpr int kLongestPause = 240'000;

  // catchUp runs whenever the channel is open again: what was pushed meanwhile is lost.
  explicit PushConnection(std::function<void()> catchUp);
  ~PushConnection() { Close(); }

  // Opens the channel with the player's token, or closes it when nobody is logged in.
  void FollowLogin();

 private:
  void Open();
  // With a fresh token: the last one may have held for a while only, or for one channel. It serves again
  // where there is no other.
  void OpenAnew();
  Task<> OpenWithFreshToken();
  void Close();
  void StopTrying();
  void TakeOpen();
  void TakeEnd();

  std::function<void()> catchUp_;
  std::optional<PlayerSession::Ticket> followed_;
  bool isFirstOpen_ = true;  // of this login
  LatestCall renewals_;
  bool isRenewing_ = false;
  Backoff nextTry_{kFirstPause, kLongestPause};
  ClockTimer proof_;  // that the channel holds
  std::vector<Subscription> subscriptions_;
};
