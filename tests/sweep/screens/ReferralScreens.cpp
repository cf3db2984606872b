/*
 * Lists the referral screens. The same window is opened once from an activity and once from the
 * home page, as the two calls differ.
 */
#include "sweep/screens/SweptScreen.h"

namespace Sweep {

SWEEP_WINDOW(RecommendWnd, Anybody, OpenRecommendWndByActivity(IdOf(ActivityType::Recommend), close));
SWEEP_WINDOW(RecommendWnd_Page, Demo, OpenRecommendWndByHome(IdOf(ActivityType::Recommend), close));
SWEEP_WINDOW(RecommendRouletteWnd, Anybody, OpenRecommendRouletteWnd(close));
SWEEP_POPUP(PopRecommendRoulettePage, Anybody, ShowPopRecommendRoulettePage(close));
SWEEP_POPUP(PopRecommend, Players, ShowPopRecommend(close));

}  // namespace Sweep
