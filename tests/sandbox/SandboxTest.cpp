#include <gtest/gtest.h>

#include <QBuffer>
#include <QCryptographicHash>
#include <QElapsedTimer>
#include <QImage>
#include <QImageReader>
#include <QNetworkAccessManager>
#include <QNetworkReply>
#include <QTemporaryDir>

#include "engine/storage/AtomicFile.h"
#include "support/Wait.h"
#include "support/servers/SandboxProcess.h"

namespace {

struct Answer {
  int Status = 0;
  QNetworkReply::NetworkError Error = QNetworkReply::NoError;
  QByteArray Body;
  std::shared_ptr<QNetworkReply> Reply;

  JsonValue Json() const { return Json::Read<JsonValue>(Body); }
  QByteArray Header(const char* name) const { return Reply->rawHeader(name); }
};

class SandboxTest : public testing::Test {
 protected:
  static void SetUpTestSuite() { sandbox_ = new SandboxProcess; }
  static void TearDownTestSuite() { delete std::exchange(sandbox_, nullptr); }
  void SetUp() override { sandbox_->Reset(); }

  Answer Ask(const QByteArray& method, const QString& path, const QByteArray& body = {},
             const std::map<QByteArray, QByteArray>& headers = {}) {
    QNetworkRequest request(QUrl(sandbox_->Url() + path));
    request.setHeader(QNetworkRequest::ContentTypeHeader, "application/json");
    for (const auto& [name, value] : headers) request.setRawHeader(name, value);
    const std::shared_ptr<QNetworkReply> reply(manager_.sendCustomRequest(request, method, body),
                                               [](QNetworkReply* ended) { ended->deleteLater(); });
    EXPECT_TRUE(WaitUntil([&] { return reply->isFinished(); }));
    return {reply->attribute(QNetworkRequest::HttpStatusCodeAttribute).toInt(), reply->error(),
            reply->readAll(), reply};
  }

  static SandboxProcess* sandbox_;
  QNetworkAccessManager manager_;
};

SandboxProcess* SandboxTest::sandbox_ = nullptr;

JsonValue Object(std::vector<JsonValue::Member> members) {
  return JsonValue::Object(std::move(members));
}

}  // namespace

TEST_F(SandboxTest, FailsAsAskedAndRecovers) {
  const QString path = "/player-api/siteConfig";
  sandbox_->AddFault(Object({{"path", path}, {"statuses", JsonValue::Array({503, 200, 401})}}));
  for (const int expected : {503, 200, 401, 200}) EXPECT_EQ(Ask("GET", path).Status, expected);

  sandbox_->AddFault(Object({{"path", "/player-api/*"}, {"close", true}}));
  const int before = sandbox_->RequestCount("/player-api/captcha/check");
  EXPECT_EQ(Ask("POST", "/player-api/captcha/check", "{}").Error, QNetworkReply::RemoteHostClosedError);
  EXPECT_GT(sandbox_->RequestCount("/player-api/captcha/check"), before);
  EXPECT_EQ(Ask("GET", "/cms-api/playerCarousel/list.html").Status, 200) << "other paths stay sound";
  sandbox_->ClearFaults();

  const QByteArray sound = Ask("GET", path).Body;
  sandbox_->AddFault(Object({{"path", path}, {"alter", true}}));
  const QByteArray altered = Ask("GET", path).Body;
  EXPECT_EQ(altered.size(), sound.size());
  EXPECT_NE(altered, sound);

  sandbox_->AddFault(Object({{"path", path}, {"cut", true}}));
  EXPECT_NE(Ask("GET", path).Error, QNetworkReply::NoError);

  sandbox_->AddFault(Object({{"path", path}, {"body", "<html>gateway</html>"}}));
  const Answer page = Ask("GET", path);
  EXPECT_EQ(page.Status, 200);
  EXPECT_EQ(page.Body, "<html>gateway</html>");
  EXPECT_EQ(page.Header("Content-Type"), "text/html");

  sandbox_->AddFault(Object({{"path", path}, {"trickle", int(sound.size() / 3)}, {"delay", 100}}));
  QElapsedTimer passed;
  passed.start();
  EXPECT_EQ(Ask("GET", path).Body, sound);
  EXPECT_GE(passed.elapsed(), 300);

  sandbox_->AddFault(Object({{"path", path}, {"late", 500}}));
  ASSERT_EQ(Ask("GET", path).Body, sound);
  sandbox_->Control("PUT", "site", Object({{"siteName", "Another"}}));
  EXPECT_EQ(Ask("GET", path).Body, sound);
  EXPECT_TRUE(WaitUntil([&] { return Ask("GET", path).Body.contains("Another"); }));
}

