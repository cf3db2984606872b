#include "core/log/Log.h"

#include "core/json/JsonHelper.h"
#include "core/log/LogStyle.h"
#include "engine/Clock.h"
#include "engine/Console.h"
#include "engine/SecretMask.h"

QString Log::Moment() {
  const int64_t ofMinute = Clock::Instance().Now().time_since_epoch().count() % 60'000;
  return QString::number(ofMinute * 10).rightJustified(6, u'0');
}

bool Log::IsHeard() {
  return Console::IsHeard(ConsoleLevel::Info);
}

void Log::Debug(const JsonValue& message) const {
  if (message.IsObject()) return LogJson(message);
  if (IsHeard()) LogMessage(message.IsArray() ? QString::fromUtf8(Json::Write(message)) : message.ToText());
}

void Log::LogJson(const JsonValue& value) const {
  if (!IsHeard()) return;
  const QByteArray json = Json::Write(value);
  try {
    LogMessage("JSON : " + QString::fromUtf8(JsonHelper::Indent(json)));
  } catch (const JsonError&) {
    LogMessage("JSON Serialize Error," + QString::fromUtf8(json));
  }
}

void Log::LogMessage(const QString& message) const {
  if (!IsHeard()) return;
  const QString name = LogExtensions::AddStyles(name_, LogStyle::Blod);
  Console::Info(QStringLiteral("[ %1 ] %2").arg(tag_.isEmpty() ? name : name + u' ' + tag_, message));
}

void Log::LongLog(const QString& msg, int maxLength) {
  if (!IsHeard()) return;
  // The text is masked before it is cut, because a cut may part a secret from its name.
  const QString text = SecretMask::Apply(msg);
  const qsizetype length = maxLength > 0 ? maxLength : text.size();
  for (qsizetype at = 0; at < text.size(); at += length) Console::Info(text.mid(at, length));
}
