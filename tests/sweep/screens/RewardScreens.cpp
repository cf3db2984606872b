/*
 * Lists the reward tips, the packets and the compensation for daily losses.
 */
#include "data/activity/PacketData.h"
#include "services/activity/ActivityDetail.h"
#include "sweep/screens/SweptScreen.h"

namespace Sweep {

SWEEP_POPUP(PopupEventAndRewardTips, Players,
            ShowPopupEventAndRewardTips(EventAndRewardTab::Activity, close));
SWEEP_POPUP(PopupEventAndRewardTips_Rewards, Players,
            ShowPopupEventAndRewardTips(EventAndRewardTab::Reward, close));
SWEEP_WINDOW(PacketGivenWnd, Anybody, OpenPacketGivenWnd("deposit-packets", close));
SWEEP_WINDOW(PacketGrabWnd, Anybody, OpenPacketGrabWnd("packet-rain", close));

SWEEP(PopPacketPage, Anybody) {
  // The packet is made from a record that holds nothing but the id, so no request is awaited here.
  const auto packet = PacketData::PacketOf({.MessageId = "packet-rain"});
  return {[=](Close close) { Dialogs().ShowPopPacketPage(packet, {}, close); }};
}

SWEEP(DailyLossCompensationWnd, Anybody) {
  // The window and the popup below show the detail of the same activity. Each row requests its
  // own, so neither depends on the other having run.
  const auto detail = Await(ActivityService::GetActivityDetailsAsync("comeback"))->Data;
  return {[=](Close close) { Lobby().OpenDailyLossCompensationWnd(detail, close); }};
}

SWEEP(PopupDailyLossCompensation, Demo) {
  const auto detail = Await(ActivityService::GetActivityDetailsAsync("comeback"))->Data;
  return {[=](Close close) { Dialogs().ShowPopupDailyLossCompensation(detail, {}, close); }};
}

}  // namespace Sweep
