/*
 * Adds the row sizes up once into running starts, from which Size takes differences and CellAt
 * finds a row by binary search.
 */
#include "ui/lists/RowLayout.h"

#include <algorithm>
#include <cmath>

void RowLayout::Build(int count, double spacing, bool loop, const std::function<double(int)>& sizeOf) {
  spacing_ = spacing;
  loop_ = loop;
  starts_.assign(1, 0);
  starts_.reserve(count + 1);
  for (int row = 0; row < count; ++row) {
    const double size = sizeOf(row);
    // An empty row takes no spacing either: sizes 10, 0 and 20 with spacing 5 give starts 0, 15,
    // 15 and 40.
    starts_.push_back(starts_.back() + (size > 0 ? size + spacing : 0));
  }
}

double RowLayout::Size(int cell) const {
  const int row = DataIndex(cell);
  return starts_[row + 1] == starts_[row] ? 0 : starts_[row + 1] - starts_[row] - spacing_;
}

int RowLayout::CellAt(double position) const {
  // With those starts, position 12 becomes 17 and finds row 2, past the empty row 1.
  position += spacing_;
  const int round = Loops() ? static_cast<int>(std::floor(position / Period())) : 0;
  const auto next = std::upper_bound(starts_.begin(), starts_.end(), position - round * Period());
  return round * Count() + std::clamp(static_cast<int>(next - starts_.begin()) - 1, 0, Count() - 1);
}
