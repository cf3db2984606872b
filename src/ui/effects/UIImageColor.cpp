#include "ui/effects/UIImageColor.h"

#include "engine/scene/ItemRegistry.h"
#include "engine/scene/PictureItem.h"
#include "localization/HtmlColor.h"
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
  if (colorKey_.isEmpty()) return;
  auto* const picture = qobject_cast<PictureItem*>(parentItem());
  if (!picture) return MessageLibrary::SetGraphicColor(parentItem(), colorKey_);
  const QColor color = ParseHtmlColor(MessageLibrary::GetSystemColor(colorKey_));
  if (color.isValid()) picture->SetTint(color);
}
