#include "services/game/GameModels.h"

#include "engine/Console.h"

OrderedMap<QString> GameLink::RequestHeaders() const {
  try {
    return Header.As<OrderedMap<QString>>();
  } catch (const JsonError&) {
    Console::Error(QStringLiteral("The headers of a game link are no map of texts; it opens without them."));
    return {};
  }
}
