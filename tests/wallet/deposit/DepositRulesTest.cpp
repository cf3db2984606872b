/*
 * Checks the deposit arithmetic without a window or server, by filling a DepositRules by hand and
 * comparing what it works out with literal numbers. Two builders supply the starting state:
 * RulesWith sets the channel, limits and quick amounts, and RulesWithVouchers adds voucher tiers
 * and owned vouchers on top of it. Most tests walk a table of cases and build fresh rules for each
 * row, so no choice carries over to the next. The last test covers ChannelBadge, which compares
 * channels by their rates.
 */
#include "wallet/deposit/DepositRules.h"

#include <gtest/gtest.h>

#include "data/LobbyGameListData.h"
#include "wallet/deposit/DepositWayScroll.h"

namespace {

// Negated, it serves as a lower limit far below zero, which shows that amounts still stop at 0.
const Decimal kNoLimit = Amounts::Largest();

DepositRules RulesWith(AmountLimits limits, const std::vector<int>& quickAmounts) {
  DepositRules rules;
  rules.ChannelCode = "swift";
  rules.Limits = limits;
  rules.TakesTypedAmounts = true;
  // Each quick amount gets an empty second part, so bonuses come only from what a test adds
  // itself.
  for (const int amount : quickAmounts) rules.ChannelAmounts.push_back({amount, {}});
  return rules;
}

QuickAmountBonusData Promise(int amount, ActivityType type, int bonus, int rebate) {
  QuickAmountBonusData entry;
  entry.Amount = amount;
  entry.ActivityType = type;
  entry.BonusAmount = bonus;
  entry.PerRebateBonusAmount = rebate;
  return entry;
}

// The tiers are out of order on purpose, so a correct result can't depend on their order. Each is
// worth a tenth of its threshold: 1000 gives 100. Of the owned vouchers, "endless" has 0 as its
// end and still applies, while the others end at 5000, 6000 or 7000.
DepositRules RulesWithVouchers() {
  DepositRules rules = RulesWith({}, {});
  CashVoucherConfigData config;
  config.IsActive = true;
  config.RechargeLimit = 100;
  config.Channels = QStringList{"swift"};
  config.CurrentCashVoucher = CashVoucher();
  for (const int needed : {1000, 100, 500})
    config.CurrentCashVoucher->Details.push_back({GiveAwayType::FIXED, needed, 0, needed / 10});
  rules.CashVoucherConfig = config;
  rules.UseCashVoucherDatas = {{"endless", GiveAwayType::RATE, 0.05_m, 0, 0},
                               {"spent", GiveAwayType::FIXED, 0, 99, 6000, UseCashVoucherStatus::USED},
                               {"lapsed", GiveAwayType::FIXED, 0, 99, 5000},
                               {"soon", GiveAwayType::FIXED, 0, 15, 7000}};
  return rules;
}

}  // namespace

// A typed amount is moved to the nearer limit, so 50 becomes 100 and 9999 becomes 5000. Limits in
// reverse order, 5000 to 100, leave 300 alone. Empty input takes the first quick amount within the
// limits, here 200 because 50 is too low, and without quick amounts it stays 0 instead of rising
// to the minimum.
TEST(DepositRules, SettlesWhatWasTyped) {
  const struct {
    AmountLimits Limits;
    std::vector<int> Quick;
    const char* Culture;
    const char* Typed;
    Decimal Amount;
  } cases[] = {
      {{100, 5000}, {}, "en-US", "50", 100},
      {{100, 5000}, {}, "en-US", "9999", 5000},
      {{5000, 100}, {}, "en-US", "300", 300},
      {{100, 5000}, {}, "en-US", "300.5", 300.5_m},
      {{100, 5000}, {}, "pt-BR", "300,5", 300.5_m},
      {{100, 1000}, {50, 200, 500}, "en-US", "", 200},
      {{100, 1000}, {}, "en-US", "", 0},
      {{-kNoLimit, 1000}, {}, "en-US", "-5", 0},
      {{}, {}, "en-US", "98765432109", 98765432109},
  };
  for (const auto& each : cases) {
    // The culture decides the decimal mark: "300,5" in pt-BR and "300.5" in en-US both give 300.5.
    const auto typed = DepositRules::Read(each.Typed, *Culture::Find(each.Culture));
    EXPECT_EQ(RulesWith(each.Limits, each.Quick).Settle(typed), each.Amount) << each.Typed;
  }
}

