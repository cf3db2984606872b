#include "activities/rewards/DueRewards.h"

#include "activities/rewards/ClaimedRewards.h"
#include "data/LobbyGameListData.h"
#include "data/activity/ActivityData.h"
#include "engine/Attempt.h"
#include "services/PlayerSession.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/popups/DialogManager.h"
#include "ui/loading/LoadingScope.h"

namespace DueRewards {
namespace {

using Rewards = std::vector<UnclaimedReward>;

// Of money with a turnover.
QString WhereItLies(const UnclaimedReward& reward) {
  if (reward.Line().BonusSendWay == ActivityBonusSendWayEnum::Withdraw || !reward.IsMoney()) return {};
  return TextOf(LobbyGameListData::Instance().FreezesBonuses() ? "MultipleAwardUnitFrozenOnly"
                                                               : "AuditAwardContent");
}

void TellOf(const Rewards& paid, const std::function<void()>& leaveAction) {
  DialogManager& dialogs = UIGlobal::DialogManager();
  std::vector<ReceiveData> notes;
  std::vector<ActivityBonusData> lines;
  for (const UnclaimedReward& reward : paid) {
    notes.push_back({.ContentText = (reward.Message.ActivityName + '\n' + WhereItLies(reward)).trimmed(),
                     .ReceiveWndText = reward.AmountText()});
    lines.push_back(reward.Line());
  }
  if (std::ranges::all_of(paid, [](const auto& each) { return each.Message.audit > 0; }))
    return dialogs.ShowPopReceiveWnd(notes);

  const auto toWallet = [leaveAction] {
    LobbyScene* const lobby = LobbyScene::Instance();
    LobbyGameListData::Instance().FreezesBonuses() ? lobby->OpenFreezeBonusWnd()
                                                   : lobby->OpenAccountDetailWnd();
    if (leaveAction) leaveAction();
  };
  if (std::ranges::all_of(paid, &UnclaimedReward::IsMoney))
    return dialogs.ShowPopupBonusGetReward(lines, toWallet, {});
  dialogs.ShowPopActivityMultipleAward(lines, toWallet);
}

}  // namespace

Rewards InStore() {
  const auto& data = ActivityData::Instance().ActivityAndUnReceiveBonusData;
  if (!data || !data->UnReceiveAllBonusRecordResult) return {};
  return UnclaimedReward::AllOf(*data->UnReceiveAllBonusRecordResult);
}

Rewards Of(ActivityType type, const QString& activityName) {
  const auto activities = ActivityData::Instance().LobbyActivityList();
  const bool hasBrothers = std::ranges::count(activities, type, &ActivityListData::Type) > 1;
  Rewards rewards = InStore();
  std::erase_if(rewards, [&](const UnclaimedReward& reward) {
    return reward.Message.activityType != type ||
           (hasBrothers && reward.Message.ActivityName != activityName) || !reward.IsListed() ||
           ClaimedRewards::Has(reward);
  });
  return rewards;
}

Task<> Receive(Rewards rewards, std::function<void()> leaveAction) {
  const LoadingScope loading;
  const PlayerSession::Ticket session;
  Rewards paid;
  for (const UnclaimedReward& reward : rewards) {
    const ClaimOutcome outcome = co_await UnclaimedReward::GetReceive(reward.Message);
    if (!session.IsCurrent()) co_return;
    // The others would each wait as long, and end in the same doubt.
    if (outcome == ClaimOutcome::Unknown) break;
    if (outcome != ClaimOutcome::Paid) continue;
    ClaimedRewards::Add(reward);
    paid.push_back(reward);
  }
  if (!paid.empty()) RefreshAfterClaim();
  if (paid.size() < rewards.size())
    co_await Attempt("the rewards after a claim that paid nothing",
                     [] { return ActivityData::Instance().GetActivityAndUnReceiveBonus(); });
  if (session.IsCurrent() && !paid.empty()) TellOf(paid, leaveAction);
}

}  // namespace DueRewards
