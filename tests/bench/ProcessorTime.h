#pragma once

#include <ctime>

// The processor time of the calling thread: it stands still while the thread waits.
inline double MainThreadSeconds() {
  timespec time{};
  clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
  return time.tv_sec + time.tv_nsec / 1e9;
}
