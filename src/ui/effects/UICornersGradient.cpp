/*
 * Spreads one blend of four colours over the whole graphic, so each letter of a text shows only
 * its part of it.
 */
#include "ui/effects/UICornersGradient.h"

#include "engine/scene/ItemRegistry.h"
#include "ui/effects/UIGradientUtils.h"

REGISTER_ITEM(UICornersGradient, "UICornersGradient");

void UICornersGradient::Modify(std::vector<Shape>& shapes, const QRectF& graphic) const {
  for (Shape& shape : shapes) Fill(shape, graphic);
}

void UICornersGradient::Fill(Shape& shape, const QRectF& span) const {
  // The corners go clockwise from the top left.
  shape.Fill = UIGradientUtils::Bilinear(
      span, {topLeftColor_, topRightColor_, bottomRightColor_, bottomLeftColor_}, shape.Fill.color());
}
