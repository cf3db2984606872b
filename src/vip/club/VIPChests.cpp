/*
 * Adds up the waiting rewards by kind, shows a chest for each sum and claims all records of a
 * chest in one request. ReciveRecordIds links the two halves: a claim enters its ids before it is
 * sent, and CalculateChestsReward leaves those records out each time it builds the chests.
 */
#include "vip/club/VIPChests.h"

#include "kit/rewards/Claim.h"
#include "services/PlayerSession.h"
#include "vip/club/VIPClubChestsUnit.h"
#include "vip/club/VIPClubRules.h"
#include "vip/club/VIPRewardKind.h"

REGISTER_COMPONENT(VIPChests);

void VIPChests::OnCreate() {
  Listen(PlayerSession::Changed(), [this] { ReciveRecordIds.clear(); });
}

void VIPChests::SetData(Ref<ActivityDetailData> detail, Ref<MyVIPInfoData> standing) {
  detail_ = std::move(detail);
  standing_ = std::move(standing);
  CalculateChestsReward();
}

void VIPChests::CalculateChestsReward() {
  std::vector<VIPTreasureChestData> sums;
  if (standing_) sums = VIPClubRules::ChestSums(*standing_, ReciveRecordIds);
  // This is decided before zero sums are dropped, so a section whose sums are all zero stays
  // active with a count of 0.
  Object()->SetActive(!sums.empty());
  std::erase_if(sums, [](const VIPTreasureChestData& sum) { return sum.Amount.IsZero(); });
  ChestsUnits.Clear();
  count_.Set(static_cast<int>(sums.size()));
  for (const VIPTreasureChestData& sum : sums)
    ChestsUnits.Add().SetData(sum, [this, sum] { Run(ClickApplyReward(sum)); });
}

Task<> VIPChests::ClickApplyReward(VIPTreasureChestData sum) {
  if (!sum.RecordIds.isEmpty()) {
    const QSet<QString> ids(sum.RecordIds.begin(), sum.RecordIds.end());
    // Entered before the first wait, so that a SetData during the claim doesn't bring the same
    // chest back.
    ReciveRecordIds += ids;
    const VIPRewardKind kind = VIPRewardKind::Of(sum.BonusType);
    Reward reward = Reward::OfMoney(sum.Amount, *detail_);
    reward.Lines.front().BonusItemType = kind.BonusItemType;
    reward.Lines.front().BonusArt = kind.Art;
    if (sum.BonusType == VIPRewardType::WALLET_WITHDRAWABLE) {
      reward.SendWay = ActivityBonusSendWayEnum::Withdraw;
      reward.Audit = 0;
    }
    const auto request = ActivityService::ApplyVIPRewardAsync(detail_->ActivityId, sum.RecordIds);
    const ClaimOutcome outcome = co_await Claim(request, reward);
    // After an unknown outcome the figures are read while the ids are still held back. Then the
    // ids are released, and the standing held by that time decides whether the chest returns.
    if (outcome == ClaimOutcome::Unknown && IsAlive()) co_await ReadAnew();
    if (outcome != ClaimOutcome::Paid) ReciveRecordIds -= ids;
  }
  CalculateChestsReward();
}
