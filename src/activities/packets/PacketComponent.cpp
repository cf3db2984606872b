/*
 * Opens one red packet and shows what came of it. SetData puts a closed envelope up, LuckyDraw
 * asks the server through Open, and the outcome decides what follows: a paid packet shows its
 * prize, a refused one is checked against the server's list, and an unanswered one leaves unless
 * the list still has it. Packets of three kinds share this path and part only in Open and
 * IsStillWaiting. The envelope may be closed or given another packet during a request, so code
 * after an await compares with packet_ or asks IsAlive. Confirmed tells the owner that the
 * envelope is done.
 */
#include "activities/packets/PacketComponent.h"

#include "data/DataOrLog.h"
#include "data/DataOrToast.h"
#include "data/PlayerInformation.h"
#include "data/activity/PacketData.h"
#include "engine/Attempt.h"
#include "kit/rewards/ClaimReply.h"
#include "services/activity/ActivityDetail.h"
#include "services/activity/offers/RedPackets.h"
#include "services/wallet/FundService.h"
#include "shell/floating/FloatingActionButtonManager.h"
#include "shell/popups/DialogManager.h"
#include "shell/routing/RewardPlace.h"
#include "ui/text/Money.h"

REGISTER_COMPONENT(PacketComponent);

namespace {

// Whether the server's list still has the wanted packet. Absent when the list can't be read.
template <class Entry>
Task<std::optional<bool>> IsStillListed(Task<ApiReply<std::vector<Entry>>> list, QString Entry::* id,
                                        QString wanted) {
  const auto entries = co_await ValueOrToast("the red packets after an unanswered opening", list);
  if (!entries) co_return std::nullopt;
  co_return std::ranges::count(*entries, wanted, id) > 0;
}

// The kind is found by casting, and each kind has its own list on the server.
Task<std::optional<bool>> IsStillWaiting(std::shared_ptr<PacketUnitData> packet) {
  if (const auto* const grab = dynamic_cast<const GrabPacketUnitData*>(packet.get()))
    return IsStillListed(ActivityService::GetPacketGrabTriggerAsync(), &PacketGrabTrigger::PacketId,
                         grab->PacketId);
  if (const auto* const given = dynamic_cast<const GivenPacketUnitData*>(packet.get()))
    return IsStillListed(ActivityService::GetPacketGivenTriggerAsync(given->MessageId),
                         &PacketGivenTrigger::PacketId, given->PacketId);
  // Whatever isn't a grab or given packet is taken for a reward without a check. A new kind needs
  // its own branch here and in Open.
  const auto& reward = static_cast<const RewardPacketUnitData&>(*packet);
  return IsStillListed(FundService::RewardInfo(), &PacketData::ManualReward::RecordId, reward.RecordId);
}

// Asks the player for patience if the server still lists a reward that he has opened.
Task<> TellIfItStillWaits(QString recordId) {
  const auto waiting = co_await ValueOrToast("the waiting rewards", FundService::RewardInfo());
  if (!waiting) co_return;
  const auto reward = std::ranges::find(*waiting, recordId, &PacketData::ManualReward::RecordId);
  // A reward that is no longer listed needs no word of patience.
  if (reward == waiting->end()) co_return;
  const PopUpTypeAfterCloseEnum when = reward->PopUpTypeAfterClose;
  UserNotices::ToastSuccess(
      TextOf(when == PopUpTypeAfterCloseEnum::EVERY_TIME_ENTER_HOME_PAGE ? "PacketEveryTimeEnterHomePageTip"
             : when == PopUpTypeAfterCloseEnum::EVERY_TIME_LOG_IN        ? "PacketEveryTimeLogInTip"
                                                                         : "PacketPatientTip"));
}

QString KeyOf(const PacketUnitData& packet) {
  // A given packet's key is built from its ids, because PacketGivenWnd makes such packets without
  // setting ShowKey.
  const auto* const given = dynamic_cast<const GivenPacketUnitData*>(&packet);
  return given ? PacketData::GetGivenbShowedKey({.MessageId = given->MessageId, .PacketId = given->PacketId})
               : packet.ShowKey;
}

// Removes the packet from the queue, which may hold it although it was opened from elsewhere. ShowIndex stays
// on the packet that comes next.
void TakeOutOfQueue(const PacketUnitData& packet) {
  PacketData& packets = PacketData::Instance();
  const QString key = KeyOf(packet);
  const auto place = std::ranges::find(packets.PacketUnitDatas, key, &PacketUnitData::ShowKey);
  // Must run before the removal, while the place can still be found. With ShowIndex 3, taking out
  // place 1 moves it to 2; taking out place 3 or later leaves it at 3.
  if (place != packets.PacketUnitDatas.end() && place - packets.PacketUnitDatas.begin() < packets.ShowIndex)
    --packets.ShowIndex;
  packets.RemoveAtPacketUnitData(key);
}

}  // namespace

