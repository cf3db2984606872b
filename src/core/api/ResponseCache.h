#pragma once

// One request's place in the keyed caches. Bodies lie there as texts, pictures as PNG in Base64. Make it
// before the request is sent: it stores no reply that was on its way when entries were removed.

#include "core/api/ApiResponse.h"
#include "core/cache/CacheManager.h"

class ResponseCache {
 public:
  using Entry = CacheItem<QString>;

  explicit ResponseCache(Ref<ApiRequest> request);

  // An expired entry only when the request would take one.
  std::optional<Entry> Find() const;
  // None when the entry is damaged; it is dropped then.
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
