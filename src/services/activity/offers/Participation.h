#pragma once

// The activities in which the player takes part, with the progress in each.

#include "core/common/Ref.h"
#include "services/Timestamps.h"
#include "services/activity/offers/EffectiveRechargeBonusResult.h"
#include "services/activity/offers/PerRebate.h"
#include "services/activity/offers/RecommendParticipation.h"
#include "services/jackpot/JackpotLotteryPoolTimeType.h"

struct RookieParticipationResult {
  Decimal RewardAmount;
  bool RewardStatus = false;

  static constexpr auto Fields() {
    return std::tuple(Field("rewardAmount", &RookieParticipationResult::RewardAmount, NullSkipped),
                      Field("rewardStatus", &RookieParticipationResult::RewardStatus, NullSkipped));
  }
};

// An activity of limited time.
struct MapParticipationResult {
  QString ActivityName;
  QString ActivityType;

  static constexpr auto Fields() {
    return std::tuple(Field("activityName", &MapParticipationResult::ActivityName),
                      Field("activityType", &MapParticipationResult::ActivityType));
  }
};

struct WheelParticipationResult {
  QString ActivityId;
  int32_t Count = 0;  // spins
  int64_t NextTimeTimestamp = 0;
  int32_t VipWheelId = 0;  // 0 silver, 1 gold, 2 diamond

  SiteTime NextTime() const { return SiteTimeOf(NextTimeTimestamp); }

  static constexpr auto Fields() {
    return std::tuple(Field("activityId", &WheelParticipationResult::ActivityId),
                      Field("count", &WheelParticipationResult::Count, NullSkipped),
                      Field("nextTime", &WheelParticipationResult::NextTimeTimestamp, NullSkipped),
                      Field("vipWheelId", &WheelParticipationResult::VipWheelId, NullSkipped));
  }
};

struct BonusConfig {
  Decimal Recharge;
  Decimal Bonus;

  static constexpr auto Fields() {
    return std::tuple(Field("recharge", &BonusConfig::Recharge, NullSkipped),
                      Field("bonus", &BonusConfig::Bonus, NullSkipped));
  }
};

struct DayFirstRechargeParticipationResult {
  std::vector<::BonusConfig> BonusConfig;  // in any order
  QString ActivityId;
  bool TodayDeposited = false;

  static constexpr auto Fields() {
    return std::tuple(
        Field("bonusConfig", &DayFirstRechargeParticipationResult::BonusConfig),
        Field("activityId", &DayFirstRechargeParticipationResult::ActivityId),
        Field("todayDeposited", &DayFirstRechargeParticipationResult::TodayDeposited, NullSkipped));
  }
};

struct LotteryParticipationResult {
  QString ActivityName;
  JackpotLotteryPoolTimeType PoolType{};
  Decimal PoolAmount;
  int64_t StartTimeTimestamp = 0;
  int64_t EndTimeTimestamp = 0;
  Decimal ParticipateAmount;   // jackpot coins
  Decimal WinningProbability;  // percent

  SiteTime StartTime() const { return SiteTimeOf(StartTimeTimestamp); }
  SiteTime EndTime() const { return SiteTimeOf(EndTimeTimestamp); }

  static constexpr auto Fields() {
    return std::tuple(
        Field("activityName", &LotteryParticipationResult::ActivityName),
        Field("poolType", &LotteryParticipationResult::PoolType),
        Field("poolAmount", &LotteryParticipationResult::PoolAmount, NullSkipped),
        Field("startTime", &LotteryParticipationResult::StartTimeTimestamp, NullSkipped),
        Field("endTime", &LotteryParticipationResult::EndTimeTimestamp, NullSkipped),
        Field("participateAmount", &LotteryParticipationResult::ParticipateAmount, NullSkipped),
        Field("winningProbability", &LotteryParticipationResult::WinningProbability, NullSkipped));
  }
};

