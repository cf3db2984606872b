/*
 * Prepares requests from paths, settings and defaults, then compares the resulting address,
 * headers, query and cache key. Prepared runs the preparing steps without sending, so the outcome
 * can be read straight from the request. The last two tests send with Get and read what reached
 * the test server. Settings refers to the global settings object, so a test changes it before the
 * preparation it wants to affect.
 */
#include "core/api/ApiRequest.h"

#include "core/api/ApiPaths.h"
#include "support/fixtures/ApiFixture.h"
#include "support/watch/ConsoleLines.h"

namespace {

struct ApiRequestTest : ApiFixture {
  void UseLineByAddress() {
    Settings.SetIp("10.0.0.1");
    Settings.SetHostname("line.example");
    Settings.SetPort(443);
  }
  // Returns a copy, because the overload below drops its operation on return and a reference into
  // it would dangle.
  static ApiRequest Prepared(const ApiOperation::Pointer& operation) {
    ApiRequest& request = operation->Request();
    request.EnsuresUri();
    request.EnsuresCacheKey();
    request.EnsureHeaders();
    return request;
  }
  static ApiRequest Prepared(const QString& path) { return Prepared(ApiOperation::Create(path)); }

  ApiSettings& Settings = Globals::ApiSettings();
};

TEST_F(ApiRequestTest, TheBaseAddressFollowsTheLine) {
  // Assigning through the reference overwrites the global settings themselves. With neither
  // address nor host name left, Get throws at the call, before there is a task to await.
  Settings = ApiSettings();
  EXPECT_THROW(ApiOperation::Create("/p")->Get(), std::invalid_argument);
  Settings.SetHostname("line.example");
  Settings.SetPort(8989);
  EXPECT_EQ(Settings.BaseURL(), "https://line.example:8989");
  Settings.SetIp("10.0.0.1");
  Settings.SetPort(1234);
  const ConsoleLines lines;
  EXPECT_EQ(Settings.BaseURL(), "http://10.0.0.1:80");
  EXPECT_EQ(lines.All(), QStringList{"无效的端口 1234 ,使用默认端口 80 代替"});
}

TEST_F(ApiRequestTest, OnlyPathsOfTheLineStandForItsHost) {
  UseLineByAddress();
  const ApiRequest relative = Prepared("/p?a=1");
  EXPECT_EQ(relative.Uri.toString(), "https://10.0.0.1:443/p?a=1");
  EXPECT_EQ(relative.UriWithHostname.toString(), "https://line.example:443/p?a=1");
  EXPECT_EQ(relative.Headers.Value("domain"), "line.example");
  EXPECT_EQ(relative.Headers.Value("Cookie"), "host=line.example");
  EXPECT_TRUE(relative.DisableCertificate);

  const ApiRequest whole = Prepared("https://pictures.example/a.png");
  EXPECT_FALSE(whole.DisableCertificate || whole.Headers.Contains("domain"));
  const ApiRequest named = Prepared(ApiOperation::Create("https://10.0.0.2/x")->Hostname("dns.example"));
  EXPECT_EQ(named.Headers.Value("domain"), "dns.example");
  EXPECT_EQ(named.UriWithHostname.host(), "dns.example");
}

TEST_F(ApiRequestTest, NoAddressButTheLinesGetsTheSession) {
  UseLineByAddress();
  Settings.DefaultHeaders.Set("SID", "mine");
  Settings.DefaultHeaders.Set("deviceId", "mine");
  Settings.UserAgent = "app/mine";
  // This request is gone at once, yet its cookie shows up in later ones. Together with SID,
  // deviceId and the user agent it makes the four headers counted below.
  ApiOperation::Create("/p")->Request().AddCookie("SESSION", "mine");
  const auto secretsIn = [](const ApiRequest& request) {
    return std::ranges::count_if(request.Headers,
                                 [](const auto& header) { return header.second.contains("mine"); });
  };
  EXPECT_EQ(secretsIn(Prepared("/p")), 4);
  EXPECT_EQ(secretsIn(Prepared("https://line.example/p")), 4);
  // The first two differ from the line only in port or scheme. The last, glued to a base address,
  // would turn that base into user information and leave other.example as the host.
  for (const char* foreign : {"https://line.example:8443/p", "http://line.example:443/p",
                              "https://other.example/p", "@other.example/p"}) {
    EXPECT_EQ(secretsIn(Prepared(foreign)), 0) << foreign;
  }
  EXPECT_EQ(secretsIn(Prepared(ApiOperation::Create("https://10.0.0.2/p")->Hostname("line.example"))), 0);

  const auto elsewhere = ApiOperation::Create("/report");
  elsewhere->Request().BaseURL = "http://reports.example:80";
  // Changed after the operation was created, so an app/mine remembered from its creation would
  // still be counted.
  Settings.UserAgent = "replaced meanwhile";
  EXPECT_EQ(secretsIn(Prepared(elsewhere)), 0);
}

TEST_F(ApiRequestTest, TheQueryKeepsItsOrderAndTheCacheKeySortsIt) {
  Settings.DefaultQuery.Set("b", "default");
  Settings.DefaultForm.Set("locale", "en_US");
  const auto operation = ApiOperation::Create("/p?z=0");
  operation->Request()
      .AddQuery("b", "2 3&+")
      .AddQuery("a", "x")
      .AddQuery("absent", std::nullopt)
      .CacheSuffix = "v2";
  // The query in the path stays in front, the added names are sorted, and nullopt leaves its name
  // out.
  EXPECT_EQ(Prepared(operation).CacheKey, "/p?z=0&a=x&b=2%203%26%2B:v2");
  EXPECT_THROW(operation->Request().AddForm("locale", "pt_BR"), std::invalid_argument);
  Await(operation->Get());
  // The default query set b first, so the new value keeps that place ahead of a. The request was
  // already prepared above, and sending it must not add the query again.
  EXPECT_EQ(Server.Last().Target, "/p?z=0&b=2%203%26%2B&a=x");
}

TEST_F(ApiRequestTest, NeitherAnIdNorAHeaderBreaksOutOfItsPlace) {
  const auto operation = ApiOperation::Create(ApiPaths::With(ApiPaths::SetFirstAudit, "../a b?c#d"));
  // Sent as it stands, the line break would end this header and begin another one.
  operation->Request().Headers.Set("captchaId", "1\r\nX-Injected: yes");
  Await(operation->Get());
  EXPECT_EQ(Server.Last().Target, "/activity-api/fund/audit/..%2Fa%20b%3Fc%23d");
  EXPECT_FALSE(Server.Last().Headers.contains("x-injected"));
}

}  // namespace
