#pragma once

// Players know their number with the country's calling code, which stands before the field already.

#include "engine/scene/TextFieldItem.h"

namespace CallingCode {

// The number alone. What isn't one of the site's country stays as it is, to be marked.
QString TakenOff(const QString& typed);

// Removes the site's calling code from what the player types or pastes into the field, while that takes phone
// numbers. Works for as long as the subscriptions live.
std::vector<Subscription> KeepOutOf(TextFieldItem& field);

}  // namespace CallingCode
