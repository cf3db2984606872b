/*
 * Fills each shape with a two-colour gradient that spans the whole graphic. Colours come directly
 * or through keys, which SetImageColor looks up in MessageLibrary; Modify later reads only the
 * resolved colours.
 */
#include "ui/effects/UIGradient.h"

#include "engine/scene/ItemRegistry.h"
#include "localization/HtmlColor.h"
#include "localization/MessageLibrary.h"
#include "ui/effects/UIGradientUtils.h"

REGISTER_ITEM(UIGradient, "UIGradient");

// Keys go before colours, in whatever order the template sets them.
void UIGradient::componentComplete() {
  // Has to go first: until the base has run, isComponentComplete() is false and SetImageColor
  // would only store the keys.
  GraphicEffect::componentComplete();
  SetImageColor(color1Key_, color2Key_);
}

void UIGradient::SetImageColor(const QString& color1Key, const QString& color2Key) {
  const auto take = [this](const QString& key, QString& kept, QColor& color) {
    if (key.isEmpty()) return;
    kept = key;
    // Before completion the key is just kept, so a colour set afterwards by the template cannot
    // override it.
    if (!isComponentComplete()) return;
    if (const QColor found = ParseHtmlColor(MessageLibrary::GetSystemColor(key)); found.isValid())
      color = found;
  };
  take(color1Key, color1Key_, color1_);
  take(color2Key, color2Key_, color2_);
  Q_EMIT LookChanged();
}

QString UIGradient::Color1Str() const {
  return MessageLibrary::GetSystemColor(color1Key_);
}

QString UIGradient::Color2Str() const {
  return MessageLibrary::GetSystemColor(color2Key_);
}

void UIGradient::Modify(std::vector<Shape>& shapes, const QRectF& graphic) const {
  for (Shape& shape : shapes) Fill(shape, graphic);
}

void UIGradient::Fill(Shape& shape, const QRectF& span) const {
  QPointF dir = UIGradientUtils::RotationDir(angle_);
  // Without this step the stretching of the unit square also changes the angle.
  if (!ignoreRatio_) dir = UIGradientUtils::CompensateAspectRatio(span, dir);
  shape.Fill = UIGradientUtils::Linear(span, dir, color1_, color2_, shape.Fill.color());
}
