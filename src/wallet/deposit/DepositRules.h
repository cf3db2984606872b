#pragma once

// Which amount a deposit has, which voucher goes with it and what it will bring. The page fills in what the
// server says and shows what follows from it.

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
  Decimal ReferralRate;  // a fraction
  std::optional<Decimal> ReferralLimit;
  Ref<CashVoucherConfigData> CashVoucherConfig;
  std::vector<CashVoucherData> UseCashVoucherDatas;

  // 0 is no amount.
  Decimal SubmitAmount;
  std::optional<CashVoucherData> SelectCashVoucher;
  // The id of the voucher that the player has chosen himself, empty if he wants none. It holds until he
  // orders.
  std::optional<QString> VoucherChoice;

  // Amounts

  // Absent for what is no number, or below zero.
  static std::optional<Decimal> Read(const QString& typed, const Culture& culture);
  // Those of the channel that the account takes.
  std::vector<QuickMoneyListAndDepositPlayers> QuickAmounts() const;
  // Whether the server refuses every amount that it doesn't offer.
  bool HasFixedAmounts() const { return !TakesTypedAmounts && !QuickAmounts().empty(); }
  Decimal StartingAmount() const;
  // The nearest that the account takes; in place of none, the first quick amount. Of fixed amounts it is the
  // least that covers the wanted one, or else the largest.
  Decimal Settle(const std::optional<Decimal>& wanted) const;

  // Vouchers

  // The one that expires first comes first.
  std::vector<CashVoucherData> UsableVouchers(SiteTime now) const;
  VoucherOffer OfferOfVouchers(SiteTime now) const;
  // The player's choice while it applies, else the one that is selected, else the first that applies.
  void PickVoucher(SiteTime now);

  // Bonuses; `promised` is what the server says of amounts in this channel.

  Decimal QuickBonus(const Decimal& amount, const std::vector<QuickAmountBonusData>& promised) const;
  TransferPaySubmitAmountData Preview(const std::vector<QuickAmountBonusData>& promised) const;

 private:
  std::optional<CashVoucherDetail> GetCanUseCashVoucher() const;
  Decimal ReliefBonus(const Decimal& amount) const;
};
