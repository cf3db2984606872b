#pragma once

#include "services/jackpot/JackpotExchangeModels.h"

// The money that so many coins buy, with the bonus of their tier, cut to two decimals. Beyond the last tier,
// which may have no end, its bonus holds; below the first and between two there is none.
inline Decimal ExchangeYield(const JackpotExchangeData& offer, const Decimal& coins) {
  const auto& tiers = offer.ExchangePool;
  const auto tier = std::ranges::find_if(tiers, [&](const JackpotExchangePool& each) {
    return each.MinAmount <= coins && coins <= each.MaxAmount;
  });
  Decimal percent = 100;
  if (tier != tiers.end()) {
    percent += tier->ExchangeRatio;
  } else if (!tiers.empty() && coins > tiers.back().MaxAmount && coins >= tiers.back().MinAmount) {
    percent += tiers.back().ExchangeRatio;
  }
  return (coins * offer.ExchangeProbability * percent / 100).Truncate(2);
}
