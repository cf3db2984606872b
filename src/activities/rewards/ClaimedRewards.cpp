#include "activities/rewards/ClaimedRewards.h"

#include <QRegularExpression>

#include "data/PreferenceData.h"
#include "data/activity/ActivityData.h"
#include "engine/storage/Preferences.h"

namespace ClaimedRewards {
namespace {

QString KeyOf(RewardBonusType list) {
  return list == RewardBonusType::Limited ? PreferenceData::PopupEventAndRewardLimitedKey
                                          : PreferenceData::PopupEventAndRewardNormalKey;
}

QStringList StoredIds(RewardBonusType list) {
  try {
    return Json::Read<QStringList>(Preferences::GetString(KeyOf(list), "[]").toUtf8());
  } catch (const JsonError&) {
    return {};
  }
}

// An id may be several joined into one. "12" is a part of "11,12", but not of "123".
bool IsPartOf(const QString& part, const QString& whole) {
  return !part.isEmpty() && whole.contains(part) &&
         whole.contains(
             QRegularExpression("(?<![[:alnum:]])" + QRegularExpression::escape(part) + "(?![[:alnum:]])"));
}

void TakeOutOfStore(const UnclaimedReward& reward) {
  ActivityData& store = ActivityData::Instance();
  if (!store.ActivityAndUnReceiveBonusData ||
      !store.ActivityAndUnReceiveBonusData->UnReceiveAllBonusRecordResult)
    return;
  ActivityAndUnReceiveBonusData data = *store.ActivityAndUnReceiveBonusData;
  UnReceiveAllBonusRecordResult lists = *data.UnReceiveAllBonusRecordResult;
  const auto isIt = [&](const BonusMessage& each) {
    return each.activityType == reward.Message.activityType && each.messageId == reward.Message.messageId &&
           UnclaimedReward{each}.Ids() == reward.Ids();
  };
  std::erase_if(lists.BonusMessage, isIt);
  std::erase_if(lists.LimitBonusMessages, isIt);
  data.UnReceiveAllBonusRecordResult = std::move(lists);
  store.ActivityAndUnReceiveBonusData = std::move(data);
}

}  // namespace

bool Has(const UnclaimedReward& reward) {
  for (const QString& stored : StoredIds(reward.List)) {
    for (const QString& id : reward.Ids()) {
      if (IsPartOf(stored, id) || IsPartOf(id, stored)) return true;
    }
  }
  return false;
}

void Add(const UnclaimedReward& reward) {
  const QStringList ids = StoredIds(reward.List) + reward.Ids();
  Preferences::SetString(KeyOf(reward.List), QString::fromUtf8(Json::Write(ids)));
  Preferences::Save();
  TakeOutOfStore(reward);
}

void Prune(const std::vector<UnclaimedReward>& listed) {
  for (const RewardBonusType list : {RewardBonusType::Limited, RewardBonusType::Normal}) {
    if (std::ranges::none_of(listed, [&](const auto& each) { return each.List == list && Has(each); }))
      Preferences::DeleteKey(KeyOf(list));
  }
}

}  // namespace ClaimedRewards
