#include "services/ServiceCaches.h"

#include "core/api/CacheFactory.h"

void ServiceCaches::Clear() {
  CacheFactory::GetInstance(CacheProvider::Memory).RemoveCacheWhere([](const QString& key) {
    return key.startsWith(QLatin1String("cache:"));
  });
}
