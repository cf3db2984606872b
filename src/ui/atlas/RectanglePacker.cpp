/*
 * Keeps a list of free areas, each as large as it can be, so they overlap. For each rectangle
 * PackRectangles asks FindFreeArea for a place, and Occupy then cuts that place out of all the
 * areas it touches. The lists are walked from the back, which both the removals and the choice
 * between equal areas rely on.
 */
#include "ui/atlas/RectanglePacker.h"

#include <algorithm>

namespace {

using Areas = std::vector<IntegerRectangle>;

// Fills the hole with the last area, so the order changes. Loops that run backwards have already
// seen the one that moves.
void TakeOut(Areas& areas, size_t index) {
  areas[index] = areas.back();
  areas.pop_back();
}

// Cuts the area into full strips right, left, below and above the divider. An area of 100 by 100
// with a divider of 31 by 21 in its corner leaves 69 by 100 on the right and 100 by 79 below.
void AddWhatRemains(const IntegerRectangle& area, const IntegerRectangle& divider, Areas& results) {
  const IntegerRectangle parts[] = {
      {divider.Right(), area.Y, area.Right() - divider.Right(), area.Height},
      {area.X, area.Y, divider.X - area.X, area.Height},
      {area.X, divider.Bottom(), area.Width, area.Bottom() - divider.Bottom()},
      {area.X, area.Y, area.Width, divider.Y - area.Y},
  };
  for (const IntegerRectangle& part : parts) {
    if (part.Width > 0 && part.Height > 0) results.push_back(part);
  }
}

void DropEnclosed(Areas& areas) {
  for (size_t index = areas.size(); index-- > 0;) {
    const IntegerRectangle& inner = areas[index];
    const auto encloses = [&inner](const IntegerRectangle& outer) {
      return &outer != &inner && inner.X >= outer.X && inner.Y >= outer.Y && inner.Right() <= outer.Right() &&
             inner.Bottom() <= outer.Bottom();
    };
    // Of two equal areas one stays, since after the first removal the other has no twin.
    if (std::ranges::any_of(areas, encloses)) TakeOut(areas, index);
  }
}

}  // namespace

const std::vector<IntegerRectangle>& RectanglePacker::PackRectangles(bool sort) {
  // Sorted upwards, because the loop takes from the back.
  if (sort) std::ranges::stable_sort(waiting_, {}, &IntegerRectangle::Width);
  for (; !waiting_.empty(); waiting_.pop_back()) {
    IntegerRectangle target = waiting_.back();
    const IntegerRectangle* const area = FindFreeArea(target.Width, target.Height);
    if (!area) continue;
    target.X = area->X;
    target.Y = area->Y;
    Occupy(target);
  }
  return placed_;
}

const IntegerRectangle* RectanglePacker::FindFreeArea(int width, int height) const {
  const IntegerRectangle* best = nullptr;
  for (auto area = freeAreas_.rbegin(); area != freeAreas_.rend(); ++area) {
    // An area beyond all that is packed needs no gap, so a rectangle as large as the sheet still
    // fits an empty one.
    const int gap = area->X < packedWidth_ || area->Y < packedHeight_ ? padding_ : 0;
    if ((best && area->X >= best->X) || width + gap > area->Width || height + gap > area->Height) continue;
    best = &*area;
    // An exact fit ends the search, even if an area further left would follow.
    const bool fillsColumn = width == area->Width && area->Width <= area->Height && area->Right() < width_;
    const bool fillsRow = height == area->Height && area->Height <= area->Width;
    if (fillsColumn || fillsRow) break;
  }
  return best;
}

void RectanglePacker::Occupy(const IntegerRectangle& target) {
  // The gap is added on the right and below only; neighbours on the other sides brought their own.
  const IntegerRectangle divider{target.X, target.Y, target.Width + padding_, target.Height + padding_};
  Areas remains;
  for (size_t index = freeAreas_.size(); index-- > 0;) {
    const IntegerRectangle& area = freeAreas_[index];
    const bool touches = divider.X < area.Right() && divider.Right() >= area.X && divider.Y < area.Bottom() &&
                         divider.Bottom() >= area.Y;
    if (!touches) continue;
    AddWhatRemains(area, divider, remains);
    TakeOut(freeAreas_, index);
  }
  DropEnclosed(remains);
  freeAreas_.insert(freeAreas_.end(), remains.rbegin(), remains.rend());
  placed_.push_back(target);
  packedWidth_ = std::max(packedWidth_, target.Right());
  packedHeight_ = std::max(packedHeight_, target.Bottom());
}
