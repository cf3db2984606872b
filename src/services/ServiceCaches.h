#pragma once

// Replies that services keep belong to one player and one server line. Their keys begin with "cache:", so
// that a new service can't be forgotten here.

#include <QStringList>

namespace ServiceCaches {

// Drops them all: at a logout, and before a line is chosen.
void Clear();
// Drops those that no longer tell the truth.
void Drop(const QStringList& keys);

}  // namespace ServiceCaches
