/*
 * Carries the lottery's replies: the pools with their winners, the outcome of joining one, a past
 * draw, the help and a summary. ApplyLottery takes a pool's InfoId and the stake. Times arrive as
 * integers and become site time on request, through SiteTimeOf. Where Fields() returns a
 * std::tuple, no null handling is added for the whole struct, so each field that needs it names
 * NullSkipped; JackpotLotteryHistory uses NumbersSkipNull instead.
 */
#pragma once

// The lottery: pools that players join with coins, drawn every hour, day, week or month.

#include "services/Timestamps.h"
#include "services/jackpot/JackpotInfo.h"
#include "services/jackpot/JackpotLotteryPoolTimeType.h"
#include "services/rewards/ExtJsonDetailData.h"

struct JackpotLotteryPool {
  QString InfoId;
  JackpotLotteryPoolTimeType PoolType = JackpotLotteryPoolTimeType::None;
  QString PoolName;
  int64_t StartTimeTimestamp = 0;
  int64_t EndTimeTimestamp = 0;
  Decimal PoolAmount;
  Decimal ParticipatedAmount;    // the player's own stake
  float WinningProbability = 0;  // percent
  Decimal ParticipateTotalCount;
  Decimal ParticipateTotalAmount;
  QString Status;
  // Tells whether DrawLimitLeft counts. The struct does not enforce this, so read the flag first,
  // or a zero there could be taken for a limit that is used up.
  bool HasDrawLimit = false;
  Decimal DrawLimitLeft;
  bool HasParticipateAmountLimit = false;
  Decimal ParticipantAmountLimit;  // a fixed stake, or 0 for a free one

  // Worked out at each call and not stored. A start that was never filled in is 0 and gets
  // converted like any other value, so test StartTimeTimestamp where absence matters.
  SiteTime StartTime() const { return SiteTimeOf(StartTimeTimestamp); }
  SiteTime EndTime() const { return SiteTimeOf(EndTimeTimestamp); }

  static constexpr auto Fields() {
    // A new number needs its own NullSkipped. "hasDrawLimit" goes without one, while
    // "hasParticipateAmountLimit" has it.
    return std::tuple(
        Field("infoId", &JackpotLotteryPool::InfoId),
        Field("poolType", &JackpotLotteryPool::PoolType, NullSkipped),
        Field("poolName", &JackpotLotteryPool::PoolName),
        Field("startTime", &JackpotLotteryPool::StartTimeTimestamp, NullSkipped),
        Field("endTime", &JackpotLotteryPool::EndTimeTimestamp, NullSkipped),
        Field("poolAmount", &JackpotLotteryPool::PoolAmount, NullSkipped),
        Field("participatedAmount", &JackpotLotteryPool::ParticipatedAmount, NullSkipped),
        Field("winningProbability", &JackpotLotteryPool::WinningProbability, NullSkipped),
        Field("participateTotalCount", &JackpotLotteryPool::ParticipateTotalCount, NullSkipped),
        Field("participateTotalAmount", &JackpotLotteryPool::ParticipateTotalAmount, NullSkipped),
        Field("status", &JackpotLotteryPool::Status),
        Field("hasDrawLimit", &JackpotLotteryPool::HasDrawLimit),
        Field("drawLimitLeft", &JackpotLotteryPool::DrawLimitLeft, NullSkipped),
        Field("hasParticipateAmountLimit", &JackpotLotteryPool::HasParticipateAmountLimit, NullSkipped),
        Field("participantAmountLimit", &JackpotLotteryPool::ParticipantAmountLimit, NullSkipped));
  }
};

// Used by both JackpotLotteryInfo and JackpotLotteryHistory, so a change to its fields affects how
// both replies are read.
struct JackpotLotteryWinningPlayer {
  QString PlayerName;
  Decimal WinningAmount;

  static constexpr auto Fields() {
    return std::tuple(Field("playerName", &JackpotLotteryWinningPlayer::PlayerName),
                      Field("winningAmount", &JackpotLotteryWinningPlayer::WinningAmount, NullSkipped));
  }
};

struct JackpotLotteryInfo {
  Decimal TotalAmount;
  std::vector<JackpotLotteryPool> LotteryPool;
  std::vector<JackpotLotteryWinningPlayer> WinningPlayer;

  static constexpr auto Fields() {
    return std::tuple(Field("totalAmount", &JackpotLotteryInfo::TotalAmount, NullSkipped),
                      Field("lotteryPool", &JackpotLotteryInfo::LotteryPool),
                      Field("winningPlayer", &JackpotLotteryInfo::WinningPlayer));
  }
};

struct JackpotLotteryApplyData {
  // Starts as true so that a reply without the key counts as a success; a refusal has to arrive as
  // an explicit false.
  bool IsSuccess = true;  // not every server says it
  QString Message;

  static constexpr auto Fields() {
    return std::tuple(Field("isSuccess", &JackpotLotteryApplyData::IsSuccess, NullSkipped),
                      Field("message", &JackpotLotteryApplyData::Message));
  }
};

// One past pool with its winners: GetJackpotLotteryHistory gets a single record for the period it
// is given, not a list.
struct JackpotLotteryHistory {
  QString InfoId;
  int64_t StartTimeTimestamp = 0;
  int64_t EndTimeTimestamp = 0;
  Decimal PoolAmount;
  std::vector<JackpotLotteryWinningPlayer> WinningPlayer;

  SiteTime StartTime() const { return SiteTimeOf(StartTimeTimestamp); }
  SiteTime EndTime() const { return SiteTimeOf(EndTimeTimestamp); }

  static constexpr auto Fields() {
    return NumbersSkipNull(Field("infoId", &JackpotLotteryHistory::InfoId),
                           Field("startTime", &JackpotLotteryHistory::StartTimeTimestamp),
                           Field("endTime", &JackpotLotteryHistory::EndTimeTimestamp),
                           Field("poolAmount", &JackpotLotteryHistory::PoolAmount),
                           Field("winningPlayer", &JackpotLotteryHistory::WinningPlayer));
  }
};

struct JackpotLotteryHelp {
  QString Legend;
  std::vector<JackpotBetReturnRatio> BetReturnRatio;
  JsonValue _ExtJson;

  // Interprets the raw JSON anew at each call; _ExtJson itself stays as it came.
  ExtJsonDetailData ExtJson() const { return ExtJsonDetailData(_ExtJson); }

  static constexpr auto Fields() {
    return std::tuple(Field("legend", &JackpotLotteryHelp::Legend),
                      Field("betReturnRatio", &JackpotLotteryHelp::BetReturnRatio),
                      Field("extJson", &JackpotLotteryHelp::_ExtJson, NullSkipped));
  }
};

struct LotterySummaryData {
  // The small w is that of the JSON key, so changing the key's spelling would lose the value.
  Decimal TotalwinningPlayer;

  static constexpr auto Fields() {
    return std::tuple(Field("totalwinningPlayer", &LotterySummaryData::TotalwinningPlayer, NullSkipped));
  }
};
