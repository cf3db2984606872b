/*
 * Submits a code that the player typed and describes what comes back: a list of messages and a
 * list of rewards, each reward with its kind, amount and turnover. After a reward's fields are
 * filled, AfterRead settles which turnover counts. RedeemCodeStatus stands apart from that path
 * and tells whether the feature is on.
 */
#pragma once

// Codes that a player types in for a reward.

#include "core/api/ApiResult.h"
#include "engine/Task.h"
#include "services/rewards/ActivityBonus.h"
#include "services/rewards/ExtJsonDetailData.h"

// RedeemCodeData reads this with StrictTexts, so a new kind of reward needs both an enumerator and
// a line in the table below.
enum class RedeemCodeType { Bonus, PlatformCoin, Coupon, VIPWheel };
template <>
inline constexpr auto EnumTexts<RedeemCodeType> = std::to_array<EnumText<RedeemCodeType>>({
    {RedeemCodeType::Bonus, "bonus"},
    {RedeemCodeType::PlatformCoin, "platform_coin"},
    {RedeemCodeType::Coupon, "coupon"},
    {RedeemCodeType::VIPWheel, "vip_wheel"},
});

enum class EedeemCodeBonusType { Fixed, Random };
template <>
inline constexpr auto EnumTexts<EedeemCodeBonusType> = std::to_array<EnumText<EedeemCodeBonusType>>({
    {EedeemCodeBonusType::Fixed, "fixed"},
    {EedeemCodeBonusType::Random, "random"},
});

// Whether codes can be redeemed, and the texts of their page.
struct RedeemCodeStatus {
  bool Status = false;
  JsonValue _ExtJson;

  // Builds a new ExtJsonDetailData on each call. Keep the result when several parts of it are
  // needed.
  ExtJsonDetailData ExtJson() const { return ExtJsonDetailData(_ExtJson); }

  static constexpr auto Fields() {
    return AllSkipNull(Field("status", &RedeemCodeStatus::Status),
                       Field("extJson", &RedeemCodeStatus::_ExtJson));
  }
};

struct RedeemCodeData {
  bool IsReceiveStatus = false;
  ::PopupType PopupType = ::PopupType::UNAUDITED;
  bool IsUseRecommendCoinRedeem = false;
  bool IsUseBetPointRedeem = false;
  QString Id;
  RedeemCodeType Type = RedeemCodeType::Bonus;
  Decimal Amount;
  QString ApiTypeId;
  QString ApiTypeName;
  int32_t Count = 0;
  Decimal AuditMultiple;
  EedeemCodeBonusType BonusType = EedeemCodeBonusType::Fixed;
  // Both bounds are read whatever BonusType says, so look at BonusType before using them.
  Decimal RandomStart;
  Decimal RandomEnd;
  // Starts as None, unlike in ActivityDetailData, where it starts as Freeze. A reward without a
  // send way therefore doesn't take its turnover from UnfreezeAudit.
  ActivityBonusSendWayEnum BonusSendWay = ActivityBonusSendWayEnum::None;
  Decimal UnfreezeAudit;

  // Some servers name the turnover of a frozen bonus only in UnfreezeAudit.
  void AfterRead() {
    // Needs all three fields filled first. With Freeze, AuditMultiple 0 and UnfreezeAudit 3, the
    // result is 3; an AuditMultiple of 2 stays 2, and with Withdraw the 0 stays.
    if (BonusSendWay == ActivityBonusSendWayEnum::Freeze && AuditMultiple.IsZero())
      AuditMultiple = UnfreezeAudit;
  }

  static constexpr auto Fields() {
    return NumbersSkipNull(
        Field("receiveStatus", &RedeemCodeData::IsReceiveStatus),
        Field("popupType", &RedeemCodeData::PopupType, NullSkipped),
        Field("recommendCoinRedeem", &RedeemCodeData::IsUseRecommendCoinRedeem),
        Field("betPointRedeem", &RedeemCodeData::IsUseBetPointRedeem), Field("id", &RedeemCodeData::Id),
        Field("type", &RedeemCodeData::Type, NullSkipped, StrictTexts),
        Field("amount", &RedeemCodeData::Amount), Field("apiTypeId", &RedeemCodeData::ApiTypeId),
        Field("apiTypeName", &RedeemCodeData::ApiTypeName), Field("count", &RedeemCodeData::Count),
        Field("auditMultiple", &RedeemCodeData::AuditMultiple),
        Field("bonusType", &RedeemCodeData::BonusType), Field("randomStart", &RedeemCodeData::RandomStart),
        Field("randomEnd", &RedeemCodeData::RandomEnd),
        Field("bonusSendWay", &RedeemCodeData::BonusSendWay, NullSkipped,
              Fallback(ActivityBonusSendWayEnum::None)),
        Field("unfreezeAudit", &RedeemCodeData::UnfreezeAudit));
  }
};

// The key errorMessage is singular but fills a list. Messages and rewards are read independently,
// so look at both.
struct RedeemCodeResultData {
  QStringList ErrorMessages;
  std::vector<RedeemCodeData> RedeemCodeDatas;

  static constexpr auto Fields() {
    return std::tuple(Field("errorMessage", &RedeemCodeResultData::ErrorMessages),
                      Field("list", &RedeemCodeResultData::RedeemCodeDatas));
  }
};

namespace AccountService {

Task<ApiReply<RedeemCodeResultData>> SubmitRedeemCode(const QString& code);

}  // namespace AccountService
