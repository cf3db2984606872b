#include "agent/centre/AgentActivityPage.h"

#include <algorithm>

#include "data/activity/ActivityData.h"
#include "services/PlayerSession.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"

REGISTER_COMPONENT(AgentActivityPage);

void LobbyScene::LoadAgentActivityPage(const QString& activityId, Action closeAction, AgentTagType type) {
  Forget("opening the agent centre",
         OpenWnd<AgentActivityPage>(LobbyWindows::AgentActivityPageAssets, std::move(closeAction),
                                    [activityId, type](AgentActivityPage& page, Action back) {
                                      page.SetData(activityId, type, std::move(back));
                                      page.SetLobbyScene();
                                    }));
}

void AgentActivityPage::SetData(const QString& activityId, AgentTagType type, Action backAction) {
  CloseAction = std::move(backAction);
  // The page closes when the player changes, because the income and the link on it are his.
  Listen(PlayerSession::Changed(), [this] { Close(); });
  // The page also opens with the id of the wheel or of a single offer, but its tabs need the agent activity's
  // own.
  const QString agents = ActivityData::Instance().GetCustomUniversalAgentActivityId();
  const QString ownId = agents.isEmpty() ? activityId : agents;
  const auto showActivities = [this, ownId](HorizontalActivityMenu& menu) {
    menu.SetData(ownId, [this] {
      if (!isHome_) Close();
    });
  };
  showActivities(*ActivityMenu);
  for (AgentTab* tab : Tabs.All()) tab->ShowActivities = showActivities;
  TagPicker->SetData([this](AgentTagType tapped) { OnTagSelect(tapped); });
  TagAll->SetData([this] { OnTagSelect(AgentTagType::Income); }, ownId);
  // An opener may ask for a tab that this site doesn't offer.
  const auto& tags = TagPicker->TagCells;
  const bool isOffered = std::ranges::find(tags, type, &AgentTagCellView::TagType) != tags.end();
  OnTagSelect(isOffered ? type : AgentTagType::ALL);
}

void AgentActivityPage::OnTagSelect(AgentTagType tagType) {
  TagPicker->SetTagButton(tagType);
  selected_ = nullptr;
  for (AgentTab* tab : Tabs.All()) {
    if (tab->TagType() == tagType) selected_ = tab;
    tab->Object()->SetActive(tab == selected_);
  }
  isScrollerUsed_.Set(selected_ && ScrollerRoot->isAncestorOf(selected_->Object()));
  ScrollerRoot->ScrollTo({});
  if (selected_) selected_->OnSelect();
}
