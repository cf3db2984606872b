/*
 * Lays a text out a second time with QTextLayout, following the font size, padding, eliding,
 * alignment and line spacing of the QQuickText, and returns its glyphs as paths. The helpers
 * settle the font, the string and the room first, because eliding and line breaks depend on them.
 */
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
  // With a fitted size, font() still holds the requested one; fontInfo has the size in use.
  if (text.fontSizeMode() != QQuickText::FixedSize)
    font.setPixelSize(std::max(1, text.fontInfo().property("pixelSize").toInt()));
  return font;
}

QRectF Room(const QQuickText& text) {
  return QRectF({}, text.size())
      .adjusted(text.leftPadding(), text.topPadding(), -text.rightPadding(), -text.bottomPadding());
}

QString ShownText(const QQuickText& text, const QFont& font) {
  QString plain = text.text();
  if (text.textFormat() != QQuickText::PlainText)
    plain = QTextDocumentFragment::fromHtml(plain).toPlainText();
  // Only a single unwrapped line is elided here. Other truncated texts are cut by the line count
  // in the layout loop.
  if (text.truncated() && text.wrapMode() == QQuickText::NoWrap && !plain.contains(u'\n'))
    plain = QFontMetricsF(font).elidedText(plain, Qt::ElideRight, Room(text).width());
  // QTextLayout breaks lines at this separator, not at a newline.
  return plain.replace(u'\n', QChar::LineSeparator);
}

// How much of the free room lies before the text.
double Share(int alignment) {
  // AlignCenter holds the centre bits of both axes, so either one matches.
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

  const QRectF room = Room(text);
  double top = 0;
  double height = 0;  // the text's height without the spacing below its last line
  layout.beginLayout();
  while (!text.truncated() || layout.lineCount() < text.lineCount()) {
    QTextLine line = layout.createLine();
    if (!line.isValid()) break;
    // The width has to be set first: only then are the line's natural width and height known. A
    // line of 120 centred in 200 starts at 40.
    line.setLineWidth(room.width());
    line.setPosition({(room.width() - line.naturalTextWidth()) * Share(text.effectiveHAlign()), top});
    height = top + line.height();
    top += text.lineHeight() * (text.lineHeightMode() == QQuickText::FixedHeight ? 1 : line.height());
  }
  layout.endLayout();

  const QPointF origin(room.x(), room.y() + (room.height() - height) * Share(text.vAlign()));
  std::vector<QPainterPath> letters;
  for (const QGlyphRun& run : layout.glyphRuns()) {
    const auto glyphs = run.glyphIndexes();
    const auto places = run.positions();
    for (qsizetype index = 0; index < glyphs.size(); ++index) {
      QPainterPath letter = run.rawFont().pathForGlyph(glyphs[index]).translated(origin + places[index]);
      // Overlapping contours of a glyph would cut holes into each other under the default odd-even
      // rule.
      letter.setFillRule(Qt::WindingFill);
      // Spaces have no outline.
      if (!letter.isEmpty()) letters.push_back(std::move(letter));
    }
  }
  return letters;
}
