#include "messages/sidebar/UIExpandUnitPromotions.h"

#include "data/SiteSettingData.h"
#include "data/activity/ActivityData.h"
#include "messages/sidebar/SidebarTips.h"
#include "shell/lobby/LobbyScene.h"

REGISTER_COMPONENT(UIExpandUnitPromotions);

namespace {

constexpr size_t kMostPromotions = 6;

}  // namespace

std::vector<ActivityListData> UIExpandUnitPromotions::Pick(const std::vector<ActivityListData>& activities,
                                                           const QString& agentActivityId) {
  using enum ActivityType;
  std::vector<ActivityListData> picked;
  for (const ActivityListData& activity : activities) {
    if (activity.Type == Recommend || activity.Type == Commission || activity.Type == Recommend_Coin)
      continue;
    picked.insert(activity.ActivityId == agentActivityId ? picked.begin() : picked.end(), activity);
    if (picked.size() == kMostPromotions) break;
  }
  return picked;
}

void UIExpandUnitPromotions::OnCreate() {
  OnTap(MoreButton, [this] {
    OnClickAction();
    LobbyScene::Instance()->OpenActivityWnd();
  });
}

void UIExpandUnitPromotions::UpdateView() {
  const SidebarTips tips = SidebarTips::Now();
  std::vector<Entry> entries;
  for (const ActivityListData& activity : Pick(ActivityData::Instance().LobbyActivityList(),
                                               SiteSettingData::Instance().CustomUniversalAgentActivityId)) {
    entries.push_back({.Key = "SidebarPromotion:" + activity.ActivityId,
                       .Name = activity.ActivityName,
                       .Icon = ActivityService::ArtOf(activity.Type),
                       .HasTip = tips.Has(activity.Type),
                       .Open = [activity] {
                         LobbyScene::Instance()->OpenActivityPage(activity.Type, activity.ActivityId);
                       }});
  }
  ShowEntries(entries);
}
