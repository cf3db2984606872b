#pragma once

// How fast a finger moved lately. One that has rested has no speed.

#include <QPointF>
#include <cstdint>
#include <vector>

class FingerSpeed {
 public:
  void Clear() { samples_.clear(); }
  void Add(QPointF position, int64_t milliseconds);
  // Pixels a second.
  QPointF At(int64_t milliseconds) const;

 private:
  struct Sample {
    QPointF Position;
    int64_t Milliseconds;
  };
  std::vector<Sample> samples_;
};
