#include "agent/centre/AgentActivityWnd.h"

#include "data/activity/ActivityData.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"

REGISTER_COMPONENT(AgentActivityWnd);

namespace {

// The wheel is another page, though its id leads here as well.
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
