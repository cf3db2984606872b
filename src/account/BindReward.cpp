#include "account/BindReward.h"

#include "data/DataOrToast.h"
#include "engine/Attempt.h"
#include "engine/WaitAtMost.h"
#include "kit/rewards/ClaimReply.h"
#include "ui/loading/LoadingScope.h"
#include "ui/text/Money.h"

namespace BindReward {

namespace {

struct Offer {
  bool IsOpen = false;
  Decimal Amount;
};

Offer OfferOf(const Ref<PlayerBonusConditionData>& conditions, TaskRewardType type) {
  if (!conditions) return {};
  switch (type) {
    case TaskRewardType::WITHDRAW_ACCOUNT:
      return {conditions->WithdrawAccountRewardState, conditions->WithdrawAccountRewardAmount};
    case TaskRewardType::PHONE:
      return {conditions->PhoneRewardState, conditions->PhoneRewardAmount};
    case TaskRewardType::EMAIL:
      return {conditions->EmailRewardState, conditions->EmailRewardAmount};
    case TaskRewardType::NICKNAME:
      return {conditions->NicknameRewardState, conditions->NicknameRewardAmount};
  }
  return {};
}

}  // namespace

Task<Ref<PlayerBonusConditionData>> Conditions() {
  return ResultWithin(kAsidePatienceMilliseconds, Quietly([] {
                        return DataOrToast("the profile's rewards",
                                           ActivityService::GetPlayerBonusConditionAsync());
                      }));
}

bool IsOpen(const Ref<PlayerBonusConditionData>& conditions, TaskRewardType type) {
  return OfferOf(conditions, type).IsOpen;
}

Decimal OnOffer(const Ref<PlayerBonusConditionData>& conditions, TaskRewardType type) {
  const Offer offer = OfferOf(conditions, type);
  return offer.IsOpen ? offer.Amount : Decimal();
}

QString Tag(const Ref<PlayerBonusConditionData>& conditions, TaskRewardType type) {
  const Decimal amount = OnOffer(conditions, type);
  return amount > 0 ? '+' + Money::Text(amount) : QString();
}

Task<bool> Claim(TaskRewardType type) {
  LoadingScope loading;
  const auto reply = co_await ClaimReply("a profile's reward", ActivityService::PlayerBonusRewardAsync(type));
  loading.End();
  // The flag belongs to the bonuses for registering and logging in: here an amount says enough.
  const bool hasAmount = reply && reply->IsSuccess() && reply->Data && reply->Data->Amount > 0;
  if (!hasAmount && OutcomeOf(reply, &PlayerBonusRewardData::IsRewardState) != ClaimOutcome::Paid)
    co_return false;

  const PlayerBonusRewardData& paid = *reply->Data;
  const ActivityBonusData line{.BonusItemType = RouletteBonusItemType::FixedBrl,
                               .BonusNumber = paid.Amount,
                               .BonusName = paid.ActivityName};
  Celebrate({.Lines = {line}}, PaidTerms(paid));
  co_return true;
}

}  // namespace BindReward
