/*
 * Describes four deposit offers as the server reports them, and declares the requests to apply for
 * one and to claim another. The two simpler offers are lists of tiers. The seven-day and the
 * three-stage offers add a state, times and the progress of valid bets, for which they share the
 * types in AwardTerms.h. Nothing is calculated here beyond turning raw times into SiteTime, so
 * choosing a tier or matching the lists is left to the reader of the data.
 */
#pragma once

// Bonuses for deposits: the first of each day, the very first, and those that are applied for.

#include "core/api/ApiResult.h"
#include "engine/Task.h"
#include "services/activity/offers/AwardTerms.h"
#include "services/rewards/ActivityBonus.h"

// Bonus is a percentage here, but an amount of money in FirstRechargeCashbackConfigData, which has
// the same two keys. Do not format both in the same way.
struct DayFirstRechargeConfigData {
  Decimal Recharge;  // the least that reaches the tier
  Decimal Bonus;     // percent

  static constexpr auto Fields() {
    return AllSkipNull(Field("recharge", &DayFirstRechargeConfigData::Recharge),
                       Field("bonus", &DayFirstRechargeConfigData::Bonus));
  }
};

struct DayFirstRechargeDetailData {
  // Since the tiers ascend, the last one whose Recharge is not above the deposit is the one
  // reached. With tiers from 100, 500 and 1000 a deposit of 600 reaches the second, and one of 50
  // reaches none.
  std::vector<DayFirstRechargeConfigData> ConfigDatas;  // ascending
  Decimal Audit;
  QString SiteName;

  static constexpr auto Fields() {
    // Of the three entries just audit is marked NullSkipped.
    return std::tuple(Field("bonusConfig", &DayFirstRechargeDetailData::ConfigDatas),
                      Field("audit", &DayFirstRechargeDetailData::Audit, NullSkipped),
                      Field("siteName", &DayFirstRechargeDetailData::SiteName));
  }
};

// One tier of the cashback on the very first deposit.
struct FirstRechargeCashbackConfigData {
  Decimal Recharge;
  Decimal Bonus;  // money
  bool Recommended = false;
  // A flag of the single tier, but GetCashBackReceiveAsync takes no argument. It can show that
  // there is something to claim, not choose what is claimed.
  bool CanReceive = false;

  static constexpr auto Fields() {
    return AllSkipNull(Field("recharge", &FirstRechargeCashbackConfigData::Recharge),
                       Field("bonus", &FirstRechargeCashbackConfigData::Bonus),
                       Field("recommended", &FirstRechargeCashbackConfigData::Recommended),
                       Field("canReceive", &FirstRechargeCashbackConfigData::CanReceive));
  }
};

// Has the same three keys as DayFirstRechargeDetailData, but the elements of the list differ in
// meaning and in number of members, so the two types cannot stand in for each other.
struct FirstRechargeCashbackData {
  std::vector<FirstRechargeCashbackConfigData> BonusConfig;
  Decimal Audit;
  QString SiteName;

  static constexpr auto Fields() {
    return std::tuple(Field("bonusConfig", &FirstRechargeCashbackData::BonusConfig),
                      Field("audit", &FirstRechargeCashbackData::Audit, NullSkipped),
                      Field("siteName", &FirstRechargeCashbackData::SiteName));
  }
};

enum class SevenDayBonusApplyStatus {
  ApplyActivity,
  ActivityCountdown,
  OverTime,
  NotComeTime,
  ApplySuccessful,
  NoDeposit,
  EarnRewards
};
// EarnRewards is listed without a text, so its entry gives no code as the other six do. The codes
// run from "00" to "04" and then jump to "99", so they do not match the enumerators' values: "99"
// is NoDeposit, which is 5.
template <>
inline constexpr auto EnumTexts<SevenDayBonusApplyStatus> =
    std::to_array<EnumText<SevenDayBonusApplyStatus>>({
        {SevenDayBonusApplyStatus::ApplyActivity, "00"},
        {SevenDayBonusApplyStatus::ActivityCountdown, "01"},
        {SevenDayBonusApplyStatus::OverTime, "02"},
        {SevenDayBonusApplyStatus::NotComeTime, "03"},
        {SevenDayBonusApplyStatus::ApplySuccessful, "04"},
        {SevenDayBonusApplyStatus::NoDeposit, "99"},
        {SevenDayBonusApplyStatus::EarnRewards},
    });
// NoDeposit is the fallback, while a value-initialised status is ApplyActivity, the first
// enumerator.
template <>
inline constexpr SevenDayBonusApplyStatus EnumFallback<SevenDayBonusApplyStatus> =
    SevenDayBonusApplyStatus::NoDeposit;

struct SevenDayBonusDetailData {
  // Starts as ApplyActivity, so an object that was not filled looks open for application. Do not
  // show it before the data has come.
  SevenDayBonusApplyStatus ApplyStatus{};
  int64_t CanApplyTimeTicks = 0;
  // This is the time limit of the offer itself. ProgressData has an ExpiredTime of its own, and
  // the two should not be mixed up.
  int64_t ExpiredTimeTicks = 0;
  Ref<EffectiveProgressData> ProgressData;
  // The name is plural, but it holds a single tier and not a list.
  Ref<AwardConfigData> ConfigDatas;
  // Both counts are unsigned, so compare them before subtracting: 7 - 8 would give 4294967295 and
  // not -1.
  uint32_t UnlockDays = 0;
  uint32_t FinishDays = 0;

  SiteTime CanApplyTime() const { return SiteTimeOrMinimum(CanApplyTimeTicks); }
  SiteTime ExpiredTime() const { return SiteTimeOrMinimum(ExpiredTimeTicks); }

