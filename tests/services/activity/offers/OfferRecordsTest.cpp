/*
 * Feeds small JSON texts to the offer records and checks what ends up in their members: enum
 * values, defaults, lists and times. The later tests go the other way and compare the target and
 * body that the activity service sends to a scripted server. Nothing here depends on account
 * state, so the expected values follow from the literal texts and the time zone a test sets.
 */
#include "core/common/LocalTime.h"
#include "services/activity/offers/AppDownload.h"
#include "services/activity/offers/BetRebates.h"
#include "services/activity/offers/CustomActivity.h"
#include "services/activity/offers/DepositBonuses.h"
#include "services/activity/offers/LossCovers.h"
#include "services/activity/offers/RedPackets.h"
#include "services/activity/offers/ReliefRecharge.h"
#include "services/activity/offers/Rookie.h"
#include "services/activity/offers/UnclaimedBonuses.h"
#include "support/fixtures/ServiceFixture.h"

namespace {

template <class T>
T OfferRecord(const char* text) {
  // The type is named by the caller, so the same helper reads single records and whole vectors of
  // enum values.
  return Json::Read<T>(QByteArray(text));
}

template <class Enum>
void ExpectReadings(const char* texts, const std::vector<Enum>& members) {
  // The source text is printed on failure, since the enum values alone would not show which
  // reading went wrong.
  EXPECT_EQ(OfferRecord<std::vector<Enum>>(texts), members) << texts;
}

using OfferRecords = ServiceFixture;

}  // namespace

TEST_F(OfferRecords, TextsThatLookLikeNumbersAreTextsAndUnknownOnesFallBack) {
  using Seven = SevenDayBonusApplyStatus;
  // The quoted "00" is a code and gives ApplyActivity, while the bare 4 is taken as the enum's
  // number and gives ApplySuccessful. "soon" matches nothing and falls back to NoDeposit.
  ExpectReadings<Seven>(
      R"(["99", "EarnRewards", 4, "00", "soon"])",
      {Seven::NoDeposit, Seven::EarnRewards, Seven::ApplySuccessful, Seven::ApplyActivity, Seven::NoDeposit});
  using Fill = RebackWaterFillType;
  ExpectReadings<Fill>(R"(["1", "Game", 3])", {Fill::Manufacturer, Fill::Game, Fill::Game});
  using Rookie = PlayerApplicationStatus;
  ExpectReadings<Rookie>(R"(["01", "04", 9])", {Rookie::Available, Rookie::OfferReceived, Rookie::Available});
  using Review = CustomActivityHistoryStatus;
  // An empty text and an unknown one both become Null, so neither can pass for the real code "00",
  // which means Apply.
  ExpectReadings<Review>(R"(["00", "01", "02", "", "soon"])",
                         {Review::Apply, Review::Pass, Review::Reject, Review::Null, Review::Null});
  ExpectReadings<AppDownloadStatus>(R"(["CAN_APPLY", "soon"])",
                                    {AppDownloadStatus::CAN_APPLY, AppDownloadStatus::WAITING});
  ExpectReadings<WalletType>(R"(["WALLET", "live", "purse"])",
                             {WalletType::WALLET, WalletType::Live, WalletType::Unknown});
}

TEST_F(OfferRecords, WhatIsMissingHasItsOwnDefault) {
  EXPECT_FALSE(OfferRecord<ProfitLossDetailData>("{}").BetBonusData);
  // The default belongs to the record, not to the enum: a missing status is NoData here, but a
  // null one in LastWeekBonusData is UnReceived.
  EXPECT_EQ(OfferRecord<BetBonusData>("{}").ReceiveStatus, ReceiveStatus::NoData);
  EXPECT_EQ(OfferRecord<LastWeekBonusData>(R"({"receiveStatus": null})").ReceiveStatus,
            ReceiveStatus::UnReceived);
  EXPECT_EQ(OfferRecord<CustomActivityInfoData>(R"({"linkTargetType": null})").LinkTargetType,
            ActivityType::None);
  EXPECT_FALSE(OfferRecord<ReliefRechargeData>(R"({"rewardCount": null, "status": null})").RewardCount);
  // A null inside an entry must not drop the entry, so the list still has one element.
  EXPECT_EQ(OfferRecord<UnReceiveAllBonusRecordResult>(R"({"limitBonusMessage": [{"num": null}]})")
                .LimitBonusMessages.size(),
            1u);
  // Empty parts are kept so that positions don't shift: "1,2,,4" gives four entries with an empty
  // third. An unset text gives no entries, not a single empty one.
  EXPECT_EQ(OfferRecord<PerRebateDetailData>(R"({"rankIds": "1,2,,4"})").RankIds(),
            QStringList({"1", "2", "", "4"}));
  EXPECT_TRUE(PerRebateDetailData().RankIds().isEmpty());
}

