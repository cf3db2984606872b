/*
 * Checks the club's rules on data alone, without opening its page: the next grade, the sums of
 * waiting chests, the privileges on a card, and the columns and tabs of the reward tables. The
 * data holds just the fields in question, so that a missing field and a zero can be told apart.
 */
#include "vip/club/VIPClubRules.h"

#include "data/LobbyGameListData.h"
#include "support/fixtures/PlayFixture.h"

namespace {

using namespace VIPClubRules;
using Table = VIPClubRules::BonusType;

// These rules use the client's texts, which a fixture with a stage provides.
using VIPClubRulesTest = PlayFixture;

QStringList PrivilegeTexts(const char* levels) {
  QStringList texts;
  for (const Privilege& row : PrivilegesOf(Json::Read<std::vector<VIPInfoData>>(QString(levels)), 0))
    texts << row.Value;
  return texts;
}

// Keeps the first line of each title, so that a unit on a second line doesn't matter.
QStringList ColumnTitles(Table type, const char* rows) {
  QStringList titles;
  for (const RewardColumn& column :
       ColumnsOf(type, Json::Read<std::vector<VipLevelRewardsVo>>(QString(rows))))
    titles << column.Title.section('\n', 0, 0);
  return titles;
}

}  // namespace

// VIP0 ends its level, so the next grade is the start of the following one, VIP1. The result is
// empty after the last grade, and also for VIP7 at place 1, because VIP1~4 doesn't contain it.
TEST(VIPGrades, TheNextOneMayBelongToTheNextLevel) {
  const std::vector<VIPInfoData> levels{
      {.StrVIPRang = "VIP0"}, {.StrVIPRang = "VIP1~4"}, {.StrVIPRang = "VIP5~VIP9"}};
  const std::tuple<int, const char*, QString> cases[] = {
      {0, "VIP0", "VIP1"}, {1, "VIP3", "VIP4"}, {1, "VIP4", "VIP5"}, {2, "VIP9", ""}, {1, "VIP7", ""}};
  for (const auto& [place, grade, next] : cases) EXPECT_EQ(NextGrade(levels, place, grade), next) << grade;
}

TEST(VIPChestSums, AddUpWhatWaitsInTheLevelsReached) {
  using enum VIPRewardType;
  const auto chest = [](const char* id, VIPRewardType type, int count = 1,
                        ReceiveStatus status = ReceiveStatus::UnReceived, const char* player = "7") {
    return VIPTreasureChestData{{id}, player, type, 10, count, status};
  };
  MyVIPInfoData standing{.VIPGrade = "VIP3"};
  standing.VIPBoxDatas = {
      {.VIPRang = "VIP5~VIP9", .TreasureChestDatas = {chest("h", WALLET)}},
      {.VIPRang = "VIP0", .TreasureChestDatas = {chest("a", WALLET, 0), chest("b", LIVE)}},
      {.VIPRang = "VIP1~4",
       .TreasureChestDatas = {chest("c", LIVE_AND_WALLET), chest("d", WALLET, 3),
                              chest("e", WALLET, 1, ReceiveStatus::Received),
                              chest("f", WALLET, 1, ReceiveStatus::NoData),
                              chest("g", WALLET, 1, ReceiveStatus::UnReceived, "")}}};

  // At VIP3 the chest h, from VIP5 on, is out of reach. Of the others, b is LIVE, e is received, f
  // has no data and g no player, so they are left out. A count of 0 is taken as 1: a gives 10 and
  // d 3 × 10, together 40.
  const auto sums = ChestSums(standing);
  ASSERT_EQ(sums.size(), 2);
  EXPECT_EQ(sums[0].Amount, 40);
  EXPECT_EQ(sums[0].RecordIds, QStringList({"a", "d"}));
  EXPECT_EQ(sums[1].BonusType, LIVE_AND_WALLET);
  // The ids passed along are left out, so only the 10 of a remain.
  EXPECT_EQ(ChestSums(standing, {"d"})[0].Amount, 10);
}

TEST_F(VIPClubRulesTest, ACardListsOnlyWhatItsLevelOffers) {
  // A zero or 0% lists nothing. A card reads its own level only: the 5% of the second level
  // doesn't appear on the first. A cashVoucherRate of 0.05 shows as 5% and displaces the amount of
  // 9.
  const std::pair<const char*, QStringList> cases[] = {
      {R"([{"bonusWallet":12.5,"wheelNum":3}])", {"₹ 12.5", "3 a day"}},
      {R"([{"maximumAmount":300,"bonusJackpot":500}])", {"500 Aurum Coins", "500"}},
      {R"([{"maximumAmount":300,"bonusLive":50}])", {}},
      {R"([{"jackpotLotteryDisplay":"0%","vipExtraAward":"0%"},{"vipExtraAward":"5%"}])", {}},
      {R"([{"vipExtraAward":"0"},{"vipExtraAward":"0"}])", {}},
      {R"([{"jackpotLotteryDisplay":"2%","vipExtraAward":"5%"}])", {"2% extra", "5%"}},
      {R"([{"cashVoucherRate":0.05,"cashVoucherAmount":9}])", {"5%"}},
      {R"([{"cashVoucherAmount":9,"customService":"24 h"}])", {"24 h", "₹ 9"}},
      {R"([{"cashVoucherAmount":0}])", {}},
  };
  for (const auto& [levels, texts] : cases) EXPECT_EQ(PrivilegeTexts(levels), texts) << levels;
  ChangeSite(JsonValue::Object({{"templateCode", "live"}}));
  EXPECT_EQ(PrivilegeTexts(R"([{"bonusLive":50}])"), QStringList{"50"});
}

TEST_F(VIPClubRulesTest, TablesHaveTheColumnsAndTabsThatAnyRowNeeds) {
  const char* rows =
      R"([{"bonusWallet":0,"bonusJackpot":0,"bonusLive":50},{"bonusWallet":5,"weeklyBonusWallet":0}])";
  // The first row's bonusWallet is 0, but one row above zero is enough for the column.
  EXPECT_EQ(ColumnTitles(Table::LevelReward, rows), QStringList{"With turnover"});
  // Here a 0 that is present suffices, while the monthly field is absent from both rows and gives
  // no column.
  EXPECT_EQ(ColumnTitles(Table::WeeklyBonus, rows), QStringList{"Weekly"});
  EXPECT_EQ(ColumnTitles(Table::MonthlyBonus, rows), QStringList());
  ChangeSite(JsonValue::Object({{"templateCode", "live"}}));
  EXPECT_EQ(ColumnTitles(Table::LevelReward, rows), QStringList({"With turnover", "Diamonds"}));

  VIPPlayer2Data standing;
  EXPECT_EQ(BonusTypesOf(standing).size(), 1);
  standing.VipLevelRewardsVoMap["VIP1"].VipLevelRewardsVos = {
      {.WeeklyBonusWallet = 0, .MonthlyBonusWallet = 5}};
  // For a tab the weekly 0 isn't enough, whereas the level rewards have theirs even without data.
  EXPECT_EQ(BonusTypesOf(standing), std::vector({Table::LevelReward, Table::MonthlyBonus}));
}
