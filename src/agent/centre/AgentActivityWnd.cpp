#include "agent/centre/AgentActivityWnd.h"

#include "data/activity/ActivityData.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"

REGISTER_COMPONENT(AgentActivityWnd);

void LobbyScene::LoadAgentWnd(const QString& activityId, Action closeAction, AgentTagType type) {
  ShowWnd<AgentActivityWnd>(LobbyWindows::AgentWndAssets, std::move(closeAction), activityId, type);
}

void AgentActivityWnd::SetData(const QString& activityId, AgentTagType type, Action backAction) {
  BindBack(std::move(backAction));
  const auto listed = ActivityData::Instance().GetActivityDataByIdFromList(activityId);
  HeaderText->SetText(listed && !listed->ActivityId.isEmpty() ? listed->ActivityName
                                                              : TextOf("ProxyGeneralAgent"));
  AgentPage->SetData(activityId, type, [this] { Close(); });
}
