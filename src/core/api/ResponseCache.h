#pragma once

// Stores and finds the reply of one request in the keyed caches: bodies as texts, pictures as PNG in Base64.
// Make a ResponseCache before the request is sent: it stores no reply that was on its way when entries were
// removed.

#include "core/api/ApiResponse.h"
#include "core/cache/CacheManager.h"

class ResponseCache {
 public:
  using Entry = CacheItem<QString>;

  explicit ResponseCache(Ref<ApiRequest> request);

  // An expired entry only when the request would take one.
  std::optional<Entry> Find() const;
  // Null for a damaged entry, which is removed.
  Task<Ref<ApiResponse>> ToResponse(Entry entry) const;

  bool WantsReply() const;
  // Fails when the request names no storage.
  Task<> Store(Ref<ApiResponse> response) const;
  void Remove() const;

 private:
  Ref<ApiRequest> request_;
  CacheManager* manager_;
  CacheManager::Ticket ticket_;
};
