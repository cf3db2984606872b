#pragma once

// A page that the system browser shows, or the app that owns its scheme.

#include <QString>

namespace OutsidePage {

// Without a browser the player reads `about`, if there is something to say of the page, and gets the address
// to copy. False when there is no page to open.
bool OpenOrHandOver(const QString& address, const QString& about = {});

}  // namespace OutsidePage
