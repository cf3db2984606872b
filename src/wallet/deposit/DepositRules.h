#pragma once

// DepositRules works out which amount a deposit has, which voucher goes with it and what it will bring. The
// page fills in what the server says and shows what follows from it.

#include "core/text/Culture.h"
#include "services/activity/offers/DepositBonuses.h"
#include "services/wallet/DepositChannelModels.h"
#include "wallet/deposit/ReliefRechargeResult.h"
#include "wallet/payment/AmountLimits.h"
#include "wallet/payment/TransferPaySubmitAmountData.h"

class DepositRules {
 public:
  enum class VoucherOffer { Hidden, BelowThreshold, NoneUsable, Open };

  QString ChannelCode;
  AmountLimits Limits;
  std::vector<QuickMoneyListAndDepositPlayers> ChannelAmounts;
  bool TakesTypedAmounts = false;
  std::optional<Decimal> DefaultAmount;
  Ref<ReliefRechargeResult> ReliefResult;
  std::vector<FirstRechargeCashbackConfigData> BonusConfigs;
  Decimal ReferralRate;  // as a fraction of the deposit
  std::optional<Decimal> ReferralLimit;
  Ref<CashVoucherConfigData> CashVoucherConfig;
  std::vector<CashVoucherData> UseCashVoucherDatas;

  // 0 while there is no amount to order.
  Decimal SubmitAmount;
  std::optional<CashVoucherData> SelectCashVoucher;
  // The id of the voucher that the player has chosen himself, empty if he wants none. It holds until he
  // orders.
  std::optional<QString> VoucherChoice;

  // Amounts

  // Reads an amount that the player has typed. Absent if it is no number or below zero.
  static std::optional<Decimal> Read(const QString& typed, const Culture& culture);
  // The channel's quick amounts that the chosen pay account takes.
  std::vector<QuickMoneyListAndDepositPlayers> QuickAmounts() const;
  // Whether the server refuses every amount that it doesn't offer.
  bool HasFixedAmounts() const { return !TakesTypedAmounts && !QuickAmounts().empty(); }
  Decimal StartingAmount() const;
  // The nearest amount that the account takes, or the first quick amount if none is wanted. Of fixed amounts
  // it is the least that covers the wanted one, or else the largest.
  Decimal Settle(const std::optional<Decimal>& wanted) const;

  // Vouchers

  // The vouchers that can still be used, in the order in which they expire.
  std::vector<CashVoucherData> UsableVouchers(SiteTime now) const;
  VoucherOffer OfferOfVouchers(SiteTime now) const;
  // Selects the player's choice while it applies, else the voucher that is selected already, else the first
  // that applies.
  void PickVoucher(SiteTime now);

  // Bonuses; `promised` is what the server says of amounts in this channel.

  Decimal QuickBonus(const Decimal& amount, const std::vector<QuickAmountBonusData>& promised) const;
  TransferPaySubmitAmountData Preview(const std::vector<QuickAmountBonusData>& promised) const;

 private:
  std::optional<CashVoucherDetail> GetCanUseCashVoucher() const;
  Decimal ReliefBonus(const Decimal& amount) const;
};