TEST_F(SandboxTest, ServesPicturesInAllFormatsAndRevalidatesThem) {
  const struct {
    const char* Path;
    const char* Format;
    int Frames;
  } pictures[] = {{"/resources/common/demo/games/1001_en_US.png", "png", 1},
                  {"/fserver/files/demo/games/1002.jpg", "jpeg", 1},
                  {"/demo/banners/welcome_hi_IN.webp", "webp", 1},
                  {"/demo/gift.gif", "gif", 16}};
  for (const auto& [path, format, frames] : pictures) {
    const Answer first = Ask("GET", path);
    QByteArray bytes = first.Body;
    QBuffer buffer(&bytes);
    QImageReader reader(&buffer);
    EXPECT_EQ(reader.format(), format) << path;
    int readable = 0;
    for (QImage image; readable < frames && !(image = reader.read()).isNull();) ++readable;
    EXPECT_EQ(readable, frames) << path;

    EXPECT_EQ(Ask("GET", path, {}, {{"If-None-Match", first.Header("ETag")}}).Status, 304);
    EXPECT_EQ(Ask("GET", path, {}, {{"If-Modified-Since", first.Header("Last-Modified")}}).Status, 304);
    EXPECT_EQ(Ask("GET", path, {}, {{"If-None-Match", "\"older\""}}).Status, 200);
  }
  EXPECT_EQ(Ask("GET", "/demo/games/none.png").Status, 404);
  EXPECT_TRUE(QImage::fromData(Ask("GET", "/demo/torn/games/1001.webp").Body).isNull());
}

TEST_F(SandboxTest, CaptchaIsSolvedByTheRightAnswerOnce) {
  const auto check = [&](const JsonValue& answer) {
    return Ask("POST", "/player-api/captcha/check", Json::Write(answer)).Json();
  };
  // A client's drag across the captcha, which a phone shows at half its size.
  const auto drag = [&](const QString& id, int64_t x) {
    const auto point = [](int64_t at, int time, const char* type) {
      return Object({{"x", at}, {"y", 0}, {"t", time}, {"type", type}});
    };
    return Object({{"id", id},
                   {"bgImageWidth", 300},
                   {"trackList",
                    JsonValue::Array({point(0, 0, "down"), point(x / 2, 90, "move"), point(x, 250, "up")})}});
  };
  const auto open = [&] { return Ask("POST", "/player-api/captcha/get").Json()["data"]; };
  const auto solution = [&](const QString& id) { return sandbox_->Control("GET", "captcha?id=" + id); };

  const JsonValue slider = open();
  const QString id = slider["id"].ToText();
  const QByteArray picture = slider["captcha"]["backgroundImage"].ToText().section("base64,", 1).toLatin1();
  EXPECT_EQ(QImage::fromData(QByteArray::fromBase64(picture)).width(),
            slider["captcha"]["bgImageWidth"].ToInt64());
  const int64_t gap = solution(id)["gapX"].ToInt64();
  EXPECT_TRUE(check(drag(id, gap / 2))["data"].ToBool());
  EXPECT_EQ(check(drag(id, gap / 2))["code"].ToText(), "500") << "the same captcha again";
  const QString other = open()["id"].ToText();
  EXPECT_FALSE(check(drag(other, solution(other)["gapX"].ToInt64() / 2 - 20))["data"].ToBool(true));

  sandbox_->Control("PUT", "captcha", Object({{"type", "DIGIT_INPUT"}}));
  const JsonValue letters = open();
  const QString text = solution(letters["id"].ToText())["letters"].ToText();
  EXPECT_EQ(text.size(), letters["captcha"]["data"]["length"].ToInt64());
  EXPECT_TRUE(check(Object({{"id", letters["id"]}, {"data", text}}))["data"].ToBool());
}

