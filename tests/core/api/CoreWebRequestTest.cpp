/*
 * Sends single web requests to test servers and reads the outcome from the request object. Sent
 * awaits the sending and hands the same request back, so calls can be nested or followed by
 * checks. An error status, a timeout or a bad address does not throw from the awaited task; it
 * shows in IsSuccess and ResponseCode.
 */
#include "core/api/CoreWebRequest.h"

#include "support/fixtures/ApiFixture.h"
#include "support/watch/ConsoleLines.h"

namespace {

using CoreWebRequestTest = ApiFixture;

CoreWebRequest::Pointer Sent(CoreWebRequest::Pointer request) {
  Await(request->SendWebRequest());
  return request;
}

TEST_F(CoreWebRequestTest, DecodesTheBodyAsItsCharsetSays) {
  // Each case must yield the same é. The byte E9 is that letter in ISO-8859-1, the charset may be
  // quoted or followed by other parameters, and an unknown one gives a single warning before the
  // body is read as UTF-8.
  const struct {
    QByteArray ContentType, Body;
    int Warnings;
  } cases[] = {{"text/plain; CHARSET=ISO-8859-1", "\xE9", 0},
               {"text/plain; charset=\"utf-8\"; x=y", "é", 0},
               {"text/plain; charset=martian", "é", 1},
               {"", "é", 0}};
  for (const auto& each : cases) {
    Server.Handle(
        [&](const auto&) { return TestServer::Answer{.Body = each.Body, .ContentType = each.ContentType}; });
    const ConsoleLines lines;
    const auto request = Sent(CoreWebRequest::Create(Server.Url()));
    EXPECT_TRUE(request->IsSuccess());
    EXPECT_EQ(request->Handler.Body(), "é") << each.ContentType.data();
    EXPECT_EQ(lines.CountWith("Unsupported encoding"), each.Warnings);
  }
}

TEST_F(CoreWebRequestTest, PostsItsFormOnceAndKeepsAnErrorPage) {
  Server.Reply("/p", {.Status = 404, .Body = "gone", .HeaderLines = {"X-Why: a", "X-Why: b"}});
  // These defaults belong to the layer above; a bare CoreWebRequest must not pick them up.
  Globals::ApiSettings().DefaultHeaders.Set("SID", "mine");
  const auto request = CoreWebRequest::Create(Server.Url() + "/p");
  request->Method = ApiAction::Post;
  request->Host = "line.example";
  request->FormFields.Set("a", "1");
  request->FormFields.Set("b", "x y");
  EXPECT_THROW(request->SetRequestHeader("", "x"), std::invalid_argument);
  int calls = 0;
  request->Completed([&](auto&) { ++calls; });
  // Sending a second time reaches the server no more. The callback added before sending runs once,
  // and the one added after completion runs at once, which makes two calls.
  Sent(Sent(request))->Completed([&](auto&) { ++calls; });
  EXPECT_EQ(calls, 2);
  EXPECT_EQ(Server.CountOf("/p"), 1);
  EXPECT_EQ(Server.Last().Body, "a=1&b=x+y");
  EXPECT_EQ(Server.Last().Headers["content-type"], "application/x-www-form-urlencoded");
  EXPECT_EQ(Server.Last().Headers["host"], "line.example");
  EXPECT_FALSE(Server.Last().Headers.contains("sid"));
  EXPECT_FALSE(request->IsSuccess());
  EXPECT_EQ(request->ResponseCode, 404);
  EXPECT_EQ(request->Handler.Body(), "gone");
  // Two header lines of the same name are joined with a comma, and the lookup ignores case.
  EXPECT_EQ(request->GetResponseHeaders().Value("x-why"), "a, b");
}

TEST_F(CoreWebRequestTest, GivesUpAfterTenSecondsOrOnABadAddress) {
  Server.Reply("/p", {.NeverAnswers = true});
  // Set before sending, so that the ten seconds are counted on the manual clock from their start.
  Clock::Instance().SetManual({});
  const auto request = CoreWebRequest::Create(Server.Url() + "/p");
  const auto sending = request->SendWebRequest();
  Clock::Instance().Advance(9'999);
  EXPECT_FALSE(sending.IsDone());
  Clock::Instance().Advance(1);
  EXPECT_TRUE(sending.IsDone());
  Clock::Instance().SetReal();
  for (const auto& failed : {request, Sent(CoreWebRequest::Create("no address"))}) {
    EXPECT_FALSE(failed->IsSuccess());
    // No status line arrived in either case, hence 0.
    EXPECT_EQ(failed->ResponseCode, 0);
  }
}

TEST_F(CoreWebRequestTest, TheCallersCertificateRuleRefusesMoreNeverLess) {
  TestServer secure("line.example");
  secure.Reply("/p", {});
  const auto passes = [&](const QString& domain, CertificateRule rule) {
    const auto request = CoreWebRequest::Create(secure.Url() + "/p");
    request->SetRequestHeader("domain", domain);
    // Even after this call the certificate is checked against the name in the domain header:
    // other.example fails below although its rule accepts the certificate. A rule can therefore
    // add a refusal but not lift one.
    request->DisableCertificateHandler();
    request->ServerCertificateValidation(std::move(rule));
    return Sent(request)->IsSuccess();
  };
  const CertificateRule namesLine = [](const QSslCertificate& certificate) {
    return certificate.subjectInfo(QSslCertificate::CommonName).contains("line.example");
  };
  EXPECT_TRUE(passes("line.example", nullptr));
  EXPECT_FALSE(passes("line.example", std::not_fn(namesLine)));
  EXPECT_FALSE(passes("other.example", namesLine));
  EXPECT_TRUE(passes("line.example", namesLine));
  // Only the two accepted connections carried a request; a refusal comes before anything is sent.
  EXPECT_EQ(secure.CountOf("/p"), 2);
}

}  // namespace
