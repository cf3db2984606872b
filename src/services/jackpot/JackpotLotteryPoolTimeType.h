/*
 * Names a pool's period in the server's words.
 */
#pragma once

// How often a lottery pool is drawn.

#include "core/json/EnumTexts.h"

// GetJackpotLotteryHistory accepts the range from None to week, so a new period belongs between
// them, with its text below.
enum class JackpotLotteryPoolTimeType { None, day, hour, month, week };
template <>
inline constexpr auto EnumTexts<JackpotLotteryPoolTimeType> =
    std::to_array<EnumText<JackpotLotteryPoolTimeType>>({
        {JackpotLotteryPoolTimeType::None},
        {JackpotLotteryPoolTimeType::day, "DAY"},
        {JackpotLotteryPoolTimeType::hour, "HOUR"},
        {JackpotLotteryPoolTimeType::month, "MONTH"},
        {JackpotLotteryPoolTimeType::week, "WEEK"},
    });
