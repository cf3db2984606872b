/*
 * Keeps a chosen amount between 0 and a ceiling fixed at construction: slider and typed text both
 * pass through Snap, and Way and InputText turn the result back into a slider position and a text.
 */
#include "bonus_wallet/redeem/RedeemAmount.h"

#include "ui/text/Money.h"
#include "ui/text/PatternExtensions.h"

// The held amount is cut, not rounded up, so with a need of 80 and 50.259 held the ceiling is
// 50.25.
RedeemAmount::RedeemAmount(AuditBonusType type, const TurnoverGoal& goal, const Decimal& canValue)
    : type_(type),
      goal_(goal),
      maxValue_(std::max(Decimal(), std::min(goal.Need(type), canValue.Truncate(2))).Trimmed()),
      addValue_(maxValue_) {}

void RedeemAmount::Slide(double way) {
  Snap(maxValue_ * PatternExtensions::ToDecimal(std::clamp(way, 0.0, 1.0)).Round(9));
}

double RedeemAmount::Way() const {
  return Money::Ratio(addValue_, maxValue_).ToDouble();
}

void RedeemAmount::Enter(const QString& text, const Culture& culture) {
  if (text.isEmpty()) return Snap(0);
  if (const std::optional<Decimal> typed = culture.Parse(text)) Snap(*typed);
}

bool RedeemAmount::TakesAsTyped(const QString& text, const Culture& culture) const {
  RedeemAmount entered = *this;
  entered.Enter(text, culture);
  return entered.addValue_ > 0 && entered.addValue_ == culture.Parse(text);
}

QString RedeemAmount::InputText() const {
  return addValue_ > 0 || maxValue_.IsZero() ? Money::Figure(addValue_) : QString();
}

// With a ceiling of 12.6, 12.2 becomes 12, while 12.55 rounds to 13 and is brought back to 12.6.
// Under a ceiling below 0.5, rounding would turn every choice into 0, so anything positive takes
// the whole ceiling.
void RedeemAmount::Snap(const Decimal& wanted) {
  if (wanted <= 0) {
    addValue_ = 0;
  } else if (wanted >= maxValue_ || maxValue_ < 0.5_m) {
    addValue_ = maxValue_;
  } else {
    addValue_ = std::min(wanted.Round(), maxValue_);
  }
}
