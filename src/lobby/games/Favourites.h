#pragma once

#include <QString>

#include "engine/Task.h"

namespace Favourites {

// Tells the server, then the store and the player, who also hears of a change that fails.
Task<> Change(QString kind, QString gameId, bool isCollected);

}  // namespace Favourites
