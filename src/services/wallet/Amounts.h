#pragma once

// Amounts as the platform states them: as texts, and as limits that may be missing.

#include "core/numbers/Decimal.h"

namespace Amounts {

// Stands for "no upper limit", and its negative for "no lower limit".
Decimal Largest();
// "1,250.50", on every device. Absent when the text is no number.
std::optional<Decimal> Parse(QString text);

}  // namespace Amounts
