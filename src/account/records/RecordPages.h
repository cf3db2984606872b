#pragma once

// What the record pages share.

#include "core/json/OrderedMap.h"
#include "data/activity/ActivityData.h"
#include "engine/Attempt.h"
#include "ui/UIComponent.h"

// "All", then the names of the types.
inline QStringList NamesAfterAll(const OrderedMap<QString>& types) {
  QStringList names{TextOf("All")};
  for (const auto& [key, name] : types) names << name;
  return names;
}

// The key at a place among those names; empty for "All".
inline QString KeyAfterAll(const OrderedMap<QString>& types, int place) {
  return place > 0 && place <= std::ssize(types) ? types.at(place - 1).first : QStringLiteral("");
}

// For pages on which a red dot's reason may have been dealt with.
inline Task<> RefreshRedDots() {
  return Attempt("the red dots", [&] { return ActivityData::Instance().GetReddotInfoAsync(); });
}
