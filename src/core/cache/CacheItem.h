#pragma once

// One cache entry.

#include "core/json/Json.h"

template <class T>
struct CacheItem {
  T Value{};
  int TTL = 0;        // seconds from Timestamp; -1 never expires
  int Timestamp = 0;  // seconds since 1970 when it was stored
  // Set on reading.
  bool IsExpired = false;
  int LeftTTL = 0;

  friend bool operator==(const CacheItem& left, const CacheItem& right) {
    return left.TTL == right.TTL && left.Timestamp == right.Timestamp && left.Value == right.Value;
  }
  static constexpr auto Fields() {
    return std::tuple(Field("value", &CacheItem::Value), Field("ttl", &CacheItem::TTL),
                      Field("time", &CacheItem::Timestamp));
  }
};
