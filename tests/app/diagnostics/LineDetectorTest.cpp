/*
 * Runs the line check against a diagnostic that echoes its calls and a server that answers the
 * report, then compares progress, report text, sent model and the state left behind. Run goes
 * through the network checks, reports the result and takes over the code from the answer. The
 * later tests cover failures, the limit on the model's length and the reading of name servers.
 */
#include "app/diagnostics/LineDetector.h"

#include "core/diagnostics/DiagnosticAddresses.h"
#include "engine/net/Reachability.h"
#include "support/fixtures/ApiFixture.h"
#include "support/servers/EchoingDiagnostic.h"
#include "support/stage/Stage.h"

namespace {

struct LineDetectorTest : ApiFixture, Stage {
  LineDetectorTest() {
    Globals::ReferenceAddress = "reference.example";
    Detector->NetworkDiagnostic = Diagnostic;
    Detector->HostnameOrAddress = "line.example";
    Detector->Port = 8787;
    Server.Reply("/api/app", {.Body = R"({"code":0,"data":"K7Q2"})"});
  }
  ~LineDetectorTest() override {
    Globals::ReferenceAddress.clear();
    Reachability::SetUnplugged(false);
  }
  // The report wraps its fields in "model"; this reads them from the last request.
  JsonValue Sent() const { return Json::Read<JsonValue>(Server.Last().Body)["model"]; }

  std::shared_ptr<EchoingDiagnostic> Diagnostic = std::make_shared<EchoingDiagnostic>();
  std::shared_ptr<LineDetector> Detector = std::make_shared<LineDetector>(7, Server.Url() + "/api/app");
  QList<int> Progress;
  // Declared after Detector and Progress because it uses both, and members are initialised in the
  // order of their declaration.
  Subscription watch = Detector->OnProgressChange.Subscribe([this](int percent) { Progress << percent; });
};

TEST_F(LineDetectorTest, OneCheckGivesAReportAndACode) {
  const Task<> check = Detector->Run();
  // The first check is still under way, so this call returns without starting another. That is why
  // each progress step and the request below are counted once.
  Await(Detector->Run());
  EXPECT_TRUE(Detector->IsRunning);
  Await(check);
  EXPECT_EQ(Progress, (QList{0, 20, 30, 40, 60, 80, 100}));
  EXPECT_TRUE(Detector->IsSuccess && !Detector->IsRunning && !Detector->IsReporting);
  EXPECT_EQ(Detector->FriendlyCode, "K7Q2");

  const QStringList lines = Detector->ToString().split(u'\n', Qt::SkipEmptyParts);
  EXPECT_EQ(lines.value(4), "Carrier: unknown");
  // From index 9 on the report holds the echoed calls in the order in which they were made.
  EXPECT_EQ(lines.mid(9).join(u'|'),
            "ping reference.example 4|ping line.example 4|trace line.example|tcp line.example 8787 4");
  EXPECT_EQ(Server.CountOf("/api/app"), 1);
  EXPECT_EQ(Sent()["site_no"].ToInt64(), 7);
  // "detection" is JSON kept as a text inside the JSON model, so it has to be parsed a second
  // time.
  EXPECT_EQ(Json::Read<DetectionContent>(Sent()["detection"].ToText()).Ping, lines.mid(9, 2));
}

TEST_F(LineDetectorTest, EveryFailureLeavesItReadyForTheNextCheck) {
  Reachability::SetUnplugged(true);
  Await(Detector->Run());
  EXPECT_EQ(Detector->ErrorMessage, MessageLibrary::GetTextString("LineDetectNetworkNotReachable"));
  // Without a network the check ends before it announces even its first step, 0.
  EXPECT_TRUE(Progress.isEmpty());
  Reachability::SetUnplugged(false);

  Diagnostic->Fails = true;
  // The exception passes through Run to the caller, and the runs below show that the detector can
  // be used again afterwards.
  EXPECT_THROW(Await(Detector->Run()), std::runtime_error);
  Diagnostic->Fails = false;

  Server.Reply("/api/app", {.Body = R"({"code":3,"message":"busy","data":"other"})"});
  Detector->Port.reset();
  Await(Detector->Run());
  // A missing port doesn't end the check; the report just says so in place of the TCP result.
  EXPECT_TRUE(Detector->ToString().endsWith("line.example : no port is set\n"));
  Await(Detector->Run());
  EXPECT_FALSE(Detector->IsSuccess);
  // The refused report gives its message but not its data: "other" must not replace the code that
  // an earlier answer brought.
  EXPECT_EQ(Detector->ErrorMessage + Detector->FriendlyCode, "busyK7Q2");
}

TEST_F(LineDetectorTest, CutsALongModelAndReadsTheNameServers) {
  // A model of 32 characters is sent whole, while one of 33 is cut to 31, not to 32.
  for (const auto [length, sent] : {std::pair(32, 32), std::pair(33, 31)}) {
    LineDetectResult result;
    result.DeviceModel = QString(length, u'm');
    Await(Detector->Report(result));
    EXPECT_EQ(Sent()["device_model"].ToText().size(), sent);
  }
  QFile file(Data.Path("resolver"));
  ASSERT_TRUE(file.open(QIODevice::WriteOnly));
  // The commented and the "search" line must be skipped, and a tab has to separate as well as a
  // space does.
  file.write("# nameserver 1.1.1.1\nsearch lan\nnameserver\t10.0.0.1\nnameserver ::1\n");
  file.close();
  EXPECT_EQ(LineDetector::GetDnsAddress(file.fileName()), (QStringList{"10.0.0.1", "::1"}));
}

}  // namespace
