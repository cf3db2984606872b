/*
 * Gathers in one reply how the player stands in every kind of activity that it knows. Each kind
 * has a small struct of its own, and ActivityParticipationResult at the end joins them, as a
 * reference where there is one and as a list where there may be several. A kind that is absent or
 * empty is one in which the player takes no part, so the reader tests each member before use. The
 * structs hold the server's figures as they come and add just the conversion of raw times.
 */
#pragma once

// The activities in which the player takes part, with the progress in each.

#include "core/common/Ref.h"
#include "services/Timestamps.h"
#include "services/activity/offers/EffectiveRechargeBonusResult.h"
#include "services/activity/offers/PerRebate.h"
#include "services/activity/offers/RecommendParticipation.h"
#include "services/jackpot/JackpotLotteryPoolTimeType.h"

// The amount and the state of one reward. RewardStatus starts as false, so missing data reads the
// same as a false from the server.
struct RookieParticipationResult {
  Decimal RewardAmount;
  bool RewardStatus = false;

  static constexpr auto Fields() {
    return AllSkipNull(Field("rewardAmount", &RookieParticipationResult::RewardAmount),
                       Field("rewardStatus", &RookieParticipationResult::RewardStatus));
  }
};

// An activity of limited time.
struct MapParticipationResult {
  QString ActivityName;
  // Plain text, not the ActivityType enum that other activity data uses, so compare it as a
  // string.
  QString ActivityType;

  static constexpr auto Fields() {
    return std::tuple(Field("activityName", &MapParticipationResult::ActivityName),
                      Field("activityType", &MapParticipationResult::ActivityType));
  }
};

// The player's spins and the time that goes with the next one.
struct WheelParticipationResult {
  QString ActivityId;
  int32_t Count = 0;  // the number of spins
  // Starts at 0, which also stands for a time that was not filled in. Test it before showing
  // NextTime().
  int64_t NextTimeTimestamp = 0;
  // The default 0 is also the id of the silver wheel, so a missing id cannot be told from silver.
  int32_t VipWheelId = 0;  // 0 silver, 1 gold, 2 diamond

  // Uses SiteTimeOf, whereas AuditValidityDataTime below uses SiteTimeOrMinimum. Keep the two
  // apart when copying an accessor.
  SiteTime NextTime() const { return SiteTimeOf(NextTimeTimestamp); }

  static constexpr auto Fields() {
    return NumbersSkipNull(Field("activityId", &WheelParticipationResult::ActivityId),
                           Field("count", &WheelParticipationResult::Count),
                           Field("nextTime", &WheelParticipationResult::NextTimeTimestamp),
                           Field("vipWheelId", &WheelParticipationResult::VipWheelId));
  }
};

// A deposit and its bonus, for the daily first deposit. The name is general and stands in the
// global namespace, so other headers must not define a BonusConfig of their own.
struct BonusConfig {
  Decimal Recharge;
  Decimal Bonus;

  static constexpr auto Fields() {
    return AllSkipNull(Field("recharge", &BonusConfig::Recharge), Field("bonus", &BonusConfig::Bonus));
  }
};

struct DayFirstRechargeParticipationResult {
  // Because the order is open, sort the tiers or look at all of them. With 500, 100 and 300 in
  // that order, a deposit of 350 reaches 300, which a search that stops at the first match would
  // miss.
  std::vector<::BonusConfig> BonusConfig;  // in any order
  QString ActivityId;
  // Starts as false, and its field is marked NullSkipped, so a null reads as no deposit today.
  bool TodayDeposited = false;

  static constexpr auto Fields() {
    return std::tuple(
        Field("bonusConfig", &DayFirstRechargeParticipationResult::BonusConfig),
        Field("activityId", &DayFirstRechargeParticipationResult::ActivityId),
        Field("todayDeposited", &DayFirstRechargeParticipationResult::TodayDeposited, NullSkipped));
  }
};