TEST_F(SandboxTest, GuestEntersWithHisDeviceAndSessionsAreChecked) {
  // The name is made from the encoded id of the device "abc".
  const QByteArray name = "U" + QCryptographicHash::hash("WJjY", QCryptographicHash::Md5).toHex();
  const auto enter = [&](const QByteArray& password) {
    return Ask("POST", "/player-api/passport/login.html", "username=" + name + "&password=" + password);
  };
  EXPECT_EQ(enter("abc").Json()["code"].ToText(), "500") << "no account yet";
  EXPECT_EQ(Ask("GET", "/player-api/playerInfo").Json()["message"].ToText(), "Please log in");
  EXPECT_TRUE(Ask("POST", "/player-api/guestRegister", "{\"hashDeviceNo\":\"" + name + "\"}")
                  .Json()["data"]
                  .ToBool());
  EXPECT_EQ(enter("other").Json()["code"].ToText(), "500");
  EXPECT_EQ(enter("WJjY").Json()["code"].ToText(), "200");
  const QByteArray session = enter("abc").Header("SID");

  const auto codeOf = [&](const std::map<QByteArray, QByteArray>& headers) {
    return Ask("GET", "/player-api/playerInfo", {}, headers).Json()["code"].ToText();
  };
  EXPECT_EQ(codeOf({{"SID", session}}), "200");
  EXPECT_EQ(codeOf({{"SID", "forged"}}), "1001");
  const QByteArray later = enter("abc").Header("SID");
  EXPECT_EQ(codeOf({{"SID", session}}), "1001") << "a later login ends the one before";
  EXPECT_EQ(codeOf({{"SID", later}}), "200");
}

TEST_F(SandboxTest, RefusesABetOnAnUnknownKindOfGame) {
  EXPECT_EQ(Ask("POST", "/__sandbox/bet", R"({"stake": 10, "kind": "chess"})").Status, 400);
  EXPECT_EQ(Ask("POST", "/__sandbox/bet", R"({"stake": 10, "kind": "live"})").Status, 200);
}

