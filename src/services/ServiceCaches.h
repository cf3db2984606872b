#pragma once

// ServiceCaches drops the replies that services have cached, because they belong to one player and one server
// line. Their keys begin with "cache:", so that a new service can't be forgotten here.

#include <QStringList>

namespace ServiceCaches {

// Drops all cached replies: whenever the player changes, and before a line is chosen.
void Clear();
// Drops the cached replies with these keys. Call it when what they tell may have changed.
void Drop(const QStringList& keys);

}  // namespace ServiceCaches
