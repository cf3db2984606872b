#pragma once

#include <QString>

#include "engine/Task.h"

namespace Favourites {

// Adds or removes a favourite: tells the server, then the store and the player, who also hears of a failure.
Task<> Change(QString kind, QString gameId, bool isCollected);

}  // namespace Favourites
