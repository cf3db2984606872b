/*
 * Registers the roulette and register wheel screens with the sweep; the two popups that show a
 * prize get made-up results, so no draw has to come first.
 */
#include "services/activity/vip/VIPRoulette.h"
#include "services/activity/welcome/RegisterWheel.h"
#include "sweep/screens/SweptScreen.h"

namespace Sweep {

SWEEP_WINDOW(RouletteWnd, Anybody, OpenRouletteWnd(IdOf(ActivityType::Wheel), close));
// The key is RouletteWnd again, but DiamondBtn is tapped after the opening to reach the window's
// other state.
SWEEP(RouletteWnd_Diamond, Demo) {
  return {[](Close close) { Lobby().OpenRouletteWnd(IdOf(ActivityType::Wheel), close); }, {"DiamondBtn"}};
}
SWEEP_POPUP(PopRouletteRecord, Anybody, ShowPopRouletteRecord(close));
// The commas within the braces split the macro's arguments, and __VA_ARGS__ joins them again.
SWEEP_POPUP(PopRouletteDrawResult, Demo,
            ShowPopRouletteDrawResult({},
                                      RouletteDrawResultData{.Type = RouletteBonusItemType::Coupon,
                                                             .PrizeAmount = 1250},
                                      close));
SWEEP_POPUP(PopupRegisterWheel, Visitors, ShowPopupRegisterWheel(close));
SWEEP_POPUP(RegisterWheelAward, Anybody,
            ShowRegisterWheelAward(RegisterWheelDetail{"8", VIPRewardType::PLATFORM_AND_WALLET, 2000, 38, 0},
                                   close));

}  // namespace Sweep
