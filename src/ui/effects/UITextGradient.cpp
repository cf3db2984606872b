/*
 * Fills each letter across its own outline's bounding box and ignores the box passed in.
 */
#include "ui/effects/UITextGradient.h"

#include "engine/scene/ItemRegistry.h"

REGISTER_ITEM(UITextGradient, "UITextGradient");

void UITextGradient::Modify(std::vector<Shape>& shapes, const QRectF&) const {
  for (Shape& letter : shapes) Fill(letter, letter.Outline.boundingRect());
}
