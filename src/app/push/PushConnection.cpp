#include "app/push/PushConnection.h"

#include "core/push/WebsocketManager.h"
#include "data/AskAgain.h"
#include "data/PlayerInformation.h"
#include "engine/net/Reachability.h"

PushConnection::PushConnection(std::function<void()> catchUp) : catchUp_(std::move(catchUp)) {
  subscriptions_ = {
      PlayerInformation::Instance().LoginStateChange.Subscribe([this] { FollowLogin(); }),
      // A login is announced only when the lobby has dealt with it: too late to stop the former player's
      // pushes.
      PlayerSession::Changed().Subscribe([this] { Close(); }),
      WebsocketManager::OnOpen.Subscribe([this] { TakeOpen(); }),
      WebsocketManager::OnEnd.Subscribe([this] { TakeEnd(); }),
      Reachability::Returned.Subscribe([this] {
        if (PlayerInformation::Instance().IsLogin() && !isFirstOpen_) Open();
      }),
      AskAgain().Subscribe([this] {
        if (PlayerInformation::Instance().IsLogin() && !isFirstOpen_ && !WebsocketManager::IsOpen()) Open();
      }),
  };
}

void PushConnection::FollowLogin() {
  // A login is told of more than once, and what is pushed while the channel opens anew is lost.
  if (followed_ && followed_->IsCurrent()) return;
  Close();
  const PlayerInformation& player = PlayerInformation::Instance();
  if (!player.IsLogin()) return;
  WebsocketManager::ClearUrlArg();
  WebsocketManager::AddUrlArg("wsToken", player.WsToken);
  Open();
}

void PushConnection::Open() {
  nextTry_.Cancel();
  try {
    WebsocketManager::Connect();
    followed_.emplace();
  } catch (...) {
    LogError("the push channel", std::current_exception());
  }
}

void PushConnection::Close() {
  nextTry_.Reset();
  isFirstOpen_ = true;
  WebsocketManager::Close();
}

void PushConnection::TakeOpen() {
  nextTry_.Reset();
  if (!std::exchange(isFirstOpen_, false)) catchUp_();
}

void PushConnection::TakeEnd() {
  isFirstOpen_ = false;
  nextTry_.After([this] { Open(); });
}
