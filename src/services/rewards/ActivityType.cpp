/*
 * Maps an activity's kind to a lobby group and to a picture name through two independent switches.
 * Both end in a default, so a new kind compiles without a case and gets Custom or "gift".
 */
#include "services/rewards/ActivityType.h"

// The group need not share the kind's name: ActivityType::VIP gives Promotion, and no case returns
// the groups VIP or Withdrawal.
ActivityCategories ActivityService::GetActivityCategories(ActivityType type) {
  switch (type) {
    case ActivityType::Seven_Day_Bonus:
    case ActivityType::Day_First_Recharge:
    case ActivityType::Relief_recharge:
    case ActivityType::Three_Recharge_Bonus:
    case ActivityType::FirstRechargeCashback:
    case ActivityType::Per_Recharge_Rebate:
    case ActivityType::Per_Withdraw_Rebate:
      return ActivityCategories::Topup;
    case ActivityType::Profit_Loss:
    case ActivityType::Profit_Loss_Week:
    case ActivityType::Rebate_Water:
      return ActivityCategories::Coding;
    case ActivityType::Recommend:
    case ActivityType::Wheel:
    case ActivityType::VIP:
    case ActivityType::Commission:
    case ActivityType::AppDownload:
    case ActivityType::RecommendWheel:
    case ActivityType::Rookie:
    case ActivityType::Recommend_Coin:
      return ActivityCategories::Promotion;
    case ActivityType::GivenPacket:
    case ActivityType::GrabPacket:
      return ActivityCategories::SurprisePackage;
    // Kinds such as VipSpecial, Reback_Water and EveryBetRanking end here, although ArtOf has a
    // picture for each of them.
    default:
      return ActivityCategories::Custom;
  }
}

// Returns string literals, so the pointer stays valid for the whole run and must not be freed.
const char* ActivityService::ArtOf(ActivityType type) {
  using enum ActivityType;
  switch (type) {
    case Seven_Day_Bonus:
    case Day_First_Recharge:
      return "calendar";
    case Three_Recharge_Bonus:
    case FirstRechargeCashback:
    case Per_Recharge_Rebate:
    case Per_Withdraw_Rebate:
      return "wallet";
    case Rebate_Water:
    case Reback_Water:
      return "coins";
    case Profit_Loss:
    case Profit_Loss_Week:
      return "shield";
    case Wheel:
    case VIP:
    case VipSpecial:
      return "crown";
    case Recommend:
    case RecommendWheel:
    case Recommend_Coin:
      return "friends";
    case Commission:
      return "medal";
    case AppDownload:
      return "star";
    case GivenPacket:
    case GrabPacket:
      return "envelope";
    case EveryBetRanking:
      return "trophy";
    case Jackpot_Exchange:
      return "gem";
    // Also covers kinds that have a group of their own above, such as Relief_recharge and Rookie.
    default:
      return "gift";
  }
}
