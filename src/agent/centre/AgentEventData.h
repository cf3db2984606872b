#pragma once

#include <QVariantMap>

// One figure as the templates take it: the text key of its name, and its finished value.
inline QVariant AgentEventData(const char* key, const QString& value) {
  return QVariantMap{{"key", QString::fromLatin1(key)}, {"value", value}};
}
