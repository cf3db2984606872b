/*
 * Checks the queue of red packets: under which key an entry stands, when it may be shown again and
 * what a change of player clears. The key is built from a trigger or a reward and stands in the
 * queue only once. AddShowed remembers an entry as shown, which keeps it from being offered or
 * queued again.
 */
#include "data/activity/PacketData.h"

#include "data/UserNotices.h"
#include "support/fixtures/ServiceFixture.h"

struct RedPacketStore : ServiceFixture {
  RedPacketStore() {
    UserNotices::ShowToast = [this](const QString& text, double) { Toasts.append(text); };
  }
  // The global hook refers to this fixture and has to go with it.
  ~RedPacketStore() override { UserNotices::ShowToast = nullptr; }

  void Answer(const QByteArray& body) {
    Server.Handle([body](const auto&) { return TestServer::Answer{.Body = body}; });
  }
  QStringList Queue() const {
    QStringList keys;
    for (const auto& entry : Store.PacketUnitDatas) keys.append(entry->ShowKey);
    return keys;
  }

  // The two rewards differ only in how the amount is written. The key takes it as written, which
  // makes two entries.
  const QByteArray TwoRewards =
      R"({"code": "200", "data": [{"recordId": "r9", "amount": 10.50}, {"recordId": "r9", "amount": 10.5}]})";
  PacketData Store;
  QStringList Toasts;
};

TEST_F(RedPacketStore, AGrabPacketIsQueuedOnceAndShownOnceADay) {
  using namespace std::chrono;
  Clock::Instance().SetManual(sys_days(2024y / 3 / 5) + 23h, 5h);
  auto trigger = Json::Read<PacketGrabTrigger>(
      QByteArray(R"({"messageId": "m1", "packetId": "p7", "display": true, "startTime": [10, 14]})"));
  EXPECT_FALSE(Store.CheckGrabNeedShow(trigger));
  trigger.ConditionStatus = true;
  EXPECT_TRUE(Store.CheckGrabNeedShow(trigger));
  // The second round builds the same key, so the queue still holds one entry.
  for (int refresh = 0; refresh < 2; ++refresh) Store.AddPacketUnitData(Store.AddPacketGrab(trigger));
  EXPECT_EQ(Queue(), QStringList{"m1_p7_0_10-14_2024-03-05"});

  Store.AddShowed(*Store.PacketUnitDatas.at(0));
  EXPECT_FALSE(Store.CheckGrabNeedShow(trigger));
  // One hour takes 23:00 to midnight. The date is part of the key, so the packet counts as not
  // shown on the new day.
  Clock::Instance().Advance(3'600'000);
  EXPECT_TRUE(Store.CheckGrabNeedShow(trigger));
}

TEST_F(RedPacketStore, RewardsAreQueuedUntilShownAndARefusalIsTold) {
  Answer(TwoRewards);
  Await(Store.GetRewardInfoAsync());
  EXPECT_EQ(Queue(), QStringList({"r9_10.50", "r9_10.5"}));
  Store.AddShowed(*Store.PacketUnitDatas.at(0));
  Store.RemoveAtPacketUnitData("r9_10.50");
  Store.RemoveAtPacketUnitData("unknown");
  // The same reply comes again: r9_10.50 has been shown and stays out, and r9_10.5 is still
  // waiting and isn't doubled.
  Await(Store.GetRewardInfoAsync());
  // Only the refusal makes a toast. The unreadable body and the empty one are silent, and all
  // three leave the queue alone.
  for (const char* body : {R"({"code": "500", "message": "Closed"})", "<html>", ""}) {
    Answer(body);
    Await(Store.GetRewardInfoAsync());
  }
  EXPECT_EQ(Queue(), QStringList{"r9_10.5"});
  EXPECT_EQ(Toasts, QStringList{"Closed"});
}

TEST_F(RedPacketStore, NothingPassesToTheNextPlayer) {
  const PacketGivenTrigger trigger{"m", {}, true, "p"};
  Store.AddPacketUnitData(Store.AddPacketGiven(trigger));
  Store.AddShowed(*Store.PacketUnitDatas.at(0));
  EXPECT_FALSE(Store.CheckGivenNeedShow(trigger));

  Answer(TwoRewards);
  auto late = Store.GetRewardInfoAsync();
  // The player changes while the request is under way, so its rewards must not be queued. What was
  // shown is forgotten too, and the trigger may show again.
  PlayerSession::Change();
  Await(late);
  EXPECT_TRUE(Queue().isEmpty());
  EXPECT_TRUE(Store.PacketGivenUnitDatas.empty());
  EXPECT_TRUE(Store.CheckGivenNeedShow(trigger));
}
