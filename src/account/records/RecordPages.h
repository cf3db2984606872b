#pragma once

// What the pages with the player's records share.

#include "core/json/OrderedMap.h"
#include "data/activity/ActivityData.h"
#include "engine/Attempt.h"
#include "ui/UIComponent.h"

// The choices of a page's filter: "All", then the names of the types.
inline QStringList NamesAfterAll(const OrderedMap<QString>& types) {
  QStringList names{TextOf("All")};
  for (const auto& [key, name] : types) names << name;
  return names;
}

// The key of the type at that place in NamesAfterAll; empty for "All".
inline QString KeyAfterAll(const OrderedMap<QString>& types, int place) {
  return place > 0 && place <= std::ssize(types) ? types.at(place - 1).first : QStringLiteral("");
}

// Reads the red dots anew, for a page on which the player may have dealt with the reason for one.
inline Task<> RefreshRedDots() {
  return Attempt("the red dots", [&] { return ActivityData::Instance().GetReddotInfoAsync(); });
}
