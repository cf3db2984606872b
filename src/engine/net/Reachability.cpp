/*
 * Tells whether the device has a network, and raises Returned when one comes back. The platform's
 * reports are first listened to when IsOnline is called while not unplugged; before that, only
 * SetUnplugged can raise the event. Where the platform offers no reports, the device counts as
 * online.
 */
#include "engine/net/Reachability.h"

#include <QNetworkInformation>
#include <QNetworkInterface>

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

bool HasGlobalAddress() {
  return std::ranges::any_of(QNetworkInterface::allInterfaces(), [](const QNetworkInterface& link) {
    return link.flags().testFlag(QNetworkInterface::IsRunning) &&
           std::ranges::any_of(link.addressEntries(),
                               [](const QNetworkAddressEntry& entry) { return entry.ip().isGlobal(); });
  });
}

}  // namespace

bool Reachability::IsOnline() {
  if (isUnplugged) return false;
  static const bool isKnown = StartListening();
  // A network manager also calls disconnected what it leaves to others.
  return !isKnown || QNetworkInformation::instance()->reachability() != Level::Disconnected ||
         HasGlobalAddress();
}

void Reachability::SetUnplugged(bool unplugged) {
  // Raises only on the change from true to false: a second false in a row finds false stored and
  // raises nothing.
  if (std::exchange(isUnplugged, unplugged) && !unplugged) Returned.Raise();
}
