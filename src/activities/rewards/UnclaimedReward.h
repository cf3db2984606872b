#pragma once

// A reward of the Reward tab: how it reads, and the call that claims it.

#include "kit/rewards/Claim.h"
#include "services/activity/offers/UnclaimedBonuses.h"
#include "services/rewards/ActivityBonus.h"

enum class RewardBonusType { Limited, Normal };

struct UnclaimedReward {
  BonusMessage Message;
  RewardBonusType List = RewardBonusType::Normal;

  // The limited ones first.
  static std::vector<UnclaimedReward> AllOf(const UnReceiveAllBonusRecordResult& lists);
  // "300 Gold coins"
  static QString CoinText(const Decimal& amount);

  QStringList Ids() const;
  bool IsMoney() const;
  // Whether it can have a row on this site.
  bool IsListed() const;

  QString Title() const;
  // Where it goes, such as "Withdrawable"; may be empty.
  QString WalletText() const;
  QString AmountText() const;
  // With where the amount lies, by the answer that paid it.
  ActivityBonusData LinePaidBy(const PaidTerms& answer) const;

  struct Receipt {
    ClaimOutcome Outcome = ClaimOutcome::NotPaid;
    PaidTerms Answer;  // of a payment
  };
  // The player is told of every outcome but a payment; never fails.
  static Task<Receipt> GetReceive(BonusMessage message);
};
