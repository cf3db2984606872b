#pragma once

// The kx line that worked last, in the preferences.

#include "core/common/Singleton.h"
#include "core/lines/LineRecordsKX.h"

class LineDetectionDataKX : public Singleton<LineDetectionDataKX> {
 public:
  QString InfoCacheKey = QStringLiteral("LineDetectionDataKX_InfoCacheKey");

  // Gives the site a record of its own. An empty key changes nothing.
  void SetCacheKey(const QString& key);

  // A damaged record counts as none.
  std::optional<LineDetectionInfoKX> InfoCache() const;
  void SetInfoCache(const LineDetectionInfoKX& info);
  void Clear();
};
