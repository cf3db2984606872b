#pragma once

// What a player may withdraw, what that costs him, and what holds him back.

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

  // What arrives. Below zero when the amount doesn't cover the costs.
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
  // For the page: cut, as what is rounded up would be refused.
  QString WithdrawableText() const { return Money::Text(WithdrawData.PlayerCanWithdrawAmount.Truncate(2)); }
  // Whether the player has as much to withdraw.
  bool IsAvailable(const Decimal& amount) const { return amount <= WithdrawData.PlayerCanWithdrawAmount; }
  // Whether he has enough for any withdrawal.
  bool IsAnyAvailable() const;
  // Whether he hasn't, though his balance would do and nothing blocks him.
  bool IsOnlyBalanceEnough() const;
  // Until his first deposit a player can take out only so much.
  bool IsCapped(bool hasRecharge) const { return WithdrawData.MaxBalance > 0 && !hasRecharge; }

  // Those within the limits.
  std::vector<Decimal> QuickAmounts() const;
  // The first quick amount, else 0.
  Decimal StartingAmount() const;
  // What stands in the field once it is left: the nearest amount within the limits, or the starting one.
  Decimal Settle(const std::optional<Decimal>& typed) const;

  WithdrawCosts CostsOf(const Decimal& amount) const;
};
