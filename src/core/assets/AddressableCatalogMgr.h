#pragma once

// The remote catalogues in use, each remembered under a name of its own.

#include <QString>
#include <map>
#include <memory>
#include <vector>

#include "core/common/Singleton.h"
#include "engine/Task.h"
#include "engine/assets/AssetCatalog.h"

struct CatalogInfo {
  QString Identity;
  QString CatalogPath;
  bool Reload = false;  // load it again although one of this name is in use
  bool SameProject = true;
};

class AddressableCatalogMgr : public Singleton<AddressableCatalogMgr> {
 public:
  // Ends when all started loads have ended; fails with the first error.
  Task<> LoadRemoteCatalogAsync(std::vector<CatalogInfo> catalogInfoList);
  void RemoveRemoteLocatorsByKey(const QString& key);
  Task<std::shared_ptr<const AssetCatalog>> CreateDownLoadCatalogTask(CatalogInfo info);

 private:
  std::map<QString, std::shared_ptr<const AssetCatalog>> catalogHandleCache_;
  std::map<QString, QString> awaited_;  // the path on any host of what was last asked for
};