// Each case switches something off at the site, and looks for a promise or payment that must then be missing.
TEST_F(SandboxTest, NeitherPromisesNorPaysWhatTheSiteHasSwitchedOff) {
  const JsonValue demo = Object({{"username", "9000000001"}});
  const auto does = [&](const QString& control, std::vector<JsonValue::Member> order) {
    order.insert(order.end(), demo.Members().begin(), demo.Members().end());
    return sandbox_->Control("POST", control, Object(std::move(order)));
  };
  std::map<QByteArray, QByteArray> session;
  const auto ask = [&](const char* method, const QString& path, const JsonValue& body = Object({})) {
    return Ask(method, "/activity-api/" + path, Json::Write(body), session).Json()["data"];
  };
  const auto coins = [&] { return ask("GET", "auditBonus/getWallet")["recommendCoin"].ToDecimal(); };
  const auto participation = [&](const char* part) {
    return !ask("GET", "activity/getActivityAndUnReceiveBonus2")["activityParticipationResult"][part]
                .IsNull();
  };
  const auto payUsdt = [&] {
    const auto entries = [&] { return sandbox_->Control("GET", "ledger")["entries"].Items().size(); };
    const size_t before = entries();
    Ask("POST", "/fund-api/deposit/pay.html",
        R"({"payAccountId": "usdt-chain", "accountType": "TRC20", "amount": 5000})", session);
    does("pay-order", {});
    return entries() - before;
  };
  const struct {
    const char* Control;
    const char* Order;
    std::function<bool()> IsThere;
  } cases[] = {
      {"site", R"({"withdrawAuditModel": "WITHDRAWAL_AUDIT"})",
       [&] { return !ask("POST", "activity/home")["bonusCards"]["model"].Items().empty(); }},
      {"site", R"({"withdrawAuditModel": "WITHDRAWAL_AUDIT"})",
       [&] { return ask("GET", "auditBonus/getWallet")["betEffectiveExpireToday"].ToDecimal() > 0; }},
      {"activity", R"({"id": "referral-coins", "on": false})",
       [&] {
         const Decimal before = coins();
         sandbox_->Control("POST", "deposit",
                           Object({{"username", does("friend", {})["username"]}, {"amount", 1000}}));
         return coins() > before;
       }},
      {"jackpot", R"({"ranking": false})", [&] { return participation("rankingParticipationResult"); }},
      {"jackpot", R"({"exchange": false})", [&] { return participation("exchangeParticipationResult"); }},
      {"jackpot", R"({"lottery": false})", [&] { return participation("lotteryParticipationResultList"); }},
      {"activity", R"({"id": "deposit-rebate", "on": false})", [&] { return payUsdt() > 1; }},
      {"activity", R"({"id": "withdrawal-rebate", "on": false})",
       [&] {
         const auto order =
             Json::Read<JsonValue>(QByteArray(R"({"rechargeType": "usdt", "quickAmounts": [5000]})"));
         return !ask("POST", "withdraw/quickAmountBonus", order)["amountBonuses"].Items().empty();
       }},
      {"activity", R"({"id": "cash-vouchers", "on": false})",
       [&] { return !ask("GET", "cashVoucher/canUseList").Items().empty(); }},
      {"activity", R"({"id": "cash-vouchers", "on": false})",
       [&] {
         const auto order = R"({"payAccountId": "swiftpay-page", "amount": 500, "cashVoucherId": "V1"})";
         return !Ask("POST", "/fund-api/deposit/pay.html", order, session).Json()["data"].IsNull();
       }},
      {"activity", R"({"id": "referral-coins", "on": false})",
       [&] {
         const auto page =
             Json::Read<JsonValue>(QByteArray(R"({"status": "process", "pageNumber": 1, "pageSize": 5})"));
         const JsonValue card = ask("POST", "auditBonus/bonusCards", page)["model"].At(0);
         return !ask("POST", "auditBonus/recommendCoinRedeemAuditPoint",
                     Object({{"id", card["id"]}, {"type", "recommend"}, {"point", 1}}))
                     .IsNull();
       }},
      {"activity", R"({"id": "recommend-wheel", "on": false})",
       [&] {
         return ask("GET", "activity/getAmountInfo")["recommendWallet"]["bonusMultiple"].ToDecimal() > 0;
       }},
  };
  for (const auto& [control, order, isThere] : cases) {
    SCOPED_TRACE(std::string(control) + ' ' + order);
    sandbox_->Reset();
    session = {{"SID", does("session", {})["sid"].ToText().toLatin1()}};
    ask("GET", "recommendWheel/spin");
    EXPECT_TRUE(isThere());
    sandbox_->Control("PUT", control, Json::Read<JsonValue>(QByteArray(order)));
    EXPECT_FALSE(isThere());
  }
}

