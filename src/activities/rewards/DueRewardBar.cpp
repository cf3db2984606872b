/*
 * Shows the sum of an activity's waiting rewards and claims them with one tap. SetData stores
 * which activity is meant, and Update works out the rewards from the store, at once and again on
 * each ReddotDataChange.
 */
#include "activities/rewards/DueRewardBar.h"

#include "data/PlayerInformation.h"
#include "data/activity/ActivityData.h"
#include "ui/text/Money.h"

REGISTER_COMPONENT(DueRewardBar);

void DueRewardBar::OnCreate() {
  // Receive takes the rewards by value, so the claim keeps its own list even if Update replaces
  // rewards_ while it runs.
  OnTap(ClaimBtn, [this] { return DueRewards::Receive(rewards_, proof_); });
  Listen(ActivityData::Instance().ReddotDataChange, [this] { Update(); });
}

void DueRewardBar::SetData(const ActivityDetailData& activity, QStringList offeredIds, PaymentProof proof) {
  type_ = activity.ActivityType;
  name_ = activity.ActivityName;
  offeredIds_ = std::move(offeredIds);
  proof_ = proof;
  // Shows what the store holds already, without waiting for the refresh below.
  Update();
  // A game or a deposit may have earned a reward since the store was last read.
  if (PlayerInformation::Instance().IsLogin())
    Forget("the rewards", ActivityData::Instance().RefreshRewards());
}

void DueRewardBar::Update() {
  rewards_ = DueRewards::Of(type_, name_);
  std::erase_if(rewards_, [this](const UnclaimedReward& reward) {
    return offeredIds_.contains(reward.Message.messageId);
  });
  isDue_.Set(!rewards_.empty());
  // The hidden bar keeps its old text; front() below needs at least one reward.
  if (rewards_.empty()) return;
  Decimal money;
  // Rewards that aren't money count as zero. Money of 5 and 10 beside a free item shows 15, while
  // with no money at all the first reward's own text is shown.
  for (const UnclaimedReward& reward : rewards_)
    money += reward.IsMoney() ? reward.Message.amount : Decimal();
  AmountText->SetText(money > 0 ? Money::Text(money) : rewards_.front().AmountText());
}
