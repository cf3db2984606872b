#pragma once

// Short-lived copies of server replies, and a few longer-lived records, by key. A service asks like this:
//
//   auto& cache = CacheFactory::GetInstance(CacheProvider::Memory);
//   if (const auto item = cache.GetCache<ApiReply<X>>(key); item && !item->IsExpired) co_return item->Value;
//   const auto ticket = cache.GetTicket();
//   ... ask the server ...
//   cache.SetCache(key, reply, 5, ticket);
//
// The ticket keeps out a reply that was on its way when entries were removed: it may belong to the player who
// has just logged out.

#include <memory>
#include <stdexcept>

#include "core/cache/CacheStorage.h"

class CacheManager {
 public:
  class Ticket {
    friend class CacheManager;
    explicit Ticket(uint64_t removals) : removals_(removals) {}
    uint64_t removals_;
  };

  explicit CacheManager(std::unique_ptr<ICacheStorageProvider> provider)
      : cacheProvider_(std::move(provider)) {}

  void ChangeProvider(std::unique_ptr<ICacheStorageProvider> provider) {
    cacheProvider_ = std::move(provider);
  }
  // Seconds since 1970.
  int GetTimestamp() const;

  Ticket GetTicket() const { return Ticket(removals_); }
  // Whether no entry has been removed since the ticket was given.
  bool IsCurrent(Ticket ticket) const { return ticket.removals_ == removals_; }

  template <class T>
  void SetCache(const QString& key, T value, int ttl = 30) {
    if (key.isEmpty()) throw std::invalid_argument("key");
    if constexpr (requires { value == nullptr; }) {
      if (value == nullptr) throw std::invalid_argument("value");
    }
    cacheProvider_->SetItem(key, {std::move(value), ttl, GetTimestamp()}, kStoredType<T>);
  }
  template <class T>
  void SetCache(const QString& key, T value, int ttl, Ticket ticket) {
    if (IsCurrent(ticket)) SetCache(key, std::move(value), ttl);
  }

  // An expired item is given too: test IsExpired.
  template <class T>
  std::optional<CacheItem<T>> GetCache(const QString& key, bool removeExpired = true) {
    const auto stored = cacheProvider_->GetItem(key, kStoredType<T>);
    if (!stored) return std::nullopt;
    CacheItem<T> item{std::any_cast<const T&>(stored->Value), stored->TTL, stored->Timestamp};
    if (item.TTL == -1) return item;
    item.LeftTTL = SecondsLeft(*stored);
    item.IsExpired = item.LeftTTL < 0;
    if (item.IsExpired && removeExpired) cacheProvider_->RemoveItems({key});
    return item;
  }

  void RemoveCache(const QString& key) { RemoveCache(QStringList{key}); }
  void RemoveCache(const QStringList& keys);
  void RemoveCacheWhere(const std::function<bool(const QString& key)>& predicate);
  void ClearAll();

 private:
  int SecondsLeft(const StoredItem& item) const;

  std::unique_ptr<ICacheStorageProvider> cacheProvider_;
  uint64_t removals_ = 0;
};
