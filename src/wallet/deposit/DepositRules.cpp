/*
 * Derives a deposit's amount, voucher and bonuses from the fields that the page fills in.
 * Everything is computed anew on each call, so a changed field needs no reset elsewhere. Only
 * PickVoucher writes, and it judges by SubmitAmount; set the amount first, then pick the voucher,
 * then ask for the Preview, which takes SelectCashVoucher as it stands.
 */
#include "wallet/deposit/DepositRules.h"

namespace {

template <class Entry, class Test>
std::optional<Entry> FirstThat(const std::vector<Entry>& entries, Test fits) {
  const auto found = std::ranges::find_if(entries, fits);
  return found == entries.end() ? std::nullopt : std::optional(*found);
}

// The highest tier that the amount reaches. Of equal tiers it is the first.
template <class Tier>
std::optional<Tier> HighestReached(const std::vector<Tier>& tiers, Decimal Tier::* needed,
                                   const Decimal& amount) {
  std::optional<Tier> highest;
  for (const Tier& tier : tiers) {
    // The tiers may come in any order: for 500 among 100, 1000 and 300, it takes 100, passes over
    // 1000 and moves on to 300. The strict comparison keeps the first of equals.
    if (tier.*needed <= amount && (!highest || tier.*needed > (*highest).*needed)) highest = tier;
  }
  return highest;
}

}  // namespace

std::optional<Decimal> DepositRules::Read(const QString& typed, const Culture& culture) {
  const std::optional<Decimal> amount = culture.Parse(typed);
  return amount && *amount >= 0 ? amount : std::nullopt;
}

std::vector<QuickMoneyListAndDepositPlayers> DepositRules::QuickAmounts() const {
  // Works on a copy, so that amounts dropped under one account's limits are back when Limits
  // change.
  auto amounts = ChannelAmounts;
  std::erase_if(amounts, [this](const auto& quick) { return !Limits.IsMoneyAlive(quick.Amount); });
  return amounts;
}

Decimal DepositRules::StartingAmount() const {
  // Without quick amounts the start is the minimum, raised to 0 because MinMoney is negative where
  // no minimum is set.
  return QuickAmounts().empty() ? std::max(Limits.MinMoney, Decimal()) : Settle(DefaultAmount);
}

Decimal DepositRules::Settle(const std::optional<Decimal>& wanted) const {
  const auto amounts = QuickAmounts();
  if (!wanted) return amounts.empty() ? Decimal() : amounts.front().Amount;
  // Limits without a minimum would let a negative amount through, hence the floor of 0.
  if (!HasFixedAmounts()) return std::max(Limits.Nearest(*wanted), Decimal());
  // Fixed amounts imply that the list isn't empty, which max needs. Of 100, 500 and 1000, a wanted
  // 300 starts at 1000 and comes down to 500; a wanted 2000 is covered by none and stays at 1000.
  Decimal settled = std::ranges::max(amounts, {}, &QuickMoneyListAndDepositPlayers::Amount).Amount;
  for (const auto& offered : amounts) {
    if (offered.Amount >= *wanted) settled = std::min(settled, offered.Amount);
  }
  return settled;
}

std::vector<CashVoucherData> DepositRules::UsableVouchers(SiteTime now) const {
  auto vouchers = UseCashVoucherDatas;
  std::erase_if(vouchers, [now](const CashVoucherData& voucher) {
    // A voucher that expires at this very moment no longer counts.
    return voucher.UseStatus != UseCashVoucherStatus::NOT_USE || voucher.ExpireTime() <= now;
  });
  std::ranges::stable_sort(vouchers, {}, &CashVoucherData::ExpireTime);
  return vouchers;
}

DepositRules::VoucherOffer DepositRules::OfferOfVouchers(SiteTime now) const {
  if (!CashVoucherConfig || !CashVoucherConfig->IsActive) return VoucherOffer::Hidden;
  const Decimal& threshold = CashVoucherConfig->RechargeLimit;
  if (SubmitAmount < threshold) return VoucherOffer::BelowThreshold;
  // A threshold of 0 lets an amount of 0 get this far, so the amount is tested on its own. A
  // negative threshold never opens the offer.
  const bool isOpen = threshold >= 0 && SubmitAmount > 0 && !UsableVouchers(now).empty();
  return isOpen ? VoucherOffer::Open : VoucherOffer::NoneUsable;
}

