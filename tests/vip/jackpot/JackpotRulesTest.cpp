/*
 * Checks the jackpot's arithmetic and text rules without opening a window: how typed coins become
 * an entry, what an exchange pays, and how a draw period is written. The tests share no state, and
 * the first two run tables of cases.
 */
#include <gtest/gtest.h>

#include "vip/jackpot/CoinEntry.h"
#include "vip/jackpot/exchange/ExchangeYield.h"
#include "vip/jackpot/lottery/DrawPeriod.h"

namespace {

Decimal CoinsOf(const char* text) {
  return *Decimal::Parse(std::string_view(text));
}

// Text within the available coins stays as typed, even "12." or a lone ".". Above them it becomes
// the available coins cut to two decimals, so 1250.509 gives "1250.5", not 1250.51. Negative or
// unreadable input empties the text and counts as 0.
TEST(JackpotRules, TypedCoinsAreRewrittenOnlyWhenCapped) {
  const struct {
    const char *Culture, *Available, *Typed, *Shown, *Amount;
  } kCases[] = {
      {"en-US", "100", "12.", "12.", "12"},
      {"en-US", "100", "12.50", "12.50", "12.5"},
      {"en-US", "100", "0", "0", "0"},
      {"en-US", "100", "0.0", "0.0", "0"},
      {"en-US", "100", ".", ".", "0"},
      {"en-US", "100", "250", "100", "100"},
      {"en-US", "1250.509", "2000", "1250.5", "1250.5"},
      {"en-US", "100", "-5", "", "0"},
      {"en-US", "100", "ten", "", "0"},
      {"pt-BR", "100", "12,34", "12,34", "12.34"},
      {"pt-BR", "99.5", "100", "99,5", "99.5"},
  };
  for (const auto& each : kCases) {
    const CoinEntry entry =
        CoinEntry::Read(each.Typed, CoinsOf(each.Available), *Culture::Find(each.Culture));
    EXPECT_EQ(entry.Text, each.Shown) << each.Typed;
    EXPECT_EQ(entry.Amount, CoinsOf(each.Amount)) << each.Typed;
  }
}

// With a rate of 0.01, 499 coins make 4.99, and 5 percent more is 5.2395, cut to 5.23. 499.5 falls
// between the tiers and earns no bonus, while 1500 lies past the last tier and still earns its 10
// percent.
TEST(JackpotRules, AnExchangeYieldsItsTiersBonusAndIsCut) {
  JackpotExchangeData offer{.ExchangeProbability = CoinsOf("0.01"),
                            .ExchangePool = {{5, 100, 499}, {10, 500, 999}}};
  const std::pair<const char*, const char*> kCases[] = {{"99", "0.99"}, {"200", "2.10"},   {"499", "5.23"},
                                                        {"500", "5.5"}, {"499.5", "4.99"}, {"1500", "16.5"}};
  for (const auto& [coins, money] : kCases)
    EXPECT_EQ(ExchangeYield(offer, CoinsOf(coins)), CoinsOf(money)) << coins;
  offer.ExchangePool.back().MaxAmount = 0;
  for (const auto& [coins, money] : kCases)
    EXPECT_EQ(ExchangeYield(offer, CoinsOf(coins)), CoinsOf(money)) << coins << " where the last has no end";
  EXPECT_EQ(ExchangeYield({.ExchangeProbability = 2}, 7), Decimal(14));
}

TEST(JackpotRules, OnlyPairsOfTimesAreWrittenAnew) {
  EXPECT_EQ(DrawPeriod::TryFormatRange("9.00-10.00"), "09:00-10:00");
  for (const char* kept : {"2:00 PM-3:00 PM", "01-12-08-12", "12/01-12/08", "25.12-31.12"})
    EXPECT_EQ(DrawPeriod::TryFormatRange(kept), kept);
}

}  // namespace
