#pragma once

// The loads of a page's figures: what can be claimed, what is left, what an offer gives. Every write may
// change them. So when a load fails, what is shown stays only if nothing has been ordered, paid or claimed
// since it was read: nobody knows whether it still holds, and the next tap might pay again.
//
//   const auto load = loads_.Begin();
//   const auto detail = co_await Fetch();
//   if (!load.IsLatest()) co_return;
//   if (!detail) co_return phase_.Set(loads_.Hold() ? "ready" : "failed");
//   loads_.Show(load);

#include <functional>

#include "engine/Event.h"
#include "engine/LatestCall.h"

class FigureLoads {
 public:
  class Ticket : public LatestCall::Ticket {
    friend class FigureLoads;
    explicit Ticket(LatestCall& calls);
    int64_t began_;
    bool isEarly_;
  };

  // What was read while a write was on its way is read anew by this when that has ended.
  void RenewBy(std::function<void()> load);

  Ticket Begin() { return Ticket(calls_); }
  void Drop() { calls_.Drop(); }
  // The player sees what this load has brought.
  void Show(const Ticket& load);
  bool Hold() const;

 private:
  LatestCall calls_;
  int64_t shown_ = 0;
  bool isEarly_ = false;
  Subscription answers_;
};

// Held while a write is on its way.
class WriteUnderWay {
 public:
  WriteUnderWay();
  ~WriteUnderWay();
  WriteUnderWay(const WriteUnderWay&) = delete;
  WriteUnderWay& operator=(const WriteUnderWay&) = delete;

  bool WasNeverSent = false;
};
