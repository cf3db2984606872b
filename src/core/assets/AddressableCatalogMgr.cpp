#include "core/assets/AddressableCatalogMgr.h"

#include "core/assets/AddressableLoader.h"
#include "engine/Console.h"
#include "engine/assets/AssetSystem.h"

Task<> AddressableCatalogMgr::LoadRemoteCatalogAsync(std::vector<CatalogInfo> catalogInfoList) {
  std::vector<Task<>> loads;
  for (const auto& info : catalogInfoList) {
    if (!info.Reload && catalogHandleCache_.contains(info.Identity)) continue;
    RemoveRemoteLocatorsByKey(info.Identity);
    loads.push_back([](Task<std::shared_ptr<const AssetCatalog>> load) -> Task<> {
      co_await load;
    }(CreateDownLoadCatalogTask(info)));
  }
  co_await WhenAll(std::move(loads));
}

void AddressableCatalogMgr::RemoveRemoteLocatorsByKey(const QString& key) {
  const auto found = catalogHandleCache_.find(key);
  if (found == catalogHandleCache_.end()) return;
  AssetSystem::Instance().RemoveCatalog(found->second);
  catalogHandleCache_.erase(found);
}

Task<std::shared_ptr<const AssetCatalog>> AddressableCatalogMgr::CreateDownLoadCatalogTask(CatalogInfo info) {
  const QString path = info.CatalogPath.mid(info.CatalogPath.lastIndexOf(AddressableLoader::Target + '/'));
  awaited_[info.Identity] = path;
  std::shared_ptr<const AssetCatalog> catalog;
  try {
    catalog = co_await AssetSystem::Instance().LoadCatalog(info.CatalogPath);
  } catch (const std::exception& error) {
    Console::Error(QString::fromUtf8(error.what()));
    throw std::runtime_error("load CommonAssets Catalog  error: " + info.CatalogPath.toStdString());
  }
  Console::Warning(QStringLiteral("load Catalog down : ") + info.CatalogPath);
  // A reload has asked for that of another skin or language meanwhile, or another host was faster.
  if (awaited_[info.Identity] != path) {
    AssetSystem::Instance().RemoveCatalog(catalog);
    co_return catalog;
  }
  awaited_.erase(info.Identity);
  RemoveRemoteLocatorsByKey(info.Identity);
  catalogHandleCache_[info.Identity] = catalog;
  co_return catalog;
}
