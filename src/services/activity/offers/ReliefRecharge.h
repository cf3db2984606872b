#pragma once

// The offer for a player whose balance has run low: a drawn percentage on top of the next deposit.

#include "core/api/ApiResult.h"
#include "engine/Task.h"

struct DisplayWay {
  bool IsHomePop = false;
  bool IsActivityPage = false;

  static constexpr auto Fields() {
    return AllSkipNull(Field("homePop", &DisplayWay::IsHomePop),
                       Field("activityPage", &DisplayWay::IsActivityPage));
  }
};

struct ReliefRechargeSlots {
  Decimal Favorable;  // percent

  static constexpr auto Fields() {
    return std::tuple(Field("favorable", &ReliefRechargeSlots::Favorable, NullSkipped));
  }
};

struct ReliefRechargeData {
  QString MessageId;
  QString ConfigId;
  bool Status = false;  // the offer is open
  bool MeetConditions = false;
  Ref<DisplayWay> Display;
  Decimal Amount;  // the offer holds while both wallets together are below it
  std::optional<int32_t> RewardCount;
  std::vector<ReliefRechargeSlots> Slots;
  Decimal AuditMultiple;
  QStringList RechargeWays;  // codes of deposit channels
  bool IsAllRank = false;
  QStringList RankIds;
  bool ShowAgainSwitch = false;

  static constexpr auto Fields() {
    return NumbersSkipNull(
        Field("messageId", &ReliefRechargeData::MessageId), Field("configId", &ReliefRechargeData::ConfigId),
        Field("status", &ReliefRechargeData::Status),
        Field("meetConditions", &ReliefRechargeData::MeetConditions),
        Field("display", &ReliefRechargeData::Display, NullSkipped),
        Field("amount", &ReliefRechargeData::Amount),
        Field("rewardCount", &ReliefRechargeData::RewardCount, NullSkipped),
        Field("slots", &ReliefRechargeData::Slots),
        Field("auditMultiple", &ReliefRechargeData::AuditMultiple),
        Field("rechargeWays", &ReliefRechargeData::RechargeWays),
        Field("allRank", &ReliefRechargeData::IsAllRank), Field("rankIds", &ReliefRechargeData::RankIds),
        Field("showAgainSwitch", &ReliefRechargeData::ShowAgainSwitch));
  }
};

namespace ActivityService {

Task<ApiReply<ReliefRechargeData>> GetReliefRechargeInfoAsync();
// Draws one of the slots' percentages.
Task<ApiReply<Decimal>> GetReliefRechargeRewardAsync(const QString& messageId);

}  // namespace ActivityService