void DepositRules::PickVoucher(SiteTime now) {
  // VoucherChoice has three states: absent means no choice yet, an empty id means no voucher is
  // wanted, and any other id is the chosen voucher. It is left untouched here, so a choice that
  // doesn't apply at one amount returns at another.
  const bool hasDeclined = VoucherChoice && VoucherChoice->isEmpty();
  if (hasDeclined || OfferOfVouchers(now) != VoucherOffer::Open) return SelectCashVoucher.reset();
  const auto usable = UsableVouchers(now);
  const QString wanted = VoucherChoice.value_or(SelectCashVoucher ? SelectCashVoucher->Id : QString());
  const auto isWanted = [&](const auto& each) { return each.Id == wanted; };
  // front() is evaluated even when the wanted voucher is found. The list can't be empty, as the
  // offer is Open for the same `now`.
  SelectCashVoucher = FirstThat(usable, isWanted).value_or(usable.front());
}

Decimal DepositRules::QuickBonus(const Decimal& amount,
                                 const std::vector<QuickAmountBonusData>& promised) const {
  // A relief rate replaces the promised bonuses, as it does in Preview, so the tag and the summary
  // agree on that.
  if (ReliefResult) return ReliefBonus(amount);
  const auto entry = FirstThat(promised, [&](const auto& each) { return each.Amount == amount; });
  return entry ? entry->ShownBonus() : Decimal();
}

TransferPaySubmitAmountData DepositRules::Preview(const std::vector<QuickAmountBonusData>& promised) const {
  TransferPaySubmitAmountData preview;
  preview.SubmitAmount = SubmitAmount;
  // Without an amount all the other fields keep their defaults.
  if (SubmitAmount.IsZero()) return preview;
  if (SelectCashVoucher) preview.CashVoucherBonusMoney = SelectCashVoucher->BonusOn(SubmitAmount);
  preview.ResultCashVoucher = GetCanUseCashVoucher();

  preview.ReferralBonus = std::max(ReferralRate, Decimal());
  const Decimal referral = SubmitAmount * preview.ReferralBonus;
  // Without a limit the bonus is compared with itself and stays whole. 1000 at a rate of 0.02
  // gives 20, which a limit of 15 cuts to 15.
  preview.ResultReferralBonus = std::min(referral, ReferralLimit.value_or(referral));

  // Relief excludes the rebate, the activity and the cashback, but the voucher and referral
  // bonuses worked out above remain.
  if (ReliefResult) {
    preview.ResultBonus = ReliefBonus(SubmitAmount);
    return preview;
  }
  preview.PerRebateData = FirstThat(promised, [this](const auto& each) {
    return each.Amount == SubmitAmount && each.PerRebateBonusAmount > 0;
  });
  // Searched apart from the rebate, since one entry may carry both or each may have its own.
  const auto activity = FirstThat(promised, [this](const auto& each) {
    return each.Amount == SubmitAmount && each.ActivityType != ActivityType::Per_Recharge_Rebate;
  });
  // The server counts the rebate into the activity's bonus. It is taken out here, as it has a line of its
  // own.
  const Decimal rebate = preview.PerRebateData ? preview.PerRebateData->PerRebateBonusAmount : Decimal();
  // A bonus of 50 with a rebate of 20 leaves 30; a rebate above the bonus leaves 0.
  if (activity) preview.ResultBonus = std::max(activity->BonusAmount - rebate, Decimal());
  // The cashback isn't added to the activity's bonus; the larger of the two counts.
  if (const auto cashback =
          HighestReached(BonusConfigs, &FirstRechargeCashbackConfigData::Recharge, SubmitAmount))
    preview.ResultBonus = std::max(preview.ResultBonus, cashback->Bonus);
  return preview;
}

std::optional<CashVoucherDetail> DepositRules::GetCanUseCashVoucher() const {
  const auto& config = CashVoucherConfig;
  if (!config || !config->IsActive || !config->CurrentCashVoucher || !config->Channels.contains(ChannelCode))
    return std::nullopt;
  return HighestReached(config->CurrentCashVoucher->Details, &CashVoucherDetail::RechargeAmount,
                        SubmitAmount);
}

// ReliefResult must be set; both callers test it first. A channel outside the relief gets 0, and
// 500 at 10 percent gives 50.
Decimal DepositRules::ReliefBonus(const Decimal& amount) const {
  return amount * ReliefResult->PercentFor(ChannelCode) / 100;
}
