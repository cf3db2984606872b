#include "app/push/PushConnection.h"

#include "core/push/WebsocketManager.h"
#include "data/AskAgain.h"
#include "data/PlayerInformation.h"
#include "engine/Attempt.h"
#include "engine/WaitAtMost.h"
#include "engine/net/Reachability.h"
#include "services/account/ForeignSession.h"

namespace {

// Fetches a new push token. The request goes without the hooks, so that a refusal logs nobody out.
Task<> RenewToken() {
  const PlayerSession::Ticket session;
  const auto account = co_await AccountService::LookUpSession(PlayerInformation::Instance().SID);
  if (session.IsCurrent() && account && !account->WSToken.isEmpty())
    PlayerSession::SetPushToken(account->WSToken);
}

}  // namespace

PushConnection::PushConnection(std::function<void()> catchUp) : catchUp_(std::move(catchUp)) {
  subscriptions_ = {
      PlayerInformation::Instance().LoginStateChange.Subscribe([this] { FollowLogin(); }),
      // A login is announced only when the lobby has dealt with it: too late to stop the former player's
      // pushes.
      PlayerSession::Changed().Subscribe([this] { Close(); }),
      WebsocketManager::OnOpen.Subscribe([this] { TakeOpen(); }),
      WebsocketManager::OnEnd.Subscribe([this](const CloseEventArgs& close) { TakeEnd(close); }),
      Reachability::Returned.Subscribe([this] {
        if (isKeptOpen_ && !isFirstOpen_) OpenAnew();
      }),
      AskAgain().Subscribe([this] {
        if (isKeptOpen_ && !isFirstOpen_ && !WebsocketManager::IsOpen()) OpenAnew();
      }),
  };
}

void PushConnection::FollowLogin() {
  // A login is announced more than once. The channel stays open then, because what is pushed while it opens
  // anew is lost.
  if (isKeptOpen_ || !PlayerInformation::Instance().IsLogin()) return;
  isFirstOpen_ ? Open() : OpenAnew();
}

void PushConnection::Open() {
  nextTry_.Cancel();
  WebsocketManager::ClearUrlArg();
  WebsocketManager::AddUrlArg("wsToken", PlayerInformation::Instance().WsToken);
  try {
    WebsocketManager::Connect();
    isKeptOpen_ = true;
  } catch (...) {
    LogError("the push channel", std::current_exception());
  }
}

void PushConnection::OpenAnew() {
  nextTry_.Cancel();
  if (!std::exchange(isRenewing_, true)) Forget("the push channel", OpenWithFreshToken());
}

Task<> PushConnection::OpenWithFreshToken() {
  const LatestCall::Ticket renewal = renewals_.Begin();
  // A token that comes later serves the next time.
  co_await WaitAtMost(kAsidePatienceMilliseconds, Attempt("the push channel's token", RenewToken));
  if (!renewal.IsLatest()) co_return;
  isRenewing_ = false;
  Open();
}

void PushConnection::Close() {
  StopTrying();
  isKeptOpen_ = false;
  isFirstOpen_ = true;
  WebsocketManager::Close();
}

void PushConnection::StopTrying() {
  renewals_.Drop();
  isRenewing_ = false;
  nextTry_.Reset();
}

void PushConnection::TakeOpen() {
  renewals_.Drop();
  isRenewing_ = false;
  nextTry_.Cancel();
  // The pauses grow until a channel has held for a while, because a server may accept each one and drop it at
  // once.
  proof_ = Clock::Instance().After(kFirstPause, [this] { nextTry_.Reset(); });
  if (!std::exchange(isFirstOpen_, false)) catchUp_();
}

void PushConnection::TakeEnd(const CloseEventArgs& close) {
  proof_.Cancel();
  isFirstOpen_ = false;
  isKeptOpen_ = close.Code != CloseEventArgs::Normal;
  if (isKeptOpen_) {
    nextTry_.After([this] { OpenAnew(); });
  } else {
    StopTrying();
  }
}
