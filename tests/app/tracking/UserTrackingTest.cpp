#include "app/tracking/UserTracking.h"

#include <gmock/gmock.h>

#include "app/tracking/FacebookUserTracker.h"
#include "app/tracking/GoogleAnalyticsUserTracker.h"
#include "app/tracking/UserTrackingController.h"
#include "core/common/DeviceUtils.h"
#include "data/PreferenceData.h"
#include "support/fixtures/ServiceFixture.h"
#include "support/watch/ConsoleLines.h"

namespace {

const QByteArray kPixel = R"("trackingType":"META","facebookAds":
    {"eventTrackingID":"7","eventTrackingToken":"key&secret","eventTrackingVersion":"v1"})";
const QByteArray kTikTok =
    R"("trackingType":"TIK_TOK","tikTokAds":{"eventTrackingID":"7","eventTrackingToken":"secret"})";
const QByteArray kAdjust = R"("trackingType":"ADJUST","adjust_android":{"isTest":true,"appToken":"secret",
    "adjustEventTokenInstall":"in","adjustEventTokenLogin":"lo","adjustEventTokenRegister":"re",
    "adjustEventTokenRecharagClick":"cl","adjustEventTokenFirstRecharagSuccess":"fi","adjustEventTokenRechargeSuccess":"su"})";

struct UserTrackingTest : ServiceFixture {
  UserTrackingTest() {
    Paths::SetShipped(Folder.Path());
    LobbyGameListData::Instance().SiteData = PublicConfig();
    Server.Handle([](const auto&) { return TestServer::Answer{.Body = "{}"}; });
    EndProcess();
  }
  ~UserTrackingTest() override {
    EXPECT_EQ(lines.CountWith("secret"), 0);
    Paths::SetShipped(formerShipped);
    EndProcess();
  }

  static void EndProcess() {
    UserTracking::ClearData();
    UserTrackingController::ClearData();
  }
  void Start(const QByteArray& settings, bool hasAddresses = true) {
    const QString addresses =
        hasAddresses ? R"("addresses":{"facebookApi":"%1","tikTokApi":"%1","mailDomain":"m.example"},)" : "";
    AtomicFile::Write(Folder.Path(UserTrackingController::CONFIG_FILENAME),
                      '{' + QString(addresses).replace("%1", Server.Url()).toUtf8() + settings + '}');
    SiteSettingData::Instance().UpdateUserTracking(Await(UserTrackingController::LoadLocalAsync()));
    Await(UserTrackingController::Instance().Init());
  }
  static void BecomePlayer(const QString& uid) {
    PlayerInfoData profile;
    profile.Uid = uid;
    PlayerInformation::Instance().SetPlayerData(profile);
  }
  static void RaiseEveryEvent() {
    UserTracking& tracking = UserTracking::Instance();
    const Decimal amount = Json::Read<JsonValue>(QByteArray("1000.50")).ToDecimal();
    tracking.UserRegistrationComplete();
    tracking.UserLogin();
    tracking.FirstDeposit(amount, "BRL");
    tracking.FirstDepositSuccess(amount, "BRL");
    tracking.Deposit(amount, "BRL");
    tracking.DepositSuccess(amount, "BRL");
  }
  // The requests' bodies by the names of their events, with "T" in place of the time.
  QMap<QString, QString> Received(size_t count, const char* nameKey) {
    EXPECT_TRUE(WaitUntil([&] { return Server.Requests().size() == count; }));
    QMap<QString, QString> bodies;
    for (const auto& request : Server.Requests()) {
      EXPECT_FALSE((request.Body + request.Headers.values().join()).contains(deviceId.toUtf8()));
      bodies[Json::Read<JsonValue>(request.Body)["data"].At(0)[nameKey].ToText()] =
          QString::fromUtf8(request.Body).replace(QRegularExpression(R"(:\d{10},)"), ":T,");
    }
    return bodies;
  }
  static std::string Journal() { return AtomicFile::Read(SdkJournal::Path()).value_or("").toStdString(); }

