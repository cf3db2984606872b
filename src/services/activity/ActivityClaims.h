/*
 * Holds the replies about unclaimed rewards and daily awards, and the calls that fetch and claim
 * them. A screen asks for the tip or a list, shows the records and passes an id to one of the
 * three claims, which answer with the same type. Nothing here marks a record as claimed
 * afterwards, so a list that was fetched before a claim has to be fetched again.
 */
#pragma once

// Rewards that wait for the player, their claims, and the history of daily awards.

#include "core/api/ApiResult.h"
#include "engine/Clock.h"
#include "engine/Task.h"
#include "services/rewards/ActivityBonus.h"

// SwitchOpen and IsDisplay are separate flags, and both start as false. The second is read from
// the key display.
struct ActivityUnReceiveTip {
  bool SwitchOpen = false;
  bool IsDisplay = false;
  Decimal JackpotTotal;
  Decimal WalletTotal;
  Decimal WalletWithdrawAbleTotal;

  static constexpr auto Fields() {
    using R = ActivityUnReceiveTip;
    return AllSkipNull(Field("switchOpen", &R::SwitchOpen), Field("display", &R::IsDisplay),
                       Field("jackpotTotal", &R::JackpotTotal), Field("walletTotal", &R::WalletTotal),
                       Field("walletWithdrawAbleTotal", &R::WalletWithdrawAbleTotal));
  }
};

struct UnReceiveBonusResultData {
  QString Date;
  Decimal Point;
  Decimal Effective;

  static constexpr auto Fields() {
    using R = UnReceiveBonusResultData;
    return NumbersSkipNull(Field("date", &R::Date), Field("point", &R::Point),
                           Field("effective", &R::Effective));
  }
};

// One reward that waits for its claim. Its details arrive as JSON inside a string, so they take a
// second step of reading through BonusResultData.
struct UnReceiveBonusRecordData {
  QString ActivityMessageId;
  QString ActivityName;
  Decimal Amount;
  QString RecordId;
  QString BonusResultDataString;
  QString BonusType;

  // What BonusResultDataString says. None when it can't be read.
  std::optional<UnReceiveBonusResultData> BonusResultData() const;

  static constexpr auto Fields() {
    using R = UnReceiveBonusRecordData;
    // These keys start with capital letters, unlike those of the other structs here. ResultData is
    // the key of the embedded text.
    return std::tuple(Field("ActivityMessageId", &R::ActivityMessageId),
                      Field("ActivityName", &R::ActivityName), Field("Amount", &R::Amount, NullSkipped),
                      Field("RecordId", &R::RecordId), Field("ResultData", &R::BonusResultDataString),
                      Field("BonusType", &R::BonusType));
  }
};

struct RebackWaterAndProfitLossAwardRecordData {
  QString BonusId;
  Decimal Effective;
  Decimal Amount;
  // Starts as UnReceived, so an award whose status isn't given looks as if it could still be
  // claimed.
  ReceiveStatus Status = ReceiveStatus::UnReceived;
  int64_t DayDateTicks = 0;

  // Converts DayDateTicks on call. A value that gives no usable day yields the minimum time, so
  // check for that before showing it.
  SiteTime DayDate() const;

  static constexpr auto Fields() {
    using R = RebackWaterAndProfitLossAwardRecordData;
    return NumbersSkipNull(Field("bonusId", &R::BonusId), Field("effective", &R::Effective),
                           Field("amount", &R::Amount), Field("receiveStatus", &R::Status),
                           Field("dayDate", &R::DayDateTicks));
  }
};

namespace ActivityService {

// The reply is cached for a short time.
Task<ApiReply<ActivityUnReceiveTip>> GetActivityUnReceiveTipAsync();
Task<ApiReply<std::vector<UnReceiveBonusRecordData>>> GetGiveawayList();
// Takes the id of the activity and not that of an award; the claims below take the id of a single
// record or award.
Task<ApiReply<std::vector<RebackWaterAndProfitLossAwardRecordData>>> HistoryAwardRecordAsync(
    const QString& activityId);

Task<ApiReply<ActivityReceiveRewardData>> ReceiveBonus(const QString& recordId);
Task<ApiReply<ActivityReceiveRewardData>> EffectiveReceiveAwardAsync(const QString& awardId);
Task<ApiReply<ActivityReceiveRewardData>> RebateWaterReceiveAwardAsync(const QString& awardId);

}  // namespace ActivityService
