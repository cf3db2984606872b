#pragma once

// The offer for a player whose balance has run low: a drawn percentage on top of the next deposit.

#include "core/api/ApiResult.h"
#include "engine/Task.h"

struct DisplayWay {
  bool IsHomePop = false;
  bool IsActivityPage = false;

  static constexpr auto Fields() {
    return std::tuple(Field("homePop", &DisplayWay::IsHomePop, NullSkipped),
                      Field("activityPage", &DisplayWay::IsActivityPage, NullSkipped));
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
    return std::tuple(Field("messageId", &ReliefRechargeData::MessageId),
                      Field("configId", &ReliefRechargeData::ConfigId),
                      Field("status", &ReliefRechargeData::Status, NullSkipped),
                      Field("meetConditions", &ReliefRechargeData::MeetConditions, NullSkipped),
                      Field("display", &ReliefRechargeData::Display, NullSkipped),
                      Field("amount", &ReliefRechargeData::Amount, NullSkipped),
                      Field("rewardCount", &ReliefRechargeData::RewardCount, NullSkipped),
                      Field("slots", &ReliefRechargeData::Slots),
                      Field("auditMultiple", &ReliefRechargeData::AuditMultiple, NullSkipped),
                      Field("rechargeWays", &ReliefRechargeData::RechargeWays),
                      Field("allRank", &ReliefRechargeData::IsAllRank, NullSkipped),
                      Field("rankIds", &ReliefRechargeData::RankIds),
                      Field("showAgainSwitch", &ReliefRechargeData::ShowAgainSwitch, NullSkipped));
  }
};

namespace ActivityService {

Task<ApiReply<ReliefRechargeData>> GetReliefRechargeInfoAsync();
// Draws one of the slots' percentages.
Task<ApiReply<Decimal>> GetReliefRechargeRewardAsync(const QString& messageId);

}  // namespace ActivityService
