/*
 * Selects the claimable rewards from the activity store and claims them. Of narrows InStore down
 * to one activity, and Receive claims such a list in turn, recording each payment in
 * ClaimedRewards before it goes on. TellOf shows the result once the claims are over, at once or,
 * if the session has changed, later through PopupProcess.
 */
#include "activities/rewards/DueRewards.h"

#include "activities/rewards/ClaimedRewards.h"
#include "data/activity/ActivityData.h"
#include "engine/Attempt.h"
#include "engine/WaitAtMost.h"
#include "services/PlayerSession.h"
#include "shell/entry/PopupProcess.h"
#include "shell/popups/DialogManager.h"
#include "shell/routing/RewardPlace.h"
#include "ui/loading/LoadingScope.h"

namespace DueRewards {
namespace {

using Rewards = std::vector<UnclaimedReward>;

// A reward that was paid, with the line that the popup shows for it.
struct Paid {
  UnclaimedReward Reward;
  ActivityBonusData Line;
};

// Needs at least one reward, as front() is read before the size is checked. A single reward with
// an audit gets the window with terms and a link to the place to check them; everything else goes
// into the common bonus popup.
void TellOf(const std::vector<Paid>& rewards, std::function<void()> closeAction = {}) {
  DialogManager& dialogs = UIGlobal::DialogManager();
  if (const auto& [reward, line] = rewards.front(); rewards.size() == 1 && reward.Message.audit > 0)
    return dialogs.ShowPopReceiveWnd({{.ContentText = reward.Message.ActivityName,
                                       .ReceiveWndText = reward.AmountText(),
                                       .TermsText = RewardPlace::TextOf(line),
                                       .CheckAction = RewardPlace::To(line).Go}},
                                     std::move(closeAction));
  std::vector<ActivityBonusData> lines;
  std::ranges::transform(rewards, std::back_inserter(lines), &Paid::Line);
  dialogs.ShowPopupBonus(lines, {}, std::move(closeAction));
}

}  // namespace

Rewards InStore() {
  const auto& data = ActivityData::Instance().ActivityAndUnReceiveBonusData;
  if (!data || !data->UnReceiveAllBonusRecordResult) return {};
  return UnclaimedReward::AllOf(*data->UnReceiveAllBonusRecordResult);
}

Rewards Of(ActivityType type, const QString& activityName) {
  const auto activities = ActivityData::Instance().LobbyActivityList();
  // The name is compared only if the lobby lists more than one activity of this kind. With a
  // single one, a reward of the kind is kept even if its name differs.
  const bool hasBrothers = std::ranges::count(activities, type, &ActivityListData::Type) > 1;
  Rewards rewards = InStore();
  std::erase_if(rewards, [&](const UnclaimedReward& reward) {
    return reward.Message.activityType != type ||
           (hasBrothers && reward.Message.ActivityName != activityName) || !reward.IsListed() ||
           ClaimedRewards::Has(reward);
  });
  return rewards;
}

Task<> Receive(Rewards rewards, PaymentProof proof) {
  const LoadingScope loading;
  // Ticket and owner are taken before the first co_await, so that they stand for the player who
  // began the claim and not for one who logs in meanwhile.
  const PlayerSession::Ticket session;
  const PlayerSession::Owner owner;
  std::vector<Paid> paid;
  for (const UnclaimedReward& reward : rewards) {
    const auto [outcome, answer] = co_await UnclaimedReward::GetReceive(reward.Message, proof);
    // Without an answer the rest isn't tried: each would wait as long, and end in the same doubt.
    if (outcome == ClaimOutcome::Unknown) break;
    if (outcome == ClaimOutcome::Paid) {
      // Remembered right after the payment, so that it holds even if a later claim ends the loop.
      ClaimedRewards::Add(reward);
      paid.push_back({reward, reward.LinePaidBy(answer)});
    }
    // Checked after the payment is recorded, so a reward paid just as the session ended is still
    // told.
    if (!session.IsCurrent()) break;
  }
  if (session.IsCurrent() && !paid.empty()) RefreshAfterClaim();
  // True also for rewards that were never tried: if the second of three gets no answer, one is
  // paid and the store is fetched again. The wait is limited, so a slow fetch can't hold back the
  // message for long.
  if (session.IsCurrent() && paid.size() < rewards.size())
    co_await WaitAtMost(kAsidePatienceMilliseconds,
                        Attempt("the rewards after a claim that paid nothing",
                                [] { return ActivityData::Instance().GetActivityAndUnReceiveBonus(); }));
  if (paid.empty()) co_return;
  // The session is checked anew, because it may have ended during the fetch above.
  if (session.IsCurrent()) co_return TellOf(paid);
  // The player was logged out meanwhile, perhaps by a login on another device. He is told when he is back.
  PopupProcess::ShowRewardInTurn([paid](auto next) { TellOf(paid, std::move(next)); }, {}, owner);
}

}  // namespace DueRewards
