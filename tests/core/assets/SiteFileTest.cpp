/*
 * Checks when a downloaded site file counts as genuine. Over plain HTTP a signature beside the
 * file, at the same path plus ".sig", has to match its path, bytes and moment; over HTTPS the
 * connection vouches instead, provided that no step of the way was plain. The answers are kept
 * apart: Given is a definite answer, which may be that there is no file, Unsigned is a file that
 * nothing vouches for, and None is no usable answer. The last test runs the same download against
 * a sandbox process.
 */
#include "core/assets/SiteFile.h"

#include <gtest/gtest.h>

#include "support/DataFolder.h"
#include "support/fixtures/ApiFixture.h"
#include "support/servers/SandboxProcess.h"
#include "support/servers/SiteSigner.h"
#include "support/watch/ConsoleLines.h"

namespace {

constexpr auto kSettings = "/MervoxAssets/Sites/7/SiteSetting.json";
constexpr auto kOtherSites = "/MervoxAssets/Sites/8/SiteSetting.json";

struct SiteFileTest : testing::Test {
  // What the client makes of a file and a signature that a host gives so.
  HostAnswer AnswerTo(const TestServer::Answer& file, const TestServer::Answer& signature) {
    // Each call starts a host of its own, so what a later call still knows of an earlier file is
    // not kept by the host.
    TestServer host;
    host.Reply(kSettings, file);
    host.Reply(QByteArray(kSettings) + ".sig", signature);
    const SiteFile got = Await(SiteFile::Download(host.Url() + kSettings));
    // Given alone is not enough: a 404 that is answered properly is Given too, yet there is no
    // file that could be genuine.
    EXPECT_EQ(got.IsGenuine(), file.Status == 200 && got.Answer == HostAnswer::Given);
    return got.Answer;
  }

  // Members are made in this order and destroyed in reverse, so the data folder exists for as long
  // as Operator does.
  DataFolder Data;
  SiteSigner Operator;
};

TEST_F(SiteFileTest, OnlyTheBuildsKeyVouchesAndOnlyForOneFile) {
  using enum HostAnswer;
  const QByteArray file = "{}";
  const QByteArray signature = Operator.Sign(kSettings, file);
  // Right path and right bytes, but a key newly made in the test's folder. Only the key differs
  // from what the build accepts.
  const QByteArray stranger =
      SigningKey::MadeIfMissing(Data.Path("stranger")).SignFile("Sites/7/SiteSetting.json", 1, file);
  // A missing file is an answer, whether the host says 404 or, like an object store, 403. With a
  // file there, a missing signature gives Unsigned. One added space in the body or one digit
  // before the signature is enough to break the match. A host that fails, or a page of HTML where
  // the signature belongs, gives None, since neither says anything about the file.
  const struct {
    const char* Case;
    TestServer::Answer File, Signature;
    HostAnswer Expected;
  } cases[] = {
      {"all is well", {.Body = file}, {.Body = signature}, Given},
      {"there is no such file", {.Status = 404}, {.Status = 404}, Given},
      {"an object store's word for it", {.Status = 403}, {.Status = 403}, Given},
      {"altered", {.Body = "{ }"}, {.Body = signature}, Unsigned},
      {"another site's", {.Body = file}, {.Body = Operator.Sign(kOtherSites, file)}, Unsigned},
      {"signed by a stranger", {.Body = file}, {.Body = stranger}, Unsigned},
      {"another moment", {.Body = file}, {.Body = "9" + signature}, Unsigned},
      {"not signed", {.Body = file}, {.Status = 404}, Unsigned},
      {"not signed, on an object store", {.Body = file}, {.Status = 403}, Unsigned},
      {"the host fails", {.Status = 503}, {.Body = signature}, None},
      {"it fails half", {.Body = file}, {.ClosesUnanswered = true}, None},
      {"a network's own page", {.Body = "<html>"}, {.Body = "<html>Sign in to this network</html>"}, None},
  };
  for (const auto& each : cases) EXPECT_EQ(AnswerTo(each.File, each.Signature), each.Expected) << each.Case;
}

TEST_F(SiteFileTest, ByHttpsTheHostVouchesForWhatHasComeByItAllTheWay) {
  using enum HostAnswer;
  // One host speaks HTTPS under the name localhost, the other plain HTTP.
  TestServer secure("localhost"), plain;
  const QString byHttps = QStringLiteral("https://localhost:%1").arg(secure.Port());
  // Both hosts have the file, so a redirect that ends in None or Unsigned can't be explained by a
  // missing target.
  for (TestServer* host : {&secure, &plain}) host->Reply(kSettings, {.Body = "{}"});
  plain.Reply("/to-https", {.Status = 302, .HeaderLines = {"Location: " + byHttps.toLatin1() + kSettings}});
  secure.Reply("/to-http",
               {.Status = 302, .HeaderLines = {"Location: " + plain.Url().toLatin1() + kSettings}});
  secure.Reply("/broken", {.Status = 503});
  // The order of the hops matters. From HTTPS to HTTP the download stops with None; from HTTP to
  // HTTPS the file arrives but is Unsigned, because the first hop was plain and could have pointed
  // anywhere.
  const struct {
    QString Url;
    HostAnswer Expected;
    bool IsGenuine;
  } cases[] = {
      {byHttps + kSettings, Given, true},
      {byHttps + "/missing", Given, false},
      {byHttps + "/broken", None, false},
      {byHttps + "/to-http", None, false},
      {plain.Url() + "/to-https", Unsigned, false},
      {secure.Url() + kSettings, None, false},  // the certificate names another host
  };
  for (const auto& each : cases) {
    const SiteFile got = Await(SiteFile::Download(each.Url));
    EXPECT_EQ(got.Answer, each.Expected) << qPrintable(each.Url);
    EXPECT_EQ(got.IsGenuine(), each.IsGenuine) << qPrintable(each.Url);
  }
  // Proves that the redirect to plain HTTP was refused before any request went out, not fetched
  // and then thrown away.
  EXPECT_EQ(plain.CountOf(kSettings), 0);
}

TEST_F(SiteFileTest, ByHttpsOnlyAnObjectIsAFileWhateverTheStatusSays) {
  TestServer host("localhost");
  const QString url = QStringLiteral("https://localhost:%1").arg(host.Port()) + kSettings;
  const auto get = [&](const QByteArray& body) {
    // Answers whatever path is asked with this body, replacing the handler of the previous call.
    host.Handle([body](const auto&) { return TestServer::Answer{.Body = body}; });
    return Await(SiteFile::Download(url));
  };
  const ConsoleLines errors(ConsoleLevel::Error);
  // A byte order mark is accepted before the object and even between its braces, and so is white
  // space around it, so the check is looser than a strict JSON parser.
  for (const char* body : {R"({"a": 1})", "\xEF\xBB\xBF{}", " {\xEF\xBB\xBF}\r\n"})
    EXPECT_TRUE(get(body).IsGenuine()) << body;
  EXPECT_EQ(errors.All(), QStringList());

  // These include a body cut off in the middle, and "null" and "404", which are valid JSON but not
  // objects.
  const QList<QByteArray> others = {"",   R"({"Items": [{"Ver)", "Not found", "\n<!DOCTYPE html>", "null",
                                    "404"};
  for (const QByteArray& body : others) EXPECT_EQ(get(body).Answer, HostAnswer::None) << body.data();
  // One console error naming the address for each refused body, six in all; the accepted bodies
  // above logged none.
  EXPECT_EQ(errors.CountWith(url), others.size());
}

