/*
 * Loads the site's setting file from a local server and checks what reaches the two shared stores,
 * SiteSettingData and LobbyGameListData. Load serves the file through a signer and LoadUnsigned
 * withholds the signature, so the same file can be compared both ways. A file that fails leaves
 * the store alone, a good one replaces it, and one without a signature is taken in only in part.
 */
#include "data/JsonService.h"

#include "core/assets/AddressableLoader.h"
#include "support/fixtures/ServiceFixture.h"
#include "support/servers/SiteSigner.h"
#include "support/watch/ConsoleLines.h"

struct JsonServiceTest : ServiceFixture {
  JsonServiceTest() {
    // The loader finds its hosts through this provider, so it has to point at the test server
    // before the first load.
    AddressableLoader::SetHostProvider(
        std::make_shared<AddressableHostProvider>(QStringList{Server.Url() + '/'}));
  }

  HostAnswer Load(const TestServer::Answer& answer) {
    Operator.Serve(Server, answer);
    return Await(JsonService::LoadSiteSettingInfo());
  }

  // Answers a request for a signature with 404 and anything else with the file. The handler keeps
  // its own copy of the bytes, as it outlives this call's argument.
  HostAnswer LoadUnsigned(const QByteArray& file) {
    Server.Handle([file](const TestServer::Received& request) -> TestServer::Answer {
      return request.Path().endsWith(".sig") ? TestServer::Answer{.Status = 404}
                                             : TestServer::Answer{.Body = file};
    });
    return Await(JsonService::LoadSiteSettingInfo());
  }

  SiteSigner Operator;
};

TEST_F(JsonServiceTest, FillsTheStoreAndKeepsItWhenTheFileFails) {
  const auto& store = SiteSettingData::Instance();
  Load({.Body = R"({"gameName":"Lotus"})"});
  EXPECT_EQ(store.GameName, "Lotus");
  // The file doesn't name this amount, so the default of 10 applies.
  EXPECT_EQ(store.ShowInsufficientBalanceAmt, 10);

  // Counting starts after the good load. Then come four kinds of failure: an error status with
  // readable JSON, a body that isn't JSON, an empty body and a dropped connection.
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
  // The explicit 0 has to survive; only an absent amount falls back to 10, as the second load
  // shows.
  Load({.Body = R"({"gameName":"Luck","supportsLanguages":{"en_US":"English"},"showInsufficientBalanceAmt":0,
      "userTracking":{"trackingType":"META","facebookAds":{"eventTrackingID":"1"}}})"});
  EXPECT_EQ(LobbyGameListData::Instance().GameName, "Luck");
  EXPECT_EQ(settings.ShowInsufficientBalanceAmt, 0);
  EXPECT_EQ(settings.UserTrackingData->FacebookAds->EventTrackingID, "1");

  // Whatever this file leaves out is reset rather than kept from the first one. The tracking data
  // is the exception: the second file says 2, but the ID stays 1.
  Load({.Body = R"({"userTracking":{"trackingType":"META","facebookAds":{"eventTrackingID":"2"}}})"});
  EXPECT_TRUE(settings.SupportsLanguages.empty());
  EXPECT_TRUE(LobbyGameListData::Instance().GameName.isNull());
  EXPECT_EQ(settings.ShowInsufficientBalanceAmt, 10);
  EXPECT_EQ(settings.UserTrackingData->FacebookAds->EventTrackingID, "1");
}

TEST_F(JsonServiceTest, ByHttpTheFileLeadsNowhereWithoutItsSignature) {
  const QByteArray file = R"({"gameName":"Luck","customUrl":"u","promotionUrl":"u",
      "specialGameLuckySportsHost":"u","specialGameLuckySportsId":"41","otherLinkInfoDic":{"a":{"link":"u"}},
      "userTracking":{"trackingType":"META","facebookAds":{"eventTrackingID":"1"}},
      "lineDetection":{"type":"kx"},"supportsLanguages":{"en_US":"English"},
      "treasureHuntTermsAmount":1,"threeRechargeBetDays":1})";
  // Reads the store anew on each call and gives one flag per setting, so a failed comparison shows
  // which of them got through.
  const auto leadsElsewhere = [] {
    const SiteSettingData& store = SiteSettingData::Instance();
    return QList<bool>{!store.CustomUrl.isEmpty(),
                       !store.PromotionUrl.isEmpty(),
                       !store.SpecialGameLuckySportsHost.isEmpty(),
                       !store.OtherLinkInfoDic.empty(),
                       bool(store.UserTrackingData),
                       bool(store.DefaultLineDetectionData)};
  };
  EXPECT_EQ(Load({.Body = file}), HostAnswer::Given);
  // With the signature all six are filled, which proves that the file's keys are read at all and
  // gives the later six times false a meaning.
  EXPECT_EQ(leadsElsewhere(), QList<bool>(6, true));

  // Clears what the signed load left, including the tracking data that a later file doesn't
  // replace.
  SiteSettingData::Instance() = {};
  EXPECT_EQ(LoadUnsigned(file), HostAnswer::Unsigned);
  EXPECT_EQ(leadsElsewhere(), QList<bool>(6, false));
  const SiteSettingData& store = SiteSettingData::Instance();
  EXPECT_EQ(store.SpecialGameLuckySportsId, "41");
  EXPECT_EQ(store.GameName, "Luck");
  EXPECT_EQ(store.SupportsLanguages.size(), 1U);
  EXPECT_EQ(store.TreasureHuntTermsAmount, 1);
  EXPECT_EQ(store.ThreeRechargeBetDays, 1);
}

TEST_F(JsonServiceTest, WithoutItsSignatureANameThatCanHoldALinkDoesntCount) {
  // The signed load puts the name into the store first, so an empty result afterwards means that
  // the unsigned load has removed it.
  const auto nameOf = [&](const QString& name) {
    const QByteArray file = Json::Write(JsonValue::Object({{"gameName", name}}));
    EXPECT_EQ(Load({.Body = file}), HostAnswer::Given);
    EXPECT_EQ(LobbyGameListData::Instance().GameName, name) << "the operator has signed it";
    LoadUnsigned(file);
    return LobbyGameListData::Instance().GameName;
  };
  // Dots are fine before a digit, a space or another dot, as in 3.0, No.1 or St. Mary's, and so
  // are brackets and other scripts.
  for (const QString name : {"Lotus", "Lotus 3.0", "लोटस ३.०", "St. Mary's", "No.1 Slots!", "Win... and more",
                             "Ação (Brasil)", "幸运 7"})
    EXPECT_EQ(nameOf(name), name);
  // A dot directly before a letter is enough to drop the name, also with the full stops of other
  // scripts; so is a slash, an angle bracket or an ampersand.
  for (const QString name : {"Lotus (https://x)", "t.me", "Lotus24.com", "लोटो.भारत", "例え．テスト",
                             "例え。テスト", "<b>Lotus", "Café & Bar", "24/7"})
    EXPECT_EQ(nameOf(name), QString()) << qPrintable(name);
}
