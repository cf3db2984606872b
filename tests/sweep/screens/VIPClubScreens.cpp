/*
 * Adds the VIP club's screens and one for weekly losses to the sweep's list at program start, each
 * with a function that readies its data and returns its opener.
 */
#include "data/LobbyGameListData.h"
#include "services/activity/ActivityDetail.h"
#include "support/Wait.h"
#include "sweep/screens/SweptScreen.h"
#include "vip/club/VIPLvevlBonusPage.h"

namespace Sweep {

SWEEP_WINDOW(VIPClubWnd, Anybody, OpenVIPClubWnd(IdOf(ActivityType::VIP), close));

SWEEP(VIPClubPage, Anybody) {
  return {.Open = [](Close close) { Lobby().OpenVIPClubWndByHome(IdOf(ActivityType::VIP), close); },
          .Exit = "MenuHome"};
}

SWEEP(VIPLvevlBonusPage, Anybody) {
  const QString id = IdOf(ActivityType::VIP);
  // Both replies are awaited here and copied into the opener, so the page opens with its data at
  // hand.
  const auto club = Await(ActivityService::GetActivityDetailsAsync(id))->Data->VIPDetailData;
  const auto standing = Await(ActivityService::GetVIPPlayer2(id))->Data;
  return {[=](Close close) {
    Lobby().ShowWnd<VIPLvevlBonusPage>(VIPLvevlBonusPage::Assets, close, club, standing);
  }};
}

SWEEP(PopupVIPUpLevel, Demo) {
  // The opener passes no levels, so the old and the new one are put into this shared record first.
  LobbyGameListData::Instance().WebSocketInfo = {
      .IsUpVIP = true, .OldVIPLevel = "VIP4", .NewVIPLevel = "VIP12"};
  return {[](Close close) { Dialogs().ShowPopupVIPUpLevel(nullptr, close); }};
}

SWEEP_WINDOW(WeekLossCompensationWnd, Players,
             OpenWeekLossCompensationWnd(IdOf(ActivityType::Profit_Loss_Week), close));

}  // namespace Sweep
