/*
 * Reads reward records from short JSON texts and checks what they make of missing, null, unknown
 * or oddly written values. It also checks how VIP ranges are spelled out, how levels and roulette
 * tables are ordered, and how a guest's prizes are stored in the preferences and read back. No
 * service is called; the expected values follow from the texts in each test.
 */
#include <gtest/gtest.h>

#include "core/common/LocalTime.h"
#include "data/PreferenceData.h"
#include "services/activity/bonus_wallet/AuditBonus.h"
#include "services/activity/referral/ReferralCentre.h"
#include "services/activity/referral/ReferralWheel.h"
#include "services/activity/sign_in/SignIn.h"
#include "services/activity/vip/VIPRange.h"
#include "services/activity/vip/VIPRoulette.h"
#include "services/activity/vip/VIPStanding.h"
#include "services/activity/welcome/RegisterWheel.h"
#include "support/fixtures/ServiceFixture.h"

namespace {

template <class T>
T RewardRecord(const char* text) {
  return Json::Read<T>(QByteArray(text));
}

struct RewardRecords : ServiceFixture {};

TEST_F(RewardRecords, VIPRangesNameTheirGrades) {
  // Only the first and last parts of a range count, and the prefix, spaces and leading zeros do
  // not matter. A descending or unreadable range gives no grades. The largest int checks that
  // counting up to it ends, and the widest range that its length is not worked out in an
  // overflowing int.
  const std::pair<const char*, const char*> cases[] = {{"VIP3~VIP5", "VIP3 VIP4 VIP5"},
                                                       {"VIP1~2", "VIP1 VIP2"},
                                                       {"VIP7", "VIP7"},
                                                       {"VIP1~VIP9~VIP02", "VIP1 VIP2"},
                                                       {"VIP 1 ~ VIP2", "VIP1 VIP2"},
                                                       {"VIP2147483647", "VIP2147483647"},
                                                       {"VIP5~VIP3", ""},
                                                       {"VIPx~VIP3", ""},
                                                       {"~", ""},
                                                       {"", ""},
                                                       {"VIP0~VIP1000", ""},
                                                       {"VIP-2147483648~VIP2147483647", ""}};
  for (const auto& [range, grades] : cases)
    EXPECT_EQ(GradesOfVIPRange(range).join(' ').toStdString(), grades) << range;
  // 1000 grades is the most a range may name: VIP1 to VIP1000 just fits, while VIP0 to VIP1000
  // would be 1001 and gives none.
  EXPECT_EQ(GradesOfVIPRange("VIP1~VIP1000").size(), 1000);
}

TEST_F(RewardRecords, VIPLevelsStandFromTheLowest) {
  // Levels are sorted by grade number, not by text, which would put VIP11 before VIP3. A level
  // without a range comes first.
  const auto club = RewardRecord<VIPDetailData>(
      R"({"vipResultList": [{"id": "c", "vipRang": "VIP11~12"}, {"id": "b", "vipRang": "VIP3~5"}, {"id": "a"}]})");
  QStringList ids;
  for (const VIPInfoData& level : club.VIPInfoDatas) ids << level.Id;
  EXPECT_EQ(ids, QStringList({"a", "b", "c"}));
}

TEST_F(RewardRecords, DrawStateGoesByGradeThenTimeThenCount) {
  using enum VIPLevelToDrawState;
  // A filled wheelNum outweighs the rest. Next comes nextTime, where even 0 counts as a time and
  // only null or absence does not. Last comes times, where 0 is enough for CanDraw but null is
  // not.
  const std::pair<const char*, VIPLevelToDrawState> cases[] = {
      {"{}", NotReachedDraw},
      {R"({"wheelNum": 3, "nextTime": 5, "times": 2})", NotReachedDraw},
      {R"({"nextTime": 0, "times": 2})", NextTime},
      {R"({"wheelNum": "", "nextTime": null, "times": 0})", CanDraw},
      {R"({"times": null})", NotReachedDraw}};
  for (const auto& [text, state] : cases) EXPECT_EQ(RewardRecord<DrawStateData>(text).State(), state) << text;
}

TEST_F(RewardRecords, RouletteTablesAreFoundInTheirOrder) {
  // Sorted by orderNum, the table with the null medal comes first, and the two with equal numbers
  // keep their order in the text. So "b", listed in both, is found at 1 and "c" at 2. Upper case
  // "C" matches nothing and gives 0.
  const auto prizes = RewardRecord<RoulettePrizeData>(R"({"wheelNumDesc": [
      {"medal": "a,,b", "orderNum": 2}, {"medal": null, "orderNum": 1}, {"medal": "c,b", "orderNum": 2}]})");
  EXPECT_TRUE(prizes.VIPRouletteDatas()[0].VIPMedalList().isEmpty());
  EXPECT_EQ(prizes.VIPRouletteDatas()[1].VIPMedalList(), QStringList({"a", "", "b"}));
  EXPECT_EQ(prizes.GetRouletteType("b"), 1);
  EXPECT_EQ(prizes.GetRouletteType("c"), 2);
  EXPECT_EQ(prizes.GetRouletteType("C"), 0);
}

