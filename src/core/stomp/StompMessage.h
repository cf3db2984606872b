#pragma once

// A STOMP frame, which is written and read in two forms on the wire.

#include "core/api/NameValues.h"

namespace StompCommand {
inline constexpr QLatin1String CONNECT{"CONNECT"}, SUBSCRIBE{"SUBSCRIBE"}, UNSUBSCRIBE{"UNSUBSCRIBE"};
}
namespace StompResponse {
inline constexpr QLatin1String CONNECTED{"CONNECTED"}, MESSAGE{"MESSAGE"};
}

struct StompMessage {
  QString Command;
  QString Body;
  NameValues Headers{Qt::CaseSensitive};

  // Throws std::invalid_argument for a line break or a zero, with which a value could forge headers or
  // frames.
  StompMessage& With(const QString& name, const QString& value);
};

namespace StompMessageSerializer {

QString Serialize(const StompMessage& message);
// A header line without a colon, or with several, is passed over.
StompMessage Deserialize(const QString& text);

}  // namespace StompMessageSerializer

// The connection takes the envelope off what it receives, so there is nothing to read here.
namespace SockJSStompMessageSerializer {

QString Serialize(const StompMessage& message);

}  // namespace SockJSStompMessageSerializer
