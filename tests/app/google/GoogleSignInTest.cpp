/*
 * Checks the Google sign-in from the settings file to the outcome that listeners hear. Start
 * writes the file, resets the manager, initialises it with a platform that notes its calls, and
 * subscribes to the outcomes. The tests then finish the account choice by hand and compare calls
 * and outcomes in order. The manager is a singleton and the shipped path is global, so both are
 * put back after each test.
 */
#include <gtest/gtest.h>

#include "app/google/GoogleSignInManager.h"
#include "services/account/AccountService.h"
#include "support/DataFolder.h"
#include "support/Wait.h"
#include "support/watch/ConsoleLines.h"

namespace {

// Stands in for the device's services. Calls keeps the order across Google and Firebase, and the
// sign-in stays pending until the test completes Choice, which lets a second one be tried in the
// meantime.
struct NotingPlatform : GooglePlatform {
  Task<QString> StartSignInWithGoogle(QString webClientId) override {
    Calls << "start " + webClientId;
    return Choice.GetTask();
  }
  void SignOutOfGoogle() override { Calls << "out of Google"; }
  void CreateFirebaseApp(const FirebaseOptions& options, const QString&) override {
    Calls << "app " + options.AppId + ' ' + options.ApiKey;
  }
  Task<FirebaseUser> SignInWithCredential(QString idToken) override {
    Calls << "credential " + idToken;
    if (IsRefusing) throw std::runtime_error("expired");
    co_return FirebaseUser{};
  }
  void SignOutOfFirebase() override { Calls << "out of Firebase"; }

  QStringList Calls;
  Completion<QString> Choice;
  bool IsRefusing = false;
};

// The default is the JSON word null, so a client without any OAuth entries is covered too. Keys
// start with "hidden" so that a leak into the log can be found by that word.
QString ServicesClient(const QString& id, const QString& package, const QString& oauth = "null") {
  return QStringLiteral(
             R"({"client_info":{"mobilesdk_app_id":"%1","android_client_info":{"package_name":"%2"}},
                            "api_key":[{"current_key":"hidden-%1"}],"oauth_client":%3})")
      .arg(id, package, oauth);
}

QString ServicesFile(const QStringList& clients) {
  return R"({"project_info":{"project_id":"demo"},"client":[)" + clients.join(',') + "]}";
}

struct GoogleSignInTest : testing::Test {
  ~GoogleSignInTest() override {
    // Manager is a reference, so this resets the singleton itself.
    Manager = {};
    Paths::SetShipped(Shipped);
  }

  // Starts the sign-in with this settings file, or without one if the text is null.
  void Start(const QString& file, bool hasPlatform = true) {
    Paths::SetShipped(Folder.Path());
    // The folder is kept between calls of Start within a test, so the former file has to go when
    // the text is null.
    QFile::remove(Folder.Path("google-services.json"));
    if (!file.isNull()) AtomicFile::Write(Folder.Path("google-services.json"), file.toUtf8());
    Platform = std::make_shared<NotingPlatform>();
    Manager = {};
    Manager.Init(hasPlatform ? Platform : nullptr);
    Outcomes.clear();
    Heard = GoogleSignInManager::AddSignResultEvent([this](const GoogleAuthResult& result) {
      // Checked for each outcome: a user is there exactly when the sign-in succeeded.
      EXPECT_EQ(result.User.has_value(), result.Success);
      Outcomes << (result.Success ? "+" : "-") + result.Message;
    });
  }

  GoogleSignInManager& Manager = GoogleSignInManager::Instance();
  // Read while the fixture is built, before Start changes the path, so that the destructor can
  // restore it.
  const QString Shipped = Paths::Shipped();
  const QString Own = QCoreApplication::applicationName();
  // Only the third entry counts as a web client: the first has no type and the second has another
  // one.
  const QString Web =
      R"([{"client_id":"none"},{"client_type":1,"client_id":"a"},{"client_type":3,"client_id":"web"}])";
  DataFolder Folder;
  std::shared_ptr<NotingPlatform> Platform;
  QStringList Outcomes;
  Subscription Heard;
};

}  // namespace

