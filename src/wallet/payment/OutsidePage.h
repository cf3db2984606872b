#pragma once

// A page on which the player pays or keeps his outside wallet, in the system browser.

#include <QString>

namespace OutsidePage {

// Without a browser the player reads `about`, if there is something to say of the page, and gets the address
// to copy. False when there is no page to open.
bool OpenOrHandOver(const QString& address, const QString& about = {});

}  // namespace OutsidePage
