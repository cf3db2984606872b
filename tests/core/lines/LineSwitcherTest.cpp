// The fixture for tests of both line selectors, with a sandbox on an address of its own.

#include "core/lines/LineSwitcher.h"

#include "core/cache/CacheFactory.h"
#include "core/common/DeviceUtils.h"
#include "core/crypto/HostSigner.h"
#include "core/lines/BossApi.h"
#include "core/lines/LineDetectionDataKX.h"
#include "core/lines/LineSwitcherKX.h"
#include "engine/net/CertificateAuthority.h"
#include "engine/net/Reachability.h"
#include "services/APIService.h"
#include "start/ServerSetup.h"
#include "support/fixtures/ServiceFixture.h"
#include "support/servers/Installation.h"

namespace {

const QString kProbePath = "/__checkDo";
const QString kDnsPath = "/100001/d";
const QString kListPath = "/boss-api/app/line.html";
const QString kDocumentPath = "/__vaho/native_appConfig.html";
const QString kBucketCopyPath = "/bucket/native_appConfig.html";
const QString kSiteDomain = "api.sandbox.localhost";
using Steps = std::vector<float>;

struct LinesFixture : ServiceFixture {
  explicit LinesFixture(const QString& family)
      : Settings(Sandbox.Control("GET", "road?line=" + family).As<DravikSettings>()) {
    Settings.SiteCode = "demo";
    CertificateAuthority::Trust(Settings.CertificateAuthority.toLatin1());
    APIService::SetGlobalUserAgent();
  }
  ~LinesFixture() override {
    EXPECT_EQ(HookCalls, 0);
    CertificateAuthority::Trust({});
    APIService::CommonRequestHeader().Clear();
  }

  template <class Switcher>
  Steps Run(const std::shared_ptr<Switcher>& switcher) {
    Sandbox.Control("DELETE", "requests");
    Steps steps;
    const auto listening = switcher->OnProgressChange.Subscribe([&](float step) { steps.push_back(step); });
    Await(switcher->RunAsync());
    return steps;
  }
  void Fail(const QString& path, std::initializer_list<JsonValue> statuses) const {
    Sandbox.AddFault(JsonValue::Object({{"path", path}, {"statuses", JsonValue::Array(statuses)}}));
  }
  void Answer(const QString& path, const QString& body) const {
    Sandbox.AddFault(JsonValue::Object({{"path", path}, {"body", body}}));
  }
  QString MoveTheLine() const {
    const QString address = Installation::DrawLoopbackAddress();
    Sandbox.Control("PUT", "lines", JsonValue::Object({{"addresses", JsonValue::Array({address})}}));
    return address;
  }
  bool KnowsTheDevice(const QString& path) const {
    return Json::Write(Sandbox.LastRequest(path)).contains(DeviceUtils::GetEngineDeviceIdRaw().toUtf8());
  }