TEST_F(SandboxTest, AnUntidyPlatformKeepsItsWord) {
  sandbox_->Control("PUT", "untidy", Object({}));
  sandbox_->Control("POST", "deposit", Object({{"amount", 90000}}));
  sandbox_->Control("POST", "bet", Object({{"stake", 99000}, {"win", 99000}}));
  const std::map<QByteArray, QByteArray> session{
      {"SID", sandbox_->Control("POST", "session", Object({}))["sid"].ToText().toLatin1()}};
  const auto ask = [&](const char* method, const QString& path, const QByteArray& body = "{}") {
    return Ask(method, path, body, session).Json()["data"];
  };

  const JsonValue rules = ask("GET", "/fund-api/withdraw/withdrawList.html");
  ASSERT_TRUE(rules["withdrawMax"].ToDecimal() == 0 && rules["feeMax"].ToText().isEmpty());
  const QByteArray order = R"({"channelCode": "usdt", "channelTypeCode": "TRC20", "amount": 60000,
                               "accountParams": {"address": "TDemo00000000000000000000000"}})";
  EXPECT_TRUE(ask("POST", "/fund-api/withdraw/withdraw.html", order)["success"].ToBool());
  EXPECT_EQ(sandbox_->Control("GET", "orders").At(0)["costs"].ToDecimal(),
            60000 * rules["feeRate"].ToDecimal() / 100);

  const JsonValue page = ask("GET", "/fund-api/deposit/rechargeByChannel?code=swiftpay");
  ASSERT_EQ(page["payAccounts"].At(0)["singleMax"].ToDecimal(), 0);
  EXPECT_FALSE(ask("POST", "/fund-api/deposit/pay.html",
                   R"({"payAccountId": "swiftpay-page", "amount": 2000000})")["orderNo"]
                   .ToText()
                   .isEmpty());

  const QByteArray wallet = R"({"accountType": "DEPOSIT", "accountId": "wunzo-wallet"})";
  EXPECT_TRUE(ask("POST", "/fund-api/thirdParty/hobInfo/checkEmailBinding",
                  wallet)["thirdPartyApiResult"]["bindingStatus"]
                  .ToBool());

  const JsonValue exchange = ask("GET", "/activity-api/jackpot/exchange/info");
  const JsonValue& best = exchange["exchangePool"].At(1);
  ASSERT_TRUE(best["maxAmount"].ToText().isEmpty());
  sandbox_->Control("POST", "coins", Object({{"coins", 3000}}));
  EXPECT_TRUE(ask("POST", "/activity-api/jackpot/exchange/apply",
                  Json::Write(Object({{"periodId", exchange["periodId"]}, {"exchangeAmount", 3000}})))
                  .ToBool());
  EXPECT_EQ(
      ask("GET", "/activity-api/jackpot/exchange/schedule")["siteAmount"].ToDecimal(),
      3000 * exchange["exchangeProbability"].ToDecimal() * (100 + best["exchangeRatio"].ToDecimal()) / 100);

  const JsonValue spin = ask("GET", "/activity-api/recommendWheel/spin");
  ASSERT_TRUE(ask("GET", "/activity-api/activityInfo/getInfos")["recommendWheel"]["maxBonusLimit"]
                  .ToText()
                  .isEmpty());
  const auto frozen = [&] { return sandbox_->Control("GET", "ledger")["frozen"].ToDecimal(); };
  const Decimal before = frozen();
  sandbox_->Control("POST", "deposit", Object({{"amount", 50000}}));
  EXPECT_EQ(frozen() - before, 50000 * spin["bonusRate"].ToDecimal());
}

TEST_F(SandboxTest, OffersVersionsAndServesSiteFilesOnEveryAssetHost) {
  sandbox_->AddFault(Object({{"path", "/asset-host-1/*"}, {"close", true}}));
  sandbox_->Control("PUT", "version", Object({{"Version", "9.0.0"}, {"Constraint", true}}));
  EXPECT_NE(Ask("GET", "/asset-host-1/MervoxAssets/VersionInfo.json").Error, QNetworkReply::NoError);
  const JsonValue offer = Ask("GET", "/asset-host-2/MervoxAssets/VersionInfo.json").Json()["Items"].At(0);
  EXPECT_EQ(offer["Version"].ToText(), "9.0.0");
  EXPECT_TRUE(offer["Constraint"].ToBool());
  EXPECT_EQ(Ask("GET", "/asset-host-3/MervoxAssets/Sites/1/SiteSetting.json").Json()["siteTag"].ToText(),
            "1");
  EXPECT_FALSE(QImage::fromData(Ask("GET", "/asset-host-3/MervoxAssets/503.png").Body).isNull());
  EXPECT_EQ(Ask("GET", "/asset-host-2/%2e%2e/bin/sandbox").Status, 404);
}

