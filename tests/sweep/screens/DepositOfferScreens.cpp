#include "data/SiteSettingData.h"
#include "sweep/screens/SweptScreen.h"

namespace Sweep {

SWEEP_WINDOW(SevenDayBonusWnd, Anybody, OpenSevenDayBonusWnd("seven-days", close));
SWEEP_WINDOW(ThreeRechargeBonusWnd, Anybody, OpenThreeRechargeBonusWnd("three-deposits", close));

SWEEP(ThreeRechargeBonusWnd_Terms, Anybody) {
  return {[](Close close) { Lobby().OpenThreeRechargeBonusWnd("three-deposits", close); }, {"TermsBtn"}};
}

SWEEP(TreasureHuntActivityWnd, Anybody) {
  SiteSettingData::Instance().IsOpenTreasureHunt = true;
  return {[](Close close) { Lobby().OpenTreasureHuntActivityWnd(close); }};
}

}  // namespace Sweep
