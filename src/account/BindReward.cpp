/*
 * Reads which profile rewards are open, and claims them with a popup for what was paid. The
 * conditions come from one request, and OfferOf turns them into an offer that IsOpen, OnOffer and
 * Tag all read. Claim sends a claim at once, while ClaimEarned first makes sure that the reward is
 * open and leaves a slow answer to ClaimLate. Both enter their work in claims under the same key,
 * which is how ClaimEarned notices one under way.
 */
#include "account/BindReward.h"

#include "core/common/EnumExtensions.h"
#include "data/DataOrToast.h"
#include "engine/Attempt.h"
#include "engine/SharedTasks.h"
#include "engine/WaitAtMost.h"
#include "kit/rewards/ClaimReply.h"
#include "services/PlayerSession.h"
#include "ui/loading/LoadingScope.h"
#include "ui/text/Money.h"

namespace BindReward {

namespace {

struct Offer {
  bool IsOpen = false;
  Decimal Amount;
};

// Missing conditions and types without a case give a closed offer of 0, so callers needn't check
// for either.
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

// The claims under way, one for each player and reward. A claim that still waits for the conditions counts.
SharedTasks<bool> claims;

// The player's name is part of the key, so a claim left over from one player doesn't stand in for
// that of the next.
QString KeyOf(TaskRewardType type) {
  return EnumExtensions::GetEnumName(type) + ' ' + PlayerSession::Name();
}

Task<bool> SendClaim(TaskRewardType type) {
  // Taken before the first wait, so the popup is tied to the player who made the claim and not to
  // whoever is logged in when the reply comes.
  const PlayerSession::Owner owner;
  LoadingScope loading;
  const auto reply = co_await ClaimReply("a profile's reward", ActivityService::PlayerBonusRewardAsync(type));
  // The overlay has to go before the popup is shown.
  loading.End();
  // The reply's flag is meant for the bonuses for registering and logging in. For a reward of the profile an
  // amount is proof enough.
  const bool hasAmount = reply && reply->IsSuccess() && reply->Data && reply->Data->Amount > 0;
  // Either proof will do. The lines below read reply->Data, so an outcome of Paid must mean that
  // the data is there.
  if (!hasAmount && OutcomeOf(reply, PaymentProof::Data) != ClaimOutcome::Paid) co_return false;

  const PlayerBonusRewardData& paid = *reply->Data;
  const ActivityBonusData line{.BonusItemType = RouletteBonusItemType::FixedBrl,
                               .BonusNumber = paid.Amount,
                               .BonusName = paid.ActivityName};
  Celebrate({.Lines = {line}, .Owner = owner}, PaidTerms(paid));
  co_return true;
}

Task<bool> ClaimLate(Task<Ref<PlayerBonusConditionData>> asked, TaskRewardType type) {
  const auto conditions = co_await asked;
  // A closed reward ends here without a claim being sent.
  co_return IsOpen(conditions, type) && co_await SendClaim(type);
}

}  // namespace

Task<Ref<PlayerBonusConditionData>> Conditions() {
  return Quietly(
      [] { return DataOrToast("the profile's rewards", ActivityService::GetPlayerBonusConditionAsync()); });
}

bool IsOpen(const Ref<PlayerBonusConditionData>& conditions, TaskRewardType type) {
  return OfferOf(conditions, type).IsOpen;
}

Decimal OnOffer(const Ref<PlayerBonusConditionData>& conditions, TaskRewardType type) {
  const Offer offer = OfferOf(conditions, type);
  // The conditions may name an amount for a closed reward too, which must not be shown as on
  // offer.
  return offer.IsOpen ? offer.Amount : Decimal();
}

QString Tag(const Ref<PlayerBonusConditionData>& conditions, TaskRewardType type) {
  const Decimal amount = OnOffer(conditions, type);
  return amount > 0 ? '+' + Money::Text(amount) : QString();
}

Task<bool> Claim(TaskRewardType type) {
  return claims.Join(KeyOf(type), [&] { return SendClaim(type); });
}

Task<std::optional<bool>> ClaimEarned(TaskRewardType type, Ref<PlayerBonusConditionData> conditions) {
  if (claims.IsRunning(KeyOf(type))) co_return std::nullopt;
  if (!conditions) {
    const auto asked = Conditions();
    co_await WaitAtMost(kAsidePatienceMilliseconds, Ended(asked));
    if (!asked.IsDone()) {
      // Hands on the request that is already running instead of asking again. The entry in claims
      // covers the wait as well, so another ClaimEarned for this reward returns none meanwhile.
      Forget("a late reward",
             claims.Join(KeyOf(type), [&] { return Quietly([&] { return ClaimLate(asked, type); }); }));
      co_return std::nullopt;
    }
    conditions = asked.Result();
  }
  // None says that there was nothing to claim, whereas false from Claim says that a claim was made
  // and not paid.
  if (!IsOpen(conditions, type)) co_return std::nullopt;
  co_return co_await Claim(type);
}

}  // namespace BindReward
