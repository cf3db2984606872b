/*
 * Runs real service calls against a local test server and checks what DataOrToast makes of the
 * replies: data is passed on, and anything else turns into one toast and an empty result. The
 * fixture collects the toasts through the global UserNotices hook.
 */
#include "data/DataOrToast.h"

#include "localization/MessageLibrary.h"
#include "services/account/AccountService.h"
#include "services/activity/referral/Referrals.h"
#include "support/fixtures/ServiceFixture.h"

namespace {

struct DataOrToastTest : ServiceFixture {
  DataOrToastTest() {
    UserNotices::ShowToast = [this](const QString& text, double) { Toasts << text; };
  }
  // The hook captures this fixture, so it must not stay behind when the fixture is gone.
  ~DataOrToastTest() override { UserNotices::ShowToast = nullptr; }

  QStringList Toasts;
};

}  // namespace

TEST_F(DataOrToastTest, WhateverComesInPlaceOfTheDataIsTold) {
  const QString noService = MessageLibrary::GetTextString("ServiceConnenctFail");
  const struct {
    QByteArray Body;
    QString Toast;
  } cases[] = {
      {R"({"code":"500","message":"Later"})", "Later"},
      {R"({"code":"500"})", noService},
      {"", noService},
      {"null", noService},
      {"<html>Sign in to this network</html>", noService},
      {R"({"code":"200","data":{"uid)", noService},
  };
  for (const auto& each : cases) {
    Server.Handle([&](const TestServer::Received&) { return TestServer::Answer{.Body = each.Body}; });
    EXPECT_FALSE(Await(DataOrToast("a profile", AccountService::GetPlayerInfo())));
    // The exchange empties the list for the next case, so each reply must cause exactly one toast.
    EXPECT_EQ(std::exchange(Toasts, {}), QStringList{each.Toast}) << each.Body.data();
  }
}

// The same null counts as a valid empty list for records but as a missing profile for the player,
// so whether null is data depends on the type asked for.
TEST_F(DataOrToastTest, AnEmptyListMayBeNull) {
  Server.Handle([](const TestServer::Received&) {
    return TestServer::Answer{.Body = R"({"code":"200","data":null})"};
  });
  EXPECT_TRUE(Await(DataOrToast("a list", ActivityService::RecommendRecordAsync(1, 20))));
  EXPECT_FALSE(Await(DataOrToast("a profile", AccountService::GetPlayerInfo())));
}
