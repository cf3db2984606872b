/*
 * Builds a second row of shortcuts from the unread count and the activities that the stores
 * already hold. CreateLocalData makes the list, and RefreshData puts it on pooled units; it runs
 * whenever the unread total changes or the home page calls it, and rebuilds the whole row each
 * time.
 */
#include "lobby/home/LobbyQuickBar2.h"

#include "data/DataOrToast.h"
#include "data/activity/ActivityData.h"
#include "data/news/NewsCenterData.h"
#include "services/news/NewsCenterService.h"
#include "shell/lobby/LobbyScene.h"

namespace {

constexpr size_t kMostShortcuts = 4;

void OpenNewsCenter() {
  if (LobbyScene::PassesLoginGate(OpenNewsCenter)) LobbyScene::Instance()->OpenNewsCenterWnd();
}

}  // namespace

REGISTER_COMPONENT(LobbyQuickBar2ButtonUnit);
REGISTER_COMPONENT(LobbyQuickBar2);

void LobbyQuickBar2ButtonUnit::OnCreate() {
  OnTap(SelfButton, [this] {
    // Runs a copy, because a refresh during the action would replace onClickAction_.
    if (const Action action = onClickAction_) action();
  });
}

void LobbyQuickBar2ButtonUnit::SetData(const LobbyQuickBar2ButtonUnitData& data) {
  art_.Set(data.Art);
  NameText->SetText(data.Name);
  unread_.Set(data.Unread);
  onClickAction_ = data.OnClickAction;
}

void LobbyQuickBar2::OnCreate() {
  Listen(NewsCenterData::Instance().OnUpdateTotalUnreadNum, [this] { RefreshData(); });
}

void LobbyQuickBar2::RefreshData() {
  const auto shortcuts = CreateLocalData();
  Units.Resize(std::min(shortcuts.size(), kMostUnitsInARow), *UnitTemplate, UnitRoot.Get());
  for (size_t i = 0; i < Units.Count(); ++i) Units[i].SetData(shortcuts[i]);
}

std::vector<LobbyQuickBar2ButtonUnitData> LobbyQuickBar2::CreateLocalData() {
  std::vector<LobbyQuickBar2ButtonUnitData> shortcuts = {
      {"bell", TextOf("SidebarNewsCenter"), NewsCenterData::Instance().TotalUnreadNum(), OpenNewsCenter}};
  for (const ActivityListData& activity : ActivityData::Instance().LobbyActivityList()) {
    // The news centre takes one of the four places, so at most three activities follow. From VIP,
    // A, B, A, C, D the row becomes news centre, A, B, C.
    if (shortcuts.size() == kMostShortcuts) break;
    // These kinds are left to the first bar, whose built-in buttons lead to them, even while that
    // bar doesn't show them.
    const bool isInFirstBar = activity.Type == ActivityType::VIP || activity.Type == ActivityType::Wheel ||
                              ActivityData::IsProxyActivityId(activity.ActivityId);
    if (isInFirstBar ||
        std::ranges::count(shortcuts, activity.ActivityName, &LobbyQuickBar2ButtonUnitData::Name))
      continue;
    shortcuts.push_back({ActivityService::ArtOf(activity.Type), activity.ActivityName, 0, [activity] {
                           LobbyScene::Instance()->OpenActivityPage(activity.Type, activity.ActivityId);
                         }});
  }
  return shortcuts;
}

Task<std::optional<std::vector<NewsCenterUnitData>>> LobbyQuickBar2::GetNewCenterDetails() {
  co_return co_await DataOrToast("the news categories", NewsCenterService::GetNewCenterData());
}
