/*
 * Lists the agent and commission screens, among them two rows that change the site's audit model
 * before they open.
 */
#include "services/activity/ActivityDetail.h"
#include "sweep/screens/SweptScreen.h"

namespace Sweep {

SWEEP_WINDOW(AgentActivityPage, Players, OpenAgentActivityPage("agent-centre", close, AgentTagType::ALL));
SWEEP_WINDOW(AgentWnd, Players, OpenAgentWnd("agent-centre", close, AgentTagType::Commission));
SWEEP_WINDOW(CommissionWnd, Players, OpenCommissionWnd("commission", close));
SWEEP_POPUP(PopNotLogInAgentActivity, Visitors, ShowPopNotLogInAgentActivity("agent-centre", close));

SWEEP(AgentWnd_UnlockCoins, Players) {
  // Set while preparing, so the site already has this model when the window opens at its coins
  // tab.
  site.ChangeSite(JsonValue::Object({{"withdrawAuditModel", "FREEZE_AND_BONUS_AUDIT"}}));
  return {[](Close close) { Lobby().OpenAgentWnd("agent-centre", close, AgentTagType::UnlockCoins); }};
}

SWEEP(PopupProxyRewardRatio, Demo) {
  // Only a site with a bonus wallet has coins for friends.
  site.ChangeSite(JsonValue::Object({{"withdrawAuditModel", "FREEZE_AND_BONUS_AUDIT"}}));
  // Requested after the change of site, so that the detail comes from the changed site. The lambda
  // holds on to it until the popup is shown.
  const auto detail = Await(ActivityService::GetActivityDetailsAsync("referral-coins"))->Data;
  return {[=](Close close) { Dialogs().ShowPopupProxyRewardRatio(detail->RecommendCoinDetailVo, close); }};
}

}  // namespace Sweep
