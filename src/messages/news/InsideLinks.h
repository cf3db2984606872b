#pragma once

// Follows a message's link to the deposit, the jackpot, the questions and answers or an activity.

#include "services/activity/ActivityList.h"
#include "services/site/LinkTypes.h"

class InsideLinks : public std::enable_shared_from_this<InsideLinks> {
 public:
  // Loads the list of running activities, by which a link to an ended one is recognised. Without the list
  // such a link is followed like any other. Never fails.
  Task<> LoadActivities();
  bool HasEnded(const QString& activityId) const;
  // Opens what the link leads to. False when nothing was opened. The jackpot and the list of activities close
  // every window first.
  bool Follow(LinkTarget2 target, ActivityType type, QString activityId) const;

 private:
  std::optional<std::vector<ActivityListData>> activities_;
};
