/*
 * Keeps the ids of claimed rewards in the player's preferences, under one key for the limited list
 * and one for the normal list. Add takes a reward out of the activity store and appends its record
 * ids to the text of its list, Has looks them up there, and Prune empties that text once it is of
 * no more use.
 */
#include "activities/rewards/ClaimedRewards.h"

#include "data/PreferenceData.h"
#include "data/activity/ActivityData.h"
#include "engine/storage/Preferences.h"
#include "shell/floating/WaitingRewards.h"

namespace ClaimedRewards {
namespace {

QString KeyOf(RewardBonusType list) {
  return list == RewardBonusType::Limited ? PreferenceData::PopupEventAndRewardLimitedKey
                                          : PreferenceData::PopupEventAndRewardNormalKey;
}

// Does nothing if the store holds no rewards yet. Otherwise it edits a copy of the nested data and
// assigns it back whole.
void TakeOutOfStore(const UnclaimedReward& reward) {
  ActivityData& store = ActivityData::Instance();
  if (!store.ActivityAndUnReceiveBonusData ||
      !store.ActivityAndUnReceiveBonusData->UnReceiveAllBonusRecordResult)
    return;
  ActivityAndUnReceiveBonusData data = *store.ActivityAndUnReceiveBonusData;
  UnReceiveAllBonusRecordResult lists = *data.UnReceiveAllBonusRecordResult;
  // Type, message id and record ids must all agree, so another reward that shares just the message
  // id stays in the store.
  const auto isIt = [&](const BonusMessage& each) {
    return each.activityType == reward.Message.activityType && each.messageId == reward.Message.messageId &&
           UnclaimedReward{each}.Ids() == reward.Ids();
  };
  // Both lists are searched, whatever reward.List says.
  std::erase_if(lists.BonusMessage, isIt);
  std::erase_if(lists.LimitBonusMessages, isIt);
  data.UnReceiveAllBonusRecordResult = std::move(lists);
  store.ActivityAndUnReceiveBonusData = std::move(data);
}

}  // namespace

bool Has(const UnclaimedReward& reward) {
  return WaitingRewards::IsClaimed(WaitingRewards::RecordsOf(reward.Message),
                                   WaitingRewards::ClaimedIds(KeyOf(reward.List)));
}

void Add(const UnclaimedReward& reward) {
  // Comes before the early returns, so that commissions and rewards without records leave the
  // store as well.
  TakeOutOfStore(reward);
  // A commission isn't remembered, because the next one may have the same id.
  if (reward.Message.activityType == ActivityType::Commission) return;
  const QStringList records = WaitingRewards::RecordsOf(reward.Message);
  if (records.isEmpty()) return;
  // The new ids are added to the earlier ones, since SetOwnText replaces the whole text.
  const QStringList ids = WaitingRewards::ClaimedIds(KeyOf(reward.List)) + records;
  PreferenceData::SetOwnText(KeyOf(reward.List), QString::fromUtf8(Json::Write(ids)));
  Preferences::Save();
}

// Needs the rewards as the server lists them, with claimed ones included. If those were filtered
// out beforehand, Has would match nothing and the memory would be wiped too early. While one
// remembered reward is still listed, all ids of that list stay: with A and B remembered and only B
// listed, both are kept.
void Prune(const std::vector<UnclaimedReward>& listed) {
  for (const RewardBonusType list : {RewardBonusType::Limited, RewardBonusType::Normal}) {
    if (std::ranges::none_of(listed, [&](const auto& each) { return each.List == list && Has(each); }))
      PreferenceData::SetOwnText(KeyOf(list), {});
  }
}

}  // namespace ClaimedRewards
