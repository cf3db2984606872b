/*
 * Holds a voucher as the server describes it and ties its JSON keys to members through Fields().
 * Two methods turn the raw values into an expiry time and a bonus. Each of the three enums has a
 * table of texts and a fallback, and that fallback equals the default of the member that uses the
 * enum.
 */
#pragma once

// A voucher that adds a bonus to one deposit.

#include "core/json/Json.h"
#include "engine/Clock.h"

enum class GiveAwayType { FIXED, RATE };
template <>
inline constexpr auto EnumTexts<GiveAwayType> = std::to_array<EnumText<GiveAwayType>>({
    {GiveAwayType::FIXED},
    {GiveAwayType::RATE},
});
// With FIXED, BonusOn gives CashVoucherAmount and leaves the rate unread.
template <>
inline constexpr GiveAwayType EnumFallback<GiveAwayType> = GiveAwayType::FIXED;

enum class UseCashVoucherStatus { NOT_USE, EXPIRE, USED };
template <>
inline constexpr auto EnumTexts<UseCashVoucherStatus> = std::to_array<EnumText<UseCashVoucherStatus>>({
    {UseCashVoucherStatus::NOT_USE},
    {UseCashVoucherStatus::EXPIRE},
    {UseCashVoucherStatus::USED},
});
template <>
inline constexpr UseCashVoucherStatus EnumFallback<UseCashVoucherStatus> = UseCashVoucherStatus::NOT_USE;

enum class CashVoucherSourceType { RECHARGE, REGISTER };
template <>
inline constexpr auto EnumTexts<CashVoucherSourceType> = std::to_array<EnumText<CashVoucherSourceType>>({
    {CashVoucherSourceType::RECHARGE},
    {CashVoucherSourceType::REGISTER},
});
template <>
inline constexpr CashVoucherSourceType EnumFallback<CashVoucherSourceType> = CashVoucherSourceType::RECHARGE;

// Inside the struct the member GiveAwayType hides the enum of the same name, so the enum must be
// written with a leading `::` here and in the methods.
struct CashVoucherData {
  QString Id;
  ::GiveAwayType GiveAwayType = ::GiveAwayType::FIXED;
  Decimal CashVoucherRate;  // a fraction of the deposit
  Decimal CashVoucherAmount;
  int64_t ExpireTimestamp = 0;  // 0 for never
  UseCashVoucherStatus UseStatus = UseCashVoucherStatus::NOT_USE;
  CashVoucherSourceType SourceType = CashVoucherSourceType::RECHARGE;

  // `SiteTime::max()` for one that never expires.
  SiteTime ExpireTime() const;
  // A RATE voucher of 0.1 on a deposit of 200 gives 20; a FIXED one of 15 gives 15 whatever the
  // deposit. The result is neither rounded nor capped.
  Decimal BonusOn(const Decimal& deposit) const;

  static constexpr auto Fields() {
    using Self = CashVoucherData;
    return NumbersSkipNull(Field("id", &Self::Id), Field("type", &Self::GiveAwayType, NullSkipped),
                           Field("rate", &Self::CashVoucherRate), Field("amount", &Self::CashVoucherAmount),
                           Field("expireTime", &Self::ExpireTimestamp),
                           Field("status", &Self::UseStatus, NullSkipped),
                           Field("sourceType", &Self::SourceType, NullSkipped));
  }
};
