/*
 * Derives the calendar's states, its opening position and the bar's filling from values passed in,
 * without changing them. CorrectedDays works on a copy, and TargetDay expects that corrected list,
 * since it goes by the states alone.
 */
#include "activities/sign_in/SignInRules.h"

#include "ui/text/Money.h"

namespace SignInRules {

bool LacksDeposit(const SignProcessData& process) {
  return process.NeedDepositAmount > process.CurrentDepositAmount;
}

bool LacksBet(const SignProcessData& process) {
  return process.NeedEffectiveAmount > process.VurrentEffectiveAmount;
}

std::vector<SignDayData> CorrectedDays(const SignProcessData& process) {
  using enum SignStatus;
  std::vector<SignDayData> days = process.SignDayList;
  const auto today = std::ranges::find_if(
      days, [&](const SignDayData& day) { return day.Day > 0 && process.CurrentDay == day.Day; });
  // A day already signed or missed is final, whatever the conditions say.
  if (today == days.end() || today->Status == FINISHED_SIGN || today->Status == RE_SIGN) return days;

  if (AreConditionsUnmet(process)) {
    today->Status = Audit;
  } else if (today->Status != CAN_SIGN) {
    // Today becomes the one open day, so others marked open are locked again.
    for (SignDayData& day : days) {
      if (day.Status == CAN_SIGN) day.Status = UN_SIGN;
    }
    today->Status = CAN_SIGN;
  }
  return days;
}

std::optional<size_t> TargetDay(std::span<const SignDayData> days) {
  std::optional<size_t> lastOpen, firstMissed, lastSigned;
  for (size_t index = 0; index < days.size(); ++index) {
    const SignStatus status = days[index].Status;
    if (status == SignStatus::CAN_SIGN) lastOpen = index;
    if (status == SignStatus::RE_SIGN && !firstMissed) firstMissed = index;
    if (status == SignStatus::FINISHED_SIGN) lastSigned = index;
  }
  // An open day comes before a missed one, and that before a signed one. Audit isn't looked for.
  return lastOpen ? lastOpen : firstMissed ? firstMissed : lastSigned;
}

double MilestoneProgress(std::span<const SignDayData> milestones, const Decimal& signedDays) {
  int passed = 0;
  int from = 0;
  for (const SignDayData& next : milestones) {
    // With milestones at 3, 7 and 14 and 5 days signed, one is passed and half the way to 7 is
    // done: (1 + 0.5) / 3 = 0.5.
    if (signedDays < next.Day) {
      const double way = Money::Ratio(signedDays - from, next.Day - from).ToDouble();
      return (passed + std::max(way, 0.0)) / static_cast<double>(milestones.size());
    }
    ++passed;
    from = next.Day;
  }
  return milestones.empty() ? 0 : 1;
}

QString RewardText(const Decimal& amount) {
  return amount > 0 ? Money::Text(amount) : QStringLiteral("???");
}

QString LocalIcon(const QString& iconPath, const QStringList& sprites, int index) {
  const QString name = iconPath.section('/', -1).remove(".png").remove(".webp");
  // filter() matches parts of names, so an empty name would match every sprite.
  const QStringList named = name.isEmpty() ? QStringList() : sprites.filter(name);
  return named.isEmpty() ? sprites.value(std::min<qsizetype>(index, sprites.size() - 1)) : named.front();
}

}  // namespace SignInRules
