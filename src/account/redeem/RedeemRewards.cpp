/*
 * Builds one popup line from one redeemed reward: the type picks the kind of line, the amount or
 * the count gives its number, and RewardPlace::Settle gets the line with the way the reward is
 * sent.
 */
#include "account/redeem/RedeemRewards.h"

#include "localization/MessageLibrary.h"
#include "shell/routing/RewardPlace.h"

namespace RedeemRewards {

namespace {

// A type without a case of its own gives Null.
RouletteBonusItemType GetRouletteBonusItemType(RedeemCodeType type) {
  switch (type) {
    case RedeemCodeType::Bonus:
      return RouletteBonusItemType::FixedBrl;
    case RedeemCodeType::PlatformCoin:
      return RouletteBonusItemType::RandomJackpot;
    case RedeemCodeType::Coupon:
      return RouletteBonusItemType::Coupon;
    case RedeemCodeType::VIPWheel:
      return RouletteBonusItemType::VIPWheel;
  }
  return RouletteBonusItemType::Null;
}

}  // namespace

ActivityBonusData LineOf(const RedeemCodeData& reward) {
  const bool isCoupon = reward.Type == RedeemCodeType::Coupon;
  // A positive amount wins over the count. Amount 0 with Count 3 gives 3, and Count -1 is raised
  // to 0.
  ActivityBonusData line{
      .BonusItemType = GetRouletteBonusItemType(reward.Type),
      .BonusNumber = reward.Amount > 0 ? reward.Amount : Decimal(std::max(reward.Count, 0)),
      .BonusName =
          isCoupon ? reward.ApiTypeName + MessageLibrary::GetTextString("RouletteUnitCoupon") : QString(),
      .ApiTypeName = reward.ApiTypeName,
  };
  // Without a positive audit multiple the reward's own BonusSendWay is overridden by Withdraw.
  const bool isFree = reward.AuditMultiple <= 0;
  RewardPlace::Settle(line, isFree ? ActivityBonusSendWayEnum::Withdraw : reward.BonusSendWay,
                      reward.AuditMultiple, reward.PopupType);
  return line;
}

}  // namespace RedeemRewards
