#pragma once

// PacketData holds the red packets that wait to pop up, and which ones the player has seen since he logged
// in. It shows nothing itself: others take entries from the queue, and the popup reports what it has shown.

#include "core/common/Singleton.h"
#include "data/activity/PacketUnitData.h"
#include "services/PlayerSession.h"
#include "services/activity/offers/RedPackets.h"

class PacketData : public Singleton<PacketData> {
 public:
  using Entry = std::shared_ptr<PacketUnitData>;
  using ManualReward = FundService::PlayerWalletManualRewardInfoResult;

  int ShowIndex = 0;                   // where the queue's readers look next; they alone move it
  std::vector<Entry> PacketUnitDatas;  // the show queue
  // One entry for each trigger of the last refresh.
  std::vector<Entry> PacketGrabUnitDatas;
  std::vector<Entry> PacketGivenUnitDatas;
  QStringList IsShowedIds;

  // Queues the manual rewards that haven't been shown. Never fails.
  Task<> GetRewardInfoAsync();

  static std::shared_ptr<GrabPacketUnitData> PacketOf(const PacketGrabTrigger& trigger);
  std::shared_ptr<GrabPacketUnitData> AddPacketGrab(const PacketGrabTrigger& trigger);
  std::shared_ptr<GivenPacketUnitData> AddPacketGiven(const PacketGivenTrigger& trigger);

  // A packet that waits in the queue already isn't added again.
  void AddPacketUnitData(Entry entry);
  void RemoveAtPacketUnitData(int index);
  void RemoveAtPacketUnitData(const QString& showKey);

  bool CheckGrabNeedShow(const PacketGrabTrigger& trigger) const;
  bool CheckGivenNeedShow(const PacketGivenTrigger& trigger) const;
  bool CheckRewardNeedShow(const ManualReward& reward) const;
  void AddShowed(const PacketUnitData& entry);

  // The keys under which packets count as shown. That of a grab packet ends with the UTC date, so that it
  // shows again the next day.
  static QString GetGrabShowedKey(const PacketGrabTrigger& trigger);
  static QString GetGivenbShowedKey(const PacketGivenTrigger& trigger);
  static QString GetRewardShowedKey(const ManualReward& reward);

  void ClearPacketGrab() { PacketGrabUnitDatas.clear(); }
  void ClearPacketGiven() { PacketGivenUnitDatas.clear(); }
  // Empties everything but ShowIndex.
  void ClearAll();

 private:
  void QueueReward(const ManualReward& reward);
  std::vector<Entry>::iterator FindQueued(const QString& showKey);

  Subscription playerChanged_ = PlayerSession::Changed().Subscribe([this] { ClearAll(); });
};
