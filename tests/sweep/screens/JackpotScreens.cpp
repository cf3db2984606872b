/*
 * Lists the jackpot's windows, help pages and two popups that first request live data from the
 * sandbox.
 */
#include "services/jackpot/JackpotService.h"
#include "sweep/screens/SweptScreen.h"

namespace Sweep {

SWEEP_WINDOW(JackpotWnd, Anybody, OpenJackpotWnd(close));
SWEEP_WINDOW(JackpotHistoryWnd, Demo, OpenJackpotHistoryWnd(JackpotLotteryPoolTimeType::week, close));
SWEEP_WINDOW(JackpotLotteryHelpWnd, Demo, OpenJackpotLotteryHelpWnd("HOUR-2", "Aurum Coins", close));
SWEEP_WINDOW(JackpotExchangeHelpWnd, Demo, OpenJackpotExchangeHelpWnd("1", "Aurum Coins", close));
SWEEP_POPUP(PopupJackpotHelp, Demo, ShowPopupJackpotHelp(close));
SWEEP_WINDOW(JackpotRankHelpWnd, Demo, OpenJackpotRankHelpWnd(close));

SWEEP(PopupJackpotLottery, Demo) {
  // Copies the last pool out of the reply, so the list must not be empty. The copy stays valid
  // after the reply is gone.
  const JackpotLotteryPool pool = Await(JackpotService::GetJackpotLotteryInfo())->Data->LotteryPool.back();
  return {[=](Close close) { Dialogs().ShowPopupJackpotLottery(1250, "Aurum Coins", pool, {}, close); }};
}

SWEEP(PopupJackpotExchange, Demo) {
  // Requested once while preparing, so a second opening shows the same offer without asking again.
  const auto offer = Await(JackpotService::GetJackpotExchangeInfo())->Data;
  return {[=](Close close) { Dialogs().ShowPopupJackpotExchange(1250, "Aurum Coins", offer, {}, close); }};
}

}  // namespace Sweep
