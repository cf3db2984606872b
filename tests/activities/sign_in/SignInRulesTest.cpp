/*
 * Checks the rules of the sign-in calendar as plain functions over tables of cases, without a
 * window. SignDays turns a string of letters into days, and corrected days are turned back into
 * letters, so a failure reads like its case.
 */
#include "activities/sign_in/SignInRules.h"

#include <gtest/gtest.h>

namespace {

// A letter for each state of a day: locked, signed, missed, open, and held up by its conditions.
const QString kSignLetters = "lsmoh";

// A letter's place in kSignLetters is cast to SignStatus, so the letters must keep the order of
// that enum.
std::vector<SignDayData> SignDays(const QString& letters) {
  std::vector<SignDayData> days;
  for (const QChar letter : letters)
    days.push_back({.Day = static_cast<int>(days.size()) + 1,
                    .Status = static_cast<SignStatus>(kSignLetters.indexOf(letter))});
  return days;
}

}  // namespace

// While the amount is one short, 99 of 100, a locked or open today is held up. Once it is met,
// "oll" on day 2 becomes "lol". A signed or missed today stays, and a day outside the list, 0 or
// 9, changes nothing.
TEST(SignInRules, TodayFollowsTheConditions) {
  const struct {
    const char* Sent;
    int Today;
    bool IsMet;
    const char* Shown;
  } cases[] = {{"sol", 2, false, "shl"}, {"sll", 2, false, "shl"}, {"oll", 2, true, "lol"},
               {"ool", 2, true, "ool"},  {"osl", 2, false, "osl"}, {"oml", 2, true, "oml"},
               {"oll", 0, false, "oll"}, {"oll", 9, true, "oll"}};
  for (const auto& each : cases) {
    SignProcessData process;
    process.SignDayList = SignDays(each.Sent);
    process.CurrentDay = each.Today;
    process.NeedEffectiveAmount = 100;
    process.VurrentEffectiveAmount = each.IsMet ? 100 : 99;
    QString shown;
    for (const SignDayData& day : SignInRules::CorrectedDays(process))
      shown += kSignLetters[static_cast<int>(day.Status)];
    EXPECT_EQ(shown.toStdString(), each.Shown) << each.Sent << each.Today;
  }
}

// Targets count from zero: in these cases the last open day wins, then the first missed one, then
// the last signed one.
TEST(SignInRules, TheCalendarOpensOnWhatCanBeDone) {
  const std::pair<const char*, std::optional<size_t>> cases[] = {
      {"moosl", 2}, {"smmsl", 1}, {"sslll", 1}, {"lllll", std::nullopt}};
  for (const auto& [days, target] : cases) EXPECT_EQ(SignInRules::TargetDay(SignDays(days)), target) << days;
}

TEST(SignInRules, TheBarRunsFromMilestoneToMilestone) {
  const std::vector<SignDayData> milestones{{.Day = 2}, {.Day = 6}, {.Day = 7}, {.Day = 30}};
  // Four milestones make four equal parts: 4 days lie halfway from 2 to 6, so 0.25 + 0.125 =
  // 0.375.
  const std::pair<int, double> cases[] = {{0, 0},    {1, 0.125}, {2, 0.25}, {4, 0.375},
                                          {7, 0.75}, {30, 1},    {31, 1}};
  for (const auto& [days, filled] : cases)
    EXPECT_DOUBLE_EQ(SignInRules::MilestoneProgress(milestones, days), filled) << days;
}

TEST(SignInRules, ABuiltInIconGoesByNameThenByPlace) {
  const QStringList sprites{"coin", "gift_02", "chest"};
  EXPECT_EQ(SignInRules::LocalIcon("/a/b/gift_02.webp", sprites, 0), "gift_02");
  EXPECT_EQ(SignInRules::LocalIcon("/a/b/other.png", sprites, 0), "coin");
  EXPECT_EQ(SignInRules::LocalIcon("", sprites, 20), "chest");
}