  SandboxProcess Sandbox{{"--address", Installation::DrawLoopbackAddress(), "--port", "8787"}};
  DravikSettings Settings;
  int HookCalls = 0;
  Subscription Hook = Globals::ApiSettings().OnResponse.Subscribe([this](Ref<ApiResponse> response) {
    ++HookCalls;
    return response;
  });
};

TEST(LineRecordsTest, AListGivesALinePerAddressOrItsDomainAlone) {
  const std::pair<const char*, const char*> cases[] = {
      {R"({"Domain":"d","Ips":["",null,"1.2.3.4"]})", R"([{"ip":"1.2.3.4","domain":"d"}])"},
      {R"({"Domain":"d","Ips":[]})", R"([{"ip":null,"domain":"d"}])"},
      {R"({"Domain":"d","Ips":["1.2.3"]})", R"([{"ip":null,"domain":"d"}])"},
      {R"({"Domain":"","Ips":["1.2.3.4"]})", "[]"},
      {R"({"Domain":"d"})", "[]"},
  };
  for (const auto& [reply, lines] : cases)
    EXPECT_EQ(Json::Write(Json::Read<AppLineResult>(QByteArray(reply)).Lines()).toStdString(), lines);
  EXPECT_EQ(LineAddress({}, "host").Domain, "host");
  EXPECT_THROW(LineSwitcher(LineSwitchOptions{}), std::invalid_argument);
}

struct LineSwitcherTest : LinesFixture {
  LineSwitcherTest() : LinesFixture("zw") { Make()->ClearCache(); }
  std::shared_ptr<LineSwitcher> Make() const {
    return std::make_shared<LineSwitcher>(ServerSetup::ZwOptions(Settings));
  }
};

TEST_F(LineSwitcherTest, FindsALineRemembersItAndSearchesAgainWhenItDies) {
  const QString first = MoveTheLine();
  auto switcher = Make();
  EXPECT_EQ(Run(switcher), (Steps{10, 40, 60, 80, 100}));
  EXPECT_EQ(switcher->BaseURL(), "http://" + first + ":8787");
  EXPECT_EQ(switcher->Hostname(), kSiteDomain);
  EXPECT_EQ(Sandbox.LastRequest(kListPath)["headers"]["linepath"].ToText(), "first");
  EXPECT_TRUE(KnowsTheDevice(kProbePath));
  EXPECT_FALSE(KnowsTheDevice(kDnsPath) || KnowsTheDevice(kListPath));

  EXPECT_EQ(Run(switcher = Make()), (Steps{10, 100}));
  EXPECT_TRUE(switcher->IsFromCache());
  EXPECT_EQ(Sandbox.RequestCount(kListPath), 0);

  const QString second = MoveTheLine();
  Run(switcher = Make());
  EXPECT_EQ(switcher->Ip(), second);

  CacheFactory::GetInstance(CacheProvider::Preferences).SetCache(LineSwitcher::CACHE_KEY, LineAddress(), -1);
  EXPECT_EQ(Run(Make()), (Steps{10, 40, 60, 80, 100}));
}

TEST_F(LineSwitcherTest, GoesOnToTheSecondStageAndToTheNextPorts) {
  Settings.UseCachedLine = false;
  Answer(kDnsPath, "<html>");
  Fail(kProbePath, {603});
  auto switcher = Make();
  EXPECT_EQ(Run(switcher), (Steps{10, 40, 60, 80, 86, 92, 100}));
  EXPECT_EQ(switcher->BaseURL(), "https://" + Sandbox.Host() + ":8989");
  EXPECT_EQ(Sandbox.LastRequest(kListPath)["headers"]["linepath"].ToText(), "second");

  Settings.Idc = "V";
  Answer(kProbePath, "ok");
  EXPECT_EQ(Run(switcher = Make()), (Steps{10, 40, 60, 80, 100}));
  EXPECT_EQ(switcher->State(), LineCheckState::UnreadLineFromBoss);
  EXPECT_EQ(Sandbox.RequestCount(kDnsPath), 0);
}

// A port that redirects to another one is no good, because a redirected write arrives as a read.
TEST_F(LineSwitcherTest, TakesNoPortThatOnlyLeadsToAnother) {
  Sandbox.AddFault(JsonValue::Object({{"path", kProbePath},
                                      {"statuses", JsonValue::Array({301})},
                                      {"location", "https://" + Sandbox.Host() + ":8989" + kProbePath}}));
  const auto switcher = Make();
  Run(switcher);
  EXPECT_EQ(switcher->BaseURL(), "https://" + Sandbox.Host() + ":8989");
}

TEST_F(LineSwitcherTest, AsksNoLineServerWhoseCertificateNamesAnother) {
  Answer(kDnsPath, R"({"ips":[")" + Sandbox.Host() + "\"]}");
  Settings.FirstBossApiServers[0].Domain = "other.example";
  Settings.SecondBossApiServers.clear();
  const auto switcher = Make();
  Run(switcher);
  EXPECT_EQ(switcher->State(), LineCheckState::UnreadLineFromBoss);
  EXPECT_EQ(Sandbox.RequestCount(kListPath), 0);
}

TEST_F(LineSwitcherTest, TellsWhyAProbeFailed) {
  using enum LineCheckState;
  const LineAddress line(kSiteDomain, Sandbox.Host());
  Fail(kProbePath, {303, 603, 500, 202});
  for (const LineCheckState state : {NotBossCertified, NotBossCertified, NetworkError, None, Ok})
    EXPECT_EQ(Await(Make()->Probe(line, 8787)).State, state);
  Settings.RejectedLineIp = line.Ip;
  EXPECT_EQ(Await(Make()->Probe(line, 8787)).State, NotOk);
  EXPECT_THROW(Await(Make()->Probe(line, 81)), std::invalid_argument);

  Reachability::SetUnplugged(true);
  const auto switcher = Make();
  EXPECT_EQ(Run(switcher), Steps());
  Reachability::SetUnplugged(false);
  EXPECT_EQ(switcher->State(), NetworkUnReachable);
}

