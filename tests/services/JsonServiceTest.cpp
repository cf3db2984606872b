/*
 * Loads the site settings from a local test server into their shared store, once with a good
 * answer and then through four failures, and checks that a failure leaves the stored values alone.
 */
#include "services/JsonService.h"

#include "core/assets/AddressableLoader.h"
#include "support/ConsoleLines.h"
#include "support/ServiceFixture.h"

using JsonServiceTest = ServiceFixture;

TEST_F(JsonServiceTest, FillsTheStoreAndKeepsItWhenTheFileFails) {
  AddressableLoader::SetHostProvider(
      std::make_shared<AddressableHostProvider>(QStringList{Server.Url() + '/'}));
  const auto load = [&](const TestServer::Answer& answer) {
    Server.Handle([answer](const auto&) { return answer; });
    Await(JsonService::LoadSiteSettingInfo());
  };
  const auto& store = SiteSettingData::Instance();
  load({.Body = R"({"gameName":"Lotus"})"});
  EXPECT_TRUE(Server.Last().Path().endsWith("/SiteSetting.json"));
  EXPECT_EQ(store.GameName, "Lotus");
  // The JSON has no such member, so 10 is the value the store holds without one.
  EXPECT_EQ(store.ShowInsufficientBalanceAmt, 10);

  const ConsoleLines errors(ConsoleLevel::Error);
  load({.Status = 404, .Body = "{}"});
  load({.Body = "<html>"});
  load({});
  load({.ClosesUnanswered = true});
  EXPECT_EQ(store.GameName, "Lotus");
  EXPECT_EQ(errors.CountWith("LoadSiteSettingInfo - Error fetching JSON: "), 4);
}
