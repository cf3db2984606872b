/*
 * Lists the activity page and the offers on deposits, rebates and losses. The windows get an
 * activity id, while the popups get a detail or records that were requested beforehand.
 */
#include "data/PlayerInformation.h"
#include "services/activity/ActivityDetail.h"
#include "services/activity/offers/ReliefRecharge.h"
#include "sweep/screens/SweptScreen.h"

namespace Sweep {

SWEEP_WINDOW(ActivityWnd, Anybody, OpenActivityWnd(close));
SWEEP_WINDOW(AppDownloadActivityWnd, Anybody, OpenAppDownloadActivityWnd("app-download", close));
SWEEP_WINDOW(DayFirstRechargeWnd, Anybody, OpenDayFirstRechargeWnd("day-first-deposit", close));
SWEEP_WINDOW(FirstRechargeCashbackWnd, Anybody, OpenFirstRechargeCashbackWnd("cashback", close));
SWEEP_WINDOW(PerRebateWnd, Anybody, OpenPerRebateWnd("deposit-rebate", close));

SWEEP(PopupFirstRechargeCashback, Anybody) {
  const auto detail = Await(ActivityService::GetActivityDetailsAsync("cashback"))->Data;
  return {[=](Close close) { Dialogs().ShowPopupFirstRechargeCashback(detail, close); }};
}

SWEEP(PopPerRebateDetail, Anybody) {
  const auto detail = Await(ActivityService::GetActivityDetailsAsync("withdrawal-rebate"))->Data;
  // Only the withdrawal part of the detail is handed over, but the lambda keeps the whole detail
  // alive.
  return {[=](Close close) { Dialogs().ShowPopPerRebateDetail(detail->PerWithdrawRebateDetail, close); }};
}

SWEEP(PopupReliefRecharge, Demo) {
  // The balance is refreshed before the offer is requested, so that the popup meets current
  // amounts.
  Await(PlayerInformation::Instance().RefreshAmountInfo());
  const auto offer = Await(ActivityService::GetReliefRechargeInfoAsync())->Data;
  // Overwrites the amount in the fetched offer itself, which the lambda then captures, so each
  // opening shows a million.
  offer->Amount = 1'000'000;
  return {[=](Close close) { Dialogs().ShowPopupReliefRecharge(offer, {}, close); }};
}

SWEEP(PopProfitLossRecord, Players) {
  const auto records = Await(ActivityService::HistoryAwardRecordAsync("daily-loss"))->Data;
  return {[=](Close close) { Dialogs().ShowPopProfitLossRecord(records, close); }};
}

}  // namespace Sweep
