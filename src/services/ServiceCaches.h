#pragma once

// Replies that services keep belong to one player and one server line.

namespace ServiceCaches {

// Drops them all: at a logout, and before a line is chosen.
void Clear();

}  // namespace ServiceCaches
