#include "ui/effects/LetterOutlines.h"

#include <private/qquicktext_p.h>

#include <QFontMetricsF>
#include <QGlyphRun>
#include <QJSValue>
#include <QTextDocumentFragment>
#include <QTextLayout>

namespace {

QFont ShownFont(const QQuickText& text) {
  QFont font = text.font();
  if (text.fontSizeMode() != QQuickText::FixedSize)
    font.setPixelSize(std::max(1, text.fontInfo().property("pixelSize").toInt()));
  return font;
}

QString ShownText(const QQuickText& text, const QFont& font) {
  QString plain = text.text();
  if (text.textFormat() != QQuickText::PlainText)
    plain = QTextDocumentFragment::fromHtml(plain).toPlainText();
  if (text.truncated() && text.wrapMode() == QQuickText::NoWrap)
    plain = QFontMetricsF(font).elidedText(plain, Qt::ElideRight, text.width());
  return plain.replace(u'\n', QChar::LineSeparator);
}

// How much of the free room lies before the text.
double Share(int alignment) {
  if (alignment & Qt::AlignCenter) return 0.5;
  return alignment & (Qt::AlignRight | Qt::AlignBottom) ? 1 : 0;
}

}  // namespace

std::vector<QPainterPath> LetterOutlines(const QQuickText& text) {
  const QFont font = ShownFont(text);
  QTextLayout layout(ShownText(text, font), font);
  QTextOption option;
  option.setWrapMode(static_cast<QTextOption::WrapMode>(text.wrapMode()));
  option.setUseDesignMetrics(true);
  layout.setTextOption(option);

  double height = 0;
  layout.beginLayout();
  for (QTextLine line = layout.createLine(); line.isValid(); line = layout.createLine()) {
    line.setLineWidth(text.width());
    line.setPosition({(text.width() - line.naturalTextWidth()) * Share(text.effectiveHAlign()), height});
    height += line.height() * text.lineHeight();
  }
  layout.endLayout();

  const QPointF origin(0, (text.height() - height) * Share(text.vAlign()));
  std::vector<QPainterPath> letters;
  for (const QGlyphRun& run : layout.glyphRuns()) {
    const auto glyphs = run.glyphIndexes();
    const auto places = run.positions();
    for (qsizetype index = 0; index < glyphs.size(); ++index) {
      QPainterPath letter = run.rawFont().pathForGlyph(glyphs[index]).translated(origin + places[index]);
      letter.setFillRule(Qt::WindingFill);
      if (!letter.isEmpty()) letters.push_back(std::move(letter));
    }
  }
  return letters;
}
