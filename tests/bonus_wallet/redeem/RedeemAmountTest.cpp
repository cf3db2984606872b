/*
 * Tests the arithmetic of spending points or coins on a turnover, with no window or server. A
 * RedeemAmount is built from what is spent, a TurnoverGoal and the amount held. It starts at the
 * highest useful amount and is then changed by the slider or by typing. A RedeemOutcome combines
 * the amount spent with the server's reply and yields what the player is told. The tables hold the
 * edges: rounding, overdrawn holdings, goals already met and zeros.
 */
#include <gtest/gtest.h>

#include "bonus_wallet/redeem/RedeemOutcome.h"

namespace {

// Points add to the turnover made, while coins lower the turnover needed. With kGoal, 250 points
// give 400 + 250 = 650 of 1,000, and 30 coins give 400 of 700.
constexpr AuditBonusType kPoints = AuditBonusType::Bet;
constexpr AuditBonusType kCoins = AuditBonusType::Recommend;
// The amount at stake, the turnover made and the turnover needed, in that order.
const TurnoverGoal kGoal{100, 400, 1000};

// One point makes one turnover and a million is needed, so for the maxima used here the amount
// held is what sets the limit.
RedeemAmount UpTo(const Decimal& maximum) {
  return {kPoints, {1, 0, 1'000'000}, maximum};
}

// Holds 10,000, far more than the goals here need, so an entry is limited by the goal and not by
// the holdings.
RedeemAmount Spending(AuditBonusType type, const TurnoverGoal& goal, int amount) {
  RedeemAmount spent(type, goal, 10'000);
  spent.Enter(QString::number(amount), Culture::Invariant());
  return spent;
}

}  // namespace

// A coin is worth needed / amount: for kGoal 1,000 / 100 = 10, so the missing 600 take 60 coins.
// The limit has two decimals. What is needed rounds half to even, 12.345 to 12.34 and 12.355 to
// 12.36, yet the target is the exact goal. What is held is cut, 12.359 to 12.35, so it can't be
// overspent. Goals already met, holdings below zero and amounts of zero give a limit of 0 that
// finishes nothing.
TEST(RedeemAmount, TheLimitIsWhatIsNeededAndNeverMoreThanIsHeld) {
  const struct {
    AuditBonusType Type;
    TurnoverGoal Goal;
    Decimal Held, Max, Target;
    bool Finishes;
  } cases[] = {
      {kPoints, kGoal, 250, 250, 650, false},
      {kPoints, kGoal, 5000, 600, 1000, true},
      {kCoins, kGoal, 500, 60, 400, true},
      {kCoins, kGoal, 30, 30, 700, false},
      {kCoins, {100, 200, 300}, 500, 33.33_m, 200, true},
      {kPoints, {1, 0, 12.345_m}, 500, 12.34_m, 12.345_m, true},
      {kPoints, {1, 0, 12.355_m}, 500, 12.36_m, 12.355_m, true},
      {kPoints, kGoal, 12.359_m, 12.35_m, 412.35_m, false},
      {kPoints, kGoal, 0, 0, 400, false},
      {kPoints, kGoal, -5, 0, 400, false},
      {kPoints, {100, 1200, 1000}, 50, 0, 1200, false},
      {kCoins, {0, 400, 1000}, 50, 0, 1000, false},
      {kCoins, {100, 0, 0}, 50, 0, 0, false},
  };
  for (const auto& each : cases) {
    // Names the row of the table in a failure, as its index.
    SCOPED_TRACE(&each - cases);
    const RedeemAmount amount(each.Type, each.Goal, each.Held);
    EXPECT_EQ(amount.MaxValue(), each.Max);
    // A new amount starts at its limit, before any sliding or typing.
    EXPECT_EQ(amount.AddValue(), each.Max);
    EXPECT_EQ(amount.Target(), each.Target);
    EXPECT_EQ(amount.Finishes(), each.Finishes);
  }
}

// Halves go to the even number: 12.5 becomes 12 and 13.5 becomes 14. Ways outside 0 to 1 stop at
// the ends. For 12.64 at 0.99 the product 12.51 would round to 13, which is more than the maximum,
// so the maximum itself is taken.
TEST(RedeemAmount, TheSliderSettlesOnWholeAmountsAndOnItsEnds) {
  const std::tuple<Decimal, double, Decimal> cases[] = {
      {100, 0.124, 12},    {100, 0.125, 12},         {100, 0.135, 14}, {100, -0.2, 0},
      {100, 1.3, 100},     {0.3_m, 0.01, 0.3_m},     {0.3_m, 0, 0},    {12.34_m, 1, 12.34_m},
      {12.34_m, 0.99, 12}, {12.64_m, 0.99, 12.64_m}, {0, 0.5, 0},      {123456.78_m, 1, 123456.78_m},
  };
  for (const auto& [maximum, way, expected] : cases) {
    RedeemAmount amount = UpTo(maximum);
    // Moves the amount off its starting value first. Otherwise a slide to the right end that did
    // nothing would pass, since the amount begins at the maximum.
    amount.Slide(0.5);
    amount.Slide(way);
    EXPECT_EQ(amount.AddValue(), expected) << maximum.ToStdString() << " at " << way;
  }
}

TEST(RedeemAmount, WhatIsTypedIsReadInTheSitesCultureAndSnapped) {
  const std::tuple<const char*, const char*, Decimal, const char*> cases[] = {
      {"en-US", "7.6", 8, "8"},
      {"en-US", "9999", 1500.25_m, "1,500.25"},
      {"en-US", "-3", 0, ""},
      {"en-US", "", 0, ""},
      {"en-US", "abc", 5, "5"},
      {"en-US", "1,200", 1200, "1,200"},
      {"pt-BR", "1500,25", 1500.25_m, "1,500.25"},
      {"pt-BR", "7,4", 7, "7"},
  };
  for (const auto& [culture, typed, expected, shown] : cases) {
    RedeemAmount amount = UpTo(1500.25_m);
    // The 5 shows which entries are ignored: "abc" leaves it in place, whereas an empty or
    // negative entry sets the amount to 0 and empties the field.
    amount.Enter("5", Culture::Invariant());
    amount.Enter(typed, *Culture::Find(culture));
    EXPECT_EQ(amount.AddValue(), expected) << typed;
    EXPECT_EQ(amount.InputText(), shown) << typed;
  }
  // Where nothing can be spent the field starts with "0", unlike a field that was emptied by
  // typing.
  EXPECT_EQ(UpTo(0).InputText(), "0");
}

// A reply completes the card once the turnover made reaches the turnover needed, and then the
// whole 100 is told. Before that, coins release what the card has lost: 100 - 70 = 30. Points
// release nothing yet. The target is then the turnover made for points, such as 650, and the
// turnover needed for coins, such as 700.
TEST(RedeemOutcome, ACardTellsOfWhatTheReplyReleased) {
  using enum AuditBonusSendWay;
  const struct {
    AuditBonusType Type;
    AuditBonusSendWay Way;
    TurnoverGoal Reply;
    bool IsComplete;
    Decimal Bonus, Target;
  } cases[] = {
      {kPoints, Freeze, {100, 1000, 1000}, true, 100, 1000},
      {kPoints, Withdraw, {100, 1000.01_m, 1000}, true, 100, 1000},
      {kPoints, Freeze, {100, 650, 1000}, false, 0, 650},
      {kCoins, Freeze, {40, 400, 400}, true, 100, 400},
      {kCoins, Freeze, {70, 400, 700}, false, 30, 700},
      {kCoins, Freeze, {100, 400, 700}, false, 0, 700},
  };
  for (const auto& each : cases) {
    SCOPED_TRACE(&each - cases);
    const auto outcome =
        RedeemOutcome::OfCard(Spending(each.Type, kGoal, 30), {.Favorable = each.Reply.Amount,
                                                               .EffectiveNow = each.Reply.Made,
                                                               .AuditPoint = each.Reply.Needed,
                                                               .BonusSendWay = each.Way});
    EXPECT_EQ(outcome.IsComplete, each.IsComplete);
    EXPECT_EQ(outcome.Bonus, each.Bonus);
    EXPECT_EQ(outcome.Target, each.Target);
    EXPECT_EQ(outcome.WasInBalance, each.Way == Withdraw);
  }
}

TEST(RedeemOutcome, OnlyAFinishedRowTellsOfItsWholeAmount) {
  const UnauditedData deposit{.TransactionType = TransactionType::Deposit,
                              .RechargeAmount = 500,
                              .RechargeAuditPoint = 40,
                              .RechargeAuditPointsTotal = 100,
                              .AdministrativeFee = 10};
  // The coins that are spent, the turnover made and needed by the reply, and the amount that the player is
  // told.
  const std::array<int, 4> cases[] = {{3, 40, 70, 3},     {3, 0, 0, 3},       {6, 40, 40, 500},
                                      {6, 100, 100, 500}, {6, 101, 100, 500}, {6, 40, 50, 6}};
  // Each coin takes 100 / 10 = 10 off the turnover needed, so 6 coins bring it down to the 40
  // already made and the whole 500 is told. A reply of 0 of 0 doesn't count as finished, and
  // neither does 40 of 50. There the player is told of the coins he spent.
  for (const auto& [coins, made, needed, told] : cases) {
    const auto outcome = RedeemOutcome::OfRow(Spending(kCoins, TurnoverGoal::Of(deposit), coins), deposit,
                                              {.EffectiveNow = made, .AuditPoint = needed});
    EXPECT_EQ(outcome.Bonus, told) << coins << " coins, " << made << " of " << needed;
    EXPECT_EQ(outcome.IsComplete, told == 500);
  }
}