void PacketComponent::OnCreate() {
  OnTap(RobButton, &PacketComponent::LuckyDraw);
  OnTap(ViewButton, [this] { RewardPlace::To(paid_).Go(); });
  OnTap(ConfirmButton, [this] {
    // A listener may drop the envelope while the event is being raised, so this holds on to it
    // until the end.
    const auto kept = shared_from_this();
    Confirmed.Raise();
  });
}

void PacketComponent::SetData(std::shared_ptr<PacketUnitData> packet, const QString& title) {
  packet_ = std::move(packet);
  Object()->SetSubject(KeyOf(*packet_));
  // The face is emptied first, so "waiting" at the end is a change even when the former packet was
  // waiting too.
  Hide();
  title_.Set(title);
  terms_.Set({});
  // Only ReceiveReward sets this again. Without the reset, an unbooked reward would mark the next
  // packet as unbooked.
  isBooked_.Set(true);
  AmountText->CountTo(0, Money::Text, 0);
  SwitchState(State::WaitingPrize);
}

Task<> PacketComponent::LuckyDraw() {
  // A second tap during the request would open the same packet twice.
  if (IsOpening()) co_return;
  if (!PlayerInformation::Instance().IsLogin()) co_return AskForLogin();
  isOpening_.Set(true);
  // SetData may replace packet_ during the request, so the rest works on this copy.
  const auto packet = packet_;
  const ClaimOutcome outcome = co_await Open(packet);
  // Starts as true, so a paid or refused packet stays up for now. Only an unanswered opening asks
  // the list, which answers yes, no or nothing.
  std::optional<bool> isWaiting = true;
  if (outcome == ClaimOutcome::Unknown) isWaiting = co_await Quietly([&] { return IsStillWaiting(packet); });
  isOpening_.Set(false);
  // Nobody can tell whether the packet was opened. If it wasn't, the server's next list brings it back.
  if (!isWaiting) PacketData::Instance().IsShowedIds.removeAll(KeyOf(*packet));
  // Leaves both when the packet is gone and when the list couldn't be read. A packet that still
  // waits stays, and can be tapped again.
  if (isWaiting != true) Leave(packet);
  if (outcome == ClaimOutcome::NotPaid) Run(Quietly([&] { return LeaveIfGone(packet); }));
}

// Leaves a packet that was refused because it had been opened elsewhere. Some would come up again at every
// visit of the home page.
Task<> PacketComponent::LeaveIfGone(std::shared_ptr<PacketUnitData> packet) {
  const auto isWaiting = co_await IsStillWaiting(packet);
  // An unreadable list gives no answer, which isn't false, so the packet then stays.
  if (isWaiting == false) Leave(packet);
}

void PacketComponent::Leave(const std::shared_ptr<PacketUnitData>& packet) {
  TakeOutOfQueue(*packet);
  // The queue loses the packet in any case, but an envelope that already shows another one must
  // not be closed.
  if (packet_ == packet) Confirmed.Raise();
}

Task<ClaimOutcome> PacketComponent::Open(std::shared_ptr<PacketUnitData> packet) {
  if (const auto* const grab = dynamic_cast<const GrabPacketUnitData*>(packet.get()))
    return Draw(grab->MessageId, grab->PacketId);
  if (const auto* const given = dynamic_cast<const GivenPacketUnitData*>(packet.get()))
    return Draw(given->MessageId, given->PacketId);
  // The reward is passed by value, so the coroutine has its own copy if the packet is let go
  // meanwhile.
  return ReceiveReward(static_cast<const RewardPacketUnitData&>(*packet));
}

void PacketComponent::AskForLogin() {
  // The envelope makes room for the login. The first callback takes up the opening again, the
  // second brings the envelope back closed.
  Hide();
  UIGlobal::DialogManager().ShowPopLogin(WhileHere([this] { Run(LuckyDraw()); }),
                                         WhileHere([this] { SwitchState(State::WaitingPrize); }));
}

