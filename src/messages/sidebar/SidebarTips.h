#pragma once

// Tells what waits for the player behind the side menu's entries. Nothing waits for a visitor.

#include <vector>

#include "services/rewards/ActivityType.h"

struct SidebarTips {
  bool Jackpot = false;
  bool Rewards = false;
  int Unread = 0;
  std::vector<ActivityType> Activities;

  static SidebarTips Now();
  bool Any() const { return Jackpot || Rewards || Unread > 0; }
  bool Has(ActivityType type) const;
};