TEST_F(GoogleSignInTest, TheFileGivesTheFirstWebClientAndTheApplicationsOwnApp) {
  const QString other = R"([{"client_type":3,"client_id":"other"}])";
  // The two searches are independent. In the second case the web client comes from client 1, the
  // first with a type 3 entry, but the app from client 2, whose package is the application's own.
  // In the third, the first type 3 entry has no id, so the result is empty and the later "web"
  // isn't taken. No package matches there either, so the first client gives the app, but without
  // analytics.
  const std::tuple<QStringList, QString, QString, bool> cases[] = {
      {{ServicesClient("1", "x"), ServicesClient("2", Own, Web)}, "web", "app 2 hidden-2", true},
      {{ServicesClient("1", "x", other), ServicesClient("2", Own, Web)}, "other", "app 2 hidden-2", true},
      {{ServicesClient("1", "x", R"([{"client_type":3}])"), ServicesClient("2", "y", Web)},
       "",
       "app 1 hidden-1",
       false},
      {{R"({"client_info":{"mobilesdk_app_id":"1"}})"}, "", "", false},
      {{}, "", "", false},
  };
  for (const auto& [clients, webClient, app, hasAnalytics] : cases) {
    SCOPED_TRACE(qPrintable(clients.join(',')));
    Start(ServicesFile(clients));
    // A second Init must not create the app again, so Calls holds it once.
    Manager.Init(Platform);
    EXPECT_EQ(Manager.WebClientID, webClient);
    EXPECT_EQ(Platform->Calls.join(','), app);
    EXPECT_EQ(Manager.IsUseGoogleAnalytics(), hasAnalytics);
  }
}

TEST_F(GoogleSignInTest, SignsInOnceAtATimeAndOutWithTheLoginAndLogsNoSecret) {
  const ConsoleLines log;
  Start(ServicesFile({ServicesClient("1", Own, Web)}));
  GoogleSignInManager::SignIn();
  // Ignored, because the first sign-in still waits for the choice: there is one "start web" and
  // one outcome.
  GoogleSignInManager::SignIn();
  Platform->Choice.Set("hidden-id");
  // Checked without waiting, so the rest of the sign-in has to run within Set.
  EXPECT_EQ(Outcomes, QStringList{"+登入成功"});
  AccountService::ThirdLoginEnded.Raise();
  EXPECT_EQ(Platform->Calls, (QStringList{"app 1 hidden-1", "start web", "credential hidden-id",
                                          "out of Google", "out of Firebase"}));
  // The word is part of both the API key and the ID token, so neither may be printed.
  EXPECT_EQ(log.CountWith("hidden"), 0);
}

TEST_F(GoogleSignInTest, EveryFailureIsReportedOnce) {
  const QString sound = ServicesFile({ServicesClient("1", Own, Web)});
  Start(sound);
  GoogleSignInManager::SignIn();
  Platform->Choice.Fail(std::make_exception_ptr(std::runtime_error("cancelled")));
  // The failed choice is used up. The new one is completed beforehand, so the next SignIn goes
  // straight on to the credential, which is refused.
  Platform->Choice = {};
  Platform->Choice.Set("id");
  Platform->IsRefusing = true;
  GoogleSignInManager::SignIn();
  // A failed choice passes its own message on, while a refused credential gives a fixed text and
  // not "expired".
  EXPECT_EQ(Outcomes, (QStringList{"-cancelled", "-Firebase 登入失敗"}));

  // The last pair has a sound file but no platform, which must count as not initialised too.
  const std::pair<QString, bool> unusable[] = {
      {QString(), true}, {"no JSON", true}, {ServicesFile({}), true}, {sound, false}};
  for (const auto& [file, hasPlatform] : unusable) {
    const ConsoleLines errors(ConsoleLevel::Error);
    Start(file, hasPlatform);
    // A site without Google's sign-in ships no such file, which is no error.
    EXPECT_EQ(errors.All().isEmpty(), file.isNull()) << qPrintable(file);
    // Already completed, so a sign-in that went ahead in spite of the setup would show up as a
    // different outcome.
    Platform->Choice.Set("id");
    GoogleSignInManager::SignIn();
    EXPECT_EQ(Outcomes, QStringList{"-Firebase 未初始化"}) << qPrintable(file);
    EXPECT_FALSE(Manager.IsUseGoogleAnalytics());
  }
}
