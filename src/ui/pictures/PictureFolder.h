#pragma once

// The folder of downloaded pictures, which would grow for ever.

#include <QString>

#include "engine/Task.h"

namespace PictureFolder {

inline constexpr qint64 kMostBytes = 256 << 20;

// Removes what was not shown for the longest, each with its record, until the rest fits. For the start: a
// picture that is asked for meanwhile stays, or is downloaded again.
Task<> RemoveLongUnused(qint64 mostBytes = kMostBytes);

}  // namespace PictureFolder
