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
  RecommendCoinRechargeType RechargeType{};
  Decimal RechargeAmount;
  Decimal RewardRate;  // percent

  static constexpr auto Fields() {
    return std::tuple(Field("id", &RecommendCoinRewardRateData::ID),
                      Field("rechargeType", &RecommendCoinRewardRateData::RechargeType, NullSkipped),
                      Field("rechargeAmount", &RecommendCoinRewardRateData::RechargeAmount, NullSkipped),
                      Field("rewardRate", &RecommendCoinRewardRateData::RewardRate, NullSkipped));
  }
};

struct RecommendCoinDetailVoData {
  QString ID;
  QString MessageId;
  RecommendCoinRechargeType RechargeType{};
  int32_t PointExpireDays = 0;
  QString RechargeWay;
  bool IsAllRecharge = false;
  QString RankIds;
  bool IsAllRank = false;
  std::vector<RecommendCoinRewardRateData> RewardRateDatas;

  static constexpr auto Fields() {
    return std::tuple(Field("id", &RecommendCoinDetailVoData::ID),
                      Field("messageId", &RecommendCoinDetailVoData::MessageId),
                      Field("rechargeType", &RecommendCoinDetailVoData::RechargeType, NullSkipped),
                      Field("pointExpireDays", &RecommendCoinDetailVoData::PointExpireDays, NullSkipped),
                      Field("rechargeWay", &RecommendCoinDetailVoData::RechargeWay),
                      Field("allRecharge", &RecommendCoinDetailVoData::IsAllRecharge, NullSkipped),
                      Field("rankIds", &RecommendCoinDetailVoData::RankIds),
                      Field("allRank", &RecommendCoinDetailVoData::IsAllRank, NullSkipped),
                      Field("details", &RecommendCoinDetailVoData::RewardRateDatas));
  }
};
