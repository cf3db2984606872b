// The popup that shows red packets, one after another.

#include "activities/packets/PacketComponent.h"
#include "core/common/EnumExtensions.h"
#include "core/common/VersionInfo.h"
#include "data/DataOrToast.h"
#include "data/activity/PacketData.h"
#include "services/activity/offers/RedPackets.h"
#include "shell/popups/DialogManager.h"
#include "ui/BasePopup.h"
#include "ui/loading/LoadingScope.h"

namespace {

// The packet's title. Absent when its activity can't be loaded.
Task<std::optional<QString>> TitleOfPacket(PacketData::Entry packet) {
  Ref<GivenPacketData> activity;
  if (const auto* const grab = dynamic_cast<const GrabPacketUnitData*>(packet.get())) {
    activity = co_await DataOrToast("a red packet", ActivityService::GetGrabPacketAsync(grab->MessageId));
  } else if (const auto* const given = dynamic_cast<const GivenPacketUnitData*>(packet.get())) {
    activity = co_await DataOrToast("a red packet", ActivityService::GetGivenPacketAsync(given->MessageId));
  } else if (const auto* const reward = dynamic_cast<const RewardPacketUnitData*>(packet.get())) {
    QString title =
        reward->GetTitleName(EnumExtensions::GetEnumDescription(VersionSetup::Version.UseLanguage));
    for (const I18NUnitTitle& other : reward->i18NUnitTitles) {
      if (title.isEmpty()) title = other.Title;
    }
    co_return title;
  }
  if (!activity) co_return std::nullopt;
  co_return activity->Name;
}

class PopPacketPage : public BasePopup {
 public:
  void SetData(PacketData::Entry first, std::function<PacketData::Entry()> nextPacket, Action closeAction) {
    BindClose(std::move(closeAction));
    nextPacket_ = std::move(nextPacket);
    Listen(Packet->Confirmed, [this] { ClickCloseBtn(); });
    Run(SetDataAsync(std::move(first)));
  }

  // Goes on to the next packet, but not while one is being opened: its prize would never be seen.
  void ClickCloseBtn() override {
    if (!isLoading_ && !Packet->IsOpening()) Run(SetDataAsync(Next()));
  }

 private:
  PacketData::Entry Next() const { return nextPacket_ ? nextPacket_() : nullptr; }

  // Shows the packet, or the next one that can be shown. Closes the popup when there is none.
  Task<> SetDataAsync(PacketData::Entry packet) {
    const PlayerSession::Ticket session;
    Packet->Hide();
    isLoading_ = true;
    for (; packet; packet = Next()) {
      const LoadingScope loading;
      const auto title = co_await TitleOfPacket(packet);
      if (!IsAlive()) co_return;
      if (!session.IsCurrent()) break;
      if (!title) continue;
      isLoading_ = false;
      Packet->SetData(packet, *title);
      co_return PacketData::Instance().AddShowed(*packet);
    }
    Close();
  }

  Part<PacketComponent> Packet{this, "Packet"};
  std::function<PacketData::Entry()> nextPacket_;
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
