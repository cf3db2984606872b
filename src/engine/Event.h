#pragma once

// A multicast event. Handlers run in the order of subscription, each behind the error guard; a handler may
// subscribe, unsubscribe or destroy the event's owner while the event is being raised.

#include <functional>
#include <memory>
#include <vector>

#include "engine/Guard.h"

// Ends its handler's subscription when it goes. Keep it as long as the handler may run.
class [[nodiscard]] Subscription {
 public:
  Subscription() = default;
  explicit Subscription(std::shared_ptr<void> slot) : slot_(std::move(slot)) {}
  void End() { slot_.reset(); }
  explicit operator bool() const { return slot_ != nullptr; }

 private:
  std::shared_ptr<void> slot_;
};

template <class... Args>
class Event {
 public:
  using Handler = std::function<void(Args...)>;

  Subscription Subscribe(Handler handler) {
    auto slot = std::make_shared<Handler>(std::move(handler));
    std::erase_if(slots_, [](const auto& known) { return known.expired(); });
    slots_.push_back(slot);
    return Subscription(std::move(slot));
  }

  bool HasSubscribers() const {
    for (const auto& slot : slots_) {
      if (!slot.expired()) return true;
    }
    return false;
  }

  void Raise(Args... args) const {
    const auto slots = slots_;
    for (const auto& weak : slots) {
      if (const auto slot = weak.lock()) {
        Guarded("event handler", [&] { (*slot)(args...); });
      }
    }
  }

 private:
  std::vector<std::weak_ptr<Handler>> slots_;
};
