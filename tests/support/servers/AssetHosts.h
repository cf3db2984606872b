#pragma once

// The sandbox's three asset hosts in a fixed order, with the packed assets of this build and the key that
// checks them. The destructor drops the client's catalogue.

#include "support/servers/SandboxProcess.h"

class AssetHosts {
 public:
  // Takes any folder into which the packer has written; by default it is the build's.
  explicit AssetHosts(const QString& packedFolder = qEnvironmentVariable("BUILD_DIR"));
  ~AssetHosts();

  // Puts the client's downloads back as in a new process: without a catalogue, and with the first host in
  // use.
  static void Restart();
  // The number of the host in use: 1, 2 or 3.
  static int Current();

  // The path in the sandbox under which the given host serves an address that was built for any of them.
  static QString PathOn(int host, const QString& url);
  // A pattern for the paths of all bundles on that host.
  static QString BundlesOn(int host);
  // How many requests for bundles the hosts have got.
  int BundleRequests() const;

  SandboxProcess Sandbox;

 private:
  QString formerShipped_;
  QString formerVersion_;
};
