#pragma once

// Rich-text tags for lines on the console.

#include <QString>
#include <concepts>

struct LogStyle {
  QString Tag;
  QString Value;  // empty for a style without a value

  static LogStyle Color(const QString& color) { return {QStringLiteral("color"), color}; }
  static LogStyle Size(int size) { return {QStringLiteral("size"), QString::number(size)}; }

  QString Wrap(const QString& text) const;

  static const LogStyle Blod, Italic, Success, Error, Warning, Brown;
};

namespace LogExtensions {

// The first style is the innermost tag.
QString AddStyles(QString text, const std::same_as<LogStyle> auto&... styles) {
  ((text = styles.Wrap(text)), ...);
  return text;
}

}  // namespace LogExtensions
