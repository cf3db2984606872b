#include "services/activity/offers/ProfitLossDisplay.h"

#include "services/activity/ActivityCall.h"

namespace ActivityService {

Task<ApiReply<ProfitLossRechargeBonusResult>> GetProfitLossDisplayInfoAsync() {
  return Call(ApiPaths::GetProfitLossDisplayInfo).Get<ProfitLossRechargeBonusResult>();
}

}  // namespace ActivityService
