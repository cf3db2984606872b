#pragma once

// Amounts and shares as every screen writes them: in the site's culture, with at most two decimals.

#include <QString>

#include "core/numbers/Decimal.h"

namespace Money {

// The site's currency sign. Empty until the site has answered.
QString Sign();
// "1,234.5"
QString Figure(const Decimal& amount);
// "₹ 1,234.5", "₹ -50.5"
QString Text(const Decimal& amount);
// Puts the currency sign before a figure that is formatted already.
QString Signed(const QString& figure);

// 0 for a whole of 0.
Decimal Ratio(const Decimal& part, const Decimal& whole);
// "29%". Cut, not rounded: what isn't complete never reads "100%".
QString Percent(const Decimal& part, const Decimal& whole, int decimals = 0);

}  // namespace Money