  const QString formerShipped = Paths::Shipped();
  const QString deviceId = DeviceUtils::GetEngineDeviceIdRaw();
  const QString deviceHash = HashCalculator::CalculateSHA256Hash(deviceId);
  const QStringList httpEvents{"CompleteRegistration", "InitiateCheckout",      "Purchase",
                               "pixel_deposit",        "pixel_deposit_success", "pixel_login"};
  ConsoleLines lines;
};

TEST_F(UserTrackingTest, AdjustHearsEveryEventAndTheFirstLaunchOnce) {
  Start(kAdjust);
  Start(kAdjust);
  RaiseEveryEvent();
  EXPECT_EQ(
      Journal(),
      "adjust start sandbox verbose\nadjust event in\nadjust event re\nadjust event lo\nadjust event cl\n"
      "adjust event fi 1000.5 BRL\nadjust event cl\nadjust event su 1000.5 BRL\n");
  EndProcess();
  Start(QByteArray(kAdjust).replace("true", "false"));
  EXPECT_EQ(Journal(), "adjust start production warn\n");
}

TEST_F(UserTrackingTest, AppsflyerNamesThePlayer) {
  Start(R"("trackingType":"APPSFLYER","appsflyerAds":{"devKey":"secret"})");
  UserTracking::Instance().UserLogin();
  BecomePlayer("U1");
  RaiseEveryEvent();
  std::string expected =
      "appsflyer debug off\nappsflyer init\nappsflyer start\nappsflyer event af_login af_customer_user_id=\n"
      "appsflyer event af_register af_customer_user_id=U1\nappsflyer event af_login af_customer_user_id=U1\n";
  for (const std::string name : {"first_deposit", "first_deposit_success", "deposit", "deposit_success"})
    expected += "appsflyer event af_" + name + " af_customer_user_id=U1 af_revenue=1000.50 af_currency=BRL\n";
  EXPECT_EQ(Journal(), expected);
}

TEST_F(UserTrackingTest, ATrackerThatFailsStopsNoOther) {
  struct Failing : AnalyticsLibrary {
    void LogEvent(const QString&) override { throw std::runtime_error("out of order"); }
  };
  UserTracking::Instance().AddTrackerToList(
      std::make_shared<GoogleAnalyticsUserTracker>(std::make_shared<Failing>()));
  UserTracking::Instance().AddTrackerToList(
      std::make_shared<GoogleAnalyticsUserTracker>(std::make_shared<SdkJournal>()));
  RaiseEveryEvent();
  EXPECT_EQ(QString::fromStdString(Journal()).remove("analytics event "),
            "sign_up\nlogin\nbegin_checkout\npurchase\nbegin_checkout\n");
  EXPECT_EQ(lines.CountWith("out of order"), 5);
}

TEST_F(UserTrackingTest, FacebookGetsHashesOfTheDeviceAndOfTheCurrentPlayer) {
  Start(kPixel);
  BecomePlayer(" First ");
  RaiseEveryEvent();
  const auto bodies = Received(6, "event_name");
  EXPECT_EQ(bodies.keys(), httpEvents);
  EXPECT_EQ(bodies["Purchase"].toStdString(),
            QString(R"({"data":[{"event_name":"Purchase","event_time":T,"action_source":"website",)"
                    R"("event_source_url":null,"user_data":{"external_id":["%1"],"em":["%2"],)"
                    R"("client_ip_address":"","client_user_agent":"app_qv_android"},)"
                    R"("custom_data":{"currency":"BRL","value":"1000.50"}}],"test_event_code":null})")
                .arg(deviceHash, HashCalculator::CalculateSHA256Hash("first@m.example"))
                .toStdString());
  EXPECT_EQ(Server.Last().Target, "/v1/7/events?access_token=key%26secret");

  BecomePlayer("second");
  UserTracking::Instance().UserLogin();
  const QString login = Received(7, "event_name")["pixel_login"];
  EXPECT_TRUE(login.contains(HashCalculator::CalculateSHA256Hash("second@m.example")));
  EXPECT_TRUE(login.contains(R"("custom_data":{})"));
}

