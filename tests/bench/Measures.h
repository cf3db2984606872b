/*
 * Reduces memory use, samples and elapsed time to single numbers.
 */
#pragma once

#include <QElapsedTimer>
#include <QFile>
#include <algorithm>
#include <vector>

inline double ResidentPages() {
  QFile figures("/proc/self/statm");
  /* Field 1 counts resident pages, not bytes. */
  return figures.open(QFile::ReadOnly) ? figures.readAll().split(' ').value(1).toDouble() : 0;
}

inline double Median(std::vector<double> values) {
  std::ranges::sort(values);
  /* Needs at least one value; of {1, 2, 3, 4} it takes 3. */
  return values[values.size() / 2];
}

template <class Work>
double MillisecondsOf(Work work) {
  QElapsedTimer timer;
  timer.start();
  work();
  return timer.nsecsElapsed() / 1e6;
}
