/*
 * Works out what the club shows from the levels, the player's standing and the rows of level
 * rewards: the sums in the chests, the grade that follows, a level's privileges, and the types and
 * columns of the reward tables. The functions keep no state of their own, but the site and the
 * currency name come from LobbyGameListData, so results can differ between sites. BonusTypesOf
 * says which tables there are and ColumnsOf which columns one of them has; both test the rows
 * through pointers to the amount's member.
 */
#include "vip/club/VIPClubRules.h"

#include "data/LobbyGameListData.h"
#include "ui/UIComponent.h"
#include "ui/text/Money.h"
#include "ui/text/PatternExtensions.h"
#include "vip/club/VIPRewardKind.h"

namespace VIPClubRules {
namespace {

using Row = VipLevelRewardsVo;

bool HasDiamonds() {
  const auto& site = LobbyGameListData::Instance().SiteData;
  return site && site->TemplateCode == TemplateCodeType::Live;
}

// The number of the first grade, which is 3 in "VIP3" and in "VIP3~5".
std::optional<int> FirstNumberOf(QString grades) {
  bool isNumber = false;
  // The parameter is a copy, so it can be cut: "VIP3~5" becomes "3~5" and then "3". Text that is
  // no number gives nullopt.
  const int number = grades.remove("VIP").section('~', 0, 0).toInt(&isNumber);
  return isNumber ? std::optional(number) : std::nullopt;
}

// One sent id holds back the whole chest, since its records are claimed together. A LIVE reward
// never counts as waiting.
bool Waits(const VIPTreasureChestData& chest, const QSet<QString>& sentIds) {
  return !chest.PlayerId.isEmpty() && chest.ReceiveStatus == ReceiveStatus::UnReceived &&
         chest.BonusType != VIPRewardType::LIVE &&
         std::ranges::none_of(chest.RecordIds, [&](const QString& id) { return sentIds.contains(id); });
}

// A missing amount counts as zero here.
bool AnyNonZero(const std::vector<Row>& rows, std::optional<Decimal> Row::* amount) {
  return std::ranges::any_of(rows, [&](const Row& row) { return (row.*amount).value_or(0) != 0; });
}

}  // namespace

QString TextOfServerKey(const QString& key, const QString& otherwise) {
  // The dictionary is asked first, so that a key it doesn't have gives the other text.
  return MessageLibrary::Localizer().GetDictionaryString(false, key) ? TextOf(key) : otherwise;
}

// With grades A and B at place 0 and C at place 1, A leads to B, B to C, and C to an empty string.
// A grade that isn't among those of its place gives an empty string too, and a place outside the
// levels makes at() throw.
QString NextGrade(const std::vector<VIPInfoData>& levels, int place, const QString& grade) {
  const QStringList grades = levels.at(place).VIPRangs();
  const qsizetype own = grades.indexOf(grade);
  if (own < 0) return {};
  if (own + 1 < grades.size()) return grades[own + 1];
  return place + 1 < std::ssize(levels) ? levels[place + 1].VIPRangs().value(0) : QString();
}

std::vector<VIPTreasureChestData> ChestSums(const MyVIPInfoData& standing, const QSet<QString>& sentIds) {
  const auto grade = FirstNumberOf(standing.VIPGrade);
  std::vector<VIPTreasureChestData> sums;
  // For a player of grade 3 a box of "VIP4~6" is passed over, and one of "VIP3~5" is kept. An
  // unreadable box number is an empty optional, which no number is less than, so that box is kept
  // as well.
  for (const VIPBoxData& box : standing.VIPBoxDatas) {
    // Where a number can't be read, the chest's own status decides.
    if (grade && grade < FirstNumberOf(box.VIPRang)) continue;
    for (const VIPTreasureChestData& chest : box.TreasureChestDatas) {
      if (!Waits(chest, sentIds)) continue;
      auto sum = std::ranges::find(sums, chest.BonusType, &VIPTreasureChestData::BonusType);
      // A kind met for the first time gets its sum at the end, so sums stand in the order of their
      // first chest. Inserting may move the vector's elements, hence the new iterator.
      if (sum == sums.end())
        sum = sums.insert(sum, {.BonusType = chest.BonusType, .ReceiveStatus = chest.ReceiveStatus});
      // The ids are gathered beside the amount, so that one claim can cover every record in the
      // sum.
      sum->RecordIds += chest.RecordIds;
      // A count of zero is taken as one: an amount of 5 adds 15 with a count of 3, and 5 with a
      // count of 0.
      sum->Amount += chest.Amount * (chest.Count.IsZero() ? 1 : chest.Count);
    }
  }
  return sums;
}

// Adds an entry for each benefit the level has a figure or text for, in the fixed order of the
// checks below; an absent one leaves no gap.
std::vector<Privilege> PrivilegesOf(const std::vector<VIPInfoData>& levels, int place) {
  const VIPInfoData& level = levels.at(place);
  const auto isOffered = [](const QString& share) { return !share.isEmpty() && share != "0%"; };
  // Looks at all levels, not just this one: a single level with an extra award other than "0"
  // makes it false.
  const bool closeAllPromotions = std::ranges::all_of(
      levels, [](const VIPInfoData& any) { return any.VIPExtraAward.isEmpty() || any.VIPExtraAward == "0"; });

  std::vector<Privilege> all;
  if (level.BonusWithdrawableWallet)
    all.push_back({"wallet", "VIPBoxTypeWithdrawableBonus", Money::Text(*level.BonusWithdrawableWallet)});
  if (level.BonusWallet) all.push_back({"gift", "VIPBoxTypeExtraReward", Money::Text(*level.BonusWallet)});
  if (level.BonusJackpot) {
    const QString coins =
        Money::Figure(*level.BonusJackpot) + ' ' + LobbyGameListData::Instance().CurrencyName;
    all.push_back(
        {"star", "VIPGradeUnitCoins", TextOf("VIPClubDreamCoinText", {{"Jackpot", coins.trimmed()}})});
  }
  if (level.BonusLive && HasDiamonds())
    all.push_back({"gem", "VIPBoxTypeDiamondReward", Money::Figure(*level.BonusLive)});
  // Needs both figures and shows the larger: 500 and 800 give 800.
  if (level.MaximumAmount && level.BonusJackpot)
    all.push_back({"trophy", "VIPGradeUnitBestValue",
                   Money::Figure(std::max(*level.MaximumAmount, *level.BonusJackpot))});
  if (level.RouletteDrawCount)
    all.push_back({"wheel_pointer", "VIPGradeUnitSpins",
                   TextOf("VIPGradeUnitDayTimes", {{"Spin", Money::Figure(*level.RouletteDrawCount)}})});
  if (!level.CustomService.isEmpty())
    all.push_back({"bell", "VIPGradeUnitService", TextOfServerKey(level.CustomService, level.CustomService)});
  if (isOffered(level.JackpotLotteryDisplay))
    all.push_back({"coins", "VIPGradeUnitExclusive",
                   TextOf("VIPGradeUnitExtra", {{"Bonus", level.JackpotLotteryDisplay}})});
  if (isOffered(level.VIPExtraAward) && !closeAllPromotions)
    all.push_back({"crown", "VIPGradeUnitPromotions", level.VIPExtraAward});
  // A rate goes before an amount, and its presence alone is enough, while an amount must also be
  // above zero.
  if (level.CashVoucherRate)
    all.push_back({"ticket", "CashVoucher", PatternExtensions::ToCustomString(*level.CashVoucherRate, "P0")});
  else if (level.AashVoucherAmount.value_or(0) > 0)
    all.push_back({"ticket", "CashVoucher", Money::Text(*level.AashVoucherAmount)});
  return all;
}

std::vector<BonusType> BonusTypesOf(const VIPPlayer2Data& standing) {
  // One nonzero amount in the rows of any medal is enough for the type to be listed.
  const auto isPaid = [&](auto amount) {
    return std::ranges::any_of(standing.VipLevelRewardsVoMap, [&](const auto& medal) {
      return AnyNonZero(medal.second.VipLevelRewardsVos, amount);
    });
  };
  // Level rewards are listed without a check, so the result is never empty.
  std::vector types{BonusType::LevelReward};
  if (isPaid(&Row::WeeklyBonusWallet)) types.push_back(BonusType::WeeklyBonus);
  if (isPaid(&Row::MonthlyBonusWallet)) types.push_back(BonusType::MonthlyBonus);
  return types;
}

std::vector<RewardColumn> ColumnsOf(BonusType type, const std::vector<Row>& rows) {
  const auto inMoney = [](const char* key) { return TextOf(key) + "\n(" + Money::Sign() + ')'; };
  if (type != BonusType::LevelReward) {
    const RewardColumn column = type == BonusType::WeeklyBonus
                                    ? RewardColumn{inMoney("VipClubWeeklyBonus"), &Row::WeeklyBonusWallet}
                                    : RewardColumn{inMoney("VipClubMonthlyBonus"), &Row::MonthlyBonusWallet};
    // Here an amount only has to be present, so a column of zeros stays. The level rewards below
    // are stricter and drop a column whose amounts are all zero or missing.
    if (std::ranges::none_of(rows, [&](const Row& row) { return (row.*column.Amount).has_value(); }))
      return {};
    return {column};
  }
  std::vector<RewardColumn> columns{{inMoney("VipClubWithdrawableBonus"), &Row::BonusWithdrawableWallet},
                                    {inMoney("VipClubBonusNeedsAudited"), &Row::BonusWallet},
                                    {VIPRewardKind::CoinName(), &Row::BonusJackpot}};
  if (HasDiamonds()) columns.push_back({TextOf("VIPBoxTypeDiamondReward"), &Row::BonusLive});
  // Runs after the diamonds are added, so their column has to pass the same test.
  std::erase_if(columns, [&](const RewardColumn& column) { return !AnyNonZero(rows, column.Amount); });
  return columns;
}

}  // namespace VIPClubRules
