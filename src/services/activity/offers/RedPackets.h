#pragma once

// Red packets: grabbed at set times, or given for deposits. A trigger announces one that the player may open.

#include "core/api/ApiResult.h"
#include "engine/Task.h"
#include "services/rewards/ActivityBonus.h"

struct PacketGrabTrigger {
  QString MessageId;  // the activity's id
  QString Type;
  bool IsDisplay = false;
  bool ConditionStatus = false;
  int64_t Countdown = 0;  // UTC milliseconds at which it opens; 0 without a wait
  QString PacketId;
  std::vector<int32_t> EndTime;  // [hour, minute] at the site, every day
  std::vector<int32_t> StartTime;
  bool FirstRecharge = false;  // only for players who have deposited

  static constexpr auto Fields() {
    return NumbersSkipNull(
        Field("messageId", &PacketGrabTrigger::MessageId), Field("messageType", &PacketGrabTrigger::Type),
        Field("display", &PacketGrabTrigger::IsDisplay),
        Field("conditionStatus", &PacketGrabTrigger::ConditionStatus),
        Field("countdown", &PacketGrabTrigger::Countdown), Field("packetId", &PacketGrabTrigger::PacketId),
        Field("endTime", &PacketGrabTrigger::EndTime, NullSkipped),
        Field("startTime", &PacketGrabTrigger::StartTime, NullSkipped),
        Field("firstRecharge", &PacketGrabTrigger::FirstRecharge));
  }
};

struct PacketGivenTrigger {
  QString MessageId;
  QString Type;
  bool IsDisplay = false;
  QString PacketId;

  static constexpr auto Fields() {
    return std::tuple(Field("messageId", &PacketGivenTrigger::MessageId),
                      Field("messageType", &PacketGivenTrigger::Type),
                      Field("display", &PacketGivenTrigger::IsDisplay, NullSkipped),
                      Field("packetId", &PacketGivenTrigger::PacketId));
  }
};

enum class GivenRewardType { CUSTOM_RANDOM, SINGLE_RECHARGE_GIVEN };
template <>
inline constexpr auto EnumTexts<GivenRewardType> = std::to_array<EnumText<GivenRewardType>>({
    {GivenRewardType::CUSTOM_RANDOM},
    {GivenRewardType::SINGLE_RECHARGE_GIVEN},
});

struct GivenPacketConfig {
  Decimal RangeId;
  Decimal AchievedAmount;  // the least deposit that earns a packet
  Decimal DisplayMinAmount;
  Decimal DisplayMaxAmount;

  static constexpr auto Fields() {
    return AllSkipNull(Field("rangeId", &GivenPacketConfig::RangeId),
                       Field("achievedAmount", &GivenPacketConfig::AchievedAmount),
                       Field("displayMinAmount", &GivenPacketConfig::DisplayMinAmount),
                       Field("displayMaxAmount", &GivenPacketConfig::DisplayMaxAmount));
  }
};

struct GivenPacketData {
  QString MessageId;
  QString Name;
  QString Description;  // plain or HTML
  GivenRewardType Type{};
  std::vector<GivenPacketConfig> PacketConfigs;
  Decimal GivenPacketCount;  // held and not opened yet

  static constexpr auto Fields() {
    return std::tuple(Field("messageId", &GivenPacketData::MessageId), Field("name", &GivenPacketData::Name),
                      Field("description", &GivenPacketData::Description),
                      Field("givenRewardType", &GivenPacketData::Type),
                      Field("givenPacketConfig", &GivenPacketData::PacketConfigs),
                      Field("givenPacketCount", &GivenPacketData::GivenPacketCount, NullSkipped));
  }
};
using GrabPacketData = GivenPacketData;

struct GrabPacketLuckyDrawResult {
  QString VipId;  // the name of the level that earned an extra
  Decimal Amount;
  Decimal Bonus;  // the extra of that VIP level
  ::PopupType PopupType = ::PopupType::UNAUDITED;

  static constexpr auto Fields() {
    return NumbersSkipNull(Field("vipId", &GrabPacketLuckyDrawResult::VipId),
                           Field("amount", &GrabPacketLuckyDrawResult::Amount),
                           Field("bonus", &GrabPacketLuckyDrawResult::Bonus),
                           Field("popupType", &GrabPacketLuckyDrawResult::PopupType, NullSkipped));
  }
};

namespace ActivityService {

Task<ApiReply<std::vector<PacketGrabTrigger>>> GetPacketGrabTriggerAsync();
// The packets of one activity, or those of all without an id.
Task<ApiReply<std::vector<PacketGivenTrigger>>> GetPacketGivenTriggerAsync(const QString& id = {});
// Opens a packet of either kind. A success without a payload is a packet that held nothing.
Task<ApiReply<GrabPacketLuckyDrawResult>> PacketLuckyDrawAsync(const QString& messageId,
                                                               const QString& packetId);
Task<ApiReply<GivenPacketData>> GetGivenPacketAsync(const QString& id);
Task<ApiReply<GrabPacketData>> GetGrabPacketAsync(const QString& id);

}  // namespace ActivityService
