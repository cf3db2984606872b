/*
 * Creates both managers on the first call, whichever is asked for, and never destroys them, so
 * code that runs during exit can still use them.
 */
#include "core/cache/CacheFactory.h"

CacheManager& CacheFactory::GetInstance(CacheProvider kind) {
  static auto& memory = *new CacheManager(std::make_unique<MemoryStorageProvider>());
  static auto& preferences = *new CacheManager(std::make_unique<PreferenceStorageProvider>());
  switch (kind) {
    case CacheProvider::Memory:
      return memory;
    case CacheProvider::Preferences:
      return preferences;
  }
  throw std::logic_error("no such cache storage");
}
