/*
 * Lists the one window for newcomers, opened by activity id.
 */
#include "sweep/screens/SweptScreen.h"

namespace Sweep {

SWEEP_WINDOW(RookieWnd, Anybody, OpenRookieWnd("rookie", close));

}  // namespace Sweep