struct ExchangeParticipationResult {
  Decimal PrizeAmountTotal;
  Decimal UsableCurrency;       // jackpot coins
  Decimal ExchangeProbability;  // money per coin
  QString Status;               // "inProgress" while an exchange waits for its turnover
  Decimal TotalAmount;
  Decimal PrizeAmount;
  Decimal AuditMultiple;
  Decimal EffectBetAmount;
  Decimal AuditPoint;
  int64_t AuditValidityTime = 0;

  SiteTime AuditValidityDataTime() const { return SiteTimeOrMinimum(AuditValidityTime); }

  static constexpr auto Fields() {
    return std::tuple(
        Field("prizeAmountTotal", &ExchangeParticipationResult::PrizeAmountTotal, NullSkipped),
        Field("usableCurrency", &ExchangeParticipationResult::UsableCurrency, NullSkipped),
        Field("exchangeProbability", &ExchangeParticipationResult::ExchangeProbability, NullSkipped),
        Field("status", &ExchangeParticipationResult::Status),
        Field("totalAmount", &ExchangeParticipationResult::TotalAmount, NullSkipped),
        Field("prizeAmount", &ExchangeParticipationResult::PrizeAmount, NullSkipped),
        Field("auditMultiple", &ExchangeParticipationResult::AuditMultiple, NullSkipped),
        Field("effectBetAmount", &ExchangeParticipationResult::EffectBetAmount, NullSkipped),
        Field("auditPoint", &ExchangeParticipationResult::AuditPoint, NullSkipped),
        Field("auditValidityTime", &ExchangeParticipationResult::AuditValidityTime, NullSkipped));
  }
};

struct TeamNumMap {
  QString LevelId;
  int32_t LevelNum = 0;

  static constexpr auto Fields() {
    return std::tuple(Field("levelId", &TeamNumMap::LevelId),
                      Field("levelNum", &TeamNumMap::LevelNum, NullSkipped));
  }
};

struct CommissionParticipationResult {
  QString ActivityName;
  QString ActivityId;
  Decimal TeamTotal;  // not claimed yet
  std::vector<::TeamNumMap> TeamNumMap;

  static constexpr auto Fields() {
    return std::tuple(Field("activityName", &CommissionParticipationResult::ActivityName),
                      Field("activityId", &CommissionParticipationResult::ActivityId),
                      Field("teamTotal", &CommissionParticipationResult::TeamTotal, NullSkipped),
                      Field("teamNumMap", &CommissionParticipationResult::TeamNumMap));
  }
};

struct RebateParticipationResult {
  QString MessageId;
  QString TypeName;
  Decimal BetAmount;
  Decimal NextDayReward;
  Decimal Percent;

  static constexpr auto Fields() {
    return std::tuple(Field("messageId", &RebateParticipationResult::MessageId),
                      Field("typeName", &RebateParticipationResult::TypeName),
                      Field("betAmount", &RebateParticipationResult::BetAmount, NullSkipped),
                      Field("nextDayReward", &RebateParticipationResult::NextDayReward, NullSkipped),
                      Field("percent", &RebateParticipationResult::Percent, NullSkipped));
  }
};

struct ProfitLossParticipationResult {
  QString ActivityName;
  Decimal BetAmount;
  Decimal NextDayReward;
  Decimal Percent;
  Ref<::EffectiveRechargeBonusResult> EffectiveRechargeBonusResult;

  static constexpr auto Fields() {
    return std::tuple(
        Field("activityName", &ProfitLossParticipationResult::ActivityName),
        Field("betAmount", &ProfitLossParticipationResult::BetAmount, NullSkipped),
        Field("nextDayReward", &ProfitLossParticipationResult::NextDayReward, NullSkipped),
        Field("percent", &ProfitLossParticipationResult::Percent, NullSkipped),
        Field("effectiveRechargeBonusResult", &ProfitLossParticipationResult::EffectiveRechargeBonusResult));
  }
};

struct RankingParticipationResult {
  Decimal BetAmount;
  Decimal PrizeAmount;
  Decimal Difference;  // bets that are missing for the place RankBetween
  int32_t RankBetween = 0;
  int64_t RankCaculateDate = 0;  // when the ranking is settled

