/*
 * Fetches the display settings of the loss compensation with a single GET that takes no parameters
 * and is parsed into ProfitLossRechargeBonusResult.
 */
#include "services/activity/offers/ProfitLossDisplay.h"

#include "services/rewards/ActivityCall.h"

namespace ActivityService {

Task<ApiReply<ProfitLossRechargeBonusResult>> GetProfitLossDisplayInfoAsync() {
  return Call(ApiPaths::GetProfitLossDisplayInfo).Get<ProfitLossRechargeBonusResult>();
}

}  // namespace ActivityService
