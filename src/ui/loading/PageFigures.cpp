#include "ui/loading/PageFigures.h"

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
  listen(player.LoginStateChange, [this] { Renew(); });
  listen(player.PlayerInfoDataCallBack, [this] { hasMoneyMoved_ |= !page_.IsEnabled(); });
  // A game's last bets may be told only after it.
  listen(player.EnterPlayGameWndCallBack, [this] {
    hasMoneyMoved_ = true;
    endedWrites_ = kUnknown;
  });
  listen(WriteUnderWay::HasEnded(), [this] {
    if (std::exchange(isEarly_, false)) Renew();
  });
  QObject::connect(page_.Object(), &QQuickItem::visibleChanged, &sight_, [this] {
    if (hasMoneyMoved_ && page_.IsEnabled()) Guarded("figures seen again", [this] { Renew(); });
  });
}

PageFigures::Ticket PageFigures::Begin() {
  hasMoneyMoved_ = false;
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
  endedWrites_ = load.endedWrites_;
  isEarly_ = WriteUnderWay::Unanswered() > 0;
  if (endedWrites_ != WriteUnderWay::Ended()) {
    PostToMain([this, load] {
      if (load.IsLatest()) Renew();
    });
  }
  return true;
}

void PageFigures::Forget() {
  Drop();
  endedWrites_ = kUnknown;
  Show("loading");
}

void PageFigures::Fail() {
  if (endedWrites_ == WriteUnderWay::Ended()) return;
  endedWrites_ = kUnknown;
  Show("failed");
}

void PageFigures::Renew() {
  if (!load_) return;
  const Unasked unasked;
  load_();
}
