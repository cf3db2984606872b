#pragma once

#include "localization/VersionUpdateInformation.h"

// Whether there is no way on without the update, as things stand now.
inline bool IsRequired(const VersionUpdateInformation& offer) {
  const std::optional<DeviceTime> end = offer.DeferralEnd();
  return offer.Constraint || (end && *end <= LocalTime::Now());
}
