/*
 * Works out the state of the bonus and the texts that go with it from the server's details, the
 * site's audit model and the time. The functions keep no state, so the window can ask again
 * whenever the time or the data has changed. The audit model decides both which state is shown and
 * which text is taken, so the same model must go to each call for one drawing.
 */
#include "activities/seven_days/SevenDayRules.h"

#include "ui/UIComponent.h"
#include "ui/text/CountDown.h"
#include "ui/text/Money.h"

namespace SevenDayRules {

using enum WithdrawAuditModel;

namespace {

// The bonus of the example in the terms.
constexpr int kExampleBonus = 50;

// Cuts the fraction and doesn't round: 99.9 gives 99.
QString Whole(const Decimal& value) {
  return Money::Figure(value.Truncate(0));
}

// The second line of all terms tells the bonus and its ceiling. Without a ceiling it tells the rate.
QString WithoutCeiling(const QString& terms, const QString& hours, const Decimal& rate) {
  // Replaces the line by its position, so a translation must keep the offer on its second line. A
  // text of one line is left as it is.
  QStringList lines = terms.split('\n');
  if (lines.size() > 1)
    lines[1] = TextOf("SevenDayDepositWithoutMost", {{"Hours", hours}, {"Bonus", Whole(rate)}});
  return lines.join('\n');
}

}  // namespace

SevenDayBonusApplyStatus StatusOf(const SevenDayBonusDetailData& bonus, WithdrawAuditModel model,
                                  SiteTime now) {
  using enum SevenDayBonusApplyStatus;
  // The server's state may date from before the opening time. The check for a time above zero
  // keeps a missing time from counting as long past.
  if (bonus.ApplyStatus == NotComeTime && bonus.CanApplyTimeTicks > 0 && bonus.CanApplyTime() <= now)
    return ApplyActivity;
  const auto bets = bonus.ProgressData;
  // Reaching the need is enough: 500 of 500 counts as earned. Under FREEZE_AND_BONUS_AUDIT the
  // bets don't decide it here, and the server's state stands.
  if (bonus.ApplyStatus == ApplySuccessful && model != FREEZE_AND_BONUS_AUDIT && bets &&
      bets->EffectiveNow >= bets->EffectiveNeed)
    return EarnRewards;
  return bonus.ApplyStatus;
}

QString Terms(const ActivityDetailData& detail, WithdrawAuditModel model) {
  const auto bonus = detail.SevenDayBonusDetailData;
  if (!bonus || !bonus->ConfigDatas) return {};
  const QString sign = Money::Sign();
  const QString days = QString::number(bonus->UnlockDays);
  // Seven days give 168 hours. The wider type is taken before the product, so that can't overflow
  // an int.
  const QString hours = Money::Figure(int64_t{bonus->FinishDays} * 24);
  const QString most = Whole(bonus->ConfigDatas->MaxBonus);
  // Applied to the finished text in both branches. Without it, an activity with no ceiling would
  // promise a bonus of at most 0.
  const auto withTrueOffer = [&](const QString& terms) {
    return bonus->ConfigDatas->MaxBonus > 0 ? terms : WithoutCeiling(terms, hours, bonus->ConfigDatas->Bonus);
  };
  // The example's total uses the same whole audit that the text shows: an audit of 3.7 is shown as
  // 3, and the total is 3 times 50, which is 150.
  if (model != DEPOSIT_AND_BONUS_AUDIT && model != FREEZE_AND_BONUS_AUDIT) {
    const QString terms = withTrueOffer(TextOf(
        "ExtraBonusDepositDetail", {{"unlockDays", days},
                                    {"Bonus", Whole(bonus->ConfigDatas->Bonus)},
                                    {"Currency1", sign},
                                    {"Money", most},
                                    {"finishDays", hours},
                                    {"audit1", Whole(detail.Audit)},
                                    {"Currency2", sign},
                                    {"Currency3", sign},
                                    {"TotalBet", Money::Figure(detail.Audit.Truncate(0) * kExampleBonus)}}));
    // Without turnover only the first two lines hold: the others are about bets.
    return detail.Audit > 0 ? terms : terms.section('\n', 0, 1);
  }

  // For this model the send way picks the text, and None has no text of its own.
  if (model == FREEZE_AND_BONUS_AUDIT && detail.BonusSendWay == ActivityBonusSendWayEnum::None) return {};
  const QString key = model == DEPOSIT_AND_BONUS_AUDIT ? "ExtraBonusDepositDetailDABA"
                      : detail.BonusSendWay == ActivityBonusSendWayEnum::Freeze
                          ? "ExtraBonusDepositDetailFABAFreeze"
                          : "ExtraBonusDepositDetailFABAWithdraw";
  const QString terms = withTrueOffer(TextOf(
      key, {{"UnlockDays", days}, {"Currency", sign}, {"MaxBonus", most}, {"DepositTimeHours", hours}}));
  // The notes are about turnover, so they are left out if there is none. Their key is the main key
  // with a suffix, so each of the three keys needs its matching entry.
  if (detail.Audit <= 0) return terms;
  const QString audit = Money::Figure(detail.Audit);
  return terms + "\n\n" +
         TextOf(key + "SpecialNotes",
                {{"Currency1", sign}, {"Currency2", sign}, {"Audit1", audit}, {"Audit2", audit}});
}

QString EarnedText(const Decimal& amount, ActivityBonusSendWayEnum sendWay, WithdrawAuditModel model) {
  if (model != FREEZE_AND_BONUS_AUDIT)
    return TextOf("ExtraBonusDepositAwardNote",
                  {{"Currency", Money::Sign()}, {"Money", Money::Figure(amount)}});
  // Mirrors Terms: no send way under the freezing model means no text.
  if (sendWay == ActivityBonusSendWayEnum::None) return {};
  return TextOf(sendWay == ActivityBonusSendWayEnum::Freeze ? "ExtraBonusDepositGetTipFreezeBonus"
                                                            : "ExtraBonusDepositGetTipBonus");
}

QString TimeLeft(std::chrono::seconds left) {
  return CountDown::Format(left).replace(':', " : ");
}

}  // namespace SevenDayRules
