#include "ui/text/HrefText.h"

#include <QCoreApplication>
#include <QtQml>

#include "localization/RichText.h"

static void RegisterHrefText() {
  qmlRegisterType<HrefText>("Scene", 1, 0, "HrefText");
}
Q_COREAPP_STARTUP_FUNCTION(RegisterHrefText)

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
