// Journeys in which the platform offers a new version of the client.

#include <QClipboard>
#include <QGuiApplication>

#include "core/api/ApiPaths.h"
#include "engine/assets/InstalledFonts.h"
#include "engine/storage/AtomicFile.h"
#include "journeys/Journey.h"

namespace {

const QString kPackage = "/packages/demo.apk";

void Offer(const SandboxProcess& sandbox, bool isForced) {
  sandbox.Control("PUT", "version", JsonValue::Object({{"Version", "99.1.0"}, {"Constraint", isForced}}));
}

JOURNEY(Update, CanBePutOff) {
  Offer(Sandbox, false);
  Launch();
  AwaitText("99.1.0");
  EXPECT_EQ(Sandbox.RequestCount(kSiteData), 0);
  Tap("CancelBtn");
  ExpectLobby();
  EXPECT_EQ(Sandbox.RequestCount(kPackage), 0);
}

JOURNEY(Update, TheCodesOfAFriendAndHisAgentOutlastWhatIsCopiedDuringTheFirstStart) {
  const JsonValue friendly = Sandbox.Control(
      "POST", "account", JsonValue::Object({{"username", "9222222222"}, {"password", "abc123"}}));
  const QString code = friendly["referralCode"].ToText();
  QGuiApplication::clipboard()->setText("KX@[c:=" + code + ",v:=P9]");
  Offer(Sandbox, false);
  Launch();
  // The update is for the agent of the build, not for the one whose code was copied.
  AwaitText("99.1.0");
  QGuiApplication::clipboard()->setText("something else");
  Tap("CancelBtn");
  ExpectLobby();
  const QString sent = Sandbox.LastRequest(ApiPaths::GuestRegister)["body"].ToText();
  EXPECT_TRUE(sent.contains(code) && sent.contains(R"("v":"P9")")) << qPrintable(sent);
}

JOURNEY(Update, ADownloadThatIsStoppedLetsTheStartGoOnOnce) {
  Offer(Sandbox, false);
  Break(kPackage, "trickle", 8'000);
  Launch();
  Tap("ComfirmBtn");
  Await("progress",
        [&] { return Find("PercentImg") && Find("PercentImg")->property("value").toDouble() > 0.01; });
  Save("update-progress");
  Tap("CloseBtn");
  ExpectPrompt("CancelLoadContent");
  Tap("CancelBtn");
  EXPECT_NE(Find("PercentImg"), nullptr);
  Tap("CloseBtn");
  Confirm();
  ExpectLobby();
  EXPECT_EQ(Sandbox.RequestCount(kSiteData), 1 + kHomePageAsks);
  EXPECT_EQ(QDir(Player.Path("data")).entryList({"demo*"}), QStringList());
}

JOURNEY(Update, AForcedOneKeepsAskingUntilItIsTakenBack) {
  const QString stored = Player.Path("data/demo_99_1_0.apk");
  AtomicFile::Write(stored, "too small to be a package");
  Offer(Sandbox, true);
  Break(kPackage, "cut");
  Launch();
  AwaitText("99.1.0");
  EXPECT_EQ(Find("CancelBtn"), nullptr);
  Save("update-forced");
  Tap("EnforceBtn");
  ExpectPrompt("DownloadAssetsFail");
  EXPECT_FALSE(QFile::exists(stored));
  Confirm();

  Sandbox.ClearFaults();
  Sandbox.Control("DELETE", "requests");
  Tap("EnforceBtn");
  ExpectPrompt("APKUpdaterNoInstaller");
  Save("update-downloaded");
  EXPECT_EQ(QFileInfo(stored).size(), 6 * 1024 * 1024);
  Break("/asset-host-*", "close");
  Confirm();

  Tap("EnforceBtn");
  ExpectPrompt("APKUpdaterNoInstaller");
  EXPECT_EQ(Sandbox.RequestCount(kPackage), 1) << "the stored package serves";
  EXPECT_EQ(Sandbox.RequestCount(kSiteData), 0);

  Sandbox.ClearFaults();
  Sandbox.Control("DELETE", "version");
  Confirm();
  ExpectLobby();
}

JOURNEY(Update, OneWhoseDeferralIsOverIsPassedByCancellingItsDownload) {
  Sandbox.Control("PUT", "version",
                  JsonValue::Object({{"Version", "99.1.0"}, {"DeferralExpiration", "2020-01-01"}}));
  Break(kPackage, "trickle", 8'000);
  Launch();
  AwaitItem("EnforceBtn");
  EXPECT_EQ(Find("CancelBtn"), nullptr);
  Tap("EnforceBtn");
  Tap("CloseBtn");
  ExpectPrompt("CancelLoadContent");
  Confirm();
  ExpectLobby();
}

JOURNEY(Update, AForcedOneIsNotMissedWhileTheHostsAreDown) {
  Offer(Sandbox, true);
  Break("/asset-host-*", "close");
  Launch();
  ExpectPrompt("DownloadAssetsFail");
  Sandbox.ClearFaults();
  Confirm();
  AwaitText("99.1.0");
}

JOURNEY(Update, AForcedOneIsNotMissedWhenItsListFailsAtFirst) {
  Offer(Sandbox, true);
  for (const QString host : {"/asset-host-1/", "/asset-host-2/", "/asset-host-3/"})
    Break(host + "MervoxAssets/VersionInfo.json", "statuses", JsonValue::Array({503, 503}));
  Break("/asset-host-2/MervoxAssets/VersionInfo.json", "statuses", JsonValue::Array({503}));
  Launch();
  AwaitText("99.1.0");
  EXPECT_EQ(Sandbox.RequestCount(kSiteData), 1) << "the first pass went on without the list";
}

JOURNEY(Update, AnOfferThatIsNoNewerHoldsNobodyUp) {
  Sandbox.Control("PUT", "version",
                  JsonValue::Object({{"Version", "0.1"}, {"MinimumVersion", "99.0"}, {"Constraint", true}}));
  Launch();
  ExpectLobby();
}

JOURNEY(Update, AVersionThatCantBeReadHoldsNobodyUp) {
  Sandbox.Control("PUT", "version", JsonValue::Object({{"Version", "next"}, {"Constraint", true}}));
  Launch();
  ExpectLobby();
}

JOURNEY(Update, ARenewedFontCountsFromTheNextStart) {
  const QDir fonts(Player.Path("data/Fonts"));
  const auto builtIn = [](const char* key) {
    return AtomicFile::Read(QStringLiteral(":/Fonts/%1.ttf").arg(key)).value();
  };
  AtomicFile::Write(fonts.filePath("Siddhanta.older.ttf"), builtIn("Siddhanta"));
  QFile older(fonts.filePath("Siddhanta.older.ttf"));
  ASSERT_TRUE(older.open(QIODevice::ReadWrite));
  older.setFileTime(QDateTime::currentDateTime().addDays(-1), QFileDevice::FileModificationTime);
  AtomicFile::Write(fonts.filePath("Siddhanta.newer.ttf"), builtIn("Lato-Regular"));
  AtomicFile::Write(fonts.filePath("NotoSerifThai.broken.ttf"), "no font");
  Launch();
  ExpectLobby();
  EXPECT_EQ(InstalledFonts::Family("Siddhanta"), "Lato");
  EXPECT_EQ(InstalledFonts::Family("NotoSerifThai"), "Noto Sans Thai");

  const auto kept = [&](const char* key) { return fonts.entryInfoList({key + QStringLiteral(".*")}); };
  Await("the hosts' fonts",
        [&] { return kept("Siddhanta").size() == 2 && !kept("NotoSerifThai").isEmpty(); });
  EXPECT_FALSE(older.exists());
  EXPECT_EQ(AtomicFile::Read(kept("NotoSerifThai").first().filePath()), builtIn("NotoSerifThai"));
}

}  // namespace
