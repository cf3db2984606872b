#include "core/diagnostics/LineIssueTracker.h"

#include "core/diagnostics/DiagnosticAddresses.h"
#include "support/DataFolder.h"
#include "support/fixtures/ApiFixture.h"
#include "support/servers/EchoingDiagnostic.h"
#include "support/watch/ConsoleLines.h"

namespace {

struct LineIssueTrackerTest : ApiFixture {
  LineIssueTrackerTest() {
    Clock::Instance().SetManual({});
    Globals::ReferenceAddress = "reference.example";
    Tracker->Settings.NetworkDiagnostic = std::make_shared<EchoingDiagnostic>();
    Tracker->Initialize(Server.Url() + "/api/app", 7);
    Server.Handle([this](const TestServer::Received& request) {
      if (request.Path() == "/api/app") return TestServer::Answer{.Body = Verdict};
      return TestServer::Answer{
          .Status = 500, .Body = R"({"token":"secret"})", .HeaderLines = {"Set-Cookie: a=secret"}};
    });
  }
  ~LineIssueTrackerTest() override {
    Tracker.reset();
    Clock::Instance().Advance(600'000);
    Clock::Instance().SetReal();
    Globals::ReferenceAddress.clear();
  }

  struct Reply {
    QString Path = "/a";
    int Status = 200;
    QByteArray Body;
    std::optional<int64_t> Milliseconds = 10;
    bool IsTimeout = false;
    bool IsFromCache = false;
  };
  void Track(const Reply& reply) {
    const auto response = Ref<ApiResponse>::Make();
    response->Request = Ref<ApiRequest>::Make();
    response->Request->Path = reply.Path;
    response->Status = reply.Status;
    response->IsError = reply.Status != 200;
    response->SetBody(reply.Body);
    response->ElapsedMilliseconds = reply.Milliseconds;
    response->IsTimeout = reply.IsTimeout;
    response->IsFromCache = reply.IsFromCache;
    Await(Tracker->TryTrackResponse(7, response));
  }
  // The body of the report that the task sends, or null if it sends none.
  JsonValue BodyOf(const Task<>& report) {
    const size_t before = Server.Requests().size();
    Await(report);
    return Server.Requests().size() > before ? Json::Read<JsonValue>(Server.Last().Body) : JsonValue();
  }
  JsonValue Issues() { return BodyOf(Tracker->ReportIssues())["model"]; }
  std::string Counters() {
    return Json::Write(BodyOf(Tracker->ReportStatistics())["statistics"]).toStdString();
  }

  DataFolder Folder;
  QByteArray Verdict = R"({"code":0})";
  std::shared_ptr<LineIssueTracker> Tracker = std::make_shared<LineIssueTracker>();
};

TEST_F(LineIssueTrackerTest, RecordsProblemsAndPingsOnlyForASlowLine) {
  const QString pings = "ping " + Globals::ApiSettings().Hostname() + " 10\nping reference.example 10";
  const struct {
    Reply Got;
    int Type;  // -1 if the request leaves no record
    QString Pings;
  } cases[] = {
      {{}, -1},
      {{.Status = 500, .IsFromCache = true}, -1},
      {{.Path = "/__checkDo", .Body = " OK\n"}, -1},
      {{.Path = "/__checkDo", .Body = "no"}, 3},
      {{.Milliseconds = std::nullopt}, 0},
      {{.Milliseconds = 3000}, 0, pings},
      {{.Status = 404}, 2},
      {{.Status = 0}, 4},
      {{.Status = 0, .IsTimeout = true}, 1, pings},
      {{.Path = "http://other.example/", .Status = 0, .IsTimeout = true}, 1},
  };
  for (const auto& row : cases) {
    SCOPED_TRACE(&row - cases);
    Track(row.Got);
    const JsonValue issue = Issues().At(0);
    EXPECT_EQ(issue["api_response_type"].ToInt64(-1), row.Type);
    EXPECT_EQ(issue["ping_result"].ToText(), row.Pings);
  }
  EXPECT_EQ(Counters(), R"({"7":{"/__checkDo":{"0":1,"200":2,"3":1,"api_total":2},)"
                        R"("/a":{"0":3,"1":1,"2":1,"200":3,"4":1,"404":1,"api_total":6},)"
                        R"("http://other.example/":{"1":1,"api_total":1}}})");
}

TEST_F(LineIssueTrackerTest, ARealFailureIsReportedAfterAMinuteWithoutItsSecrets) {
  const ConsoleLines lines;
  Tracker->Initialize("http://127.0.0.1:1/", 8);
  const auto login = Api::Create("/login?token=secret")->AddHeader("SID", "secret")->AddQuery("name", "old");
  Await(login->AddForm("name", "ann")->AddForm("password", "secret")->Post());
  Clock::Instance().Advance(60'000);
  ASSERT_TRUE(WaitUntil([&] { return lines.CountWith("上报成功") == 1; }));
  EXPECT_FALSE(Server.Last().Body.contains("secret")) << Server.Last().Body.toStdString();
  const auto report = Json::Read<JsonValue>(Server.Last().Body);
  EXPECT_EQ(report["m"].ToText(), "app.api.log");
  ASSERT_EQ(report["model"].Items().size(), 1U);
  const JsonValue issue = report["model"].At(0);
  EXPECT_EQ(issue["site_no"].ToInt64(), 7);
  EXPECT_EQ(issue["api_method"].ToText() + issue["api_status"].ToText(), "POST500");
  EXPECT_EQ(issue["api_params"].ToText(), R"({"name":"ann","password":"***"})");
  EXPECT_EQ(issue["api_response"].ToText(), R"({"token":"***"})");
  EXPECT_TRUE(issue.Contains(u"ping_result"));

  Clock::Instance().Advance(540'000);
  ASSERT_TRUE(WaitUntil([&] { return Server.CountOf("/api/app") == 2; }));
  EXPECT_EQ(
      Server.Last().Body.toStdString(),
      R"({"m":"app.api.statistics","statistics":{"7":{"/login?token=***":{"2":1,"500":1,"api_total":1}}}})");
}

TEST_F(LineIssueTrackerTest, WhatIsRefusedIsKeptAndAHundredWaitAtMost) {
  for (int number = 0; number < 105; ++number) Track({.Path = '/' + QString::number(number), .Status = 500});
  Verdict = R"({"code":1,"message":"busy"})";
  EXPECT_EQ(Issues().Items().size(), 10U);
  Verdict = R"({"code":0})";
  for (int report = 1; report <= 10; ++report) {
    const JsonValue issues = Issues();
    EXPECT_EQ(issues.Items().size(), 10U);
    EXPECT_EQ(issues.At(0)["api_path"].ToText(), '/' + QString::number(report % 10 * 10));
  }
  EXPECT_TRUE(Issues().IsNull());
}

TEST_F(LineIssueTrackerTest, CountersOfAFailedReportAreAddedToTheNext) {
  Track({});
  Verdict = "<html>";
  const Task<> failing = Tracker->ReportStatistics();
  Track({});
  Await(failing);
  Verdict = R"({"code":0})";
  EXPECT_EQ(Counters(), R"({"7":{"/a":{"0":2,"200":2,"api_total":2}}})");
  EXPECT_EQ(Counters(), "null");

  Tracker->Settings.ReportApiServer.clear();
  Track({.Status = 500});
  EXPECT_TRUE(Issues().IsNull());
}

}  // namespace
