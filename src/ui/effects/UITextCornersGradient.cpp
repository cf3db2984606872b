/*
 * Passes each letter's own bounding box to Fill instead of the whole graphic.
 */
#include "ui/effects/UITextCornersGradient.h"

#include "engine/scene/ItemRegistry.h"

REGISTER_ITEM(UITextCornersGradient, "UITextCornersGradient");

void UITextCornersGradient::Modify(std::vector<Shape>& shapes, const QRectF&) const {
  for (Shape& letter : shapes) Fill(letter, letter.Outline.boundingRect());
}
