#pragma once

// Tells a result that comes too late. Keep a LatestCall as a member of what the result is for; whoever comes
// back with one asks his ticket whether that still lives and has begun nothing newer since.

#include <cstdint>
#include <memory>

class LatestCall {
 public:
  class Ticket {
   public:
    bool IsLatest() const {
      const auto latest = latest_.lock();
      return latest && *latest == number_;
    }

   private:
    friend class LatestCall;
    Ticket(const std::shared_ptr<uint64_t>& latest) : latest_(latest), number_(*latest) {}
    std::weak_ptr<uint64_t> latest_;
    uint64_t number_;
  };

  // Makes every earlier ticket stale.
  Ticket Begin() {
    ++*latest_;
    return Ticket(latest_);
  }
  void Drop() { ++*latest_; }

  LatestCall() = default;
  LatestCall(const LatestCall&) = delete;
  LatestCall& operator=(const LatestCall&) = delete;

 private:
  std::shared_ptr<uint64_t> latest_ = std::make_shared<uint64_t>(0);
};
