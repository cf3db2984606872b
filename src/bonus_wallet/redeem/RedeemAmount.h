#pragma once

// How many points or coins can be spent on a goal. An amount is 0, a whole number or MaxValue itself.

#include "bonus_wallet/cards/TurnoverGoal.h"
#include "core/text/Culture.h"

class RedeemAmount {
 public:
  RedeemAmount() = default;
  // Begins with the greatest amount.
  RedeemAmount(AuditBonusType type, const TurnoverGoal& goal, const Decimal& canValue);

  AuditBonusType Type() const { return type_; }
  const TurnoverGoal& Goal() const { return goal_; }
  // What finishes the goal, or all that is held if that is less.
  Decimal MaxValue() const { return maxValue_; }
  Decimal AddValue() const { return addValue_; }

  // The way is from 0 at the slider's left end to 1 at its right.
  void Slide(double way);
  double Way() const;
  // Nothing is 0; what is no number leaves the amount as it is.
  void Enter(const QString& text, const Culture& culture);
  // Whether entering the text would give the very amount that it names, and one above 0.
  bool TakesAsTyped(const QString& text, const Culture& culture) const;
  QString InputText() const;

  bool Finishes() const { return goal_.IsFinishedBy(type_, addValue_); }
  // Where the goal's figure would be after the spend.
  Decimal Target() const { return goal_.FigureAfter(type_, addValue_); }

 private:
  void Snap(const Decimal& wanted);

  AuditBonusType type_ = AuditBonusType::Bet;
  TurnoverGoal goal_;
  Decimal maxValue_;
  Decimal addValue_;
};
