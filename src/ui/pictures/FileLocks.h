#pragma once

// One holder at a time for each file, in the order of asking. Waiting blocks nothing. For the main thread.

#include <QString>
#include <memory>
#include <stop_token>

#include "engine/Task.h"

namespace FileLocks {

// The file is free again when this goes.
using Hold = std::shared_ptr<void>;

// Null when the token ended the wait.
Task<Hold> ForPath(QString path, std::stop_token token = {});

}  // namespace FileLocks
