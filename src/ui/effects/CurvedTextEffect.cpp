/*
 * Raises each outline point by the height of a curve at its x. Modify builds the sorted keys anew
 * on each pass, and Evaluate interpolates between them.
 */
#include "ui/effects/CurvedTextEffect.h"

#include "engine/scene/ItemRegistry.h"

REGISTER_ITEM(CurvedTextEffect, "CurvedTextEffect");

namespace {

// Smooth through all keys, straight between two.
double Evaluate(const std::vector<QPointF>& keys, double x) {
  // A key exactly at x counts as passed, so last.x <= x < next.x and no span below is zero, even
  // among duplicate keys.
  const auto next = std::ranges::upper_bound(keys, x, {}, &QPointF::x);
  if (next == keys.begin()) return keys.front().y();
  if (next == keys.end()) return keys.back().y();
  const auto slopeAt = [&](auto key) {
    const QPointF span = *(key + 1 == keys.end() ? key : key + 1) - *(key == keys.begin() ? key : key - 1);
    return span.y() / span.x();
  };
  const auto last = next - 1;
  const QPointF span = *next - *last;
  const double way = (x - last->x()) / span.x();
  const double bulge =
      std::lerp(slopeAt(last) * span.x() - span.y(), span.y() - slopeAt(next) * span.x(), way);
  return last->y() + way * span.y() + way * (1 - way) * bulge;
}

}  // namespace

void CurvedTextEffect::Modify(std::vector<Shape>& shapes, const QRectF& graphic) const {
  std::vector<QPointF> keys;
  for (const QVariant& key : curveForText_) keys.push_back(key.toPointF());
  if (keys.empty()) return;
  // Must come before the sort, as another key may lie beyond the text's width. With the default
  // keys and a width of 200, x = 100 rises by 5.
  keys.back().setX(graphic.width());
  std::ranges::stable_sort(keys, {}, &QPointF::x);
  MovePoints(shapes,
             [&](QPointF point) { return point - QPointF(0, Evaluate(keys, point.x()) * curveMultiplier_); });
}
