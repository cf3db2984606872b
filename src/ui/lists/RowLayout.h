#pragma once

// RowLayout tells where the rows of a list lie along it. A looping list repeats them in both directions: its
// cell indexes go on below 0 and beyond the count, and each stands for the row DataIndex(cell).

#include <functional>
#include <vector>

class RowLayout {
 public:
  void Build(int count, double spacing, bool loop, const std::function<double(int)>& sizeOf);

  int Count() const { return static_cast<int>(starts_.size()) - 1; }
  bool Loops() const { return loop_ && Period() > 0; }
  // Length is the way from the first row's start to the last row's end, Period the way to the start of the
  // next round.
  double Length() const { return Period() > 0 ? Period() - spacing_ : 0; }
  double Period() const { return starts_.back(); }

  // The functions below need at least one row.
  int DataIndex(int cell) const { return cell - RoundOf(cell) * Count(); }
  double Start(int cell) const { return RoundOf(cell) * Period() + starts_[DataIndex(cell)]; }
  double Size(int cell) const;
  // A spacing belongs to the row after it. Beyond the ends: the first or the last.
  int CellAt(double position) const;

 private:
  int RoundOf(int cell) const { return (cell >= 0 ? cell : cell - Count() + 1) / Count(); }

  std::vector<double> starts_ = {0};
  double spacing_ = 0;
  bool loop_ = false;
};
