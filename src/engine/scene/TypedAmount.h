#pragma once

// An amount of money as players write it: "1,000.50", "1.000,50", "1 000,5", "1,50,000", "₹ 500".

#include <QString>
#include <optional>

namespace TypedAmount {

// The same without grouping, and with that separator before at most two decimals. Absent when the text can't
// be meant as one amount; it may end in the middle of one.
std::optional<QString> Read(const QString& typed, QChar separator);

}  // namespace TypedAmount
