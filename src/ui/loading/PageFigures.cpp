#include "ui/loading/PageFigures.h"

#include "data/Balance.h"
#include "data/PlayerInformation.h"
#include "engine/Unasked.h"
#include "services/WriteUnderWay.h"

PageFigures::Ticket::Ticket(LatestCall& calls)
    : LatestCall::Ticket(calls.Begin()), endedWrites_(WriteUnderWay::Ended()) {}

void PageFigures::RenewBy(std::function<void()> load) {
  load_ = std::move(load);
  const auto listen = [this](Event<>& event, auto handler) { news_.push_back(event.Subscribe(handler)); };
  isVisitors_ = !PlayerSession::IsLogin();
  listen(PlayerSession::Changed(), [this] {
    // A visitor whom the server has refused is still one, and would be refused again.
    if (std::exchange(isVisitors_, !PlayerSession::IsLogin()) && isVisitors_) return;
    Forget();
    Renew();
  });
  PlayerInformation& player = PlayerInformation::Instance();
  const auto follow = [this] {
    BecomeOld();
    RenewInSight();
  };
  listen(player.LoginStateChange, follow);
  listen(player.PlayerInfoDataCallBack, follow);
  listen(BalanceInDoubt(), follow);
  // A game's last bets may be told only after it.
  listen(player.EnterPlayGameWndCallBack, [this] { BecomeOld(); });
  listen(WriteUnderWay::HasEnded(), [this] {
    if (WriteUnderWay::Unanswered() > 0) return;
    if (std::exchange(isEarly_, false)) return Renew();
    if (isOld_) RenewInSight();
  });
  QObject::connect(page_.Object(), &QQuickItem::visibleChanged, &sight_, [this] {
    if (isOld_) Guarded("figures seen again", [this] { RenewInSight(); });
  });
}

void PageFigures::BecomeOld() {
  isOld_ = true;
  endedWrites_ = kUnknown;
}

// A load that is under way comes to its end first, so that its news get through however often money moves. So
// do writes: of many claims in a row each moves some.
void PageFigures::RenewInSight() {
  if (page_.IsEnabled() && !isLoading_ && WriteUnderWay::Unanswered() == 0) Renew();
}

PageFigures::Ticket PageFigures::Begin() {
  isOld_ = false;
  hasBegun_ = isLoading_ = true;
  if (phase_.Get() == "failed" && !Unasked::IsNow()) Show("loading");
  return Ticket(calls_);
}

bool PageFigures::TakeOrFail(const Ticket& load, bool hasCome) {
  if (!load.IsLatest()) return false;
  if (!hasCome) {
    Fail();
    return false;
  }
  Show("ready");
  isLoading_ = false;
  isEarly_ = WriteUnderWay::Unanswered() > 0;
  endedWrites_ = isOld_ ? kUnknown : load.endedWrites_;
  if (!isEarly_ && endedWrites_ != WriteUnderWay::Ended()) {
    PostToMain([this, load] {
      if (load.IsLatest()) isOld_ ? RenewInSight() : Renew();
    });
  }
  return true;
}

void PageFigures::Drop() {
  calls_.Drop();
  isLoading_ = false;
}

void PageFigures::Forget() {
  Drop();
  endedWrites_ = kUnknown;
  Show("loading");
}

void PageFigures::Fail() {
  isLoading_ = false;
  if (endedWrites_ == WriteUnderWay::Ended()) return;
  endedWrites_ = kUnknown;
  Show("failed");
}

void PageFigures::Renew() {
  if (!load_ || !hasBegun_ || !page_.IsAlive()) return;
  const Unasked unasked;
  load_();
}
