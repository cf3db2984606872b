#include "core/log/LogStyle.h"

const LogStyle LogStyle::Blod{"b"};
const LogStyle LogStyle::Italic{"i"};
const LogStyle LogStyle::Success = Color("green");
const LogStyle LogStyle::Error = Color("#F44336");
const LogStyle LogStyle::Warning = Color("#FF9800");
const LogStyle LogStyle::Brown = Color("#6D4C41");

QString LogStyle::Wrap(const QString& text) const {
  return QStringLiteral("<%1>%2</%3>").arg(Value.isEmpty() ? Tag : Tag + u'=' + Value, text, Tag);
}
