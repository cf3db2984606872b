#include "engine/net/Reachability.h"

#include <QNetworkInformation>

namespace {

using Level = QNetworkInformation::Reachability;

bool isUnplugged = false;

bool StartListening() {
  if (!QNetworkInformation::loadBackendByFeatures(QNetworkInformation::Feature::Reachability)) return false;
  QNetworkInformation* const network = QNetworkInformation::instance();
  QObject::connect(network, &QNetworkInformation::reachabilityChanged, network,
                   [before = network->reachability()](Level now) mutable {
                     if (std::exchange(before, now) == Level::Disconnected) Reachability::Returned.Raise();
                   });
  return true;
}

}  // namespace

bool Reachability::IsOnline() {
  if (isUnplugged) return false;
  static const bool isKnown = StartListening();
  return !isKnown || QNetworkInformation::instance()->reachability() != Level::Disconnected;
}

void Reachability::SetUnplugged(bool unplugged) {
  if (std::exchange(isUnplugged, unplugged) && !unplugged) Returned.Raise();
}