// A preset is held to the limits too, so 3000 becomes 1000. It needs a usable quick amount beside
// it: with only 50, which is under the minimum, a preset of 300 gives way to 100.
TEST(DepositRules, StartsWithThePresetTheFirstQuickAmountOrTheMinimum) {
  const struct {
    AmountLimits Limits;
    std::vector<int> Quick;
    std::optional<Decimal> Preset;
    Decimal Amount;
  } cases[] = {
      {{100, 1000}, {50, 200, 500}, {}, 200},
      {{100, 1000}, {200}, 300, 300},
      {{100, 1000}, {200}, 3000, 1000},
      {{100, 1000}, {50}, 300, 100},
      {{}, {}, {}, 0},
      {{-kNoLimit, 1000}, {}, {}, 0},
  };
  for (const auto& each : cases) {
    DepositRules rules = RulesWith(each.Limits, each.Quick);
    rules.DefaultAmount = each.Preset;
    EXPECT_EQ(rules.StartingAmount(), each.Amount) << &each - cases;
  }
}

// 50 and 10000 drop out because they lie outside 100 to 5000. Of the rest, 700 goes up to 1000, 20
// goes up to 200, and 9000, which none covers, falls to 2000. Starting and settling must agree.
TEST(DepositRules, OfFixedAmountsTheLeastThatCoversTheWantedOneElseTheLargest) {
  for (const auto& [wanted, settled] : {std::tuple(700, 1000), std::tuple(500, 500), std::tuple(20, 200),
                                        std::tuple(0, 200), std::tuple(9000, 2000)}) {
    DepositRules rules = RulesWith({100, 5000}, {2000, 500, 50, 200, 1000, 10000});
    rules.TakesTypedAmounts = false;
    rules.DefaultAmount = wanted;
    EXPECT_EQ(rules.StartingAmount(), settled) << wanted;
    EXPECT_EQ(rules.Settle(wanted), settled) << wanted;
  }
}

TEST(DepositRules, AVoucherIsKeptWhileItApplies) {
  // This is the very moment at which "lapsed" ends, so a voucher no longer counts at its end time.
  const SiteTime now = LobbyGameListData::Instance().ChangeTimeZoneToDateTime(int64_t{5000});
  const struct {
    int Amount;
    std::optional<int> Chosen;
    const char* Picked;
    int Credited;
  } cases[] = {{200, {}, "soon", 215}, {200, 0, "endless", 210}, {200, 1, "soon", 215},
               {200, 2, "soon", 215},  {100, 0, "endless", 105}, {99, 0, "", 99}};
  // A valid choice stays even if another voucher gives more: "endless" adds 5% of 200, which is
  // 10, though "soon" would add 15. A used or lapsed choice is replaced by "soon", and 99 is too
  // little for either. The tier that 200 reaches is not part of the credited sum.
  for (const auto& each : cases) {
    DepositRules rules = RulesWithVouchers();
    rules.SubmitAmount = each.Amount;
    if (each.Chosen) rules.SelectCashVoucher = rules.UseCashVoucherDatas[*each.Chosen];
    rules.PickVoucher(now);
    EXPECT_EQ(rules.SelectCashVoucher.value_or(CashVoucherData()).Id, each.Picked) << &each - cases;
    EXPECT_EQ(rules.Preview({}).GetMoney(), each.Credited) << &each - cases;
  }
}

