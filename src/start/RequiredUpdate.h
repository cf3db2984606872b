#pragma once

#include "localization/VersionUpdateInformation.h"

// Whether the player can't go on without the update: it is forced, or can't be put off any longer.
inline bool IsRequired(const VersionUpdateInformation& offer) {
  const std::optional<DeviceTime> end = offer.DeferralEnd();
  return offer.Constraint || (end && *end <= LocalTime::Now());
}
