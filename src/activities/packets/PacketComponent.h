#pragma once

// A red packet: an envelope that comes in, is opened, and shows what it held.

#include "data/activity/PacketUnitData.h"
#include "kit/rewards/Claim.h"
#include "ui/UIComponent.h"
#include "ui/art/CountUpItem.h"

class PacketComponent : public UIComponent {
 public:
  enum class State { WaitingPrize, GetPrize, DidNotPrize, Hidden };

  // Brings the envelope in, closed.
  void SetData(std::shared_ptr<PacketUnitData> packet, const QString& title);
  void Hide() { SwitchState(State::Hidden); }
  // Whether the server is being asked what the packet holds.
  bool IsOpening() const { return isOpening_.Get(); }

  Event<> Confirmed;

 protected:
  void OnCreate() override;

 private:
  Task<> LuckyDraw();
  void AskForLogin();
  Task<ClaimOutcome> Open(std::shared_ptr<PacketUnitData> packet);
  Task<> LeaveIfGone(std::shared_ptr<PacketUnitData> packet);
  void Leave(const std::shared_ptr<PacketUnitData>& packet);
  Task<ClaimOutcome> Draw(QString messageId, QString packetId);
  Task<ClaimOutcome> ReceiveReward(RewardPacketUnitData reward);
  void ShowPrize(const Decimal& amount, const QString& vipId = {}, const Decimal& vipBonus = {});
  Task<> TellWhereItLies(std::shared_ptr<PacketUnitData> packet, QString activityId, PopupType answer);
  void ShowPlace(const ActivityBonusData& paid);
  void SwitchState(State state);

  Part<ButtonItem> RobButton{this, "RobButton"};
  Part<ButtonItem> ConfirmButton{this, "PacketConfirmButton"};
  Part<ButtonItem> ViewButton{this, "PacketViewButton"};
  Part<CountUpItem> AmountText{this, "AmountText"};
  Part<TextItem> VipNameText{this, "VipNameText"};
  Part<TextItem> VipBonusText{this, "VipBonusText"};
  Property<QString> title_{this, "title"};
  Property<QString> face_{this, "face"};
  Property<bool> isOpening_{this, "opening"};
  Property<bool> hasVipBonus_{this, "hasVipBonus"};
  Property<QString> terms_{this, "terms"};
  Property<bool> isBooked_{this, "booked"};

  std::shared_ptr<PacketUnitData> packet_;
  // The prize of the last opened packet, with the place where it lies.
  ActivityBonusData paid_;
};
