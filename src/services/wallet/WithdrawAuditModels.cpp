/*
 * Turns the stored creation timestamp into site time on request.
 */
#include "services/wallet/WithdrawAuditModels.h"

#include "services/Timestamps.h"

SiteTime UnauditedData::CreateTime() const {
  return SiteTimeOf(CreateTimestamp);
}