Task<ClaimOutcome> PacketComponent::Draw(QString messageId, QString packetId) {
  // Taken before the request, so a prize that arrives late is tied to the session that asked for
  // it.
  const PlayerSession::Owner owner;
  const auto reply =
      co_await ClaimReply("opening a red packet", ActivityService::PacketLuckyDrawAsync(messageId, packetId));
  // A missing reply isn't a refusal: the packet may have been opened, so the floating buttons are
  // refreshed in that case too.
  if (reply && !UserNotices::Accepted(reply)) co_return ClaimOutcome::NotPaid;
  if (auto* const buttons = FloatingActionButtonManager::Instance();
      buttons && packet_->PacketTypeEnum == PacketTypeEnum::Grab)
    buttons->RefreshPacketGrabTriggerAsync();
  if (!reply) co_return OutcomeWithout(reply);
  TakeOutOfQueue(*packet_);
  if (reply->Data && !IsAlive()) {
    // The envelope has closed with the session, but the prize is the player's, so a popup tells him of it.
    const ActivityBonusData prize{.BonusItemType = RouletteBonusItemType::FixedBrl,
                                  .BonusNumber = reply->Data->Amount};
    Celebrate({.Lines = {prize}, .Owner = owner}, PaidTerms(reply->Data->PopupType));
    co_return ClaimOutcome::Paid;
  }
  RefreshAfterClaim();
  // An accepted reply without data is an empty packet. It still counts as Paid below, since the
  // opening is over and nothing needs checking.
  if (reply->Data) {
    ShowPrize(reply->Data->Amount, reply->Data->VipId, reply->Data->Bonus);
    Forget("the terms of a red packet", TellWhereItLies(packet_, messageId, reply->Data->PopupType));
  } else {
    SwitchState(State::DidNotPrize);
  }
  co_return ClaimOutcome::Paid;
}

Task<ClaimOutcome> PacketComponent::ReceiveReward(RewardPacketUnitData reward) {
  const PlayerSession::Owner owner;
  const auto reply = co_await ClaimReply("opening a red packet", FundService::RewardAsync(reward.RecordId));
  if (!reply) co_return OutcomeWithout(reply);
  if (!UserNotices::Accepted(reply)) co_return ClaimOutcome::NotPaid;
  TakeOutOfQueue(reward);
  // While the server hasn't booked the reward yet, nobody can say where it lies.
  const bool isBooked = reply->Data.ToBool();
  // The reward is a deposit that the site has made for the player, and has a deposit's terms.
  const ActivityBonusData paid{.BonusItemType = RouletteBonusItemType::FixedBrl,
                               .BonusNumber = reward.Amount,
                               .BonusSendWay = ActivityBonusSendWayEnum::Withdraw,
                               .Audit = 1,
                               .IsDeposit = true};
  // With the envelope gone, a booked reward is told in a popup. An unbooked one isn't, as its
  // place is unknown.
  if (!IsAlive()) {
    if (!isBooked) co_return ClaimOutcome::Paid;
    Celebrate({.Lines = {paid}, .SendWay = paid.BonusSendWay, .Audit = paid.Audit, .Owner = owner},
              PaidTerms());
    co_return ClaimOutcome::Paid;
  }
  RefreshAfterClaim();
  ShowPrize(reward.Amount);
  isBooked_.Set(isBooked);
  // Both ways need the reward to be accepted: a booked one can be shown in its place, the other is
  // looked up in the waiting list.
  isBooked ? ShowPlace(paid) : Run(TellIfItStillWaits(reward.RecordId));
  co_return ClaimOutcome::Paid;
}

void PacketComponent::ShowPrize(const Decimal& amount, const QString& vipId, const Decimal& vipBonus) {
  // The VIP line needs both an id and a bonus other than zero. ReceiveReward passes neither, so it
  // stays hidden there.
  hasVipBonus_.Set(!vipId.isEmpty() && !vipBonus.IsZero());
  VipNameText->SetText(vipId);
  VipBonusText->SetText(u'+' + Money::Figure(vipBonus));
  SwitchState(State::GetPrize);
  AmountText->CountTo(amount, Money::Text, 0);
}

// Loads the activity's terms and shows where the prize lies. The prize itself doesn't wait for that.
Task<> PacketComponent::TellWhereItLies(std::shared_ptr<PacketUnitData> packet, QString activityId,
                                        PopupType answer) {
  const auto activity =
      co_await DataOrLog("the terms of a red packet",
                         Quietly([&] { return ActivityService::GetActivityDetailsAsync(activityId); }));
  // The terms may come after the envelope has closed or moved on to another packet, and would then
  // belong to the wrong prize.
  if (!activity || !IsAlive() || packet != packet_) co_return;
  // Only the place and terms matter here, so the amount is 0; ShowPrize has already shown the real
  // one.
  ShowPlace(Reward::OfMoney(0, *activity).PaidBy(PaidTerms(answer)).front());
}

void PacketComponent::ShowPlace(const ActivityBonusData& paid) {
  // Set together with the text, so ViewButton leads to the place that the text names.
  paid_ = paid;
  terms_.Set(RewardPlace::TextOf(paid));
}

void PacketComponent::SwitchState(State state) {
  // In the order of State, whose value is the index: GetPrize is 1 and gives "prize". A new state
  // needs its face at the same position.
  static constexpr const char* kFaces[] = {"waiting", "prize", "empty", ""};
  face_.Set(kFaces[static_cast<int>(state)]);
}
