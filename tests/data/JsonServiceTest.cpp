#include "data/JsonService.h"

#include "core/assets/AddressableLoader.h"
#include "support/fixtures/ServiceFixture.h"
#include "support/watch/ConsoleLines.h"

struct JsonServiceTest : ServiceFixture {
  JsonServiceTest() {
    AddressableLoader::SetHostProvider(
        std::make_shared<AddressableHostProvider>(QStringList{Server.Url() + '/'}));
  }

  void Load(const TestServer::Answer& answer) {
    Server.Handle([answer](const auto&) { return answer; });
    Await(JsonService::LoadSiteSettingInfo());
  }
};

TEST_F(JsonServiceTest, FillsTheStoreAndKeepsItWhenTheFileFails) {
  const auto& store = SiteSettingData::Instance();
  Load({.Body = R"({"gameName":"Lotus"})"});
  EXPECT_TRUE(Server.Last().Path().endsWith("/SiteSetting.json"));
  EXPECT_EQ(store.GameName, "Lotus");
  EXPECT_EQ(store.ShowInsufficientBalanceAmt, 10);

  const ConsoleLines errors(ConsoleLevel::Error);
  Load({.Status = 404, .Body = "{}"});
  Load({.Body = "<html>"});
  Load({});
  Load({.ClosesUnanswered = true});
  EXPECT_EQ(store.GameName, "Lotus");
  EXPECT_EQ(errors.CountWith("LoadSiteSettingInfo - Error fetching JSON: "), 4);
}

TEST_F(JsonServiceTest, TheFileReplacesEverythingButTheAttributionThatTheBuildShips) {
  const auto& settings = SiteSettingData::Instance();
  Load({.Body = R"({"gameName":"Luck","supportsLanguages":{"en_US":"English"},"showInsufficientBalanceAmt":0,
      "userTracking":{"trackingType":"META","facebookAds":{"eventTrackingID":"1"}}})"});
  EXPECT_EQ(LobbyGameListData::Instance().GameName, "Luck");
  EXPECT_EQ(settings.ShowInsufficientBalanceAmt, 0);
  EXPECT_EQ(settings.UserTrackingData->FacebookAds->EventTrackingID, "1");

  Load({.Body = R"({"userTracking":{"trackingType":"META","facebookAds":{"eventTrackingID":"2"}}})"});
  EXPECT_TRUE(settings.SupportsLanguages.empty());
  EXPECT_TRUE(LobbyGameListData::Instance().GameName.isNull());
  EXPECT_EQ(settings.ShowInsufficientBalanceAmt, 10);
  EXPECT_EQ(settings.UserTrackingData->FacebookAds->EventTrackingID, "1");
}