// A client may call the platform over TLS with a certificate that no browser trusts. So links to web pages
// lead to plain HTTP. The pages speak the player's language.
TEST_F(SandboxTest, PagesOpenFromEveryLineAndSpeakThePlayersLanguage) {
  const QByteArray session =
      sandbox_->Control("POST", "session", Object({{"username", "9000000001"}}))["sid"].ToText().toLatin1();
  const std::map<QByteArray, QByteArray> client{
      {"Host", "127.0.0.1:8989"}, {"Accept-Language", "pt_BR"}, {"SID", session}};
  const auto ask = [&](const QString& path, std::vector<JsonValue::Member> fields = {}) {
    return Ask("POST", path, Json::Write(Object(std::move(fields))), client).Json();
  };
  const JsonValue site = Ask("GET", "/player-api/siteConfig", {}, client).Json()["data"];
  const JsonValue paid =
      ask("/fund-api/deposit/pay.html", {{"payAccountId", "swiftpay-page"}, {"amount", 500}});
  const JsonValue wallet =
      ask("/fund-api/thirdParty/hobInfo",
          {{"accountType", "DEPOSIT"}, {"accountId", "wunzo-wallet"}, {"apiType", "register"}});
  const JsonValue game = ask("/game-api/getGameLink.html", {{"apiId", "11"}, {"gameId", "1001"}});
  const std::pair<JsonValue, const char*> pages[] = {
      {site["customerServiceUrl"], "Como deposito?"},
      {paid["data"]["payResult"]["payLink"], "Pagar ₹ 500"},
      {wallet["data"]["thirdPartyApiResult"]["urlLink"], "Seu saldo"},
      {game["data"]["url"], "Boa sorte!"}};
  for (const auto& [link, words] : pages) {
    const std::shared_ptr<QNetworkReply> page(manager_.get(QNetworkRequest(QUrl(link.ToText()))));
    EXPECT_TRUE(WaitUntil([&] { return page->isFinished(); }));
    EXPECT_TRUE(page->readAll().contains(words)) << qPrintable(link.ToText()) << " lacks " << words;
  }

  const JsonValue refusal =
      ask("/fund-api/deposit/pay.html", {{"payAccountId", "swiftpay-page"}, {"amount", 1}});
  EXPECT_EQ(refusal["message"].ToText(), "O menor depósito é ₹ 100");
}

TEST(SandboxProcessTest, StandsBesideAnotherAndSendsItsClientsToItself) {
  const QTemporaryDir folder;
  const QString path = folder.filePath("sitesConfig.json");
  ASSERT_TRUE(
      AtomicFile::Write(path, R"({"sid":7,"code":"other","reportApiServer":"http://other.example"})"));
  const SandboxProcess first;
  const SandboxProcess second({"--port", QString::number(first.Port()), "--sites-config", path});
  EXPECT_EQ(second.Port(), first.Port()) << "clients accept only a few";
  EXPECT_NE(second.Host(), first.Host());

  const auto settings = Json::Read<JsonValue>(AtomicFile::Read(path).value());
  EXPECT_EQ(settings["sid"].ToInt64(), 1);
  EXPECT_EQ(settings["code"].ToText(), "demo");
  EXPECT_FALSE(settings.Contains(u"reportApiServer")) << "a client would still report to another server";
  EXPECT_EQ(settings["hostnameOrAddress"].ToText(), second.Host());
  EXPECT_EQ(settings["port"].ToText(), QString::number(second.Port()));
  EXPECT_EQ(settings["remoteResourceHostOrIPs"].At(0).ToText(), second.Url() + "/asset-host-1/");
}

TEST(SandboxProcessTest, PrintsCodesAndEndsCleanlyWhenAsked) {
  SandboxProcess sandbox;
  EXPECT_TRUE(sandbox.Output().startsWith("sandbox ready"));
  QNetworkAccessManager manager;
  QNetworkRequest request(QUrl(sandbox.Url() + "/player-api/sendSmsVerifyCode.html"));
  request.setHeader(QNetworkRequest::ContentTypeHeader, "application/json");
  const std::unique_ptr<QNetworkReply> reply(
      manager.post(request, R"({"phoneNumber":"9876543210","countryCode":"91"})"));
  ASSERT_TRUE(WaitUntil([&] { return reply->isFinished(); }));
  const QString code = sandbox.Control("GET", "code?to=9876543210")["code"].ToText();
  EXPECT_EQ(code.size(), 6);
  EXPECT_TRUE(WaitUntil([&] { return sandbox.Output().contains("code for 9876543210: " + code); }));
  EXPECT_EQ(sandbox.Stop(), 0);
}
