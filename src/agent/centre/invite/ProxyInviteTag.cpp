/*
 * Loads the referral activity and draws its counts, steps and chests. Everything is drawn from
 * detailData_, which LoadData replaces only with a detail that has its RecommendDetailData; the
 * drawing methods and the claim rely on that and may run only after a successful load. A paid
 * claim marks its chest in the same data and draws just the chests anew, while any other outcome
 * loads the whole tab again.
 */
#include "agent/centre/invite/ProxyInviteTag.h"

#include "agent/ListedActivityDetail.h"
#include "agent/ReferralBanner.h"
#include "agent/centre/AgentExplanation.h"
#include "agent/centre/invite/InviteTasks.h"
#include "engine/scene/PointerRouter.h"
#include "kit/rewards/Claim.h"
#include "ui/text/Money.h"

REGISTER_COMPONENT(ProxyInviteTag);

void ProxyInviteTag::OnCreate() {
  OnTap(RetryBtn, &ProxyInviteTag::LoadData);
  figures_.RenewBy([this] { Run(LoadData()); });
  OnTap(HelpButton, [] { ShowAgentExplanation("ProxyExplanation", TextOf("ProxyInviteExplanationTip")); });
  OnTap(FriendBonusDetialBtn, [this] {
    ShowAgentExplanation("ProxyExplanation", InviteTasks(*detailData_->RecommendDetailData).ValidFriend);
  });
}

void ProxyInviteTag::OnSelect() {
  if (!figures_.IsReady()) Run(LoadData());
}

Task<> ProxyInviteTag::LoadData() {
  // Without the activity in the list no request is made, and the tab shows its empty state.
  if (!ActivityData::Instance().GetActivityDataByActivityTypeFromList(ActivityType::Recommend))
    co_return figures_.Show("empty");
  const auto load = figures_.Begin();
  const auto detail = co_await ListedActivityDetail(ActivityType::Recommend);
  // Figures already on show aren't replaced under a pressed finger. Take comes after the wait, so
  // that a load dropped meanwhile by a paid claim is still turned away.
  if (figures_.IsReady()) co_await PointerRouter::UntilLifted();
  if (!figures_.Take(load, detail)) co_return;
  // Leaves before detailData_ is replaced, so that it keeps its last usable detail.
  if (!detail->RecommendDetailData) co_return figures_.Show("empty");
  detailData_ = detail;
  DrawUI();
}

void ProxyInviteTag::DrawUI() {
  const RecommendDetailData& terms = *detailData_->RecommendDetailData;
  FriendNum->SetText(TextOf("ProxyFriends", {{"Number", Money::Figure(terms.RecommendedNum)}}));
  ExpectedTotalBonus->SetText(Money::Text(terms.ExpectedTotalBonus));
  InviteTitle->SetText(TextOf("ProxyEachFriendYouInvite", {{"Money", Money::Text(terms.TotalBonus)}}));
  FriendBonusDetialTip->SetText(
      TextOf("ProxyValidFriendsTotal", {{"People", Money::Figure(terms.ValidRecommendedNum)}}));
  // The button explains the conditions for a valid friend, and those come from the deposit and bet
  // rules alone. Without either there would be no text.
  FriendBonusDetialBtn->setVisible(terms.RechargeData || terms.BetData);
  bonusStatus_.Set(terms.BonusStatus);
  EachInviteFriendBlock();
  GenerateChestLayout();
  if (UrlImage->GetStatus() != PictureSlot::Shown)
    UrlImage->Load(ReferralBannerUrl(*detailData_, "recommend"));
}

void ProxyInviteTag::EachInviteFriendBlock() {
  const InviteTasks tasks(*detailData_->RecommendDetailData);
  Steps.Clear();
  // The last step is known by its address, so the loop has to go by reference. Of three steps, the
  // first two get an arrow.
  for (const InviteTasks::Step& step : tasks.Steps)
    Steps.Add().SetData(step.Art, step.Tip, step.Bonus, &step != &tasks.Steps.back());
  BonusWaycombinationBonusText->SetText(tasks.CombinedBonus);
}

void ProxyInviteTag::GenerateChestLayout() {
  const auto& chests = detailData_->RecommendDetailData->ExtraDatas;
  TreasureChestGroup.Clear();
  for (const RecommendExtraData& chest : chests)
    TreasureChestGroup.Add().SetData(chest, std::bind_front(&ProxyInviteTag::OnClickClaimReward, this));
  chestCount_.Set(static_cast<int>(chests.size()));
}

Task<> ProxyInviteTag::OnClickClaimReward(QString recordId) {
  // Looks the chest up anew at each call. A reload during the claim can replace detailData_, so no
  // pointer into it may be kept across the wait.
  const auto findChest = [&] {
    auto& chests = detailData_->RecommendDetailData->ExtraDatas;
    const auto found = std::ranges::find(chests, recordId, &RecommendExtraData::recordId);
    return found == chests.end() ? nullptr : &*found;
  };
  if (!findChest()) co_return Console::Warning("No match recordId");
  const Reward reward = Reward::OfMoney(findChest()->Wallet, *detailData_);
  const auto outcome = co_await Claim(ActivityService::ReceiveBonus(recordId), reward, PaymentProof::Data);
  if (!IsAlive()) co_return;
  // The chest may have been paid without an answer, or on another device. And after a failed reload the tab
  // has nothing to show until it is loaded anew.
  if (outcome != ClaimOutcome::Paid || !figures_.IsReady()) co_return co_await LoadData();
  // A reload that began before the payment would offer the chest again.
  figures_.Drop();
  if (RecommendExtraData* const chest = findChest()) chest->Receive = true;
  GenerateChestLayout();
}
