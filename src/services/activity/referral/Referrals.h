/*
 * Describes the referral offer and the rewards paid from it. RecommendDetailData holds the terms
 * for registration, deposit and bets, the chests for numbers of friends, and the player's
 * progress. RecommendRecordAsync gives the single rewards page by page, each with a type from the
 * same set that the referral centre uses.
 */
#pragma once

// The referral activity: rewards for friends who register, deposit and bet.

#include "core/api/ApiResult.h"
#include "engine/Clock.h"
#include "engine/Task.h"
#include "services/Paging.h"

// Whether registration, deposit and bets count one by one or only together.
enum class PoxyCondition { Single, Combination };
// Two fields of RecommendDetailData use these texts, Condition and BonusWay. They are read apart,
// so one can be Single while the other is Combination.
template <>
inline constexpr auto EnumTexts<PoxyCondition> = std::to_array<EnumText<PoxyCondition>>({
    {PoxyCondition::Single, "single"},
    {PoxyCondition::Combination, "combination"},
});
template <>
inline constexpr PoxyCondition EnumFallback<PoxyCondition> = PoxyCondition::Single;

enum class RecommendRewardType { Register, Recharge, Bet, AdditionalReward };
// The texts carry the prefix "recommend_", and AdditionalReward is written "recommend_ext", in
// line with the key "ext" of the chests.
template <>
inline constexpr auto EnumTexts<RecommendRewardType> = std::to_array<EnumText<RecommendRewardType>>({
    {RecommendRewardType::Register, "recommend_register"},
    {RecommendRewardType::Recharge, "recommend_recharge"},
    {RecommendRewardType::Bet, "recommend_bet"},
    {RecommendRewardType::AdditionalReward, "recommend_ext"},
});
// A type that isn't listed shows up as Register, which is also the default. Add a row above for
// each new reward, or it will be counted as a registration.
template <>
inline constexpr RecommendRewardType EnumFallback<RecommendRewardType> = RecommendRewardType::Register;

// Has no threshold beside the reward, unlike the deposit and bet structs below, since registering
// is all that is asked.
struct RecommendRegisterData {
  Decimal Bonus;

  static constexpr auto Fields() {
    return std::tuple(Field("bonus", &RecommendRegisterData::Bonus, NullSkipped));
  }
};

struct RecommendRechargeData {
  // An amount in spite of the name, not a number of deposits. That is why it is a Decimal.
  Decimal RechargeNum;  // what a friend must deposit
  Decimal Wallet;       // the reward

  static constexpr auto Fields() {
    return AllSkipNull(Field("rechargeNum", &RecommendRechargeData::RechargeNum),
                       Field("wallet", &RecommendRechargeData::Wallet));
  }
};

struct RecommendBetData {
  Decimal BetNum;  // what a friend must bet
  Decimal Wallet;  // the reward

  static constexpr auto Fields() {
    return AllSkipNull(Field("betNum", &RecommendBetData::BetNum),
                       Field("wallet", &RecommendBetData::Wallet));
  }
};

// A chest for a number of valid friends.
struct RecommendExtraData {
  // The friends needed for the chest, as a Decimal, while ValidRecommendedNum is an int32_t. With
  // 5 here and 3 valid friends, 2 are still missing.
  Decimal RegisterNum;
  Decimal Wallet;
  // False covers two cases, a chest not yet reached and one that is ready. Compare RegisterNum
  // with the valid friends to tell them apart.
  bool Receive = false;  // already claimed
  QString recordId;      // for ReceiveBonus

  static constexpr auto Fields() {
    return NumbersSkipNull(
        Field("registerNum", &RecommendExtraData::RegisterNum), Field("wallet", &RecommendExtraData::Wallet),
        Field("receive", &RecommendExtraData::Receive), Field("recordId", &RecommendExtraData::recordId));
  }
};

