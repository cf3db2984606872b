/*
 * Reckons how long entries still hold, and removes them. The three removals here raise the count
 * that tickets carry, even if no key matches, so a reply asked for earlier isn't stored under its
 * old ticket.
 */
#include "core/cache/CacheManager.h"

#include <limits>

#include "engine/Clock.h"

int CacheManager::GetTimestamp() const {
  return static_cast<int>(
      std::chrono::duration_cast<std::chrono::seconds>(Clock::Instance().Now().time_since_epoch()).count());
}

int CacheManager::SecondsLeft(const StoredItem& item) const {
  const int now = GetTimestamp();
  // The device's clock was put back. Until it has caught up, nobody knows how old this is.
  if (item.Timestamp > now) return -1;
  // In 64 bits, since a huge TTL plus the timestamp would overflow an int. A TTL of 30 stored 10
  // seconds ago leaves 20; at 0 the entry still counts as fresh.
  const int64_t left = int64_t{item.TTL} + item.Timestamp - now;
  using Limits = std::numeric_limits<int>;
  return static_cast<int>(std::clamp<int64_t>(left, Limits::min(), Limits::max()));
}

void CacheManager::RemoveCache(const QStringList& keys) {
  ++removals_;
  cacheProvider_->RemoveItems(keys);
}

void CacheManager::RemoveCacheWhere(const std::function<bool(const QString& key)>& predicate) {
  ++removals_;
  cacheProvider_->RemoveItemsWhere(predicate);
}

void CacheManager::ClearAll() {
  ++removals_;
  cacheProvider_->ClearAll();
}
