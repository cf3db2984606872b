/*
 * Lists the sign-in popup and the rebate screens. Two activities open the same rebate window, to
 * show it with slots and with live games.
 */
#include "services/activity/ActivityClaims.h"
#include "services/activity/ActivityDetail.h"
#include "sweep/screens/SweptScreen.h"

namespace Sweep {

SWEEP_POPUP(PopupSignIn, Players, ShowPopupSignIn(close));
SWEEP_WINDOW(RebackWaterWnd, Anybody, OpenRebackWaterWnd("slots-rebate", close));
SWEEP_WINDOW(RebackWaterWnd_Providers, Anybody, OpenRebackWaterWnd("live-rebate", close));

SWEEP(RebackWaterPage, Players) {
  // This page takes no close action, so none is expected to run, and the way home is the menu's
  // home entry.
  return {.Open = [](Close) { Lobby().OpenRebackWaterPage(); }, .Exit = "MenuHome", .RunsCloseAction = false};
}

SWEEP(PopRebackWaterTerms, Anybody) {
  const auto detail = Await(ActivityService::GetActivityDetailsAsync("slots-rebate"))->Data;
  // Emptied before the capture, so the popup has to build its terms without these extra data.
  detail->_ExtJson = {};
  return {[=](Close close) { Dialogs().ShowPopRebackWaterTerms(detail, close); }};
}

SWEEP(PopRebackWaterRecord, Players) {
  const auto records = Await(ActivityService::HistoryAwardRecordAsync("slots-rebate"))->Data;
  return {[=](Close close) { Dialogs().ShowPopRebackWaterRecord(records, close); }};
}

SWEEP(ProfitLossWnd, Anybody) {
  const auto detail = Await(ActivityService::GetActivityDetailsAsync("daily-loss"))->Data;
  return {[=](Close close) { Lobby().OpenProfitLossWnd(detail, close); }};
}

}  // namespace Sweep
