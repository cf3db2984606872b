#pragma once

#include "core/api/CacheManager.h"
#include "core/api/CacheProvider.h"

namespace CacheFactory {

// The one manager of that storage.
CacheManager& GetInstance(CacheProvider kind);

}  // namespace CacheFactory
