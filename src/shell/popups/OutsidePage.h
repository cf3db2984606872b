#pragma once

// A page that the system browser shows, or the app that owns its scheme.

#include <QString>
#include <functional>

#include "engine/Event.h"

class WebViewItem;

namespace OutsidePage {

// Without a browser the player reads `about`, if there is something to say of the page, and gets the address
// to copy. False when there is no page to open.
bool OpenOrHandOver(const QString& address, const QString& about = {});

// While it is held: where the view's address leads to a file or to another app, it opens there, and the
// view's empty window closes.
[[nodiscard]] Subscription TakeWhatIsNoPage(WebViewItem& view, const QString& address,
                                            std::function<void()> close);

}  // namespace OutsidePage
