#pragma once

// Works out what the sign-in popup shows from the progress that the server gives.

#include <span>

#include "services/activity/sign_in/SignIn.h"

namespace SignInRules {

// The bar has no room for more.
inline constexpr size_t kMostMilestones = 5;

bool LacksDeposit(const SignProcessData& process);
bool LacksBet(const SignProcessData& process);
inline bool AreConditionsUnmet(const SignProcessData& process) {
  return LacksDeposit(process) || LacksBet(process);
}

// The days of the calendar. Today's state follows from whether its conditions are met.
std::vector<SignDayData> CorrectedDays(const SignProcessData& process);
// The index of the day that the calendar opens on.
std::optional<size_t> TargetDay(std::span<const SignDayData> days);

// How much of the bar is filled, from 0 to 1. The milestones stand evenly along it, the last at its end.
double MilestoneProgress(std::span<const SignDayData> milestones, const Decimal& signedDays);

// "???" keeps a reward of 0 a surprise.
QString RewardText(const Decimal& amount);
// The built-in picture with the name of the path's file, else the one at the index, else the last.
QString LocalIcon(const QString& iconPath, const QStringList& sprites, int index);

}  // namespace SignInRules
