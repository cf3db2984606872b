#pragma once

// The threads on which OnWorker runs its work. Pictures from servers have their own: one may take seconds,
// and no answer should wait for that.

#include "engine/Task.h"

// While a PictureWorkers lives, OnWorker uses the threads for pictures. Never hold one across a co_await.
class [[nodiscard]] PictureWorkers {
 public:
  PictureWorkers();
  ~PictureWorkers();
  PictureWorkers(const PictureWorkers&) = delete;
  PictureWorkers& operator=(const PictureWorkers&) = delete;
};

template <class Work>
auto OnPictureWorker(Work work) {
  const PictureWorkers threads;
  return OnWorker(std::move(work));
}

// Waits until all workers have ended their work. False when the time was up before.
bool WaitForWorkers(int atMostMilliseconds = -1);
