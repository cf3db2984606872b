#include "core/lines/LineDetectionDataKX.h"

#include "engine/storage/Preferences.h"

void LineDetectionDataKX::SetCacheKey(const QString& key) {
  if (!key.isEmpty()) InfoCacheKey = "LineDetectionDataKX_InfoCacheKey_" + key;
}

std::optional<LineDetectionInfoKX> LineDetectionDataKX::InfoCache() const {
  const QString text = Preferences::GetString(InfoCacheKey);
  return text.isEmpty() ? std::nullopt : Json::TryRead<LineDetectionInfoKX>(text);
}

void LineDetectionDataKX::SetInfoCache(const LineDetectionInfoKX& info) {
  Preferences::SetString(InfoCacheKey, QString::fromUtf8(Json::Write(info)));
}

void LineDetectionDataKX::Clear() {
  Preferences::DeleteKey(InfoCacheKey);
}
