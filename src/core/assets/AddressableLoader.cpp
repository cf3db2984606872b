#include "core/assets/AddressableLoader.h"

#include <QRandomGenerator>
#include <stdexcept>

#include "engine/Console.h"
#include "engine/assets/AssetSystem.h"

AddressableHostProvider::AddressableHostProvider(QStringList hosts)
    : hosts_(hosts.isEmpty() ? AddressableLoader::BuiltInHosts() : hosts) {
  for (QString& host : hosts_) {
    if (!host.isEmpty() && !host.endsWith(QLatin1Char('/'))) host += QLatin1Char('/');
  }
  for (int i = HostLength(); i >= 2; --i) {
    hosts_.swapItemsAt(i - 1, QRandomGenerator::global()->bounded(i));
  }
}

int AddressableHostProvider::SwitchHost() {
  if (!hosts_.isEmpty()) index_ = (index_ + 1) % HostLength();
  return index_;
}

namespace AddressableLoader {

namespace {

QStringList builtInHosts;
std::shared_ptr<IHostProvider> hostProvider;

}  // namespace

QString Target = QStringLiteral("Android");

const QStringList& BuiltInHosts() {
  return builtInHosts;
}

void SetBuiltInHosts(QStringList hosts) {
  builtInHosts = std::move(hosts);
}

IHostProvider& HostProvider() {
  if (!hostProvider) hostProvider = std::make_shared<AddressableHostProvider>(QStringList());
  return *hostProvider;
}

void SetHostProvider(std::shared_ptr<IHostProvider> provider) {
  if (!provider) throw std::invalid_argument("the host provider must not be nothing");
  hostProvider = std::move(provider);
}

QString RemotePath() {
  return HostProvider().Host() + Target;
}

void SetInternalIdTransform() {
  AssetSystem::Instance().SetInternalIdTransform(ReplaceInternalId);
  Console::Warning(QStringLiteral("Remote locations follow the current asset host"));
}

QString ReplaceInternalId(const QString& id) {
  const QString host = HostProvider().Host();
  if (!id.startsWith(QLatin1String("http")) || host.isEmpty() || id.startsWith(host)) return id;
  const qsizetype target = id.lastIndexOf(Target + '/');  // the host's address may hold it, too
  return target < 0 ? id : host + id.mid(target);
}

}  // namespace AddressableLoader
