#pragma once

// The markup that the program's own texts may hold: <b>, <i>, <u>, <color=#RRGGBB>, <size=N> and
// <a href=CODE>label</a>. Anything else is text; &lt; and &gt; stand for the brackets.

#include <QPointF>
#include <QString>
#include <vector>

class TextItem;

namespace RichText {

// A stretch of text that looks the same throughout.
struct Run {
  QString Text;
  bool Bold = false;
  bool Italic = false;
  bool Underline = false;
  QString Color;  // empty: the element's own
  int Size = 0;   // 0: the element's own
  QString Link;   // the code of the link that the run belongs to
  bool operator==(const Run&) const = default;
};

std::vector<Run> Parse(const QString& text);
QString ToPlainText(const QString& text);

// Shows the text with its markup.
void Show(TextItem& element, const QString& text);
// The code of the link whose label lies at that point of the element; empty when there is none.
QString LinkAt(const TextItem& element, QPointF point);

}  // namespace RichText
