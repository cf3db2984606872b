/*
 * Models the terms of a rebate that is set channel by channel, together with their JSON keys.
 * RebateDetailList is the shared building block: it holds one channel's bonuses, with the
 * per-deposit or per-withdrawal steps as PerBonusItem pairs. PerRebateDetailData wraps a list of
 * these with the activity's texts and rank rules, while PerRebateResult wraps one with little more
 * than the activity's id, type and name. Each struct's Fields() ties keys to members, so a new
 * member stays out of the JSON mapping until it is listed there.
 */
#pragma once

// Cashback for deposits or withdrawals through particular channels.

#include "core/json/Json.h"
#include "services/rewards/ActivityType.h"
#include "services/wallet/QuickAmountModels.h"

enum class RebateType { Single, Total };
// The specialization has to be declared before anything uses EnumTexts for this enum, so it sits
// directly below it. A new enumerator needs its own row; std::to_array works out the length.
template <>
inline constexpr auto EnumTexts<RebateType> = std::to_array<EnumText<RebateType>>({
    {RebateType::Single, "single"},
    {RebateType::Total, "total"},
});

struct PerBonusItem {
  Decimal Amount;
  Decimal Bonus;

  static constexpr auto Fields() {
    return AllSkipNull(Field("amount", &PerBonusItem::Amount), Field("bonus", &PerBonusItem::Bonus));
  }
};

// The terms of one channel. A bonus of 0 or less is none.
struct RebateDetailList {
  bool IsActive = false;
  QString Channel;
  QString ChannelImagePath;
  // Each of the three bonuses has its own type member, so figures must be read with the type of
  // the same bonus and not with a neighbour's.
  RebateBonusTypeType FirstBonusType{};
  Decimal FirstBonus;
  RebateBonusTypeType DayFirstBonusType{};
  Decimal DayFirstBonus;
  RebateBonusTypeType PerBonusType{};
  // Filled from the key "perBonusList", which differs from the member's name.
  std::vector<PerBonusItem> PerBonusItems;
  Decimal DayPerBonusCountLimit;
  bool RecommendTag = false;

  static constexpr auto Fields() {
    return NumbersSkipNull(Field("active", &RebateDetailList::IsActive),
                           Field("channel", &RebateDetailList::Channel),
                           Field("channelImagePath", &RebateDetailList::ChannelImagePath),
                           Field("firstBonusType", &RebateDetailList::FirstBonusType),
                           Field("firstBonus", &RebateDetailList::FirstBonus),
                           Field("dayFirstBonusType", &RebateDetailList::DayFirstBonusType),
                           Field("dayFirstBonus", &RebateDetailList::DayFirstBonus),
                           Field("perBonusType", &RebateDetailList::PerBonusType),
                           Field("perBonusList", &RebateDetailList::PerBonusItems),
                           Field("dayPerBonusCountLimit", &RebateDetailList::DayPerBonusCountLimit),
                           Field("recommendTag", &RebateDetailList::RecommendTag));
  }
};

// The member RebateType has the same name as its enum, hence the leading :: in its declaration.
// Its {} starts it at Single, the first enumerator.
struct PerRebateDetailData {
  ActivityType Type{};
  QString ActivityPopImage;
  QString ActivityName;
  QString ActivityDescription;  // HTML
  ::RebateType RebateType{};
  QString StrRankIds;
  bool IsAllRank = false;
  QString Ways;
  bool IsAllWay = false;
  std::vector<RebateDetailList> DetailLists;

  // The empty case is handled apart because splitting an empty string yields one empty entry,
  // which would look like a rank. "1,2,3" gives three ids; "1,,3" also gives three, the middle one
  // empty, and spaces are not trimmed.
  QStringList RankIds() const { return StrRankIds.isEmpty() ? QStringList() : StrRankIds.split(u','); }

  static constexpr auto Fields() {
    return NumbersSkipNull(
        Field("type", &PerRebateDetailData::Type),
        Field("activityPopImage", &PerRebateDetailData::ActivityPopImage),
        Field("activityName", &PerRebateDetailData::ActivityName),
        Field("activityDescription", &PerRebateDetailData::ActivityDescription),
        Field("rebateType", &PerRebateDetailData::RebateType, NullSkipped),
        Field("rankIds", &PerRebateDetailData::StrRankIds), Field("allRank", &PerRebateDetailData::IsAllRank),
        Field("ways", &PerRebateDetailData::Ways), Field("allWay", &PerRebateDetailData::IsAllWay),
        Field("detailList", &PerRebateDetailData::DetailLists));
  }
};

struct PerRebateResult {
  QString ActivityId;
  ActivityType Type{};
  QString ActivityName;
  std::vector<RebateDetailList> Ways;

  // The key "ways" holds a list of channel terms here but a plain string in PerRebateDetailData,
  // and the type comes under "activityType" instead of "type". The two structs therefore can't
  // stand in for each other when parsing.
  static constexpr auto Fields() {
    return std::tuple(Field("activityId", &PerRebateResult::ActivityId),
                      Field("activityType", &PerRebateResult::Type, NullSkipped),
                      Field("activityName", &PerRebateResult::ActivityName),
                      Field("ways", &PerRebateResult::Ways));
  }
};
