/*
 * Records of the audit that stands before a withdrawal. GetImmediateAuditResultAsync delivers an
 * ImmediateAuditData, whose totals cover the player as a whole and whose UnauditedDatas break them
 * down by deposit or bonus. ActivityBonusAuditRateData comes from a separate call and says how far
 * each kind of game counts. The sums arrive ready-made from the server; the only value derived
 * here is the creation time.
 */
#pragma once

// The turnover that a player still owes, and what a withdrawal costs because of it.

#include "core/json/Json.h"
#include "engine/Clock.h"

// All has no text of its own in the table below; it is the value that a record starts with until a
// kind is read.
enum class TransactionType { All, Deposit, Favorable };
template <>
inline constexpr auto EnumTexts<TransactionType> = std::to_array<EnumText<TransactionType>>({
    {TransactionType::All},
    {TransactionType::Deposit, "deposit"},
    {TransactionType::Favorable, "favorable"},
});

// A deposit or a bonus ("favorable") that is still under audit.
struct UnauditedData {
  QString ID;
  ::TransactionType TransactionType = ::TransactionType::All;
  Decimal EffectiveTransaction;
  // This group describes the deposit side of the record; the Favorable members repeat the same
  // pattern for the bonus side.
  Decimal RechargeAmount;
  Decimal RechargeAuditPoint;        // turnover done
  Decimal RechargeAuditPointsTotal;  // turnover needed
  Decimal RelaxingQuota;
  Decimal AdministrativeFee;
  // Sent by the server as its own figure and not computed from the two audit points above, so the
  // three needn't be kept in step here.
  Decimal RemainderEffectiveTransaction;
  Decimal FavorableAmount;
  Decimal FavorableAuditPoint;
  Decimal FavorableAuditPointsTotal;
  Decimal FavorableRemainderEffectiveTransaction;
  Decimal DeductFavorable;
  // Kept as the raw number under the key createTime; CreateTime() converts it at each call, so no
  // second copy can get out of date.
  int64_t CreateTimestamp = 0;

  SiteTime CreateTime() const;

  static constexpr auto Fields() {
    using Self = UnauditedData;
    return NumbersSkipNull(
        Field("id", &Self::ID), Field("transactionType", &Self::TransactionType),
        Field("effectiveTransaction", &Self::EffectiveTransaction),
        Field("rechargeAmount", &Self::RechargeAmount),
        Field("rechargeAuditPoint", &Self::RechargeAuditPoint),
        Field("rechargeAuditPointsTotal", &Self::RechargeAuditPointsTotal),
        Field("relaxingQuota", &Self::RelaxingQuota), Field("administrativeFee", &Self::AdministrativeFee),
        Field("remainderEffectiveTransaction", &Self::RemainderEffectiveTransaction),
        Field("favorableAmount", &Self::FavorableAmount),
        Field("favorableAuditPoint", &Self::FavorableAuditPoint),
        Field("favorableAuditPointsTotal", &Self::FavorableAuditPointsTotal),
        Field("favorableRemainderEffectiveTransaction", &Self::FavorableRemainderEffectiveTransaction),
        Field("deductFavorable", &Self::DeductFavorable), Field("createTime", &Self::CreateTimestamp));
  }
};

// A default-made record has to keep meaning that nothing is owed, since
// GetImmediateAuditResultAsync puts one in place of missing data. A new member therefore needs an
// initial value that fits this.
struct ImmediateAuditData {
  Decimal DepositEffNeed;  // turnover still needed
  Decimal DepositAdminFee;
  Decimal FavorableEffNeed;
  Decimal FavorableAdminFee;
  Decimal WithdrawBonusCardTotalAmount;
  // Arrives under recordResultList, a key that doesn't resemble the member's name. Empty when
  // nothing is under audit.
  std::vector<UnauditedData> UnauditedDatas;

  static constexpr auto Fields() {
    using Self = ImmediateAuditData;
    return NumbersSkipNull(Field("depositEffNeed", &Self::DepositEffNeed),
                           Field("depositAdminFee", &Self::DepositAdminFee),
                           Field("favorableEffNeed", &Self::FavorableEffNeed),
                           Field("favorableAdminFee", &Self::FavorableAdminFee),
                           Field("withdrawBonusCardTotalAmount", &Self::WithdrawBonusCardTotalAmount),
                           Field("recordResultList", &Self::UnauditedDatas));
  }
};

// How much of the bets in one kind of game counts as turnover.
struct ActivityBonusAuditRateData {
  QString ApiTypeId;
  QString ApiTypeName;
  Decimal Rate;
  // Read from the key recommend, without the prefix.
  bool IsRecommend = false;

  static constexpr auto Fields() {
    using Self = ActivityBonusAuditRateData;
    return NumbersSkipNull(Field("apiTypeId", &Self::ApiTypeId), Field("apiTypeName", &Self::ApiTypeName),
                           Field("rate", &Self::Rate), Field("recommend", &Self::IsRecommend));
  }
};
