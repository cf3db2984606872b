#include "services/ServiceCaches.h"

#include "core/cache/CacheFactory.h"

void ServiceCaches::Clear() {
  CacheFactory::GetInstance(CacheProvider::Memory).RemoveCacheWhere([](const QString& key) {
    return key.startsWith(QLatin1String("cache:"));
  });
}

void ServiceCaches::Drop(const QStringList& keys) {
  CacheFactory::GetInstance(CacheProvider::Memory).RemoveCache(keys);
}
