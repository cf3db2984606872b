/*
 * Writes STOMP frames as text and reads them back: a command line, header lines, an empty line,
 * then the body with a zero character behind it.
 */
#include "core/stomp/StompMessage.h"

#include "core/json/Json.h"

namespace {

bool IsFraming(QChar character) {
  return character == u'\n' || character == u'\r' || character.isNull();
}

}  // namespace

StompMessage& StompMessage::With(const QString& name, const QString& value) {
  if (std::ranges::any_of(value, IsFraming))
    throw std::invalid_argument("a line break in the STOMP header " + name.toStdString());
  Headers.Set(name, value);
  return *this;
}

QString StompMessageSerializer::Serialize(const StompMessage& message) {
  QString frame = message.Command + '\n';
  for (const auto& [name, value] : message.Headers) frame += name + ':' + value + '\n';
  return frame + '\n' + message.Body + QChar();
}

StompMessage StompMessageSerializer::Deserialize(const QString& text) {
  QStringList lines = text.split(u'\n');
  StompMessage message{.Command = lines.takeFirst().trimmed()};
  while (!lines.isEmpty()) {
    const QString line = lines.takeFirst();
    // With lines that end in "\r\n" the empty line arrives as a lone "\r".
    if (line.isEmpty() || line == u"\r") break;
    const QStringList parts = line.split(u':');
    if (parts.size() == 2) message.Headers.Set(parts[0].trimmed(), parts[1].trimmed());
  }
  // The join gives the body its inner line breaks back. The loop below then cuts the closing zero,
  // and with it all line breaks at the body's end.
  message.Body = lines.join(u'\n');
  while (!message.Body.isEmpty() && IsFraming(message.Body.back())) message.Body.chop(1);
  return message;
}

QString SockJSStompMessageSerializer::Serialize(const StompMessage& message) {
  // SockJS takes a client's messages as a JSON array of strings, here with the frame as its one
  // element.
  return QString::fromUtf8(Json::Write(JsonValue::Array({StompMessageSerializer::Serialize(message)})));
}
