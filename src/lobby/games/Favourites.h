#pragma once

#include <QString>

#include "engine/Task.h"

namespace Favourites {

// Tells the server, then the store and the player. A change that fails says nothing: the mark just stays as
// it was.
Task<> Change(QString kind, QString gameId, bool isCollected);

}  // namespace Favourites
