#pragma once

// Short texts of counts and sizes, with the device's separators.

#include <QString>

#include "core/numbers/Decimal.h"
#include "engine/Clock.h"

namespace ByteToKMGTool {

// 1500 with one decimal is "1.5K"; then "M" and "G".
QString ConvertThousandToKMG(int64_t number, int decimalPointCount);
QString ConvertThousandToComma(int64_t number);
QString DigitalZeroFilling(int value, int zeroCount);
// The size in steps of 1024: "1023B", "1.5KB", "1.00MB".
QString BytesToString(int64_t bytes);
// "K" for thousands, "W" for ten thousands. A text that is no number stays as it is.
QString NumberToString(const Decimal& number);
QString NumberToString(const QString& number);
// "yyyy-MM-dd HH:mm"; empty for a text that is no time.
QString SwitchTimeUnit(SiteTime commentTime);
QString SwitchTimeUnit(const QString& createTime);

}  // namespace ByteToKMGTool