// One jackpot draw; the player can be in several, so the joined result keeps a list of them.
struct LotteryParticipationResult {
  QString ActivityName;
  JackpotLotteryPoolTimeType PoolType{};
  Decimal PoolAmount;
  int64_t StartTimeTimestamp = 0;
  int64_t EndTimeTimestamp = 0;
  // Counted in coins, so do not add it to amounts of money or show it with a currency sign.
  Decimal ParticipateAmount;   // jackpot coins
  // Already a percentage: 0.5 means half a percent, not a half, and must not be multiplied by 100
  // again.
  Decimal WinningProbability;  // percent

  // Both times go through SiteTimeOf at each call, and both raw values start at 0. Check them
  // before working out how much time is left.
  SiteTime StartTime() const { return SiteTimeOf(StartTimeTimestamp); }
  SiteTime EndTime() const { return SiteTimeOf(EndTimeTimestamp); }

  static constexpr auto Fields() {
    return NumbersSkipNull(Field("activityName", &LotteryParticipationResult::ActivityName),
                           Field("poolType", &LotteryParticipationResult::PoolType),
                           Field("poolAmount", &LotteryParticipationResult::PoolAmount),
                           Field("startTime", &LotteryParticipationResult::StartTimeTimestamp),
                           Field("endTime", &LotteryParticipationResult::EndTimeTimestamp),
                           Field("participateAmount", &LotteryParticipationResult::ParticipateAmount),
                           Field("winningProbability", &LotteryParticipationResult::WinningProbability));
  }
};

// Covers both what the player could exchange and an exchange that is still waiting for its
// turnover; Status tells whether there is one.
struct ExchangeParticipationResult {
  Decimal PrizeAmountTotal;
  Decimal UsableCurrency;       // jackpot coins
  // A rate despite its name. Multiplied by UsableCurrency it gives the worth in money: 200 coins
  // at 0.05 make 10.
  Decimal ExchangeProbability;  // money per coin
  // Compared as text, and "inProgress" is the value that matters. There is no enum behind it, so a
  // changed spelling would not fail to compile.
  QString Status;               // "inProgress" while an exchange waits for its turnover
  Decimal TotalAmount;
  Decimal PrizeAmount;
  Decimal AuditMultiple;
  Decimal EffectBetAmount;
  Decimal AuditPoint;
  int64_t AuditValidityTime = 0;

  // The raw member is named Time and the accessor DataTime. The raw value is a plain number, so
  // use the accessor for display.
  SiteTime AuditValidityDataTime() const { return SiteTimeOrMinimum(AuditValidityTime); }

  static constexpr auto Fields() {
    return NumbersSkipNull(Field("prizeAmountTotal", &ExchangeParticipationResult::PrizeAmountTotal),
                           Field("usableCurrency", &ExchangeParticipationResult::UsableCurrency),
                           Field("exchangeProbability", &ExchangeParticipationResult::ExchangeProbability),
                           Field("status", &ExchangeParticipationResult::Status),
                           Field("totalAmount", &ExchangeParticipationResult::TotalAmount),
                           Field("prizeAmount", &ExchangeParticipationResult::PrizeAmount),
                           Field("auditMultiple", &ExchangeParticipationResult::AuditMultiple),
                           Field("effectBetAmount", &ExchangeParticipationResult::EffectBetAmount),
                           Field("auditPoint", &ExchangeParticipationResult::AuditPoint),
                           Field("auditValidityTime", &ExchangeParticipationResult::AuditValidityTime));
  }
};

// One level and the number that goes with it. It is a single pair despite its name.
struct TeamNumMap {
  QString LevelId;
  int32_t LevelNum = 0;

  static constexpr auto Fields() {
    // The id has no NullSkipped, while the number has it and otherwise stays 0.
    return std::tuple(Field("levelId", &TeamNumMap::LevelId),
                      Field("levelNum", &TeamNumMap::LevelNum, NullSkipped));
  }
};

