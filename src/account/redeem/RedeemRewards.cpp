#include "account/redeem/RedeemRewards.h"

#include "localization/MessageLibrary.h"

namespace RedeemRewards {

namespace {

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

bool HasAudit(const std::vector<RedeemCodeData>& rewards, WithdrawAuditModel model) {
  if (model == WithdrawAuditModel::DEPOSIT_AND_BONUS_AUDIT && rewards.size() <= 1) return false;
  return std::ranges::any_of(rewards, [](const RedeemCodeData& reward) {
    return reward.Type != RedeemCodeType::Bonus || reward.AuditMultiple > 0;
  });
}

ActivityBonusData LineOf(const RedeemCodeData& reward) {
  const bool isCoupon = reward.Type == RedeemCodeType::Coupon;
  return {
      .BonusItemType = GetRouletteBonusItemType(reward.Type),
      .BonusNumber = reward.Amount > 0 ? reward.Amount : Decimal(std::max(reward.Count, 0)),
      .BonusName =
          isCoupon ? reward.ApiTypeName + MessageLibrary::GetTextString("RouletteUnitCoupon") : QString(),
      .ApiTypeName = reward.ApiTypeName,
      .BonusSendWay = reward.BonusSendWay,
  };
}

}  // namespace RedeemRewards