TEST_F(OfferRecords, AMissingStampIsTheMinimumForDeadlinesAnd1970ForTheRest) {
  // The zone is shared state of the site data and has to be set before the times below are read.
  // 330 minutes are the 5:30 hours of this offset.
  LobbyGameListData::Instance().SiteData = OfferRecord<PublicConfig>(R"({"timeZone": "GMT+05:30"})");
  const SiteTime zoneAt1970{std::chrono::minutes(330)};
  EXPECT_EQ(ExchangeParticipationResult().AuditValidityDataTime(), LocalTime::kFirst);
  EXPECT_EQ(WheelParticipationResult().NextTime(), zoneAt1970);
  const auto stage = OfferRecord<AppDownloadDetails>(R"({"canApplyStartTime": 1000, "canApplyEndTime": 0})");
  // Stamps are in milliseconds, so 1000 is one second after 1970 in the site's zone. An end of 0
  // counts as missing and gives the minimum.
  EXPECT_EQ(stage.CanApplyStartTime(), zoneAt1970 + std::chrono::seconds(1));
  EXPECT_EQ(stage.CanApplyEndTime(), LocalTime::kFirst);
}

TEST_F(OfferRecords, RequestsLeaveOutWhatIsNotSet) {
  using namespace ActivityService;
  Server.Handle([](const auto&) { return TestServer::Answer{.Body = R"({"code": "200"})"}; });
  // Joins target and body of the last request, which is there only after the call was awaited.
  // Trimming removes the space left by a request without a body.
  const auto sent = [&](auto call) {
    Await(call);
    return (Server.Last().Target + ' ' + Server.Last().Body)
        .trimmed()
        .mid(qstrlen("/activity-api/"))
        .toStdString();
  };
  // The 0 leaves no field in the order's body, while 99 is sent as endApplyTime.
  EXPECT_EQ(
      sent(GetCustomActivityHistroyAsync("7", 2, 20, 0, 99)),
      R"(custom/history {"order":{"applyTime":"DESC"},"pageNumber":2,"pageSize":20,"messageId":"7","endApplyTime":99})");
  EXPECT_EQ(sent(SubmitCustomActivityAsync("7")),
            R"(custom/submit {"messageId":"7","questionAndAnswerInfoVoList":null})");
  // Empty ids differ by route: this one drops the parameter, while the relief reward sends an
  // empty messageId and leaves it out only for a default-constructed argument.
  EXPECT_EQ(sent(GetPacketGivenTriggerAsync("")), "packet/givenTrigger");
  EXPECT_EQ(sent(GetReliefRechargeRewardAsync("")), "reliefRecharge/reward?messageId=");
  EXPECT_EQ(sent(GetReliefRechargeRewardAsync({})), "reliefRecharge/reward");
  // Slashes and the question mark are escaped, so an odd id stays one path segment and can't start
  // a query.
  EXPECT_EQ(sent(GetGrabPacketAsync("../a?b")), "packet/info/grabPacket/..%2Fa%3Fb");
}

TEST_F(OfferRecords, ReadsThatPayAreNotSentAgain) {
  // The connection closes without an answer, so the client can't know whether the server has paid.
  // Two calls must make exactly two requests, because a repeated one could pay or draw again.
  Server.Handle([](const auto&) { return TestServer::Answer{.ClosesUnanswered = true}; });
  EXPECT_FALSE(Await(ActivityService::GetCashBackReceiveAsync()));
  EXPECT_FALSE(Await(ActivityService::GetReliefRechargeRewardAsync("7")));
  EXPECT_EQ(Server.Requests().size(), 2u);
}
