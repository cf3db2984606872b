/*
 * Checks which logo and which background a start shows when the site's own picture, a remembered
 * one and the shipped one compete. A local server plays the site, and the shipped files are read
 * from the test's data folder, so a test decides what exists. Pictures are recognised by their
 * width alone.
 */
#include <QBuffer>

#include "data/LobbyGameListData.h"
#include "start/SiteBgSiteLogoProcess.h"
#include "support/fixtures/ApiFixture.h"
#include "support/stage/Stage.h"

namespace {

// The file of a sample logo. The tests tell logos apart by their width.
QByteArray Png(int width) {
  QImage picture(width, 2, QImage::Format_RGB32);
  picture.fill(Qt::red);
  QBuffer file;
  picture.save(&file, "PNG");
  return file.data();
}

struct LogoTest : ApiFixture, Stage {
  int WidthShownAtAStart(const QString& logoMain) {
    auto* const logo =
        Make(R"(SceneObject { component: "SiteBgSiteLogoProcess"; Picture { objectName: "LogoImage" } })")
            ->GetComponent<SiteBgSiteLogoProcess>();
    // The first load runs while the site's logo is still unknown, the second once its path has
    // been injected. Each call makes a new object, so what carries over from one start to the next
    // has to come from storage or shared data.
    Await(logo->LoadAppLogo());
    logo->InjectLogoMain(logoMain);
    Await(logo->LoadAppLogo());
    EXPECT_EQ(LobbyGameListData::Instance().LogoSprite, logo->LogoImage->Image());
    return logo->LogoImage->Image().width();
  }
};

TEST_F(LogoTest, TheSitesElseTheLastShownElseTheShipped) {
  Paths::SetShipped(Data.Path());
  AtomicFile::Write(Data.Path("app_logo.png"), Png(10));
  Server.Reply("/resources/common/first.png", {.Body = Png(20), .ContentType = "image/png"});
  Server.Reply("/resources/common/second.png", {.Body = Png(30), .ContentType = "image/png"});

  EXPECT_EQ(WidthShownAtAStart(""), 10);
  EXPECT_EQ(WidthShownAtAStart("/missing.png"), 10);
  EXPECT_EQ(WidthShownAtAStart("/first.png"), 20);
  // A logo that can't be fetched falls back on the last one shown, width 20, and no longer on the
  // shipped one of width 10.
  EXPECT_EQ(WidthShownAtAStart("/missing.png"), 20);
  EXPECT_EQ(WidthShownAtAStart(""), 20);
  EXPECT_EQ(WidthShownAtAStart("/second.png"), 30);
}

TEST_F(LogoTest, ALaunchPageTakesThePlaceOfTheShippedBackground) {
  Paths::SetShipped(Data.Path());
  auto* const launch =
      Make(R"(SceneObject { component: "SiteBgSiteLogoProcess"; Picture { objectName: "LogoImage" }
      Picture { objectName: "BackgroundImage" } Item { objectName: "LaunchPageDynamicParent" } })")
          ->GetComponent<SiteBgSiteLogoProcess>();
  Await(launch->LoadAppBG());
  EXPECT_FALSE(Find("BackgroundImage"));
  AtomicFile::Write(Data.Path("bg_image.png"), Png(40));
  Await(launch->LoadAppBG());
  // A page that can't be loaded must leave the background in place, or the start would have
  // nothing to show.
  Await(launch->LoadingLaunchPageDynamicAddressable("NoSuchPage"));
  ASSERT_TRUE(Find("BackgroundImage"));
  EXPECT_EQ(launch->BackgroundImage->Image().width(), 40);

  // Loading the page twice must end with one child under the parent, and a later LoadAppBG() must
  // not bring the background back over it.
  for (int start = 0; start < 2; ++start) Await(launch->LoadingLaunchPageDynamicAddressable("UILoading"));
  Await(launch->LoadAppBG());
  EXPECT_FALSE(Find("BackgroundImage"));
  EXPECT_TRUE(WaitUntil([&] { return launch->LaunchPageDynamicParent->childItems().size() == 1; }));
}

}  // namespace
