#pragma once

// PushConnection keeps the push channel open while a player is logged in. After a drop the channel itself
// tries again a second later, but only a few times in its life (WebSocketSettings). Once it has given up,
// PushConnection opens it again: after growing pauses, which spare network and server, and at once when the
// device has a network again or AskAgain is raised.
//
// A channel that the server closes by status 1000 stays closed until a login or logout is announced, which
// may be the same login once more. On a platform that allows one channel for each account, two devices would
// else throw each other out for as long as both are open.

#include <functional>

#include "engine/Backoff.h"
#include "engine/LatestCall.h"
#include "engine/Task.h"
#include "engine/net/WebSocket.h"

class PushConnection {
 public:
  static constexpr int kFirstPause = 15'000;  // milliseconds; doubles while the server stays away
  static constexpr int kLongestPause = 240'000;

  // `catchUp` runs whenever the channel is open again, and has to fetch what was pushed meanwhile.
  explicit PushConnection(std::function<void()> catchUp);
  ~PushConnection() { Close(); }

  // Opens the channel when a player is logged in, unless it is kept open already.
  void FollowLogin();

 private:
  void Open();
  // Opens the channel with a fresh token, since the last one may have expired or been good for one channel
  // only. Where there is no fresh one, the last serves again.
  void OpenAnew();
  Task<> OpenWithFreshToken();
  void Close();
  void StopTrying();
  void TakeOpen();
  void TakeEnd(const CloseEventArgs& close);

  std::function<void()> catchUp_;
  bool isKeptOpen_ = false;  // until the session ends or the server closes the channel by status 1000
  bool isFirstOpen_ = true;  // until this login's first channel has opened or failed
  LatestCall renewals_;
  bool isRenewing_ = false;
  Backoff nextTry_{kFirstPause, kLongestPause};
  ClockTimer proof_;  // runs out once the channel has held for a while
  std::vector<Subscription> subscriptions_;
};
