/*
 * Checks, while mistakes are being watched, that the font draws an item's text as one picture:
 * once when the item is complete and again when its text changes.
 */
#include "ui/text/IconItem.h"

#include <QGlyphRun>
#include <QTextLayout>

#include "engine/Mistake.h"
#include "engine/scene/ItemRegistry.h"

REGISTER_ITEM(IconItem, "IconItem");

void IconItem::componentComplete() {
  TextItem::componentComplete();
  if (!Mistake::IsWatched()) return;
  CheckName();
  connect(this, &QQuickText::textChanged, this, &IconItem::CheckName);
}

// The letters of a name that the font doesn't know stay single, and blank.
void IconItem::CheckName() const {
  static QSet<QString> known;
  if (text().isEmpty() || known.contains(text())) return;
  QTextLayout layout(text(), font());
  layout.beginLayout();
  layout.createLine();
  layout.endLayout();
  const QList<QGlyphRun> runs = layout.glyphRuns();
  // A name such as "home" passes only when its four letters come back as one glyph.
  if (text().size() > 1 && runs.size() == 1 && runs.first().glyphIndexes().size() == 1) {
    known.insert(text());
  } else {
    Mistake::Report(QStringLiteral("the icon font has no icon named ") + text());
  }
}
