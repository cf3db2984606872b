/*
 * Hands the parent and the key to MessageLibrary on completion and at each later change of the
 * key. An empty key does nothing.
 */
#include "ui/effects/UIImageColor.h"

#include "engine/scene/ItemRegistry.h"
#include "localization/MessageLibrary.h"

REGISTER_ITEM(UIImageColor, "UIImageColor");

void UIImageColor::componentComplete() {
  QQuickItem::componentComplete();
  SetImageColor();
}

void UIImageColor::SetColorKey(const QString& key) {
  colorKey_ = key;
  if (isComponentComplete()) SetImageColor();
}

void UIImageColor::SetImageColor() {
  if (!colorKey_.isEmpty()) MessageLibrary::SetGraphicColor(parentItem(), colorKey_);
}
