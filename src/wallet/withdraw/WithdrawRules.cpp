/*
 * Works out from the withdrawal list and the audit what blocks the player, which amounts fit and
 * what an amount costs. Each answer is computed anew from the public members, but Limits is
 * derived once, in the constructor, and doesn't follow a later change to WithdrawData.
 */
#include "wallet/withdraw/WithdrawRules.h"

Decimal WithdrawCosts::GetGetAmount() const {
  // The admin fees and the cards don't depend on the amount, so an empty field would otherwise
  // give a negative sum: with 5 in fees, 0 would become -5.
  if (SubmitAmount.IsZero()) return 0;
  return SubmitAmount - Charge - DepositAdminFee - FavorableAdminFee - BonusCardTotal;
}

// Limits has to read the member WithdrawData, as the parameter is already moved from. This relies
// on the header declaring WithdrawData before Limits.
WithdrawRules::WithdrawRules(WithdrawListData list, ImmediateAuditData audit)
    : WithdrawData(std::move(list)),
      AuditData(std::move(audit)),
      Limits(WithdrawData.WithdrawMin, WithdrawData.WithdrawMax()) {}

WithdrawRules::Block WithdrawRules::WhatBlocks() const {
  // The reasons below only hold while withdrawals are open. While they are closed the server refuses the
  // order.
  if (!WithdrawData.IsOpen) return Block::None;
  // The first reason that holds wins. A player with a withdrawal under review who also has a first
  // deposit to make gets FirstDeposit.
  if (WithdrawData.WithdrawLimitRechargeMin > 0) return Block::FirstDeposit;
  if (WithdrawData.Withdrawing) return Block::UnderReview;
  if (WithdrawData.WithdrawLimit) return Block::NewPlayerLimit;
  const bool owesTurnover = !AuditData.FavorableEffNeed.IsZero() || !AuditData.DepositEffNeed.IsZero();
  return WithdrawData.CompleteAllAuditBeforeWithdraw && owesTurnover ? Block::Turnover : Block::None;
}

bool WithdrawRules::IsAnyAvailable() const {
  const Decimal& available = WithdrawData.PlayerCanWithdrawAmount;
  return available > 0 && available >= Limits.MinMoney;
}

bool WithdrawRules::IsOnlyBalanceEnough() const {
  const Decimal& balance = WithdrawData.PlayerAmount;
  return WhatBlocks() == Block::None && !IsAnyAvailable() && balance > 0 && balance >= Limits.MinMoney;
}

std::vector<Decimal> WithdrawRules::QuickAmounts() const {
  std::vector<Decimal> amounts;
  std::ranges::copy_if(WithdrawData.QuickAmountList, std::back_inserter(amounts),
                       [this](const Decimal& amount) { return amount > 0 && Limits.IsMoneyAlive(amount); });
  return amounts;
}

Decimal WithdrawRules::StartingAmount() const {
  const std::vector<Decimal> amounts = QuickAmounts();
  return amounts.empty() ? Decimal() : amounts.front();
}

Decimal WithdrawRules::Settle(const std::optional<Decimal>& typed) const {
  return !typed || *typed < 0 ? StartingAmount() : Limits.Nearest(*typed);
}

WithdrawCosts WithdrawRules::CostsOf(const Decimal& amount) const {
  // The cap applies before the rounding. With a FeeRate of 2 and a FeeMax of 15, an amount of 1000
  // comes to 20 and is charged 15, while 500 is charged 10.
  return {.SubmitAmount = amount,
          .Charge = std::min(amount * WithdrawData.FeeRate / 100, WithdrawData.FeeMax).Round(2),
          .DepositAdminFee = AuditData.DepositAdminFee.Round(2),
          .FavorableAdminFee = AuditData.FavorableAdminFee.Round(2),
          .BonusCardTotal = AuditData.WithdrawBonusCardTotalAmount.Round(2)};
}
