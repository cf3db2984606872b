#include "engine/net/Reachability.h"

#include <QNetworkInformation>

namespace {

bool isUnplugged = false;

}  // namespace

bool Reachability::IsOnline() {
  if (isUnplugged) return false;
  static const bool isKnown =
      QNetworkInformation::loadBackendByFeatures(QNetworkInformation::Feature::Reachability);
  return !isKnown ||
         QNetworkInformation::instance()->reachability() != QNetworkInformation::Reachability::Disconnected;
}

void Reachability::SetUnplugged(bool unplugged) {
  isUnplugged = unplugged;
}
