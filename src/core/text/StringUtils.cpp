/*
 * Takes ports and parameters out of addresses and completes addresses and file names, by their
 * text alone.
 */
#include "core/text/StringUtils.h"

#include <QRegularExpression>
#include <QStringList>
#include <QUrl>

std::optional<int> Utility::StringUtils::GetPort(const QString& input) {
  static const QRegularExpression kPort(QStringLiteral(":([0-9]+)$"));
  bool fits = false;
  // Without a match the capture is empty, which toInt refuses just as it does a number too large
  // for an int.
  const int port = kPort.match(input).captured(1).toInt(&fits);
  return fits ? std::optional(port) : std::nullopt;
}

std::map<QString, QString> Utility::StringUtils::ParseUrlParams(const QString& url) {
  // Base64 may end in "=".
  static const QRegularExpression kPair(QStringLiteral("^([^=]*)=([^=]*=*)$"));
  std::map<QString, QString> parameters;
  // Splitting comes before unescaping, so that a "%26" inside a value becomes "&" without cutting
  // the value in two.
  const QStringList pieces = url.section(u'?', 1, 1).split(u'&');
  for (const QString& piece : pieces) {
    const auto pair = kPair.match(piece);
    if (!pair.hasMatch()) continue;
    parameters[QUrl::fromPercentEncoding(pair.captured(1).toUtf8())] =
        QUrl::fromPercentEncoding(pair.captured(2).toUtf8());
  }
  return parameters;
}

QString Utility::StringUtils::NormalizeUrl(const QString& url) {
  if (url.trimmed().isEmpty()) return {};
  const bool hasScheme = url.startsWith(QStringLiteral("http://"), Qt::CaseInsensitive) ||
                         url.startsWith(QStringLiteral("https://"), Qt::CaseInsensitive);
  const QString whole = hasScheme ? url : QStringLiteral("http://") + url;
  return whole.endsWith(u'/') ? whole : whole + u'/';
}

QString Utility::StringUtils::AddToTheEndFileName(const QString& path, const QString& addString) {
  const qsizetype name = path.lastIndexOf(u'/') + 1;
  const qsizetype dot = path.lastIndexOf(u'.');
  // A dot before the last slash belongs to a folder: "v1.2/a" has its dot at 2 and its name at 5,
  // so the addition goes to the end.
  return dot < name ? path + addString : path.left(dot) + addString + path.mid(dot);
}
