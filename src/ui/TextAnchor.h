#pragma once

// TextAnchor tells how a text, or the content of a row, is aligned in its room.

#include <Qt>

enum class TextAnchor {
  UpperLeft,
  UpperCenter,
  UpperRight,
  MiddleLeft,
  MiddleCenter,
  MiddleRight,
  LowerLeft,
  LowerCenter,
  LowerRight,
};

constexpr Qt::AlignmentFlag HorizontalOf(TextAnchor anchor) {
  constexpr Qt::AlignmentFlag kColumns[] = {Qt::AlignLeft, Qt::AlignHCenter, Qt::AlignRight};
  return kColumns[static_cast<int>(anchor) % 3];
}

constexpr Qt::AlignmentFlag VerticalOf(TextAnchor anchor) {
  constexpr Qt::AlignmentFlag kRows[] = {Qt::AlignTop, Qt::AlignVCenter, Qt::AlignBottom};
  return kRows[static_cast<int>(anchor) / 3];
}
