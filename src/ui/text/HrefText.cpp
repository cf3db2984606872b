/*
 * Leaves drawing and finding links to RichText, and raises a link's code only when the press and
 * the release both hit a link with that same code.
 */
#include "ui/text/HrefText.h"

#include "engine/scene/ItemRegistry.h"
#include "localization/RichText.h"

REGISTER_ITEM(HrefText, "HrefText");

void HrefText::SetText(const QString& text) {
  RichText::Show(*this, text);
}

bool HrefText::contains(const QPointF& point) const {
  return UITextString::contains(point) && !RichText::LinkAt(*this, point).isEmpty();
}

void HrefText::OnClick(const PointerEvent& event) {
  const QString code = RichText::LinkAt(*this, mapFromScene(event.Position));
  if (code.isEmpty() || code != RichText::LinkAt(*this, mapFromScene(event.Pressed))) return;
  OnHrefClick.Raise(code);
}
