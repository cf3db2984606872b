/*
 * Reads colours with the alpha at the end, and leaves names to QColor.
 */
#include "localization/HtmlColor.h"

#include <QRegularExpression>

QColor ParseHtmlColor(const QString& text) {
  static const QRegularExpression kDigits(QStringLiteral("\\A#?([0-9a-fA-F]{6})([0-9a-fA-F]{2})?\\z"));
  const auto match = kDigits.match(text);
  if (!match.hasMatch()) return QColor(text);
  QColor color(u'#' + match.captured(1));
  // Qt expects alpha first in eight digits, so it is set apart: "80" gives 128.
  if (!match.captured(2).isEmpty()) color.setAlpha(match.captured(2).toInt(nullptr, 16));
  return color;
}
