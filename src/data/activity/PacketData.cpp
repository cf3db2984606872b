#include "data/activity/PacketData.h"

#include <QDateTime>

#include "data/UserNotices.h"
#include "engine/Clock.h"
#include "engine/Guard.h"
#include "services/wallet/FundService.h"

Task<> PacketData::GetRewardInfoAsync() {
  const PlayerSession::Ticket session;
  try {
    const auto reply = co_await FundService::RewardInfo();
    if (!session.IsCurrent()) co_return;
    if (reply->IsSuccess()) {
      for (const ManualReward& reward : reply->Data) {
        if (CheckRewardNeedShow(reward)) QueueReward(reward);
      }
    } else if (!reply->Message.isEmpty()) {
      UserNotices::ToastFailure(reply->Message);
    }
  } catch (...) {
    Console::Error(QStringLiteral("Msg: %1, ST: PacketData::GetRewardInfoAsync")
                       .arg(DescribeError(std::current_exception())));
  }
}

void PacketData::QueueReward(const ManualReward& reward) {
  auto entry = std::make_shared<RewardPacketUnitData>();
  entry->ShowKey = GetRewardShowedKey(reward);
  entry->RecordId = reward.RecordId;
  entry->Amount = reward.Amount;
  entry->i18NUnitTitles = reward.Titles;
  entry->PopUpTypeAfterClose = reward.PopUpTypeAfterClose;
  AddPacketUnitData(std::move(entry));
}

std::shared_ptr<GrabPacketUnitData> PacketData::PacketOf(const PacketGrabTrigger& trigger) {
  auto entry = std::make_shared<GrabPacketUnitData>();
  entry->ShowKey = GetGrabShowedKey(trigger);
  entry->MessageId = trigger.MessageId;
  entry->PacketId = trigger.PacketId;
  entry->ConditionStatus = trigger.ConditionStatus;
  entry->Countdown = trigger.Countdown;
  entry->StartTime = trigger.StartTime;
  entry->EndTime = trigger.EndTime;
  return entry;
}

std::shared_ptr<GrabPacketUnitData> PacketData::AddPacketGrab(const PacketGrabTrigger& trigger) {
  auto entry = PacketOf(trigger);
  PacketGrabUnitDatas.push_back(entry);
  return entry;
}

std::shared_ptr<GivenPacketUnitData> PacketData::AddPacketGiven(const PacketGivenTrigger& trigger) {
  auto entry = std::make_shared<GivenPacketUnitData>();
  entry->ShowKey = GetGivenbShowedKey(trigger);
  entry->MessageId = trigger.MessageId;
  entry->PacketId = trigger.PacketId;
  PacketGivenUnitDatas.push_back(entry);
  return entry;
}

void PacketData::AddPacketUnitData(Entry entry) {
  if (FindQueued(entry->ShowKey) == PacketUnitDatas.end()) PacketUnitDatas.push_back(std::move(entry));
}

void PacketData::RemoveAtPacketUnitData(int index) {
  if (index < 0 || index >= std::ssize(PacketUnitDatas))
    throw std::out_of_range("no red packet at that place");
  PacketUnitDatas.erase(PacketUnitDatas.begin() + index);
}

void PacketData::RemoveAtPacketUnitData(const QString& showKey) {
  if (const auto queued = FindQueued(showKey); queued != PacketUnitDatas.end()) PacketUnitDatas.erase(queued);
}

std::vector<PacketData::Entry>::iterator PacketData::FindQueued(const QString& showKey) {
  return std::ranges::find(PacketUnitDatas, showKey, &PacketUnitData::ShowKey);
}

bool PacketData::CheckGrabNeedShow(const PacketGrabTrigger& trigger) const {
  return trigger.IsDisplay && trigger.ConditionStatus && !IsShowedIds.contains(GetGrabShowedKey(trigger));
}

bool PacketData::CheckGivenNeedShow(const PacketGivenTrigger& trigger) const {
  return trigger.IsDisplay && !IsShowedIds.contains(GetGivenbShowedKey(trigger));
}

bool PacketData::CheckRewardNeedShow(const ManualReward& reward) const {
  return !IsShowedIds.contains(GetRewardShowedKey(reward));
}

void PacketData::AddShowed(const PacketUnitData& entry) {
  if (!IsShowedIds.contains(entry.ShowKey)) IsShowedIds.append(entry.ShowKey);
}

QString PacketData::GetGrabShowedKey(const PacketGrabTrigger& trigger) {
  QStringList pieces{trigger.MessageId, trigger.PacketId, QString::number(trigger.Countdown)};
  for (const auto& time : {trigger.StartTime, trigger.EndTime}) {
    QStringList numbers;
    for (const int32_t number : time) numbers.append(QString::number(number));
    if (!numbers.isEmpty()) pieces.append(numbers.join(u'-'));
  }
  const int64_t now = Clock::Instance().Now().time_since_epoch().count();
  pieces.append(QDateTime::fromMSecsSinceEpoch(now, Qt::UTC).date().toString(Qt::ISODate));
  return pieces.join(u'_');
}

QString PacketData::GetGivenbShowedKey(const PacketGivenTrigger& trigger) {
  return trigger.MessageId + u'_' + trigger.PacketId;
}

QString PacketData::GetRewardShowedKey(const ManualReward& reward) {
  return reward.RecordId + u'_' + reward.Amount.ToString();
}

void PacketData::ClearAll() {
  PacketUnitDatas.clear();
  ClearPacketGrab();
  ClearPacketGiven();
  IsShowedIds.clear();
}
