#pragma once

// The points or coins that the player chooses to spend on a goal: 0, a whole number, or MaxValue itself.

#include "bonus_wallet/cards/TurnoverGoal.h"
#include "core/text/Culture.h"

class RedeemAmount {
 public:
  RedeemAmount() = default;
  // Begins with the greatest amount.
  RedeemAmount(AuditBonusType type, const TurnoverGoal& goal, const Decimal& canValue);

  AuditBonusType Type() const { return type_; }
  const TurnoverGoal& Goal() const { return goal_; }
  // The amount that finishes the goal, or all that the player holds if that is less.
  Decimal MaxValue() const { return maxValue_; }
  Decimal AddValue() const { return addValue_; }

  // The way is from 0 at the slider's left end to 1 at its right.
  void Slide(double way);
  double Way() const;
  // Reads the amount from a text. An empty one is 0, and one that is no number leaves the amount as it is.
  void Enter(const QString& text, const Culture& culture);
  // Whether entering the text would give the very amount that it names, and one above 0.
  bool TakesAsTyped(const QString& text, const Culture& culture) const;
  QString InputText() const;

  bool Finishes() const { return goal_.IsFinishedBy(type_, addValue_); }
  // The figure that the goal would have after the spend.
  Decimal Target() const { return goal_.FigureAfter(type_, addValue_); }

 private:
  void Snap(const Decimal& wanted);

  AuditBonusType type_ = AuditBonusType::Bet;
  TurnoverGoal goal_;
  Decimal maxValue_;
  Decimal addValue_;
};
