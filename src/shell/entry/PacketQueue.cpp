#include "shell/entry/PacketQueue.h"

#include "data/PlayerInformation.h"
#include "data/activity/ActivityData.h"
#include "services/activity/ActivityInfo.h"
#include "shell/entry/PopupProcess.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/popups/DialogManager.h"
#include "ui/UIComponent.h"

namespace PacketQueue {
namespace {

bool IsOnlyCountingDown(const PacketUnitData& entry) {
  const auto* const grab = dynamic_cast<const GrabPacketUnitData*>(&entry);
  return grab && grab->Countdown >= 1;
}

bool StaysQueued(const PacketUnitData& entry) {
  const auto* const reward = dynamic_cast<const RewardPacketUnitData*>(&entry);
  return reward && reward->PopUpTypeAfterClose == PopUpTypeAfterCloseEnum::EVERY_TIME_ENTER_HOME_PAGE;
}

bool IsUnseen(const PacketData::Entry& entry) {
  return !IsOnlyCountingDown(*entry) && !PacketData::Instance().IsShowedIds.contains(entry->ShowKey);
}

bool IsUnseenReward(const PacketData::Entry& entry) {
  return entry->PacketTypeEnum == PacketTypeEnum::Reward && IsUnseen(entry);
}

// Whether the popup of the packets can open now. If it couldn't, the packet that is taken from the queue for
// it would never be seen.
bool CanBeShown() {
  const DialogManager& dialogs = UIGlobal::DialogManager();
  return !dialogs.CheckOpenDialogWnd(DialogManager::PopPacketPageAssetsName) &&
         !dialogs.IsDialogLoading(DialogManager::PopPacketPageAssetsName);
}

// Shows the packets in their turn if one of them is due by then.
void ShowInTurnIf(bool (*isDue)(const PacketData::Entry&)) {
  PopupProcess::ShowInTurn([isDue](PopupProcess::Action next) {
    if (std::ranges::any_of(PacketData::Instance().PacketUnitDatas, isDue) &&
        !PopupProcess::IsToCome(PlayEventType::Packet))
      ShowAll(std::move(next));
  });
}

void AskForFirstDeposit(const std::function<void()>& backAction) {
  const auto deposit = [backAction] {
    if (LobbyScene* const lobby = LobbyScene::Instance()) lobby->OpenDepositWnd(backAction);
  };
  UIGlobal::DialogManager().ShowPopPrompt({.Title = TextOf("PacketTopUpNow"),
                                           .Content = TextOf("PacketTopUpCompleted"),
                                           .ComfirmAction = deposit,
                                           .ShowCloseBtn = true,
                                           .ComfirmBtnName = TextOf("PacketTopUpReminder")});
}

}  // namespace

Task<> Refresh() {
  if (!PlayerInformation::Instance().IsLogin()) co_return;
  std::vector<Task<>> parts;
  parts.push_back(ActivityData::Instance().GetPacketGrabTriggerAsync());
  parts.push_back(ActivityData::Instance().GetPacketGivenTriggerAsync());
  parts.push_back(PacketData::Instance().GetRewardInfoAsync());
  try {
    co_await WhenAll(std::move(parts));
  } catch (...) {
    LogError("the refresh of the red packets", std::current_exception());
  }
}

Task<> FetchRewards() {
  co_await PacketData::Instance().GetRewardInfoAsync();
  const bool isGreeted = PopupProcess::EventType() != PlayEventType::None;
  // This runs again and again during an outage. Only rewards come up then: the other packets need a server
  // that may be silent, and would cover the page for nothing each time.
  PacketData& packets = PacketData::Instance();
  const bool hasCome = std::ranges::any_of(packets.PacketUnitDatas, IsUnseenReward);
  // They go to the front for the same reason. An open popup goes on from ShowIndex, so what lies before that
  // keeps its place.
  std::ranges::stable_partition(
      packets.PacketUnitDatas | std::views::drop(CanBeShown() ? 0 : packets.ShowIndex), IsUnseenReward);
  if (isGreeted && hasCome && !PopupProcess::IsToCome(PlayEventType::Packet)) ShowInTurnIf(IsUnseenReward);
}

void ShowInTurn() {
  ShowInTurnIf(IsUnseen);
}

bool ShowAll(std::function<void()> closeAction) {
  if (!PlayerInformation::Instance().IsLogin() || !CanBeShown()) return false;
  PacketData::Instance().ShowIndex = 0;
  const PacketData::Entry first = TakeNext();
  if (!first) return false;
  UIGlobal::DialogManager().ShowPopPacketPage(first, TakeNext, std::move(closeAction));
  return true;
}

PacketData::Entry TakeNext() {
  PacketData& packets = PacketData::Instance();
  while (packets.ShowIndex < std::ssize(packets.PacketUnitDatas)) {
    const PacketData::Entry entry = packets.PacketUnitDatas[packets.ShowIndex];
    if (StaysQueued(*entry)) {
      ++packets.ShowIndex;
    } else {
      packets.RemoveAtPacketUnitData(packets.ShowIndex);
    }
    if (!IsOnlyCountingDown(*entry)) return entry;
  }
  return nullptr;
}

std::vector<PacketGrabTrigger> OpenToGrab() {
  auto triggers = ActivityData::Instance().PacketGrabTriggerDataList;
  std::erase_if(triggers,
                [](const PacketGrabTrigger& each) { return !each.IsDisplay || each.Countdown != 0; });
  return triggers;
}

bool WaitsForFirstDeposit(const PacketGrabTrigger& trigger) {
  // A site without offers to newcomers doesn't tell whether the player has deposited, and decides by itself.
  const auto& info = ActivityData::Instance().ActivityInfoData;
  return trigger.FirstRecharge && info && info->RookieConfigData && !info->RookieConfigData->HasRecharged;
}

void Grab(const std::vector<PacketGrabTrigger>& triggers, std::function<void()> closeAction) {
  const PacketGrabTrigger& first = triggers.front();
  if (WaitsForFirstDeposit(first)) return AskForFirstDeposit(closeAction);
  if (!first.ConditionStatus)
    return LobbyScene::Instance()->OpenActivityPage(ActivityType::GrabPacket, first.MessageId);
  const auto next = [triggers, index = std::make_shared<size_t>(0)]() -> PacketData::Entry {
    if (*index == triggers.size()) return nullptr;
    const PacketGrabTrigger& trigger = triggers[(*index)++];
    const auto packet = PacketData::PacketOf(trigger);
    packet->FirstRecharge = trigger.FirstRecharge;
    return packet;
  };
  UIGlobal::DialogManager().ShowPopPacketPage(next(), next, std::move(closeAction));
}

}  // namespace PacketQueue
