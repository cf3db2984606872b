#pragma once

#include "core/cache/CacheManager.h"
#include "core/cache/CacheProvider.h"

namespace CacheFactory {

// The one manager of that storage.
CacheManager& GetInstance(CacheProvider kind);

}  // namespace CacheFactory
