#pragma once

// The side menu's activities: the first few of the lobby's list, and the way to all of them.

#include "messages/sidebar/SidebarSection.h"
#include "services/activity/ActivityList.h"

class UIExpandUnitPromotions : public SidebarListSection {
 public:
  Part<ButtonItem> MoreButton{this, "SidebarMoreButton"};

  // The first six that aren't about referrals; the agent's activity leads if it is among them.
  static std::vector<ActivityListData> Pick(const std::vector<ActivityListData>& activities,
                                            const QString& agentActivityId);
  void UpdateView() override;

 protected:
  void OnCreate() override;
};
