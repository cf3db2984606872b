/*
 * Checks the whole text first, because QVersionNumber::fromString alone would read "1.2-beta" as
 * 1.2 and ignore the rest.
 */
#include "core/common/AppVersion.h"

#include <QRegularExpression>
#include <stdexcept>

QVersionNumber AppVersion::Parse(const QString& text) {
  static const QRegularExpression kVersion(QStringLiteral("\\A\\d+(\\.\\d+){1,3}\\z"));
  if (!kVersion.match(text).hasMatch())
    throw std::invalid_argument('"' + text.toStdString() + "\" is no version such as 1.2.3");
  return QVersionNumber::fromString(text);
}
