#pragma once

// A reward of the Reward tab: how it reads, and the call that claims it.

#include "kit/rewards/Claim.h"
#include "services/activity/offers/UnclaimedBonuses.h"
#include "services/rewards/ActivityBonus.h"

enum class RewardBonusType { Limited, Normal };

struct UnclaimedReward {
  BonusMessage Message;
  RewardBonusType List = RewardBonusType::Normal;

  // The rewards of both lists, the limited ones first.
  static std::vector<UnclaimedReward> AllOf(const UnReceiveAllBonusRecordResult& lists);
  // An amount with the name of the site's coins, such as "300 Gold coins".
  static QString CoinText(const Decimal& amount);

  QStringList Ids() const;
  bool IsMoney() const;
  // Whether the reward can have a row on this site.
  bool IsListed() const;

  QString Title() const;
  // Where the reward goes, such as "Withdrawable"; may be empty.
  QString WalletText() const;
  QString AmountText() const;
  // The reward as a line of the reward popup. The answer that paid it tells where the amount lies.
  ActivityBonusData LinePaidBy(const PaidTerms& answer) const;

  struct Receipt {
    ClaimOutcome Outcome = ClaimOutcome::NotPaid;
    PaidTerms Answer;  // set only after a payment
  };
  // Claims the reward. Tells the player of every outcome but a payment, and never fails.
  static Task<Receipt> GetReceive(BonusMessage message, PaymentProof proof);
};
