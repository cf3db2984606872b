/*
 * Lists the deposit offers and the treasure hunt, which needs a setting and site files of its own.
 */
#include "data/SiteSettingData.h"
#include "support/servers/SiteFiles.h"
#include "sweep/screens/SweptScreen.h"

namespace Sweep {

SWEEP_WINDOW(SevenDayBonusWnd, Anybody, OpenSevenDayBonusWnd("seven-days", close));
SWEEP_WINDOW(ThreeRechargeBonusWnd, Anybody, OpenThreeRechargeBonusWnd("three-deposits", close));

SWEEP(ThreeRechargeBonusWnd_Terms, Anybody) {
  return {[](Close close) { Lobby().OpenThreeRechargeBonusWnd("three-deposits", close); }, {"TermsBtn"}};
}

SWEEP(TreasureHuntActivityWnd, Anybody) {
  SiteSettingData::Instance().IsOpenTreasureHunt = true;
  // The opening owns the files. LeadsBack prepares again while its first opening still lives, and
  // then both share one instance.
  static std::weak_ptr<SiteFiles> inUse;
  const auto files = inUse.expired() ? std::make_shared<SiteFiles>(site.Sandbox) : inUse.lock();
  inUse = files;
  return {[files](Close close) { Lobby().OpenTreasureHuntActivityWnd(close); }};
}

}  // namespace Sweep
