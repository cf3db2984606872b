#include "activities/packets/PacketComponent.h"

#include "data/DataOrToast.h"
#include "data/PlayerInformation.h"
#include "data/activity/PacketData.h"
#include "kit/rewards/ClaimReply.h"
#include "services/activity/offers/RedPackets.h"
#include "services/wallet/FundService.h"
#include "shell/floating/FloatingActionButtonManager.h"
#include "shell/popups/DialogManager.h"
#include "ui/text/Money.h"

REGISTER_COMPONENT(PacketComponent);

namespace {

// The successful reply to an opening. The player is told of every other outcome.
template <class Data>
Task<ApiReply<Data>> OpeningReply(Task<ApiReply<Data>> request) {
  const auto reply = co_await ClaimReply("opening a red packet", request);
  if (!reply || !UserNotices::Accepted(reply)) co_return ApiReply<Data>();
  RefreshAfterClaim();
  co_return reply;
}

// Of a reward that wasn't paid yet.
Task<> TellWhenItReturns(QString recordId) {
  const auto waiting = co_await ValueOrToast("the waiting rewards", FundService::RewardInfo());
  if (!waiting) co_return;
  const auto reward = std::ranges::find(*waiting, recordId, &PacketData::ManualReward::RecordId);
  if (reward == waiting->end()) co_return UserNotices::Toast(TextOf("ClaimOutcomeUnknown"));
  const PopUpTypeAfterCloseEnum when = reward->PopUpTypeAfterClose;
  UserNotices::Toast(TextOf(when == PopUpTypeAfterCloseEnum::EVERY_TIME_ENTER_HOME_PAGE
                                ? "PacketEveryTimeEnterHomePageTip"
                            : when == PopUpTypeAfterCloseEnum::EVERY_TIME_LOG_IN ? "PacketEveryTimeLogInTip"
                                                                                 : "PacketPatientTip"));
}

}  // namespace

void PacketComponent::OnCreate() {
  OnTap(RobButton, &PacketComponent::LuckyDraw);
  OnTap(ConfirmButton, [this] {
    const auto kept = shared_from_this();
    Confirmed.Raise();
  });
}

void PacketComponent::SetData(std::shared_ptr<PacketUnitData> packet, const QString& title) {
  packet_ = std::move(packet);
  Hide();
  title_.Set(title);
  AmountText->CountTo(0, Money::Text, 0);
  SwitchState(State::WaitingPrize);
}

Task<> PacketComponent::LuckyDraw() {
  if (IsOpening()) co_return;
  if (!PlayerInformation::Instance().IsLogin()) co_return AskForLogin();
  isOpening_.Set(true);
  const auto packet = packet_;
  if (const auto* const grab = dynamic_cast<const GrabPacketUnitData*>(packet.get())) {
    co_await Draw(grab->MessageId, grab->PacketId);
  } else if (const auto* const given = dynamic_cast<const GivenPacketUnitData*>(packet.get())) {
    co_await Draw(given->MessageId, given->PacketId);
  } else if (const auto* const reward = dynamic_cast<const RewardPacketUnitData*>(packet.get())) {
    co_await ReceiveReward(*reward);
  }
  isOpening_.Set(false);
}

void PacketComponent::AskForLogin() {
  const auto whileHere = [this](Action action) {
    return [this, action, component = weak_from_this()] {
      if (const auto kept = component.lock(); kept && IsAlive()) action();
    };
  };
  Hide();
  UIGlobal::DialogManager().ShowPopLogin(whileHere([this] { Run(LuckyDraw()); }),
                                         whileHere([this] { SwitchState(State::WaitingPrize); }));
}

Task<> PacketComponent::Draw(QString messageId, QString packetId) {
  const auto reply = co_await OpeningReply<GrabPacketLuckyDrawResult>(
      ActivityService::PacketLuckyDrawAsync(messageId, packetId));
  if (!reply) co_return;
  if (auto* const buttons = FloatingActionButtonManager::Instance();
      buttons && packet_->PacketTypeEnum == PacketTypeEnum::Grab)
    buttons->RefreshPacketGrabTriggerAsync();
  if (!reply->Data) co_return SwitchState(State::DidNotPrize);
  ShowPrize(reply->Data->Amount, reply->Data->VipId, reply->Data->Bonus);
}

Task<> PacketComponent::ReceiveReward(RewardPacketUnitData reward) {
  const auto reply = co_await OpeningReply<JsonValue>(FundService::RewardAsync(reward.RecordId));
  if (!reply) co_return;
  if (!reply->Data.ToBool()) co_return co_await TellWhenItReturns(reward.RecordId);
  // The queue's place stays on the packet that comes next.
  PacketData& packets = PacketData::Instance();
  const auto place = std::ranges::find(packets.PacketUnitDatas, reward.ShowKey, &PacketUnitData::ShowKey);
  if (place != packets.PacketUnitDatas.end() && place - packets.PacketUnitDatas.begin() < packets.ShowIndex)
    --packets.ShowIndex;
  packets.RemoveAtPacketUnitData(reward.ShowKey);
  ShowPrize(reward.Amount);
}

void PacketComponent::ShowPrize(const Decimal& amount, const QString& vipId, const Decimal& vipBonus) {
  hasVipBonus_.Set(!vipId.isEmpty() && !vipBonus.IsZero());
  VipNameText->SetText(vipId);
  VipBonusText->SetText(u'+' + Money::Figure(vipBonus));
  SwitchState(State::GetPrize);
  AmountText->CountTo(amount, Money::Text, 1.2);
}

void PacketComponent::SwitchState(State state) {
  static constexpr const char* kFaces[] = {"waiting", "prize", "empty", ""};
  face_.Set(kFaces[static_cast<int>(state)]);
}