struct RecommendDetailData {
  Decimal TotalBonus;
  // All invited friends; for the chests use ValidRecommendedNum further down.
  int32_t RecommendedNum = 0;
  // What may still be earned and what was received are separate figures from the server. Neither
  // is worked out from the other here.
  Decimal ExpectedTotalBonus;
  Decimal ReceivedBonus;
  // The key is "register", which is a reserved word in C++, so the member needs another name.
  Ref<RecommendRegisterData> RegisterData;
  Ref<RecommendRechargeData> RechargeData;
  Ref<RecommendBetData> BetData;
  // Comes under the key "ext". An empty vector means that there are no chests to show.
  std::vector<RecommendExtraData> ExtraDatas;
  PoxyCondition Condition{};
  PoxyCondition BonusWay{};
  // One amount for the conditions taken together, in contrast to the separate rewards in the three
  // structs above.
  Decimal CombinationBonus;
  Decimal IpLimit;
  bool BonusStatus = false;  // the expected total and the bonus per friend are shown
  bool ExtBet = false;
  bool ExtRecharge = false;
  int32_t ExtCount = 0;
  int32_t ValidRecommendedNum = 0;

  static constexpr auto Fields() {
    return NumbersSkipNull(
        Field("totalBonus", &RecommendDetailData::TotalBonus),
        Field("recommendedNum", &RecommendDetailData::RecommendedNum),
        Field("expectedTotalBonus", &RecommendDetailData::ExpectedTotalBonus),
        Field("receivedBonus", &RecommendDetailData::ReceivedBonus),
        Field("register", &RecommendDetailData::RegisterData),
        Field("recharge", &RecommendDetailData::RechargeData), Field("bet", &RecommendDetailData::BetData),
        Field("ext", &RecommendDetailData::ExtraDatas), Field("condition", &RecommendDetailData::Condition),
        Field("bonusWay", &RecommendDetailData::BonusWay),
        Field("combinationBonus", &RecommendDetailData::CombinationBonus),
        Field("ipLimit", &RecommendDetailData::IpLimit),
        Field("bonusStatus", &RecommendDetailData::BonusStatus),
        Field("extBet", &RecommendDetailData::ExtBet),
        Field("extRecharge", &RecommendDetailData::ExtRecharge),
        Field("extCount", &RecommendDetailData::ExtCount),
        Field("validRecommendedNum", &RecommendDetailData::ValidRecommendedNum));
  }
};

// One reward that was paid, with the friend who brought it.
struct RecommendRewardDetailsData {
  QString Username;
  // Its key is "rechargeType", yet it takes all the reward types, registration and bets included.
  RecommendRewardType Type{};
  Decimal Bonus;
  // Stays 0 if the reply has no time. ReceiveTime() converts it with SiteTimeOrMinimum, so a
  // caller should treat the earliest time as no time.
  int64_t ReceiveTimeTicks = 0;

  SiteTime ReceiveTime() const;

  static constexpr auto Fields() {
    return NumbersSkipNull(Field("username", &RecommendRewardDetailsData::Username),
                           Field("rechargeType", &RecommendRewardDetailsData::Type),
                           Field("bonus", &RecommendRewardDetailsData::Bonus),
                           Field("receiveTime", &RecommendRewardDetailsData::ReceiveTimeTicks));
  }
};

struct RecommendRecordData {
  Ref<::Paging> Paging;
  // Just the rows of the requested page, so a sum over them isn't the player's total.
  std::vector<RecommendRewardDetailsData> RewardDetails;

  static constexpr auto Fields() {
    return std::tuple(Field("paging", &RecommendRecordData::Paging),
                      Field("model", &RecommendRecordData::RewardDetails));
  }
};

namespace ActivityService {

// Both arguments are int32_t, so mind their order: page 3 with 20 rows is (3, 20), and (20, 3)
// would compile just as well.
Task<ApiReply<RecommendRecordData>> RecommendRecordAsync(int32_t pageNo, int32_t pageSize);

}  // namespace ActivityService
