/*
 * Tests the rules behind the referral wheel as plain functions: the headline above it, the slice
 * where it stops, what a player may do, and which style is used. Nothing here needs a window or a
 * server. Most tests run a table of cases, where the expected text sums up a whole result in one
 * line.
 */
#include "agent/referral/RecommendRouletteView.h"

#include <gtest/gtest.h>

#include "agent/referral/PopRecommendRoulettePage.h"

namespace {

using enum BonusType;
using WheelSlices = std::vector<RecommendWheelDetail>;

TEST(RecommendRouletteView, TheHeadlineIsTheLargestRateOrTheLastMultiplier) {
  // A rate beats any multiplier, so 5% wins over x10. Among rates the largest counts: of 0.05, 0.2
  // and 0.1 it is 20%. Among multipliers it is the last: 2, 5, 3 gives x3. A zero falls back to x1
  // or 100%, and a wheel without slices has no headline.
  const std::pair<WheelSlices, const char*> cases[] = {
      {{{MULTIPLE, 2}, {MULTIPLE, 5}, {MULTIPLE, 3}}, "x3"},
      {{{RATE, 0.05_m}, {MULTIPLE, 10}, {RATE, 0.2_m}, {RATE, 0.1_m}}, "20%"},
      {{{MULTIPLE, 10}, {RATE, 0.05_m}}, "5%"},
      {{{RATE, 0.125_m}}, "12.50%"},
      {{{MULTIPLE, 0}}, "x1"},
      {{{RATE, 0}}, "100%"},
      {{}, ""}};
  for (const auto& [slices, headline] : cases)
    EXPECT_EQ(RecommendRouletteView::Headline(slices).toStdString(), headline);
}

TEST(RecommendRouletteView, TheFirstSliceOfTheSameKindAndValueWins) {
  // Slice 0 has the right value but is a rate, and slices 1 and 2 both match, so the answer is 1.
  // A prize that is on no slice gives -1.
  const WheelSlices slices = {{RATE, 2}, {MULTIPLE, 2}, {MULTIPLE, 2}};
  EXPECT_EQ(RecommendRouletteView::AwardIndex(slices, {MULTIPLE, 2.0_m}), 1);
  EXPECT_EQ(RecommendRouletteView::AwardIndex(slices, {RATE, 3}), -1);
}

TEST(RecommendRouletteView, APlayersCountsDecideWhatHeSeesAndMayDo) {
  const RecommendWheel wheel{.SpinCount = 3, .RewardCount = 2}, unlimited;
  // Seen lists the button's text, what is allowed, the prize, the spins left and the status. With
  // 2 spins but 0 rewards left, spinning is barred all the same. With 1 of 2 rewards left and
  // nothing won, a deposit is still offered, but without a prize. A missing count stands for no
  // limit.
  const struct {
    std::optional<int> Spins, Rewards;
    Decimal Won;
    const char* Seen;
  } cases[] = {{3, 2, 0, "GO spin"},
               {3, 2, 0.2_m, "3 spin deposit 20% left:3 Congratulations"},
               {2, 2, 0.2_m, "2 spin deposit 20% left:2 Congratulations"},
               {2, 1, 0, "GO spin deposit left:2"},
               {{}, 1, 0.2_m, "GO spin deposit 20% Congratulations"},
               {0, 2, 0.2_m, "0 deposit 20% SpinMax waits"},
               {2, 0, 0, "GO BounsTopUpLimitReached waits"},
               {{}, 0, 0.2_m, "0 20% BounsTopUpLimitReached waits"},
               {{}, {}, 0, "GO spin"},
               {{}, {}, 0.2_m, "GO spin deposit 20% Congratulations"}};
  for (const auto& [spins, rewards, won, expected] : cases) {
    // The wheel without limits is used only when the player has neither count.
    const auto view = RecommendRouletteView::OfPlayer(spins || rewards ? wheel : unlimited,
                                                      RecommendWheelPlayerInfo{spins, 0, rewards},
                                                      RecommendWallet{0, RATE, won});
    const QStringList seen = {view.SpinText,
                              view.CanSpin ? "spin" : "",
                              view.CanDeposit ? "deposit" : "",
                              view.Prize,
                              view.SpinsRemaining ? "left:" + QString::number(*view.SpinsRemaining) : "",
                              QString(view.StatusKey).remove("RecommendRoulette"),
                              view.CountsDown ? "waits" : ""};
    // Parts that are empty leave extra spaces, which simplified() folds away before the
    // comparison.
    EXPECT_EQ(seen.join(' ').simplified().toStdString(), expected);
  }
  // A wheel with limits and a player without counts: as long as the counts are unknown, he may not
  // spin.
  EXPECT_FALSE(RecommendRouletteView::OfPlayer(wheel, {}, {}).CanSpin);
}

TEST(RecommendRouletteStyle, IsTheWheelsOwnElseTheSitesSetting) {
  using Type = RecommendWheelRouletteType;
  RecommendWheel wheel{.IsActive = true};
  // The setting may be a name or a number: "3" gives KX9, while an unknown "9" and an empty one
  // fall back to Default.
  for (const auto& [setting, type] : {std::pair("style_b", Type::Style_B),
                                      {"KX10", Type::Kx10},
                                      {"3", Type::KX9},
                                      {"9", Type::Default},
                                      {"", Type::Default}})
    EXPECT_EQ(PopRecommendRoulettePage::WantedType(wheel, setting), type) << setting;
  // From here on the wheel has a style of its own, which wins over the setting "KX9".
  wheel.WheelStyleSet = WheelStyleSetting{Type::KX7};
  EXPECT_EQ(PopRecommendRoulettePage::WantedType(wheel, "KX9"), Type::KX7);
}

}  // namespace
