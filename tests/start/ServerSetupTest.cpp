/*
 * Checks how the client finds the server it talks to, whether from a fixed host, a signed file on
 * an asset host or a search among lines, and what a start then does to session and headers.
 * Settings go into ServerSetup, which answers with a LineCheckState and leaves the chosen line in
 * Globals::ApiSettings(). That object, APIService and the asset host provider are shared by the
 * whole process, so the tests reset them or set them anew where it matters. Local test servers
 * play asset hosts and lines and record what was asked of them.
 */
#include "start/ServerSetup.h"

#include "core/assets/AddressableLoader.h"
#include "core/common/DeviceUtils.h"
#include "core/lines/LineDetectionDataKX.h"
#include "engine/net/Reachability.h"
#include "services/APIService.h"
#include "start/LoadDirect.h"
#include "support/fixtures/ServiceFixture.h"
#include "support/servers/SiteSigner.h"

namespace {

struct ServerSetupTest : ServiceFixture {
  static DravikSettings FixedHost(const QString& host, const QString& port) {
    DravikSettings settings;
    settings.SiteId = 7;
    settings.IsLineable = false;
    settings.HostnameOrAddress = host;
    settings.Port = port;
    return settings;
  }
};

TEST_F(ServerSetupTest, AFixedHostIsAnAddressOnlyWhenItIsFourNumbers) {
  // One trailing letter makes the second host a domain, so it has no IP. Port 443 brings https and
  // 8787 brings http. The port "soon" isn't a number and becomes 80. A port within the host beats
  // the separate one: the last case goes to 8989, not to 80.
  const struct {
    QString Host, Port, Ip, BaseURL;
  } cases[] = {
      {"10.0.0.12", "8787", "10.0.0.12", "http://10.0.0.12:8787"},
      {"10.0.0.12a", "443", "", "https://10.0.0.12a:443"},
      {"line.example", "soon", "", "http://line.example:80"},
      {"10.0.0.12:8989", "80", "10.0.0.12", "https://10.0.0.12:8989"},
  };
  for (const auto& each : cases) {
    // The global settings start afresh in each round, so an address parsed for one host can't pass
    // for the result of the next. The reference sees what the setup writes.
    const ApiSettings& line = Globals::ApiSettings() = ApiSettings();
    EXPECT_EQ(Await(ServerSetup::SetupWithLine(FixedHost(each.Host, each.Port))), LineCheckState::Ok);
    EXPECT_EQ(line.Ip(), each.Ip);
    EXPECT_EQ(line.BaseURL(), each.BaseURL);
  }
}

TEST_F(ServerSetupTest, ALaterDomainKeepsNeitherTheAddressNorItsPort) {
  for (const char* host : {"10.0.0.12:8989", "line.example"})
    ServerSetup::SetupWithCustom(FixedHost(host, {}));
  EXPECT_EQ(Globals::ApiSettings().BaseURL(), "http://line.example:80");
}

TEST_F(ServerSetupTest, TheDataCentreChoosesTheLineServers) {
  const struct {
    QString Idc, IsIntSite;
    bool IsPassOneStep;
    // The numbers of servers expected in the first and the second list. They depend on Idc alone,
    // while passing in one step also takes IsIntSite to be "true": T has that too and still
    // doesn't pass.
    size_t First, Second;
  } cases[] = {{"V", "true", true, 3, 6}, {"V", "false", false, 3, 6}, {"T", "true", false, 0, 2}};
  for (const auto& each : cases) {
    DravikSettings settings;
    settings.Idc = each.Idc;
    settings.IsIntSite = each.IsIntSite;
    const LineSwitchOptions options = ServerSetup::ZwOptions(settings);
    EXPECT_EQ(options.IsPassOneStep, each.IsPassOneStep);
    EXPECT_EQ(options.FirstBossApiServers.size(), each.First);
    EXPECT_EQ(options.SecondBossApiServers.size(), each.Second);
  }
}

TEST_F(ServerSetupTest, TheQALineComesSignedFromTheAssetHostElseFromASearch) {
  const SiteSigner buildKey;
  TestServer assetHost;
  AddressableLoader::SetHostProvider(
      std::make_shared<AddressableHostProvider>(QStringList{assetHost.Url() + '/'}));
  const QByteArray file = R"({"hostnameOrAddress":"qa.example","port":"443"})";
  const QByteArray path = "/siteConfigs/qa_7.json";
  assetHost.Reply(path, {.Body = file});
  // The second setup gets this altered body, which the signature below doesn't cover. The file is
  // then refused, the search has no domains to go by, and the line from the first setup stays in
  // force.
  assetHost.Reply(path, {.Body = QByteArray(file).replace("qa.example", "elsewhere")});
  // The signature covers the path together with the content, so a signed file can't stand in for
  // one at another path.
  assetHost.Reply(path + ".sig", {.Body = buildKey.Sign(path, file)});
  DravikSettings settings = FixedHost({}, {});
  settings.SiteCode = "qa";
  settings.IsLineable = true;
  settings.LineType = "kx";
  EXPECT_EQ(Await(ServerSetup::SetupWithQALine(settings)), LineCheckState::Ok);
  EXPECT_EQ(Await(ServerSetup::SetupWithQALine(settings)), LineCheckState::NotAvailableLine);
  EXPECT_EQ(Globals::ApiSettings().BaseURL(), "https://qa.example:443");
  // The setup has stored the site's ID and headers for the whole process. Taking them back keeps
  // later tests from sending them.
  EXPECT_EQ(std::exchange(APIService::SiteId, 0), 7);
  APIService::CommonRequestHeader().Clear();
}

// The client may remember a line to which only forged domains have led, from a time when domains weren't
// signed.
TEST_F(ServerSetupTest, ALineThatForgedDomainsLedToIsNotAskedAgain) {
  LineDetectionDataKX& remembered = LineDetectionDataKX::Instance();
  // The cache is kept by site, and 7 is the SiteId that FixedHost() sets.
  remembered.SetCacheKey("7");
  remembered.SetInfoCache({.LastSuccessAccessDomainOrIp = QUrl(Server.Url()).authority()});
  Server.Reply("/__checkDo", {.Body = "OK"});
  DravikSettings settings = FixedHost({}, {});
  settings.IsLineable = true;
  settings.LineType = "kx";
  EXPECT_EQ(Await(ServerSetup::SetupWithLine(settings)), LineCheckState::NotAvailableLine);
  EXPECT_TRUE(Server.Requests().empty());

  // Names under .invalid never resolve, so this domain can't supply a line itself. Ok therefore
  // means that the remembered line was asked, now that the build has domains of its own.
  settings.BuiltInDomains = {"fronting.invalid"};
  EXPECT_EQ(Await(ServerSetup::SetupWithLine(settings)), LineCheckState::Ok)
      << "the build's own domains led there";
  APIService::SiteId = 0;
  APIService::CommonRequestHeader().Clear();
}

TEST_F(ServerSetupTest, ForgetsTheLastSessionUnlessThereIsNoNetwork) {
  TestServer assetHost;
  AddressableLoader::SetHostProvider(
      std::make_shared<AddressableHostProvider>(QStringList{assetHost.Url() + '/'}));
  const auto settings = std::make_shared<DravikSettings>(FixedHost("line.example", "80"));
  const auto hosts = std::make_shared<AssetHostTurns>();
  NameValues& headers = Globals::ApiSettings().DefaultHeaders;
  headers.Set("SID", PlayerInformation::Instance().SID = "old");

  Reachability::SetUnplugged(true);
  // Without a network the check ends before it touches the session, so a player who is briefly
  // offline keeps his login.
  EXPECT_EQ(Await(ServerSetup::LinkCheckProcess(settings, hosts)), LineCheckState::NetworkUnReachable);
  Reachability::SetUnplugged(false);
  EXPECT_EQ(headers.Value("SID"), "old");

  EXPECT_EQ(Await(ServerSetup::LinkCheckProcess(settings, hosts)), LineCheckState::Ok);
  EXPECT_FALSE(headers.Contains("SID"));
  EXPECT_FALSE(PlayerInformation::Instance().IsLogin());
  EXPECT_EQ(headers.Value("deviceNo"), DeviceUtils::GetPreferredDeviceIdRaw());
  ASSERT_EQ(assetHost.CountOf("/MervoxAssets/Sites/7/SiteSetting.json"), 1);
  // The API's headers now carry the device number, but requests to asset hosts must not.
  for (const QByteArray& value : assetHost.Last().Headers) {
    EXPECT_FALSE(value.contains(DeviceUtils::GetEngineDeviceIdRaw().toUtf8()))
        << "an asset host learnt the device";
  }
}

TEST_F(ServerSetupTest, AHostWithoutHttpInItsAddressHoldsUpNoStart) {
  TestServer assetHost;
  assetHost.Reply("/MervoxAssets/Sites/7/SiteSetting.json", {.Status = 500});
  AddressableLoader::SetHostProvider(
      std::make_shared<AddressableHostProvider>(QStringList{"assets.example/", assetHost.Url() + '/'}));
  const auto settings = std::make_shared<DravikSettings>(FixedHost("line.example", "80"));
  const auto hosts = std::make_shared<AssetHostTurns>();
  EXPECT_EQ(Await(ServerSetup::LinkCheckProcess(settings, hosts)), LineCheckState::Ok);
  // The start goes on although neither host delivered the settings file, but the miss is recorded
  // in the shared turns.
  EXPECT_TRUE(hosts->HasMissedAFile());
}

TEST(LoadDirectTest, OnlySomeStatusesHaveAPage) {
  EXPECT_EQ(LoadDirect::ErrorPageStatus("500"), 500);
  // 309 is shown with the page for 403. A status without a page, or text that isn't just a number,
  // gives nullopt.
  EXPECT_EQ(LoadDirect::ErrorPageStatus("309"), 403);
  for (const char* failure : {"418", "610", "error 503", ""})
    EXPECT_EQ(LoadDirect::ErrorPageStatus(failure), std::nullopt);
}

}  // namespace
