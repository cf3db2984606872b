#include "agent/centre/AgentActivityWnd.h"

#include "data/activity/ActivityData.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"

REGISTER_COMPONENT(AgentActivityWnd);

namespace {

// Whether the activity's name fits the window's title. The wheel's doesn't: its id leads here, but it has a
// page of its own.
bool NamesThisPage(const ActivityListData& activity) {
  return !activity.ActivityId.isEmpty() && activity.Type != ActivityType::RecommendWheel;
}

}  // namespace

void LobbyScene::LoadAgentWnd(const QString& activityId, Action closeAction, AgentTagType type) {
  ShowWnd<AgentActivityWnd>(LobbyWindows::AgentWndAssets, std::move(closeAction), activityId, type);
}

void AgentActivityWnd::SetData(const QString& activityId, AgentTagType type, Action backAction) {
  BindBack(std::move(backAction));
  const auto listed = ActivityData::Instance().GetActivityDataByIdFromList(activityId);
  HeaderText->SetText(listed && NamesThisPage(*listed) ? listed->ActivityName : TextOf("ProxyGeneralAgent"));
  AgentPage->SetData(activityId, type, [this] { Close(); });
}
