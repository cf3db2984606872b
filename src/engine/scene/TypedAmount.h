#pragma once

// An amount of money as players write it: "1,000.50", "1.000,50", "1 000,5", "1,50,000", "₹ 500".

#include <QString>
#include <optional>

namespace TypedAmount {

// The typed amount without grouping, and with `separator` before at most two decimals. The text may end in
// the middle of an amount. Absent when it can't be meant as one.
std::optional<QString> Read(const QString& typed, QChar separator);

}  // namespace TypedAmount
