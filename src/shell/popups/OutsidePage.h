#pragma once

// Opens pages in the system browser, or in the app that owns their scheme.

#include <QString>
#include <functional>

#include "engine/Event.h"

class WebViewItem;

namespace OutsidePage {

// Opens the address. Without a browser the player reads `about`, if there is something to say of the page,
// and gets the address to copy. False when the address can't be opened at all.
bool OpenOrHandOver(const QString& address, const QString& about = {});

// Where the view's address leads to a file or to another app, opens it outside and closes the view's empty
// window. Works while the subscription is held.
[[nodiscard]] Subscription TakeWhatIsNoPage(WebViewItem& view, const QString& address,
                                            std::function<void()> close);

}  // namespace OutsidePage