// The commission that waits to be claimed, with the numbers by level.
struct CommissionParticipationResult {
  QString ActivityName;
  QString ActivityId;
  Decimal TeamTotal;  // not claimed yet
  // A vector of pairs and not a map, so a lookup is a search by LevelId, and nothing here rules
  // out the same level twice.
  std::vector<::TeamNumMap> TeamNumMap;

  static constexpr auto Fields() {
    return std::tuple(Field("activityName", &CommissionParticipationResult::ActivityName),
                      Field("activityId", &CommissionParticipationResult::ActivityId),
                      Field("teamTotal", &CommissionParticipationResult::TeamTotal, NullSkipped),
                      Field("teamNumMap", &CommissionParticipationResult::TeamNumMap));
  }
};

// The state of one rebate. MessageId tells the entries apart, since the joined result holds a list
// of these.
struct RebateParticipationResult {
  QString MessageId;
  QString TypeName;
  Decimal BetAmount;
  Decimal NextDayReward;
  Decimal Percent;

  static constexpr auto Fields() {
    // The next day's reward comes from the server as an amount of its own, so it need not be
    // derived from BetAmount and Percent.
    return NumbersSkipNull(Field("messageId", &RebateParticipationResult::MessageId),
                           Field("typeName", &RebateParticipationResult::TypeName),
                           Field("betAmount", &RebateParticipationResult::BetAmount),
                           Field("nextDayReward", &RebateParticipationResult::NextDayReward),
                           Field("percent", &RebateParticipationResult::Percent));
  }
};

// Like the rebate entry it holds bets, reward and percentage, but it is named by activity, has no
// id and can bring the tiers of the compensation along.
struct ProfitLossParticipationResult {
  QString ActivityName;
  Decimal BetAmount;
  Decimal NextDayReward;
  Decimal Percent;
  // The same type that ProfitLossDetailData embeds, so the rules about its two lists hold here as
  // well. Test it for absence first.
  Ref<::EffectiveRechargeBonusResult> EffectiveRechargeBonusResult;

  static constexpr auto Fields() {
    return NumbersSkipNull(
        Field("activityName", &ProfitLossParticipationResult::ActivityName),
        Field("betAmount", &ProfitLossParticipationResult::BetAmount),
        Field("nextDayReward", &ProfitLossParticipationResult::NextDayReward),
        Field("percent", &ProfitLossParticipationResult::Percent),
        Field("effectiveRechargeBonusResult", &ProfitLossParticipationResult::EffectiveRechargeBonusResult));
  }
};

// The player's distance from a place in the ranking of bets.
struct RankingParticipationResult {
  Decimal BetAmount;
  Decimal PrizeAmount;
  // Belongs together with RankBetween: 300 here and 10 there mean that 300 more in bets are needed
  // for place 10. Show the two together, as neither says much alone.
  Decimal Difference;  // bets that are missing for the place RankBetween
  int32_t RankBetween = 0;
  // The settling time as a raw number. There is no SiteTime accessor as in the other structs, so
  // convert it before display.
  int64_t RankCaculateDate = 0;  // when the ranking is settled

  static constexpr auto Fields() {
    return AllSkipNull(Field("betAmount", &RankingParticipationResult::BetAmount),
                       Field("prizeAmount", &RankingParticipationResult::PrizeAmount),
                       Field("difference", &RankingParticipationResult::Difference),
                       Field("rankBetween", &RankingParticipationResult::RankBetween),
                       Field("rankCaculateDate", &RankingParticipationResult::RankCaculateDate));
  }
};

// The short form of ProfitLossWeekData: it shares the keys profitLossThisWeek and
// receiveMoneyNextWeek, but leaves out last week, the tiers and the providers.
struct ProfitLossWeekResult {
  QString ActivityName;
  QString ActivityId;
  Decimal ProfitLossThisWeek;
  Decimal ReceiveMoneyNextWeek;
  Decimal Percent;

