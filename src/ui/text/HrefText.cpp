#include "ui/text/HrefText.h"

#include "engine/scene/ItemRegistry.h"
#include "localization/RichText.h"

REGISTER_ITEM(HrefText, "HrefText");

void HrefText::SetText(const QString& text) {
  RichText::Show(*this, text);
}

void HrefText::OnClick(const PointerEvent& event) {
  const QPointF at = mapFromScene(event.Position);
  const QString code = linkAt(at.x(), at.y());
  if (code.isEmpty()) return;
  OnHrefClick.Raise(code);
  Q_EMIT hrefClicked(code);
}
