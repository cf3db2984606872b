#pragma once

// The sandbox's three asset hosts in their own order, with the packed assets of this build and the key that
// checks them. No catalogue outlives it.

#include "support/servers/SandboxProcess.h"

class AssetHosts {
 public:
  // By default the build folder; any folder into which the packer wrote will do.
  explicit AssetHosts(const QString& packedFolder = qEnvironmentVariable("BUILD_DIR"));
  ~AssetHosts();

  // As a new process would find it: no catalogue, and the first host in use.
  static void Restart();
  // 1, 2 or 3.
  static int Current();

  // The sandbox's path of an address that was built for any host, on that host.
  static QString PathOn(int host, const QString& url);
  // A pattern for all bundles of that host.
  static QString BundlesOn(int host);
  // The requests for bundles so far.
  int BundleRequests() const;

  SandboxProcess Sandbox;

 private:
  QString formerShipped_;
  QString formerVersion_;
};