  static constexpr auto Fields() {
    return NumbersSkipNull(Field("activityName", &ProfitLossWeekResult::ActivityName),
                           Field("activityId", &ProfitLossWeekResult::ActivityId),
                           Field("profitLossThisWeek", &ProfitLossWeekResult::ProfitLossThisWeek),
                           Field("receiveMoneyNextWeek", &ProfitLossWeekResult::ReceiveMoneyNextWeek),
                           Field("percent", &ProfitLossWeekResult::Percent));
  }
};

// A missing member is a kind in which the player takes no part.
struct ActivityParticipationResult {
  // The members named exactly like their types need the leading :: in the declaration, because the
  // member's name hides the type within the struct. Those with a suffix such as List do without
  // it.
  Ref<::RookieParticipationResult> RookieParticipationResult;
  // For the four lists an empty one says what a missing reference says for the other kinds, so
  // test for emptiness and not for null.
  std::vector<MapParticipationResult> MapParticipationResultList;
  Ref<::WheelParticipationResult> WheelParticipationResult;
  Ref<::DayFirstRechargeParticipationResult> DayFirstRechargeParticipationResult;
  std::vector<LotteryParticipationResult> LotteryParticipationResultList;
  Ref<::ExchangeParticipationResult> ExchangeParticipationResult;
  Ref<::RecommendParticipationResult> RecommendParticipationResult;
  Ref<::CommissionParticipationResult> CommissionParticipationResult;
  // A list although the name is singular, as is the loss cover below. The player can have several
  // of each.
  std::vector<::RebateParticipationResult> RebateParticipationResult;
  std::vector<::ProfitLossParticipationResult> ProfitLossParticipationResult;
  Ref<::RankingParticipationResult> RankingParticipationResult;
  // Deposits and withdrawals share one type, and nothing but the key and the member tells them
  // apart. Mind the order when passing both on, as the compiler will not notice a swap.
  Ref<PerRebateResult> PerRechargeRebateResult;
  Ref<PerRebateResult> PerWithdrawRebateResult;
  Ref<::ProfitLossWeekResult> ProfitLossWeekResult;

  static constexpr auto Fields() {
    // Goes through AllSkipNull, so the references and the lists are treated alike and need no mark
    // of their own. A new kind needs its entry here as well as its member, or it stays empty
    // without an error.
    return AllSkipNull(
        Field("rookieParticipationResult", &ActivityParticipationResult::RookieParticipationResult),
        Field("mapParticipationResultList", &ActivityParticipationResult::MapParticipationResultList),
        Field("wheelParticipationResult", &ActivityParticipationResult::WheelParticipationResult),
        Field("dayFirstRechargeParticipationResult",
              &ActivityParticipationResult::DayFirstRechargeParticipationResult),
        Field("lotteryParticipationResultList", &ActivityParticipationResult::LotteryParticipationResultList),
        Field("exchangeParticipationResult", &ActivityParticipationResult::ExchangeParticipationResult),
        Field("recommendParticipationResult", &ActivityParticipationResult::RecommendParticipationResult),
        Field("commissionParticipationResult", &ActivityParticipationResult::CommissionParticipationResult),
        Field("rebateParticipationResult", &ActivityParticipationResult::RebateParticipationResult),
        Field("profitLossParticipationResult", &ActivityParticipationResult::ProfitLossParticipationResult),
        Field("rankingParticipationResult", &ActivityParticipationResult::RankingParticipationResult),
        Field("perRechargeRebateResult", &ActivityParticipationResult::PerRechargeRebateResult),
        Field("perWithdrawRebateResult", &ActivityParticipationResult::PerWithdrawRebateResult),
        Field("profitLossWeekResult", &ActivityParticipationResult::ProfitLossWeekResult));
  }
};
