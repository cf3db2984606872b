#include "core/common/LocalTime.h"
#include "services/news/NewsCenterService.h"
#include "services/news/PushNotificationService.h"
#include "support/fixtures/ServiceTable.h"
#include "support/watch/ConsoleLines.h"

using NewsServices = SandboxServices;

TEST_F(NewsServices, ReadMarksLast) {
  LogIn();
  const QString folder = "/merchant-api/userMessage/";
  const auto expectUnread = [&](int count) {
    Expect("GET " + folder + "unread", {}, NewsCenterService::GetUnread(),
           [&](int unread) { EXPECT_EQ(unread, count); });
  };
  const auto anything = [](const JsonValue&) {};
  expectUnread(8);
  Expect("GET " + folder + "list", {}, NewsCenterService::GetNewCenterData(), [](const auto& categories) {
    ASSERT_EQ(categories.value().size(), 5);
    EXPECT_EQ(categories->front().Unread, 2);
    EXPECT_LT(Clock::Instance().Now() - categories->front().PublishTime(), std::chrono::hours(1));
  });

  QString id;
  Expect("POST " + folder + "popupDetails", {}, NewsCenterService::GetNewCenterPopupDetail(),
         [&](const auto& messages) {
           ASSERT_EQ(messages.size(), 1);
           EXPECT_EQ(messages[0].JumpLinkType, JumpType::Inside);
           EXPECT_EQ(messages[0].LinkType, LinkTarget2::Deposit);
           id = messages[0].Id;
         });
  Expect("PUT " + folder + "read", {R"({"id":")" + id + R"("})"}, NewsCenterService::ReadNewCenterMessage(id),
         anything);
  expectUnread(7);
  EXPECT_TRUE(Await(NewsCenterService::GetNewCenterPopupDetail())->Data.empty());

  Expect("POST " + folder + "details", {R"({"category":"SYSTEM_ANNOUNCEMENT","pageNumber":2,"pageSize":20})"},
         NewsCenterService::GetNewCenterDetail("SYSTEM_ANNOUNCEMENT", 2, 20), [](const auto& page) {
           EXPECT_EQ(page->List.size(), 16);
           EXPECT_TRUE(page->Paging->LastPage);
         });
  expectUnread(5);
  Expect("PUT " + folder + "readAll", {}, NewsCenterService::ReadAllNews(), anything);
  expectUnread(0);

  LogInAsNewPlayer();
  expectUnread(0);
  Sandbox.Control("POST", "message",
                  JsonValue::Object({{"popup", true}, {"link", "http://localhost/offer"}}));
  expectUnread(1);
  EXPECT_EQ(Await(NewsCenterService::GetNewCenterPopupDetail())->Data.at(0).JumpLinkType, JumpType::Outside);
}

TEST_F(NewsServices, NotificationsComeWithTheirTimes) {
  Expect("GET /merchant-api/pushNotification/getPushNotification", {},
         PushNotificationService::GetPushNotificationAsync(), [](const auto& all) {
           const SiteTime now =
               LobbyGameListData::Instance().ChangeTimeZoneToDateTime(Clock::Instance().Now());
           ASSERT_EQ(all.size(), 6);
           EXPECT_EQ(all[0].LinkType, PushNotificationLinkType::Deposit);
           EXPECT_EQ(std::ranges::count_if(all,
                                           [&](const PushNotificationData& each) {
                                             return each.Status && each.DisplayStartTime() <= now &&
                                                    now < each.DisplayEndTime();
                                           }),
                     3);
         });
}

TEST(NewsModelsTest, MissingTimesAndUnknownLinksSpoilNothing) {
  const ConsoleLines errors(ConsoleLevel::Error);
  const auto messages = Json::Read<std::vector<NewsCenterDetailData>>(QByteArray(
      R"([{"jumpLinkType":"inside","createTime":null},{"jumpLinkType":null},{"jumpLinkType":"aside"}])"));
  EXPECT_EQ(messages[0].JumpLinkType, JumpType::Inside);
  EXPECT_EQ(messages[0].CreatedTime(), LocalTime::kFirst);
  EXPECT_EQ(messages[2].JumpLinkType, JumpType::None);
  EXPECT_EQ(errors.CountWith("JumpTypeConverter fail. enumText: "), 1);
  EXPECT_THROW(NewsCenterUnitData().PublishTime(), std::invalid_argument);

  const auto notification = Json::Read<PushNotificationData>(
      QByteArray(R"({"displayStartTime":0,"displayEndTime":null,"linkType":9})"));
  EXPECT_EQ(notification.DisplayStartTime(), SiteTimeOf(0));
  EXPECT_EQ(notification.DisplayEndTime(), LocalTime::kFirst);
  EXPECT_EQ(notification.LinkType, PushNotificationLinkType::None);
  EXPECT_EQ(notification.ActivityType, ActivityType::None);
}