  static constexpr auto Fields() {
    return std::tuple(Field("betAmount", &RankingParticipationResult::BetAmount, NullSkipped),
                      Field("prizeAmount", &RankingParticipationResult::PrizeAmount, NullSkipped),
                      Field("difference", &RankingParticipationResult::Difference, NullSkipped),
                      Field("rankBetween", &RankingParticipationResult::RankBetween, NullSkipped),
                      Field("rankCaculateDate", &RankingParticipationResult::RankCaculateDate, NullSkipped));
  }
};

struct ProfitLossWeekResult {
  QString ActivityName;
  QString ActivityId;
  Decimal ProfitLossThisWeek;
  Decimal ReceiveMoneyNextWeek;
  Decimal Percent;

  static constexpr auto Fields() {
    return std::tuple(Field("activityName", &ProfitLossWeekResult::ActivityName),
                      Field("activityId", &ProfitLossWeekResult::ActivityId),
                      Field("profitLossThisWeek", &ProfitLossWeekResult::ProfitLossThisWeek, NullSkipped),
                      Field("receiveMoneyNextWeek", &ProfitLossWeekResult::ReceiveMoneyNextWeek, NullSkipped),
                      Field("percent", &ProfitLossWeekResult::Percent, NullSkipped));
  }
};

// A missing member is a kind in which the player takes no part.
struct ActivityParticipationResult {
  Ref<::RookieParticipationResult> RookieParticipationResult;
  std::vector<MapParticipationResult> MapParticipationResultList;
  Ref<::WheelParticipationResult> WheelParticipationResult;
  Ref<::DayFirstRechargeParticipationResult> DayFirstRechargeParticipationResult;
  std::vector<LotteryParticipationResult> LotteryParticipationResultList;
  Ref<::ExchangeParticipationResult> ExchangeParticipationResult;
  Ref<::RecommendParticipationResult> RecommendParticipationResult;
  Ref<::CommissionParticipationResult> CommissionParticipationResult;
  std::vector<::RebateParticipationResult> RebateParticipationResult;
  std::vector<::ProfitLossParticipationResult> ProfitLossParticipationResult;
  Ref<::RankingParticipationResult> RankingParticipationResult;
  Ref<PerRebateResult> PerRechargeRebateResult;
  Ref<PerRebateResult> PerWithdrawRebateResult;
  Ref<::ProfitLossWeekResult> ProfitLossWeekResult;

  static constexpr auto Fields() {
    return std::tuple(
        Field("rookieParticipationResult", &ActivityParticipationResult::RookieParticipationResult,
              NullSkipped),
        Field("mapParticipationResultList", &ActivityParticipationResult::MapParticipationResultList,
              NullSkipped),
        Field("wheelParticipationResult", &ActivityParticipationResult::WheelParticipationResult,
              NullSkipped),
        Field("dayFirstRechargeParticipationResult",
              &ActivityParticipationResult::DayFirstRechargeParticipationResult, NullSkipped),
        Field("lotteryParticipationResultList", &ActivityParticipationResult::LotteryParticipationResultList,
              NullSkipped),
        Field("exchangeParticipationResult", &ActivityParticipationResult::ExchangeParticipationResult,
              NullSkipped),
        Field("recommendParticipationResult", &ActivityParticipationResult::RecommendParticipationResult,
              NullSkipped),
        Field("commissionParticipationResult", &ActivityParticipationResult::CommissionParticipationResult,
              NullSkipped),
        Field("rebateParticipationResult", &ActivityParticipationResult::RebateParticipationResult,
              NullSkipped),
        Field("profitLossParticipationResult", &ActivityParticipationResult::ProfitLossParticipationResult,
              NullSkipped),
        Field("rankingParticipationResult", &ActivityParticipationResult::RankingParticipationResult,
              NullSkipped),
        Field("perRechargeRebateResult", &ActivityParticipationResult::PerRechargeRebateResult, NullSkipped),
        Field("perWithdrawRebateResult", &ActivityParticipationResult::PerWithdrawRebateResult, NullSkipped),
        Field("profitLossWeekResult", &ActivityParticipationResult::ProfitLossWeekResult, NullSkipped));
  }
};