// 600 passes the tiers at 100 and 500, and only the higher one pays, which gives 50. The channel
// "card" is not in the configuration, so it earns nothing.
TEST(DepositRules, EarnsTheHighestTierReachedInItsChannels) {
  for (const auto& [channel, amount, worth] : {std::tuple("swift", 600, 50), std::tuple("swift", 1000, 100),
                                               std::tuple("swift", 99, 0), std::tuple("card", 600, 0)}) {
    DepositRules rules = RulesWithVouchers();
    rules.ChannelCode = channel;
    rules.SubmitAmount = amount;
    EXPECT_EQ(rules.Preview({}).ResultCashVoucher.value_or(CashVoucherDetail()).CashVoucherAmount, worth);
  }
}

TEST(DepositRules, PreviewsTheBonus) {
  const std::vector promised{Promise(200, ActivityType::Per_Recharge_Rebate, 0, 5),
                             Promise(200, ActivityType::None, 20, 0),
                             Promise(600, ActivityType::None, 20, 0)};
  const struct {
    int Amount;
    bool HasCashback;
    const char* ReliefChannel;
    int Button, Bonus, Rebate;
  } cases[] = {
      {200, false, nullptr, 5, 15, 5}, {300, false, nullptr, 0, 0, 0},  {200, true, nullptr, 5, 15, 5},
      {600, true, nullptr, 20, 80, 0}, {200, true, "swift", 20, 20, 0}, {200, true, "card", 0, 0, 0},
  };
  // At 200 the rebate of 5 and the bonus of 15 make up the promised 20, and the smaller cashback
  // of 10 adds nothing. At 600 the cashback of 80 replaces the promised 20. A relief sets all of
  // these aside: its 10 percent of 200 gives 20 in its own channel and nothing in another.
  for (const auto& each : cases) {
    SCOPED_TRACE(&each - cases);
    DepositRules rules = RulesWith({}, {});
    rules.SubmitAmount = each.Amount;
    if (each.HasCashback) rules.BonusConfigs = {{500, 80}, {100, 10}};
    if (each.ReliefChannel) rules.ReliefResult = ReliefRechargeResult{"1", 10, {each.ReliefChannel}};
    const auto preview = rules.Preview(promised);
    EXPECT_EQ(rules.QuickBonus(each.Amount, promised), each.Button);
    EXPECT_EQ(preview.ResultBonus, each.Bonus);
    EXPECT_EQ(preview.PerRebateData.value_or(QuickAmountBonusData()).PerRebateBonusAmount, each.Rebate);
    EXPECT_EQ(preview.GetMoney(), each.Amount) << "nobody tells where the bonuses go";
  }
}

// 2% of 123456789 has to come out to the last cent, and the limit applies only once it is set.
TEST(DepositRules, TheReferralBonusIsExactAndCapped) {
  DepositRules rules;
  rules.ReferralRate = 0.02_m;
  rules.SubmitAmount = 123456789;
  EXPECT_EQ(rules.Preview({}).ResultReferralBonus, 2469135.78_m);
  rules.ReferralLimit = 150;
  EXPECT_EQ(rules.Preview({}).ResultReferralBonus, 150);
}

TEST(DepositRules, OnlyTheBestOfUnequalChannelsIsHot) {
  for (const auto& [own, other, percent, isHot] :
       {std::tuple(150, 120, 50, true), std::tuple(120, 150, 20, false), std::tuple(130, 130, 30, false),
        std::tuple(130, 0, 30, false), std::tuple(100, 90, 0, false)}) {
    // Rates count from 100, so 150 shows as 50 percent. The extra 95 for the same channel must not
    // lower its best rate. A tie, a lone channel whose rival has 0, or a rate of just 100 is not
    // hot.
    const auto badge = ChannelBadge::Of("a", nullptr, {{"", "a", own}, {"", "a", 95}, {"", "b", other}});
    EXPECT_EQ(badge.Percent, percent);
    EXPECT_EQ(badge.IsHot, isHot) << own << " " << other;
  }
  const auto relieved =
      ChannelBadge::Of("a", ReliefRechargeResult{"1", 5, {"a"}}, {{"", "a", 150}, {"", "b", 120}});
  // A relief shows its own percentage in place of the channel's 50, and the channel loses its hot
  // mark even though it leads 150 to 120.
  EXPECT_EQ(relieved.Percent, 5);
  EXPECT_FALSE(relieved.IsHot);
}
