#pragma once

// Fetches the site's static files from a sandbox while this object lives. A Stage by itself has no asset
// host.

#include "core/assets/AddressableLoader.h"
#include "core/assets/FilePathMgr.h"
#include "support/servers/SandboxProcess.h"

class SiteFiles {
 public:
  explicit SiteFiles(const SandboxProcess& sandbox) : formerTag_(std::exchange(FilePathMgr::SiteTag, "1")) {
    Use({sandbox.Url() + "/asset-host-1/"});
  }
  ~SiteFiles() {
    Use({});
    FilePathMgr::SiteTag = formerTag_;
  }

 private:
  static void Use(const QStringList& hosts) {
    AddressableLoader::SetHostProvider(std::make_shared<AddressableHostProvider>(hosts));
  }

  QString formerTag_;
};