// The signed moment, in milliseconds, orders the files. Once "new" (now - 1000) was accepted,
// "old" (now - 2000) is Unsigned although its signature still matches, while the same moment again
// is fine.
TEST_F(SiteFileTest, AFileThatWasReplacedDoesntComeBack) {
  const qint64 now = QDateTime::currentMSecsSinceEpoch();
  const auto answerTo = [&](const QByteArray& file, qint64 moment) {
    return AnswerTo({.Body = file}, {.Body = Operator.Sign(kSettings, file, moment)});
  };
  EXPECT_EQ(answerTo("old", now - 2000), HostAnswer::Given);
  EXPECT_EQ(answerTo("new", now - 1000), HostAnswer::Given);
  EXPECT_EQ(answerTo("old", now - 2000), HostAnswer::Unsigned);
  EXPECT_EQ(answerTo("new", now - 1000), HostAnswer::Given);
  // A file that was once signed by a fast clock doesn't shut out later files that are signed by a right one.
  EXPECT_EQ(answerTo("by a clock that is fast", now + 1'000'000'000), HostAnswer::Given);
  // 1'000'000'000 ms is about eleven and a half days ahead. This moment lies far before that one
  // and is still accepted, so a moment in the future doesn't become the lower limit.
  EXPECT_EQ(answerTo("later", QDateTime::currentMSecsSinceEpoch() + 100), HostAnswer::Given);
}

// The sandbox signs its built-in files, but not those of its folder for a site, which bring their own
// signatures.
TEST_F(SiteFileTest, TheSandboxSignsWhatItServesOfItsOwn) {
  const QString build = qEnvironmentVariable("BUILD_DIR");
  Paths::SetShipped(build + "/shipped");
  // Written without a signature beside it, so that the sandbox has a site file it must not vouch
  // for.
  AtomicFile::Write(Data.Path("site/Sites/2/SiteSetting.json"), "{}");
  const SandboxProcess sandbox({"--site-dir", Data.Path("site")});
  const auto ask = [&](const char* path) {
    return Await(SiteFile::Download(sandbox.Url() + "/asset-host-1/MervoxAssets/" + path));
  };
  EXPECT_TRUE(ask("Sites/1/SiteSetting.json").IsGenuine());
  // Asking for the configuration in Thai changes the settings file that the sandbox serves, so its
  // signature has to follow the new bytes. The two PUT calls below check the same for a changed
  // name and a changed version.
  const auto inThai = ApiOperation::Create(sandbox.Url() + "/player-api/siteConfig", true);
  inThai->Request().Headers.Set("Accept-Language", "th_TH");
  Await(inThai->Get());
  EXPECT_TRUE(ask("Sites/1/SiteSetting.json").IsGenuine()) << "it was translated";
  sandbox.Control("PUT", "site-setting", JsonValue::Object({{"gameName", "Changed"}}));
  const SiteFile changed = ask("Sites/1/SiteSetting.json");
  EXPECT_TRUE(changed.IsGenuine() && changed.Bytes.contains("Changed"));
  sandbox.Control("PUT", "version", JsonValue::Object({{"Version", "9.0"}}));
  EXPECT_TRUE(ask("VersionInfo.json").IsGenuine());

  // Unsigned until the packer tool signs the file in place. The sandbox keeps running meanwhile,
  // so it has to pick up the new signature without a restart.
  EXPECT_EQ(ask("Sites/2/SiteSetting.json").Answer, HostAnswer::Unsigned);
  QProcess packer;
  packer.start(build + "/bin/asset_packer", {"--sign", Data.Path("site/Sites/2/SiteSetting.json")});
  ASSERT_TRUE(packer.waitForFinished());
  EXPECT_TRUE(ask("Sites/2/SiteSetting.json").IsGenuine());
}

}  // namespace