TEST_F(RewardRecords, MissingAndUnknownTextsDiffer) {
  // A missing text and one that is not recognised may lead to different values, and a missing
  // receive status means NoData in some records but UnReceived in another.
  EXPECT_EQ(RewardRecord<SignProcessData>("{}").ReSignWay, ReSignWayType::DEPOSIT_RESIGN);
  EXPECT_EQ(RewardRecord<SignProcessData>(R"({"reSignWay": "?"})").ReSignWay, ReSignWayType::FALSE);
  EXPECT_EQ(RewardRecord<VIPTreasureChestData>("{}").ReceiveStatus, ReceiveStatus::NoData);
  EXPECT_EQ(RewardRecord<CombineMyBoxResult>("{}").ReceiveStatus, ReceiveStatus::UnReceived);
  EXPECT_EQ(RewardRecord<PoxyCommissionBonusDetailData>("{}").ReceiveStatus, ReceiveStatus::NoData);
  EXPECT_EQ(RewardRecord<BonusCardData>(R"({"status": "?"})").Status, AuditBonusCardStatus::Expire);
  EXPECT_EQ(RewardRecord<WheelStyleSetting>(R"({"styleTemplate": "?"})").StyleTemplate,
            RecommendWheelRouletteType::Custom);
  EXPECT_EQ(RewardRecord<WheelStyleSetting>(R"({"styleTemplate": "A"})").StyleTemplate,
            RecommendWheelRouletteType::Style_A);

  // A figure of 0 is kept as a value, while null leaves the field unset, so the two can be told
  // apart.
  const auto income =
      RewardRecord<PoxyIncomeOverviewDetailData>(R"({"commissionBonusAmount": 0, "rechargeNum": null})");
  EXPECT_EQ(income.CommissionBonusAmount, Decimal(0));
  EXPECT_FALSE(income.RechargeNum);
}

TEST_F(RewardRecords, AMissingTimeIsTheFirstDateOr1970) {
  // Absent times become LocalTime::kFirst in the draw records, but a default SiteTime in the wheel
  // bonus record. A nextTime of 0 is a given time and also equals the default SiteTime.
  EXPECT_EQ(DrawInfoData().LotteryTime(), LocalTime::kFirst);
  EXPECT_EQ(DrawStateData().NextTime(), LocalTime::kFirst);
  EXPECT_EQ(RewardRecord<DrawStateData>(R"({"nextTime": 0})").NextTime(), SiteTime());
  EXPECT_EQ(PoxyWheelBonusDetailData().ReceiveTime(), SiteTime());
}

TEST_F(RewardRecords, AGuestsPrizesAreKeptUntilForgotten) {
  EXPECT_FALSE(PreferenceData::GetGuestRecommendWheelSpinResult());
  PreferenceData::SetGuestRecommendWheelSpinResult(
      RecommendWheelSpinResult{BonusType::RATE, 0.20_m, 1, "r1"});
  // The stored text is compared exactly: the rate keeps its two decimals as 0.20, and the count 1
  // is written as 1.0.
  EXPECT_EQ(Preferences::GetString("guest_recommend_wheel_spin_result"),
            R"({"bonusType":"rate","bonusRate":0.20,"rate":1.0,"recordId":"r1"})");
  EXPECT_EQ(PreferenceData::GetGuestRecommendWheelSpinResult()->RecordId, "r1");
  // Setting null removes the key itself and does not store an empty text.
  PreferenceData::SetGuestRecommendWheelSpinResult(nullptr);
  EXPECT_FALSE(Preferences::HasKey("guest_recommend_wheel_spin_result"));

  PreferenceData::SetRegisterWheelDetail(RegisterWheelDetail{"3", VIPRewardType::WALLET, 0, 58, 0});
  EXPECT_EQ(PreferenceData::RegisterWheelDetail()->WalletAmount, 58);
  // A stored text that cannot be read counts as no prize and must not throw.
  Preferences::SetString("RegisterWheelDetailKey", "{torn");
  EXPECT_FALSE(PreferenceData::RegisterWheelDetail());
}

}  // namespace
