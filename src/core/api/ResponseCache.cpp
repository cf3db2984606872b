#include "core/api/ResponseCache.h"

#include "core/cache/CacheFactory.h"
#include "core/common/ImageTool.h"
#include "engine/Workers.h"

ResponseCache::ResponseCache(Ref<ApiRequest> request)
    : request_(std::move(request)),
      manager_(&CacheFactory::GetInstance(request_->CacheProvider.value_or(CacheProvider::Preferences))),
      ticket_(manager_->GetTicket()) {}

std::optional<ResponseCache::Entry> ResponseCache::Find() const {
  if (!request_->IsGet()) return std::nullopt;
  const auto entry = manager_->GetCache<QString>(request_->CacheKey, !request_->UseExpiredCache);
  return entry && (!entry->IsExpired || request_->UseExpiredCache) ? entry : std::nullopt;
}

Task<Ref<ApiResponse>> ResponseCache::ToResponse(Entry entry) const {
  const ResponseCache cache = *this;
  const auto response = Ref<ApiResponse>::Make();
  response->Request = request_;
  response->IsFromCache = true;
  if (request_->Action != ApiAction::GetTexture) {
    response->SetBody(entry.Value);
    co_return response;
  }
  response->Texture =
      co_await OnPictureWorker([text = entry.Value] { return ImageTool::Base64ToSprite(text); });
  if (!response->Texture.isNull()) co_return response;
  cache.Remove();
  co_return nullptr;
}

bool ResponseCache::WantsReply() const {
  const int ttl = request_->CacheTTL.value_or(0);
  return request_->IsGet() && (ttl >= 1 || ttl == -1);
}

Task<> ResponseCache::Store(Ref<ApiResponse> response) const {
  const ResponseCache cache = *this;
  if (!request_->CacheProvider) throw std::logic_error("写入缓存失败,请设置有效的 CacheProvider");
  QString text = response->Body();
  if (request_->Action == ApiAction::GetTexture) {
    text = co_await OnWorker([picture = response->Texture] { return ImageTool::Texture2DToBase64(picture); });
  }
  // An empty body is a text all the same.
  if (text.isNull()) text = QLatin1String("");
  cache.manager_->SetCache(cache.request_->CacheKey, text, *cache.request_->CacheTTL, cache.ticket_);
}

void ResponseCache::Remove() const {
  manager_->RemoveCache(request_->CacheKey);
}
