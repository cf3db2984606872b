#pragma once

// WithdrawRules tells what a player may withdraw, what that costs him, and what holds him back.

#include "services/wallet/WithdrawAuditModels.h"
#include "services/wallet/WithdrawModels.h"
#include "wallet/payment/AmountLimits.h"

// Each cost is rounded by itself, as the platform books it.
struct WithdrawCosts {
  Decimal SubmitAmount;
  Decimal Charge;
  Decimal DepositAdminFee;
  Decimal FavorableAdminFee;
  Decimal BonusCardTotal;

  // What the player receives. Below zero when the amount doesn't cover the costs.
  Decimal GetGetAmount() const;
};

class WithdrawRules {
 public:
  enum class Block { None, FirstDeposit, UnderReview, NewPlayerLimit, Turnover };

  WithdrawRules() = default;
  WithdrawRules(WithdrawListData list, ImmediateAuditData audit);

  WithdrawListData WithdrawData;
  ImmediateAuditData AuditData;
  AmountLimits Limits;

  Block WhatBlocks() const;
  // What the player can withdraw, as the page shows it. The figure is cut to two places, because an amount
  // that was rounded up would be refused.
  QString WithdrawableText() const { return Money::Text(WithdrawData.PlayerCanWithdrawAmount.Truncate(2)); }
  // Whether the player can withdraw enough for any withdrawal at all.
  bool IsAnyAvailable() const;
  // Whether the player can withdraw too little for any withdrawal, though his balance would be enough and
  // nothing blocks him.
  bool IsOnlyBalanceEnough() const;
  // Whether the site caps what the player can take out, as some do until his first deposit.
  bool IsCapped(bool hasRecharge) const { return WithdrawData.MaxBalance > 0 && !hasRecharge; }

  // The site's quick amounts that are within the limits.
  std::vector<Decimal> QuickAmounts() const;
  // The first quick amount, else 0.
  Decimal StartingAmount() const;
  // What stands in the field once it is left: the nearest amount within the limits, or the starting one.
  Decimal Settle(const std::optional<Decimal>& typed) const;

  WithdrawCosts CostsOf(const Decimal& amount) const;
};
