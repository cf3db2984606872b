/*
 * Checks the offer of a new version from its countdown to the download and the cleaning up of
 * packages. Offer() opens the dialog with two callbacks that write to Notes, so a test can tell
 * whether the player was let go on, whether the dialog closed and in which order. Time comes from
 * a manual clock, which makes deadlines and timeouts exact without waiting. The package tests work
 * on real files in the data folder.
 */
#include "start/APKUpdater.h"
#include "start/BuiltInText.h"
#include "support/fixtures/DialogFixture.h"

namespace {

using namespace std::chrono;

struct UpdateTest : DialogFixture {
  // It is noon by the device's clock.
  UpdateTest() { Clock::Instance().SetManual(sys_days(2030y / 1 / 1) + 10h, 2h); }
  ~UpdateTest() override { Clock::Instance().SetReal(); }

  void Offer(const QString& expiration = {}, bool constraint = false) {
    Dialogs().ShowPopUpdateVersion({.Version = "99.010.0",
                                    .DeferralExpiration = expiration,
                                    .Constraint = constraint,
                                    .URL = Server.Url() + "/app.apk",
                                    .Lang_en_US = "<b>Notes</b>"},
                                   Note("go on"), Note("closed"));
  }
  // An offer is forced when downloading is the only way on: no button to leave by and no countdown
  // left to run.
  bool IsForced() const {
    return Find("EnforceBtn") && !Find("CancelBtn") && !Find("CloseBtn") && !Find("CountdownText");
  }
};

TEST_F(UpdateTest, TheCountdownEndsInAnOfferThatCantBeLeft) {
  // From noon on the 1st to 13:00:05 on the 3rd it is two days, one hour and five seconds, hence
  // 2:01:00:05.
  Offer("2030/1/3 13:00:05");
  EXPECT_EQ(TextOf("ContentText"), "Version 99.10.0 is ready\n<b>Notes</b>");
  EXPECT_EQ(TextOf("CountdownText"), "Update required in 2:01:00:05");
  Tap("CancelBtn");
  Notes.clear();

  Offer("2030-01-01 12:00:05");
  Clock::Instance().Advance(4000);
  EXPECT_EQ(TextOf("CountdownText"), "Update required in 0:00:00:01");
  EXPECT_FALSE(IsForced());

  Clock::Instance().Advance(1000);
  EXPECT_TRUE(IsForced());
  TapBackground();
  EXPECT_EQ(Notes, QStringList());
}

TEST_F(UpdateTest, OnlyAReadableExpirationInThePastForces) {
  // Text that is missing or unreadable sets no deadline, so it must not lock the player out. The
  // other two lie ahead, one of them by a single second.
  for (const char* expiration : {"", "soon", "2030-01-01T12:00:01", "2030-01-02"}) {
    Offer(expiration);
    EXPECT_FALSE(IsForced()) << expiration;
    TapBackground();
    EXPECT_EQ(std::exchange(Notes, {}), (QStringList{"go on", "closed"}));
  }
  Offer("2030-01-01 11:59");
  EXPECT_TRUE(IsForced());
}

TEST_F(UpdateTest, AnExpirationMayNameItsZoneAndItsMilliseconds) {
  // The three texts name the same moment, a minute before the clock's 10:00 UTC: 13:59 at +04:00
  // is 09:59 UTC, and so is 11:59 at the device's +2.
  for (const char* text :
       {"2030-01-01T09:59:00Z", "2030-01-01T13:59:00.000+04:00", "2030-01-01T11:59:00.000"})
    EXPECT_EQ(VersionUpdateInformation{.DeferralExpiration = text}.DeferralEnd(), LocalTime::Now() - 1min)
        << text;
}

TEST_F(UpdateTest, LongNotesLeaveTheButtonsOnASmallScreen) {
  Window.resize(360, 640);
  UseLanguage(VersionInfo::Languages::Lang_pt_BR);
  Dialogs().ShowPopUpdateVersion({.Version = "99.1",
                                  .DeferralExpiration = "2030-02-01",
                                  .Lang_en_US = QString("Something new.\n").repeated(40)},
                                 nullptr, nullptr);
  Save("update-small");
  const QQuickItem* const later = Find("CancelBtn");
  // The button's lower edge has to end at least 16 above the window's, so forty lines of notes may
  // not push it out.
  EXPECT_LE(later->mapToScene({0, later->height()}).y(), 640 - 16);
  EXPECT_GE(Find("TitleText")->mapToScene({}).y(), 84) << "no room for the badge";
}

TEST_F(UpdateTest, AForcedDownloadThatStandsStillEndsByItself) {
  Server.Reply("/app.apk", {.NeverAnswers = true});
  Offer({}, true);
  Tap("EnforceBtn");
  EXPECT_EQ(Notes, QStringList{"closed"});
  // The request has to be under way before the clock moves, so that the 30 seconds count against
  // the download.
  ASSERT_TRUE(WaitUntil([&] { return Server.CountOf("/app.apk") == 1; }));
  TapBackground();
  Clock::Instance().Advance(29'000);
  // Lets events that are already queued run, so that a prompt raised too early would be seen by
  // the next checks.
  QCoreApplication::processEvents();
  EXPECT_EQ(TextOf("PercentText"), "0%");
  EXPECT_EQ(Dialogs().LocalPopPromptInstance(), nullptr);

  Clock::Instance().Advance(1000);
  ASSERT_TRUE(Asks(BuiltInText("DownloadAssetsFail")));
  Tap("ComfirmBtn");
  EXPECT_EQ(Notes, (QStringList{"closed", "go on"}));
}

TEST_F(UpdateTest, APackageLiesInTheDataFolderWhateverItsAddressSays) {
  const auto pathOf = [](const char* url, const char* version) {
    return APKUpdater::PackagePath({.Version = version, .URL = url});
  };
  EXPECT_EQ(pathOf("https://a.example/b/app-release.apk?c=d/e", "1.2.3"), Data.Path("app-release_1_2_3.apk"));
  // The encoded slashes count as separators once decoded, so only app.apk is left of the name. In
  // the next case the NUL becomes an underscore, as it would otherwise cut the name down to
  // device-id.
  EXPECT_EQ(pathOf("https://a.example/..%2F..%2Fapp.apk", "1.2"), Data.Path("app_1_2.apk"));
  EXPECT_EQ(pathOf("https://a.example/device-id%00.apk", "1.2"), Data.Path("device-id__1_2.apk"));
  EXPECT_THROW(pathOf("https://a.example/app.apk", "1.2/../../x"), std::invalid_argument);
}

TEST_F(UpdateTest, APackageGoesOnceItsVersionRuns) {
  const QString installed = QCoreApplication::applicationVersion(), next = installed + ".1";
  const auto store = [](const char* name, const QString& version) {
    const QString path = APKUpdater::PackagePath({.Version = version, .URL = QString(name) + ".apk"});
    AtomicFile::Write(path, "package");
    return QFileInfo(path).fileName();
  };
  // The second name ends in a number itself: app_2_0_9.apk could be read as app in version 2.0.9.
  // The cleaning up must still find 0.9 in it and remove it.
  for (const char* name : {"app", "app_2"}) {
    store(name, "0.9");
    store(name, installed);
  }
  // Versions above the running one stay, among them the closest, which only adds ".1" to it.
  const QStringList waiting = {store("app", next), store("app", "99.1.0"), store("app_2", next)};
  AtomicFile::Write(Data.Path("other.apk"), "package");
  APKUpdater::RemoveOldPackages();
  const QStringList left = QDir(Data.Path()).entryList({"*.apk"});
  EXPECT_EQ(QSet(left.begin(), left.end()),
            QSet(waiting.begin(), waiting.end()) + QSet<QString>{"other.apk"});
}

}  // namespace
