#include "core/diagnostics/NetworkDiagnostic.h"

#include <gmock/gmock.h>

#include "core/common/DeviceUtils.h"
#include "core/diagnostics/DiagnosticAddresses.h"
#include "engine/Clock.h"
#include "support/DataFolder.h"
#include "support/fixtures/ApiFixture.h"

namespace {

struct NetworkDiagnosticTest : ApiFixture {
  NetworkDiagnosticTest() { qputenv("PATH", Folder.Path().toUtf8()); }
  ~NetworkDiagnosticTest() override {
    qputenv("PATH", formerPath);
    Globals::IpInfo.clear();
    Clock::Instance().SetReal();
  }
  void Install(const QString& program, const QByteArray& script) {
    QFile file(Folder.Path(program));
    ASSERT_TRUE(file.open(QIODevice::WriteOnly));
    file.write("#!/bin/sh\n" + script);
    file.setPermissions(QFile::ReadOwner | QFile::ExeOwner);
  }

  const QByteArray formerPath = qgetenv("PATH");
  DataFolder Folder;
  std::shared_ptr<NetworkDiagnostic> Diagnostic = std::make_shared<NetworkDiagnostic>();
};

TEST_F(NetworkDiagnosticTest, AHostIsOneArgumentAndNeverAnOption) {
  EXPECT_EQ(Await(Diagnostic->Ping("line.example", 4)), "Ping Method Timed out") << "no such program";
  Install("ping", "printf '[%s]' \"$@\"");
  EXPECT_TRUE(Await(Diagnostic->Ping("a; echo $(b)", 4)).endsWith("[-c][4][a; echo $(b)]"));
  for (const char* host : {"-f", ""}) EXPECT_EQ(Await(Diagnostic->Ping(host, 4)), "Ping Method Timed out");
}

TEST_F(NetworkDiagnosticTest, ProgramsThatHangEndAfterTheirTime) {
  Clock::Instance().SetManual({});
  for (const char* program : {"ping", "traceroute"}) Install(program, "exec /bin/sleep 100");
  const auto ping = Diagnostic->Ping("line.example", 4);
  const auto trace = Diagnostic->Traceroute("line.example");
  Clock::Instance().Advance(9'999);
  EXPECT_FALSE(ping.IsDone());
  Clock::Instance().Advance(50'000);
  EXPECT_EQ(Await(ping), "Ping Method Timed out");
  EXPECT_FALSE(trace.IsDone());
  Clock::Instance().Advance(1);
  EXPECT_EQ(Await(trace), "Traceroute Method Timed out");
}

TEST_F(NetworkDiagnosticTest, TcpingCountsLosses) {
  const auto tcping = [&](const char* host, int port) {
    return Await(Diagnostic->Tcping(host, port, 4)).toStdString();
  };
  EXPECT_THAT(tcping("localhost", Server.Port()),
              testing::MatchesRegex(R"(Server: localhost \( 127.0.0.1 \),Port: [0-9]+, Avg time: [0-9]+ms, )"
                                    "Total Count: 4 , Loss Count: 0"));
  EXPECT_THAT(tcping("127.0.0.1", 1), testing::EndsWith("Avg time: 0ms, Total Count: 4 , Loss Count: 4"));
  EXPECT_EQ(tcping("", 80), " : ip address not found");
  EXPECT_EQ(NetworkDiagnostic::AverageTime(50, 4), 12);
  EXPECT_EQ(NetworkDiagnostic::AverageTime(54, 4), 14);
}

TEST_F(NetworkDiagnosticTest, TheDeviceIsDescribedWithOrWithoutTheIpService) {
  Clock::Instance().SetManual({}, std::chrono::hours(8));
  const auto describe = [&] { return Await(Diagnostic->GetDeviceInfo<LineDetectResult>()); };
  const LineDetectResult alone = describe();
  EXPECT_EQ(alone.DeviceTime, "1970-01-01 08:00:00");
  EXPECT_EQ(alone.DeviceUdid.size(), 64);
  EXPECT_FALSE(Json::Write(alone).contains(DeviceUtils::GetEngineDeviceIdRaw().toUtf8()));
  EXPECT_TRUE(Server.Requests().empty());

  Globals::IpInfo = Server.Url() + "/json/?lang=zh-CN";
  Globals::ApiSettings().DefaultHeaders.Set("SID", "secret");
  Server.Reply("/json/", {.Body = R"({"query":"203.0.113.7","isp":"Net","country":"BR","city":"Rio"})"});
  Server.Reply("/json/", {.Body = "<html>"});
  Server.Reply("/json/", {.ClosesUnanswered = true});
  const LineDetectResult placed = describe();
  EXPECT_EQ(placed.Ip + placed.Isp + placed.Country + placed.City, "203.0.113.7NetBRRio");
  EXPECT_FALSE(Server.Last().Headers.contains("sid"));
  for (int failure = 0; failure < 2; ++failure) EXPECT_EQ(describe().Ip, "");
}

}  // namespace
