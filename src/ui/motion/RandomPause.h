#pragma once

#include <QRandomGenerator>
#include <cmath>

// A pause of so many seconds; a tenth of one when there would be none.
inline int64_t RandomPauseMilliseconds(double least, double most) {
  const double seconds = least + (most - least) * QRandomGenerator::global()->generateDouble();
  return std::llrint(1000 * (seconds > 0 ? seconds : 0.1));
}
