// The popup that shows red packets, one after another.

#include "activities/packets/PacketComponent.h"
#include "core/common/EnumExtensions.h"
#include "core/common/VersionInfo.h"
#include "data/AnswerOf.h"
#include "data/UserNotices.h"
#include "data/activity/PacketData.h"
#include "engine/Attempt.h"
#include "engine/WaitAtMost.h"
#include "services/activity/offers/RedPackets.h"
#include "shell/popups/DialogManager.h"
#include "ui/BasePopup.h"
#include "ui/loading/LoadingScope.h"

namespace {

QString TitleOf(const RewardPacketUnitData& reward) {
  QString title = reward.GetTitleName(EnumExtensions::GetEnumDescription(VersionSetup::Version.UseLanguage));
  for (const I18NUnitTitle& other : reward.i18NUnitTitles) {
    if (title.isEmpty()) title = other.Title;
  }
  return title;
}

// Fetches the activity that a packet to grab or a given one belongs to, and is named after.
Task<ApiReply<GivenPacketData>> ActivityOf(const PacketUnitData& packet) {
  if (const auto* const grab = dynamic_cast<const GrabPacketUnitData*>(&packet))
    return ActivityService::GetGrabPacketAsync(grab->MessageId);
  return ActivityService::GetGivenPacketAsync(static_cast<const GivenPacketUnitData&>(packet).MessageId);
}

class PopPacketPage : public BasePopup {
 public:
  void SetData(PacketData::Entry first, std::function<PacketData::Entry()> nextPacket, Action closeAction) {
    BindClose(std::move(closeAction));
    nextPacket_ = std::move(nextPacket);
    comesByItself_ = Unasked::IsNow();
    Listen(Packet->Confirmed, [this] { ClickCloseBtn(); });
    Run(SetDataAsync(std::move(first)));
  }

  // Goes on to the next packet, but not while one is being opened: its prize would never be seen.
  void ClickCloseBtn() override {
    if (!isLoading_ && !Packet->IsOpening()) Run(SetDataAsync(Next()));
  }

 private:
  PacketData::Entry Next() const { return nextPacket_ ? nextPacket_() : nullptr; }

  // Shows the packet, or the next one if its activity has ended. Closes the popup when there is none, and
  // also when the server is silent: it would neither name the next packet nor open this one. One that came
  // out of the queue and wasn't shown goes back there.
  Task<> SetDataAsync(PacketData::Entry packet) {
    const PlayerSession::Ticket session;
    Packet->Hide();
    isLoading_ = true;
    for (; packet; packet = Next()) {
      if (const auto* const reward = dynamic_cast<const RewardPacketUnitData*>(packet.get()))
        co_return Show(packet, TitleOf(*reward));
      const LoadingScope loading;
      auto call = Quietly([&] { return ActivityOf(*packet); });
      if (comesByItself_) call = ResultWithin(kAsidePatienceMilliseconds, call);
      const ApiReply<GivenPacketData> activity = co_await AnswerOf("a red packet", call);
      if (!session.IsCurrent()) break;
      if (IsAlive() && UserNotices::Accepted(activity) && activity->Data)
        co_return Show(packet, activity->Data->Name);
      if (IsAlive() && activity) continue;
      if (comesByItself_) PacketData::Instance().AddPacketUnitData(packet);
      break;
    }
    Close();
  }

  void Show(const PacketData::Entry& packet, const QString& title) {
    isLoading_ = false;
    Packet->SetData(packet, title);
    PacketData::Instance().AddShowed(*packet);
  }

  Part<PacketComponent> Packet{this, "Packet"};
  std::function<PacketData::Entry()> nextPacket_;
  // Such packets come from the queue, and the player doesn't wait for them as for those that he has tapped.
  bool comesByItself_ = false;
  bool isLoading_ = false;
};

}  // namespace

REGISTER_COMPONENT(PopPacketPage);

void DialogManager::ShowPopPacketPage(std::shared_ptr<PacketUnitData> packetUnitData,
                                      std::function<std::shared_ptr<PacketUnitData>()> nextPacket,
                                      Action closeAction) {
  Show<PopPacketPage>(PopPacketPageAssetsName, std::move(closeAction), std::move(packetUnitData),
                      std::move(nextPacket));
}
