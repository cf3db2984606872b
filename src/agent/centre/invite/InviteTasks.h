#pragma once

// What an invited friend has to do, and what that brings the player, in the words of the way the site pays.

#include "services/activity/referral/Referrals.h"

struct InviteTasks {
  struct Step {
    QString Art;
    QString Tip;
    // What the step brings. Empty for a step that isn't paid by itself.
    QString Bonus;
  };

  explicit InviteTasks(const RecommendDetailData& terms);

  std::vector<Step> Steps;
  // The text of the bonus for all steps together. Empty where each step is paid by itself.
  QString CombinedBonus;
  // The numbered conditions under which a friend is valid.
  QString ValidFriend;
};
