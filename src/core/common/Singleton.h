#pragma once

// The one instance of a class, made at its first use, from any thread:
//
//   class PlayerInformation : public Singleton<PlayerInformation> { ... };
//   PlayerInformation::Instance().SID
//
// It is never destroyed, so that it outlives whatever uses it while the program ends.

#include <atomic>
#include <mutex>
#include <vector>

template <class T>
class Singleton {
 public:
  static T& Instance() {
    if (T* const known = instance_.load(std::memory_order_acquire)) return *known;
    const std::lock_guard lock(lock_);
    if (!instance_) {
      static auto* const everMade = new std::vector<T*>;
      instance_ = everMade->emplace_back(new T);
    }
    return *instance_;
  }

  // The next use makes a new one. References to the former one stay valid.
  static void ClearData() { instance_ = nullptr; }

 private:
  static inline std::atomic<T*> instance_ = nullptr;
  static inline std::mutex lock_;
};
