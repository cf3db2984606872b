#pragma once

#include "core/json/EnumTexts.h"

// What a chest, a level-up or a slice of the register wheel pays into.
enum class VIPRewardType { JACKPOT, WALLET, LIVE, WALLET_WITHDRAWABLE, PLATFORM_AND_WALLET, LIVE_AND_WALLET };
template <>
inline constexpr auto EnumTexts<VIPRewardType> = std::to_array<EnumText<VIPRewardType>>({
    {VIPRewardType::JACKPOT, "jackpot"},
    {VIPRewardType::WALLET, "wallet"},
    {VIPRewardType::LIVE, "live"},
    {VIPRewardType::WALLET_WITHDRAWABLE, "wallet_withdrawable"},
    {VIPRewardType::PLATFORM_AND_WALLET, "PLATFORM_AND_WALLET"},
    {VIPRewardType::LIVE_AND_WALLET, "LIVE_AND_WALLET"},
});
template <>
inline constexpr VIPRewardType EnumFallback<VIPRewardType> = VIPRewardType::JACKPOT;
