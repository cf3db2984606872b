#include "sweep/screens/SweptScreen.h"

namespace Sweep {

SWEEP_WINDOW(RookieWnd, Anybody, OpenRookieWnd(IdOf(ActivityType::Rookie), close));

}  // namespace Sweep
