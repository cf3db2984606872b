#include "agent/centre/AgentActivityPage.h"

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
  ActivityMenu->SetData(activityId, [this] {
    if (!isHome_) Close();
  });
  TagPicker->SetData([this](AgentTagType tapped) { OnTagSelect(tapped); });
  TagAll->SetData([this] { OnTagSelect(AgentTagType::Income); }, activityId);
  OnTagSelect(type);
}

void AgentActivityPage::OnTagSelect(AgentTagType tagType) {
  TagPicker->SetTagButton(tagType);
  AgentTab* selected = nullptr;
  for (AgentTab* tab : Tabs.All()) {
    if (tab->TagType() == tagType) selected = tab;
    tab->Object()->SetActive(tab == selected);
  }
  isEmpty_.Set(!selected);
  isScrollerUsed_.Set(selected && ScrollerRoot->isAncestorOf(selected->Object()));
  ScrollerRoot->ScrollTo({});
  if (selected) selected->OnSelect();
}
