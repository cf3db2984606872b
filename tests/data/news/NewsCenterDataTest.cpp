/*
 * Checks the total of unread messages, which comes from two requests: one lists counts that are
 * added up, the other gives the number itself. The store announces the total only when it changes,
 * and drops a reply that belongs to a former player or that a newer request has overtaken.
 */
#include "data/news/NewsCenterData.h"

#include "support/fixtures/ServiceFixture.h"

struct NewsCenterDataTest : ServiceFixture {
  void Answer(const QByteArray& body) {
    Server.Handle([body](const auto&) { return TestServer::Answer{.Body = body}; });
  }

  NewsCenterData& News = NewsCenterData::Instance();
  std::vector<int> Totals;
  // Reads the total during the announcement, so the store has to set it before it announces.
  Subscription Listener =
      News.OnUpdateTotalUnreadNum.Subscribe([this] { Totals.push_back(News.TotalUnreadNum()); });
};

TEST_F(NewsCenterDataTest, AnnouncesOnlyChangesAndKeepsItsTotalWhenARequestFails) {
  // Only positive counts are added: 3 + 2 = 5. With the -1 it would be 4.
  Answer(R"({"code":"200","data":[{"unread":3},{"unread":-1},{"unread":null},{"unread":2}]})");
  Await(News.RefreshUnreadMessage());
  Await(News.RefreshUnreadMessage());
  for (const char* failure : {R"({"code":"500"})", R"({"code":"500","data":null})", ""}) {
    Answer(failure);
    Await(News.RefreshUnreadMessage());
    Await(News.RefreshTotalUnreadNum());
  }
  EXPECT_EQ(Totals, std::vector{5});

  Answer(R"({"code":"200","data":[]})");
  Await(News.RefreshUnreadMessage());
  EXPECT_EQ(Totals, (std::vector{5, 0}));
}

TEST_F(NewsCenterDataTest, TheNextPlayerGetsNothingOfTheLastOne) {
  News.SetTotalUnreadNum(2);
  News.AddDetailDatas({});
  Server.Reply("/merchant-api/userMessage/list", {.Body = R"({"code":"200","data":[{"unread":3}]})"});
  Server.Reply("/merchant-api/userMessage/unread", {.Body = R"({"code":"200","data":4})"});
  const auto refresh = News.RefreshUnreadMessage();
  const auto unread = News.RefreshTotalUnreadNum();
  PlayerInformation::EndSession();
  Await(refresh);
  Await(unread);
  EXPECT_TRUE(News.DetailDatas.empty());
  // The 2 was set above and the 0 comes from the end of the session. The late 3 and 4 don't
  // appear.
  EXPECT_EQ(Totals, (std::vector{2, 0}));
}

TEST_F(NewsCenterDataTest, ACountThatWasOvertakenIsDropped) {
  // Starts first but answers 200 ms late, after the other request has set 2, so its 3 is dropped.
  Server.Reply("/merchant-api/userMessage/list",
               {.Body = R"({"code":"200","data":[{"unread":3}]})", .DelayMilliseconds = 200});
  Server.Reply("/merchant-api/userMessage/unread", {.Body = R"({"code":"200","data":2})"});
  const auto afterThePush = News.RefreshUnreadMessage();
  Await(News.RefreshTotalUnreadNum());
  Await(afterThePush);
  EXPECT_EQ(Totals, std::vector{2});
}