TEST_F(UserTrackingTest, FacebookGoesOnOnceItHasAUrlAndAsksASecondEchoForTheAddress) {
  Server.Handle([](const TestServer::Received& request) {
    return TestServer::Answer{.Status = request.Path() == "/json" ? 200 : 500,
                              .Body = R"({"origin":"192.0.2.1"})"};
  });
  const auto tracker = std::make_shared<FacebookUserTracker>(
      TrackingAddresses{Server.Url(), {}, Server.Url() + "/text", Server.Url() + "/json", {}});
  tracker->SetPixelInfo("7", "secret", "");
  tracker->UserLogin();
  Await(tracker->GetPublicIPAddress());
  EXPECT_EQ(Server.Requests().front().Target, "/text?format=text");

  tracker->SetPixelInfo("7", "secret", "v1");
  tracker->UserLogin();
  ASSERT_TRUE(WaitUntil([&] { return lines.CountWith("FB Tracker Sent Event Error") == 1; }));
  EXPECT_EQ(Server.Requests().size(), 3U);
  EXPECT_TRUE(Server.Last().Body.contains(R"("em":[],"client_ip_address":"192.0.2.1")"));
}

TEST_F(UserTrackingTest, TikTokGetsEveryEventAtOnce) {
  Start(kTikTok);
  RaiseEveryEvent();
  const auto bodies = Received(6, "event");
  EXPECT_EQ(bodies.keys(), httpEvents);
  EXPECT_EQ(
      bodies["Purchase"].toStdString(),
      QString(R"({"event_source":"web","event_source_id":"7","data":[{"event":"Purchase","event_time":T,)"
              R"("event_id":"","user":{"email":"%1","external_id":"%1"},"page":{"url":""},)"
              R"("properties":{"currency":"BRL","value":"1000.50"}}]})")
          .arg(deviceHash)
          .toStdString());
  EXPECT_EQ(Server.Last().Target, "/open_api/v1.3/event/track/");
  EXPECT_EQ(Server.Last().Headers["access-token"], "secret");
  EXPECT_TRUE(WaitUntil([&] { return lines.CountWith("Sent Event Sucess") == 6; }));
}

TEST_F(UserTrackingTest, WithoutKeysOrAddressesNothingIsSent) {
  const std::pair<QByteArray, bool> cases[] = {{kPixel, false},
                                               {kTikTok, false},
                                               {R"("trackingType":"META")", true},
                                               {R"("trackingType":"META","facebookAds":{})", true},
                                               {R"("trackingType":"TIK_TOK","tikTokAds":{})", true},
                                               {R"("trackingType":"KWAI")", true}};
  for (const auto& [settings, hasAddresses] : cases) {
    EndProcess();
    Start(settings, hasAddresses);
    RaiseEveryEvent();
  }
  Await(ConversionsApi::Get(QUrl(Server.Url())));
  EXPECT_EQ(Server.Requests().size(), 1U);
  EXPECT_EQ(lines.CountWith("Sent Event"), 0);
}

TEST_F(UserTrackingTest, InitWaitsForSettingsAndSiteData) {
  Start("broken");
  EXPECT_EQ(lines.CountWith("本地載入配置文件"), 1);
  LobbyGameListData::Instance().SiteData = nullptr;
  Server.Handle([](const auto&) { return TestServer::Answer{.Body = R"({"code":"500"})"}; });
  EXPECT_THROW(Start(kAdjust), std::runtime_error);
  EXPECT_TRUE(PreferenceData::IsFirstLaunch());

  Server.Handle([](const auto&) { return TestServer::Answer{.Body = R"({"code":"200","data":{}})"}; });
  Start(kAdjust);
  EXPECT_EQ(UserTracking::Instance().UserTrackerList.size(), 1U);
}

}  // namespace
