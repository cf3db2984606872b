/*
 * Checks the root object of the application: that there is one at a time, that it runs queued
 * actions by the clock, and that it keeps the default parameters and the language cookie up to
 * date across logout and reload. Clock, API settings and cookies are global, so the constructor
 * resets all three, and time moves just when Pass is called.
 */
#include "app/UIGlobal.h"

#include <gtest/gtest.h>

#include <thread>

#include "core/api/ApiSettings.h"
#include "data/PlayerInformation.h"
#include "engine/scene/SceneManager.h"
#include "support/stage/Stage.h"

namespace {

using enum VersionInfo::Languages;

class UIGlobalTest : public testing::Test {
 protected:
  UIGlobalTest() {
    Clock::Instance().SetManual(UtcTime());
    Globals::ApiSettings() = ApiSettings();
    Globals::ClearCookies();
  }
  ~UIGlobalTest() override { Clock::Instance().SetReal(); }

  static void Pass(int milliseconds) {
    // Handles what is already posted before the time moves on.
    QCoreApplication::processEvents();
    Clock::Instance().Advance(milliseconds);
  }
  static QByteArrayList Cookies() {
    QByteArrayList found;
    // Asks for the cookies that a request to the current host would carry, reduced to name and
    // value, so that other attributes don't matter in the comparisons.
    for (const auto& cookie : Globals::CookieContainer().cookiesForUrl(UIGlobal::CreateUriWithHostName())) {
      found << cookie.toRawForm(QNetworkCookie::NameAndValueOnly);
    }
    return found;
  }

  Stage stage;
};

TEST_F(UIGlobalTest, ASecondRootDestroysItself) {
  const UIGlobal* const first = &UIGlobal::Instance();
  EXPECT_TRUE(
      Scene::Instantiate(UIGlobal::BuiltInTemplate("UIGlobal"), SceneManager::SceneLayer())->IsDestroyed());
  EXPECT_EQ(UIGlobal::Existing(), first);
}

TEST_F(UIGlobalTest, QueuedActionsRunAtTheNextWholeSecondWhateverFailsAmongThem) {
  stage.Mistakes.Expect("on purpose");
  UIGlobal::Instance();
  Pass(2300);
  QString ran;
  std::thread([&] {
    // Joining the thread before the time moves fixes the order of "a" and "b". The first action
    // throws, which must not stop "b", and it queues "c" while it runs, which still gets its turn
    // in the same pass.
    UIGlobal::AddMainThreadExecutionQueue([&] {
      ran += "a";
      UIGlobal::AddMainThreadExecutionQueue([&] { ran += "c"; });
      throw std::runtime_error("on purpose");
    });
    UIGlobal::AddMainThreadExecutionQueue([&] { ran += "b"; });
  }).join();
  // The clock stands at 2300, so this leads to 2999, one millisecond short of the whole second at
  // 3000.
  Pass(699);
  EXPECT_EQ(ran, "");
  Pass(1);
  EXPECT_EQ(ran, "abc");
}

TEST_F(UIGlobalTest, DefaultParametersAndTheLanguageCookieAreReplacedInPlace) {
  for (const bool byAddress : {false, true}) {
    ApiSettings& settings = Globals::ApiSettings() = ApiSettings();
    byAddress ? settings.SetIp("127.0.0.9") : settings.SetHostname("line.example");
    VersionSetup::Version.UseLanguage = Lang_en_US;
    UIGlobal::AddDefaultParams();
    VersionSetup::Version.UseLanguage = Lang_th_TH;
    UIGlobal::AddDefaultParams();
    // Still six entries after the second call, now with the later language: values are replaced,
    // not appended.
    for (const NameValues* defaults : {&settings.DefaultQuery, &settings.DefaultForm}) {
      EXPECT_EQ(defaults->Count(), 6U);
      EXPECT_EQ(defaults->Value("locale"), "th_TH");
      EXPECT_EQ(defaults->Value("version"), "V3071");
      EXPECT_EQ(defaults->Value("theme"), "Skin_FluorescentBlack");
    }
    EXPECT_EQ(Cookies(), QByteArrayList{"_LANGUAGE=th_TH"});

    Globals::CookieContainer().setCookiesFromUrl({QNetworkCookie("SID", "1")},
                                                 UIGlobal::CreateUriWithHostName());
    // Removes the session's cookie but not the language, although both belong to the same address.
    UIGlobal::CleanPlayerLoginCookie();
    EXPECT_EQ(Cookies(), QByteArrayList{"_LANGUAGE=th_TH"});
  }
}

TEST_F(UIGlobalTest, TheServerStillLearnsTheLanguageAfterALogout) {
  UIGlobal::Instance();
  Globals::ApiSettings().SetHostname("line.example");
  VersionSetup::Version.UseLanguage = Lang_th_TH;
  PlayerInformation::EndSession();
  // The constructor cleared the cookies, so this one was written during the test, without a direct
  // call of AddDefaultParams.
  EXPECT_EQ(Cookies(), QByteArrayList{"_LANGUAGE=th_TH"});
}

TEST_F(UIGlobalTest, AReloadEndsSceneAndRootAndWhatTheyQueued) {
  // Holding the old root keeps its memory in use. A new root therefore can't get the same address,
  // which the comparison below relies on.
  const auto root = UIGlobal::Instance().shared_from_this();
  const QPointer<SceneObject> scene = stage.Make("SceneObject {}");
  bool ran = false;
  UIGlobal::AddMainThreadExecutionQueue([&] { ran = true; });
  UIGlobal::ReloadApp();
  EXPECT_FALSE(root->IsAlive());
  EXPECT_TRUE(scene->IsDestroyed());
  EXPECT_NE(&UIGlobal::Instance(), root.get());
  SceneManager::UnloadScene();
  // Passes more than one whole second, so an action that had survived the reload would have run.
  Pass(2000);
  EXPECT_FALSE(ran);
}

}  // namespace
