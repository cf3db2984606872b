/*
 * Models the referral coin rules and their JSON keys. RecommendCoinDetailVoData holds the settings
 * of the activity and owns a list of RecommendCoinRewardRateData rows, each pairing a deposit
 * amount with a rate. Both levels carry a RecommendCoinRechargeType of their own, and nothing here
 * checks that they agree.
 */
#pragma once

// The referral coins that the deposits of invited players earn.

#include "core/json/Json.h"

enum class RecommendCoinRechargeType { Single, Total };
template <>
inline constexpr auto EnumTexts<RecommendCoinRechargeType> =
    std::to_array<EnumText<RecommendCoinRechargeType>>({
        {RecommendCoinRechargeType::Single, "single"},
        {RecommendCoinRechargeType::Total, "total"},
    });

struct RecommendCoinRewardRateData {
  QString ID;
  // Starts as Single, the first enumerator, so that value alone doesn't prove that the reply named
  // a type.
  RecommendCoinRechargeType RechargeType{};
  Decimal RechargeAmount;
  // A value of 5 means 5 percent, so a deposit of 200 at that rate comes to 10, not 1000.
  Decimal RewardRate;  // percent

  static constexpr auto Fields() {
    return NumbersSkipNull(Field("id", &RecommendCoinRewardRateData::ID),
                           Field("rechargeType", &RecommendCoinRewardRateData::RechargeType, NullSkipped),
                           Field("rechargeAmount", &RecommendCoinRewardRateData::RechargeAmount),
                           Field("rewardRate", &RecommendCoinRewardRateData::RewardRate));
  }
};

struct RecommendCoinDetailVoData {
  QString ID;
  QString MessageId;
  RecommendCoinRechargeType RechargeType{};
  // A plain integer can't tell a missing value from a real 0.
  int32_t PointExpireDays = 0;
  QString RechargeWay;
  bool IsAllRecharge = false;
  // Kept as the string that arrived; nothing here splits it into single ids.
  QString RankIds;
  bool IsAllRank = false;
  // Filled from the key "details".
  std::vector<RecommendCoinRewardRateData> RewardRateDatas;

  static constexpr auto Fields() {
    return NumbersSkipNull(Field("id", &RecommendCoinDetailVoData::ID),
                           Field("messageId", &RecommendCoinDetailVoData::MessageId),
                           Field("rechargeType", &RecommendCoinDetailVoData::RechargeType, NullSkipped),
                           Field("pointExpireDays", &RecommendCoinDetailVoData::PointExpireDays),
                           Field("rechargeWay", &RecommendCoinDetailVoData::RechargeWay),
                           Field("allRecharge", &RecommendCoinDetailVoData::IsAllRecharge),
                           Field("rankIds", &RecommendCoinDetailVoData::RankIds),
                           Field("allRank", &RecommendCoinDetailVoData::IsAllRank),
                           Field("details", &RecommendCoinDetailVoData::RewardRateDatas));
  }
};
