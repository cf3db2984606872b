#pragma once

// The turnover that a player still owes, and what a withdrawal costs because of it.

#include "core/json/Json.h"
#include "engine/Clock.h"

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
  Decimal RechargeAmount;
  Decimal RechargeAuditPoint;        // turnover done
  Decimal RechargeAuditPointsTotal;  // turnover needed
  Decimal RelaxingQuota;
  Decimal AdministrativeFee;
  Decimal RemainderEffectiveTransaction;
  Decimal FavorableAmount;
  Decimal FavorableAuditPoint;
  Decimal FavorableAuditPointsTotal;
  Decimal FavorableRemainderEffectiveTransaction;
  Decimal DeductFavorable;
  int64_t CreateTimestamp = 0;

  SiteTime CreateTime() const;

  static constexpr auto Fields() {
    using Self = UnauditedData;
    return std::tuple(
        Field("id", &Self::ID), Field("transactionType", &Self::TransactionType),
        Field("effectiveTransaction", &Self::EffectiveTransaction, NullSkipped),
        Field("rechargeAmount", &Self::RechargeAmount, NullSkipped),
        Field("rechargeAuditPoint", &Self::RechargeAuditPoint, NullSkipped),
        Field("rechargeAuditPointsTotal", &Self::RechargeAuditPointsTotal, NullSkipped),
        Field("relaxingQuota", &Self::RelaxingQuota, NullSkipped),
        Field("administrativeFee", &Self::AdministrativeFee, NullSkipped),
        Field("remainderEffectiveTransaction", &Self::RemainderEffectiveTransaction, NullSkipped),
        Field("favorableAmount", &Self::FavorableAmount, NullSkipped),
        Field("favorableAuditPoint", &Self::FavorableAuditPoint, NullSkipped),
        Field("favorableAuditPointsTotal", &Self::FavorableAuditPointsTotal, NullSkipped),
        Field("favorableRemainderEffectiveTransaction", &Self::FavorableRemainderEffectiveTransaction,
              NullSkipped),
        Field("deductFavorable", &Self::DeductFavorable, NullSkipped),
        Field("createTime", &Self::CreateTimestamp, NullSkipped));
  }
};

struct ImmediateAuditData {
  Decimal DepositEffNeed;  // turnover still needed
  Decimal DepositAdminFee;
  Decimal FavorableEffNeed;
  Decimal FavorableAdminFee;
  Decimal WithdrawBonusCardTotalAmount;
  std::vector<UnauditedData> UnauditedDatas;

  static constexpr auto Fields() {
    using Self = ImmediateAuditData;
    return std::tuple(Field("depositEffNeed", &Self::DepositEffNeed, NullSkipped),
                      Field("depositAdminFee", &Self::DepositAdminFee, NullSkipped),
                      Field("favorableEffNeed", &Self::FavorableEffNeed, NullSkipped),
                      Field("favorableAdminFee", &Self::FavorableAdminFee, NullSkipped),
                      Field("withdrawBonusCardTotalAmount", &Self::WithdrawBonusCardTotalAmount, NullSkipped),
                      Field("recordResultList", &Self::UnauditedDatas));
  }
};

// How much of the bets in one kind of game counts as turnover.
struct ActivityBonusAuditRateData {
  QString ApiTypeId;
  QString ApiTypeName;
  Decimal Rate;
  bool IsRecommend = false;

  static constexpr auto Fields() {
    using Self = ActivityBonusAuditRateData;
    return std::tuple(Field("apiTypeId", &Self::ApiTypeId), Field("apiTypeName", &Self::ApiTypeName),
                      Field("rate", &Self::Rate, NullSkipped),
                      Field("recommend", &Self::IsRecommend, NullSkipped));
  }
};
