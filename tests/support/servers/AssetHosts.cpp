/*
 * Points the client's asset loading at three hosts of one sandbox and puts the global settings
 * back at the end. The constructor remembers the shipped folder and the application version before
 * it replaces them. These settings belong to the whole process, so two such objects must not
 * overlap unless they end in reverse order.
 */
#include "support/servers/AssetHosts.h"

#include "core/assets/AddressableCatalogMgr.h"
#include "core/assets/AddressableLoader.h"
#include "engine/storage/Paths.h"

namespace {

// Hands out the hosts in turn. The index counts from 0 but the addresses from 1, so index 0 gives
// ".../asset-host-1/".
class OrderedHosts : public IHostProvider {
 public:
  explicit OrderedHosts(QString sandbox) : sandbox_(std::move(sandbox)) {}
  QString Host() const override { return QStringLiteral("%1/asset-host-%2/").arg(sandbox_).arg(index_ + 1); }
  int HostLength() const override { return 3; }
  int Index() const override { return index_; }
  void SetIndex(int index) override { index_ = index; }
  // Wraps around: after index 2 comes 0 again.
  int SwitchHost() override { return index_ = (index_ + 1) % 3; }

 private:
  QString sandbox_;
  int index_ = 0;
};

}  // namespace

AssetHosts::AssetHosts(const QString& packedFolder)
    : Sandbox({"--assets", packedFolder + "/assets"}),
      formerShipped_(Paths::Shipped()),
      formerVersion_(QCoreApplication::applicationVersion()) {
  Paths::SetShipped(packedFolder + "/shipped");
  // QDir::Time puts the folder changed last first, so the client takes the version packed most
  // recently. Without a folder the version is empty.
  QCoreApplication::setApplicationVersion(QDir(packedFolder + "/assets/Android")
                                              .entryList(QDir::Dirs | QDir::NoDotAndDotDot, QDir::Time)
                                              .value(0));
  AddressableLoader::SetHostProvider(std::make_shared<OrderedHosts>(Sandbox.Url()));
  AddressableLoader::SetInternalIdTransform();
}

// Restart() runs while the three hosts are still set, as it resets the index of the provider in
// use.
AssetHosts::~AssetHosts() {
  Restart();
  AddressableLoader::SetHostProvider(std::make_shared<AddressableHostProvider>(QStringList()));
  QCoreApplication::setApplicationVersion(formerVersion_);
  Paths::SetShipped(formerShipped_);
}

void AssetHosts::Restart() {
  for (const char* name : {"CommonAssets", "NormalTemplates", "Templates", "Theme", "Language"})
    AddressableCatalogMgr::Instance().RemoveRemoteLocatorsByKey(name);
  QCoreApplication::processEvents();  // loads that have ended release their bundles
  AddressableLoader::HostProvider().SetIndex(0);
}

int AssetHosts::Current() {
  return AddressableLoader::HostProvider().Index() + 1;
}

QString AssetHosts::PathOn(int host, const QString& url) {
  return QStringLiteral("/asset-host-%1/").arg(host) + url.mid(url.indexOf("Android"));
}

QString AssetHosts::BundlesOn(int host) {
  return PathOn(host, "Android/" + QCoreApplication::applicationVersion() + "/bundles/*");
}

// Adds up the sandbox's counts per path, over all hosts. Two paths with 2 and 3 requests for
// bundles give 5.
int AssetHosts::BundleRequests() const {
  const JsonValue requests = Sandbox.Control("GET", "requests");
  int count = 0;
  for (const auto& [path, times] : requests.Members())
    count += path.endsWith(".bundle") ? static_cast<int>(times.ToInt64()) : 0;
  return count;
}
