#pragma once

// Follows a message's link to the deposit, the jackpot, the questions and answers or an activity.

#include "services/activity/ActivityList.h"
#include "services/site/LinkTypes.h"

class InsideLinks : public std::enable_shared_from_this<InsideLinks> {
 public:
  // Learns which activities are running. Until it has, and if it can't, the router decides. Never fails.
  Task<> LoadActivities();
  bool HasEnded(const QString& activityId) const;
  // False when nothing was opened. The jackpot and the list of activities close every window.
  bool Follow(LinkTarget2 target, ActivityType type, QString activityId) const;

 private:
  std::optional<std::vector<ActivityListData>> activities_;
};