struct LineSwitcherKXTest : LinesFixture {
  LineSwitcherKXTest() : LinesFixture("kx") {
    APIService::AddHeader("deviceId", DeviceUtils::GetEngineDeviceIdRaw());
  }
  std::shared_ptr<LineSwitcherKX> Make() const {
    return std::make_shared<LineSwitcherKX>(QStringList{Settings.BuiltInDomains[0]},
                                            QStringList{Settings.BackupBuiltDomain[0]});
  }
  static bool IsRemembered() { return LineDetectionDataKX::Instance().InfoCache().has_value(); }
  const NameValues& Headers = APIService::CommonRequestHeader();
};

TEST_F(LineSwitcherKXTest, FindsALineSignsTheDomainAndRemembersBoth) {
  Preferences::SetString(LineDetectionDataKX::Instance().InfoCacheKey, "{damaged");
  const QString first = MoveTheLine();
  auto switcher = Make();
  EXPECT_EQ(Run(switcher), (Steps{10, 60, 70, 80, 100}));
  EXPECT_EQ(switcher->Hostname, first + ":8787");
  const QString signedDomain = Headers.Value("domain");
  EXPECT_TRUE(
      HostSigner::Validate(Headers.Value("sig"), signedDomain, kSiteDomain, HostSigner::SIGNATURE_OFFSET));
  EXPECT_TRUE(KnowsTheDevice(kDocumentPath));

  APIService::CommonRequestHeader().Clear();
  EXPECT_EQ(Run(Make()), (Steps{10, 20, 30, 50, 100}));
  EXPECT_EQ(Headers.Value("domain"), signedDomain);
  EXPECT_EQ(Sandbox.RequestCount(kProbePath), 1);

  Fail(kProbePath, {500});
  EXPECT_EQ(Run(Make()), (Steps{10, 20, 30, 50, 100}));
  EXPECT_EQ(Sandbox.RequestCount(kDocumentPath), 0);

  const QString second = MoveTheLine();
  EXPECT_EQ(Run(switcher = Make()), (Steps{10, 20, 30, 50, 60, 70, 80, 100}));
  EXPECT_EQ(switcher->Hostname, second + ":8787");
}

TEST_F(LineSwitcherKXTest, ADocumentWithoutAGeneralDomainStillGivesALine) {
  const QString host = Sandbox.Host() + ":8787";
  for (const QStringList& general : {QStringList(), QStringList{" "}}) {
    const auto switcher = Make();
    const LineDetectionKXAppConfigPacketResp document{.AppIps = {host}, .AppGeneralDomains = general};
    Answer(kProbePath, "OK");
    EXPECT_TRUE(Await(switcher->Save("front", {}, document)));
    EXPECT_EQ(switcher->Hostname, host);
    EXPECT_FALSE(Headers.Contains("sig"));
  }
}

TEST_F(LineSwitcherKXTest, FallsBackOnTheBucketThenOnTheDefendDomainsThenGivesUp) {
  Fail(kDocumentPath, {502});
  auto switcher = Make();
  Run(switcher);
  EXPECT_EQ(switcher->Hostname, Sandbox.Host() + ":8989");
  EXPECT_EQ(Sandbox.RequestCount(kBucketCopyPath), 1);
  EXPECT_FALSE(KnowsTheDevice(kBucketCopyPath));

  Answer(kDocumentPath, "no document");
  Fail(kProbePath, {500, 500});
  Run(switcher = Make());
  EXPECT_EQ(switcher->State, LineCheckState::Ok);
  EXPECT_EQ(switcher->Hostname, Sandbox.Host() + ":8787");
  EXPECT_FALSE(Headers.Contains("sig") || Headers.Contains("deviceId"));
  EXPECT_TRUE(IsRemembered());

  Answer(kProbePath, "ok");
  Run(switcher = Make());
  EXPECT_EQ(switcher->State, LineCheckState::NotAvailableLine);
  EXPECT_FALSE(IsRemembered());

  APIService::AddHeader("deviceId", "of this device");
  EXPECT_FALSE(Await(switcher->DoDetection({})));
  EXPECT_EQ(Headers.Value("deviceId"), "of this device") << "the next to be asked would not know the site";
}

}  // namespace
