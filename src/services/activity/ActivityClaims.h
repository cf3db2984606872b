#pragma once

// Rewards that wait for the player, their claims, and the history of daily awards.

#include "core/api/ApiResult.h"
#include "engine/Clock.h"
#include "engine/Task.h"
#include "services/rewards/ActivityBonus.h"

struct ActivityUnReceiveTip {
  bool SwitchOpen = false;
  bool IsDisplay = false;
  Decimal JackpotTotal;
  Decimal WalletTotal;
  Decimal WalletWithdrawAbleTotal;

  static constexpr auto Fields() {
    using R = ActivityUnReceiveTip;
    return std::tuple(Field("switchOpen", &R::SwitchOpen, NullSkipped),
                      Field("display", &R::IsDisplay, NullSkipped),
                      Field("jackpotTotal", &R::JackpotTotal, NullSkipped),
                      Field("walletTotal", &R::WalletTotal, NullSkipped),
                      Field("walletWithdrawAbleTotal", &R::WalletWithdrawAbleTotal, NullSkipped));
  }
};

struct UnReceiveBonusResultData {
  QString Date;
  Decimal Point;
  Decimal Effective;

  static constexpr auto Fields() {
    using R = UnReceiveBonusResultData;
    return std::tuple(Field("date", &R::Date), Field("point", &R::Point, NullSkipped),
                      Field("effective", &R::Effective, NullSkipped));
  }
};

struct UnReceiveBonusRecordData {
  QString ActivityMessageId;
  QString ActivityName;
  Decimal Amount;
  QString RecordId;
  QString BonusResultDataString;
  QString BonusType;

  // Missing when the text can't be read.
  std::optional<UnReceiveBonusResultData> BonusResultData() const;

  static constexpr auto Fields() {
    using R = UnReceiveBonusRecordData;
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
  ReceiveStatus Status = ReceiveStatus::UnReceived;
  int64_t DayDateTicks = 0;

  SiteTime DayDate() const;

  static constexpr auto Fields() {
    using R = RebackWaterAndProfitLossAwardRecordData;
    return std::tuple(Field("bonusId", &R::BonusId), Field("effective", &R::Effective, NullSkipped),
                      Field("amount", &R::Amount, NullSkipped), Field("receiveStatus", &R::Status),
                      Field("dayDate", &R::DayDateTicks, NullSkipped));
  }
};

namespace ActivityService {

// Kept for a short time.
Task<ApiReply<ActivityUnReceiveTip>> GetActivityUnReceiveTipAsync();
Task<ApiReply<std::vector<UnReceiveBonusRecordData>>> GetGiveawayList();
Task<ApiReply<std::vector<RebackWaterAndProfitLossAwardRecordData>>> HistoryAwardRecordAsync(
    const QString& activityId);

Task<ApiReply<ActivityReceiveRewardData>> ReceiveBonus(const QString& recordId);
Task<ApiReply<ActivityReceiveRewardData>> EffectiveReceiveAwardAsync(const QString& awardId);
Task<ApiReply<ActivityReceiveRewardData>> RebateWaterReceiveAwardAsync(const QString& awardId);

}  // namespace ActivityService
