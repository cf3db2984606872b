/*
 * Lists the screens of one custom activity, which all use the same activity id.
 */
#include "services/activity/offers/CustomActivity.h"
#include "sweep/screens/SweptScreen.h"

namespace Sweep {

SWEEP_WINDOW(CustomActivityWnd, Anybody, OpenCostomActivityWnd("share-your-win", close));
SWEEP_WINDOW(CustomActivityHistoryWnd, Players,
             OpenCustomActivityHistoryWnd(CustomActivityInfoData{.MessageId = "share-your-win"}, close));
// The callback receives an argument that the close action doesn't take, so a lambda drops it. The
// second answer is empty.
SWEEP_POPUP(PopCustomActivitySubmit, Players,
            ShowPopCustomActivitySubmit("share-your-win", {{"In which game?", "Reels"}, {"Tell us more", ""}},
                                        {}, [close](const auto&) { close(); }));

}  // namespace Sweep
