/*
 * Opens the agent window for the activity whose id ActivityData supplies.
 */
#include "bonus_wallet/InviteFriend.h"

#include "data/activity/ActivityData.h"
#include "shell/lobby/LobbyScene.h"

// Tests only the id, so InviteFriend can still return false when there is no lobby.
bool CanInviteFriend() {
  return !ActivityData::Instance().GetCustomUniversalAgentActivityId().isEmpty();
}

bool InviteFriend() {
  const QString activityId = ActivityData::Instance().GetCustomUniversalAgentActivityId();
  LobbyScene* const lobby = LobbyScene::Instance();
  if (activityId.isEmpty() || !lobby) return false;
  lobby->OpenAgentWnd(activityId, {}, AgentTagType::UnlockCoins);
  return true;
}
