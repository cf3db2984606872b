#pragma once

// What an invited friend has to do, and what that brings the player, in the words of the way the site pays.

#include "services/activity/referral/Referrals.h"

struct InviteTasks {
  struct Step {
    QString Art;
    QString Tip;
    // Empty for a step that isn't paid by itself.
    QString Bonus;
  };

  explicit InviteTasks(const RecommendDetailData& terms);

  std::vector<Step> Steps;
  // Where one bonus pays for all steps.
  QString CombinedBonus;
  // The numbered conditions under which a friend is valid.
  QString ValidFriend;
};
