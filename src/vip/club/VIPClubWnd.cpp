/*
 * Shows the VIP club in a window for one activity, and returns the inner page's task as its own,
 * so whoever awaits the window awaits the page.
 */
#include "vip/club/VIPClubWnd.h"

#include "data/activity/ActivityData.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"

REGISTER_COMPONENT(VIPClubWnd);

void LobbyScene::OpenVIPClubWnd(const QString& promotionsId, Action closeAction) {
  ShowWnd<VIPClubWnd>(LobbyWindows::VIPClubWndAssets, std::move(closeAction), promotionsId);
}

Task<> VIPClubWnd::SetData(QString activityId, Action backAction) {
  BindBack(std::move(backAction));
  if (const auto listed = ActivityData::Instance().GetActivityDataByIdFromList(activityId))
    HeaderText->SetText(listed->ActivityName);
  // The menu is filled before the page because the next statement moves the id away.
  VipClubPage->ActivityMenu->SetData(activityId, [this] { Close(); });
  return VipClubPage->SetData(std::move(activityId), [this] { Close(); });
}
