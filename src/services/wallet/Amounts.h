#pragma once

// Amounts as the platform states them: as texts, and as limits that may be missing.

#include "core/numbers/Decimal.h"

namespace Amounts {

// The largest amount, which stands for "no upper limit", as its negative does for "no lower limit".
Decimal Largest();
// Reads a text such as "1,250.50", alike on every device. None when it is no number.
std::optional<Decimal> Parse(QString text);

}  // namespace Amounts