  static constexpr auto Fields() {
    return NumbersSkipNull(Field("applyStatus", &SevenDayBonusDetailData::ApplyStatus),
                           Field("canApplyTime", &SevenDayBonusDetailData::CanApplyTimeTicks),
                           Field("expiredTime", &SevenDayBonusDetailData::ExpiredTimeTicks),
                           Field("effectiveNeedProgressVo", &SevenDayBonusDetailData::ProgressData),
                           Field("bonusConfig", &SevenDayBonusDetailData::ConfigDatas),
                           Field("unlockDays", &SevenDayBonusDetailData::UnlockDays),
                           Field("finishDays", &SevenDayBonusDetailData::FinishDays));
  }
};

enum class ThreeRechargeApplyType { First, Second, Third };
// The texts are words, not numbers. EffectiveProgressData names a stage in a longer form such as
// "three_recharge_first", so its Type does not convert through this table.
template <>
inline constexpr auto EnumTexts<ThreeRechargeApplyType> = std::to_array<EnumText<ThreeRechargeApplyType>>({
    {ThreeRechargeApplyType::First, "first"},
    {ThreeRechargeApplyType::Second, "second"},
    {ThreeRechargeApplyType::Third, "third"},
});

// When and whether one stage can be applied for. The three flags are independent members, and
// nothing here prevents several from being true, so the reader has to decide which one takes
// precedence.
struct ThreeRechargeApplyTimeData {
  // Starts as First, so an entry whose type was not filled cannot be told from a real first stage.
  ThreeRechargeApplyType Type{};
  bool CanApply = false;
  bool Finish = false;
  bool Expire = false;
  int64_t CanApplyTimeTicks = 0;

  SiteTime CanApplyTime() const { return SiteTimeOrMinimum(CanApplyTimeTicks); }

  static constexpr auto Fields() {
    return NumbersSkipNull(Field("type", &ThreeRechargeApplyTimeData::Type),
                           Field("canApply", &ThreeRechargeApplyTimeData::CanApply),
                           Field("finish", &ThreeRechargeApplyTimeData::Finish),
                           Field("expire", &ThreeRechargeApplyTimeData::Expire),
                           Field("canApplyTime", &ThreeRechargeApplyTimeData::CanApplyTimeTicks));
  }
};

// The terms of one stage, tied to ThreeRechargeApplyTimeData by the same Type and not by position.
struct ThreeRechargeBonusConfigData {
  ThreeRechargeApplyType Type{};
  Decimal MinRecharge;
  Decimal Bonus;
  Decimal MaxBonus;
  Decimal DepositLimit;
  Decimal RewardUnfreezeLimit;

  static constexpr auto Fields() {
    return NumbersSkipNull(Field("type", &ThreeRechargeBonusConfigData::Type),
                           Field("minRecharge", &ThreeRechargeBonusConfigData::MinRecharge),
                           Field("bonus", &ThreeRechargeBonusConfigData::Bonus),
                           Field("maxBonus", &ThreeRechargeBonusConfigData::MaxBonus),
                           Field("depositLimit", &ThreeRechargeBonusConfigData::DepositLimit),
                           Field("rewardUnfreezeLimit", &ThreeRechargeBonusConfigData::RewardUnfreezeLimit));
  }
};

// Where a list names a stage twice, the last entry counts.
struct ThreeRechargeBonusDetailData {
  Decimal Audit;
  Decimal AuditDayEnd;
  // The three lists can differ in length, so match them by stage and never by index. When two
  // stages are reached and one was applied for, this list has two entries and ProgressData has
  // one. A loop that overwrites what it found earlier keeps the rule that the last entry counts,
  // while a search that stops at the first hit breaks it.
  std::vector<ThreeRechargeApplyTimeData> ApplyTimeDatas;  // for the stages that are reached
  std::vector<EffectiveProgressData> ProgressData;         // for the stages that were applied for
  std::vector<ThreeRechargeBonusConfigData> ConfigDatas;
  // These three have one member for each stage, so they need no matching by Type as the lists do.
  Decimal FirstRechargeDay;
  Decimal SecondRechargeDay;
  Decimal ThirdRechargeDay;

  static constexpr auto Fields() {
    // The lists have other names on the wire: applyTimes, effectiveProgressVos and bonusConfig.
    return NumbersSkipNull(Field("audit", &ThreeRechargeBonusDetailData::Audit),
                           Field("auditDayEnd", &ThreeRechargeBonusDetailData::AuditDayEnd),
                           Field("applyTimes", &ThreeRechargeBonusDetailData::ApplyTimeDatas),
                           Field("effectiveProgressVos", &ThreeRechargeBonusDetailData::ProgressData),
                           Field("bonusConfig", &ThreeRechargeBonusDetailData::ConfigDatas),
                           Field("firstRechargeDay", &ThreeRechargeBonusDetailData::FirstRechargeDay),
                           Field("secondRechargeDay", &ThreeRechargeBonusDetailData::SecondRechargeDay),
                           Field("thirdRechargeDay", &ThreeRechargeBonusDetailData::ThirdRechargeDay));
  }
};

namespace ActivityService {

// The payload is true when the application was accepted.
Task<ApiReply<JsonValue>> SevenDayRechargeApplyAsync(const QString& id);
// The server decides which tier is paid.
Task<ApiReply<ActivityReceiveRewardData>> GetCashBackReceiveAsync();
// Nothing in the client calls it.
Task<ApiReply<Decimal>> GetMaxBonusWithAllChannelAsync();

}  // namespace ActivityService
