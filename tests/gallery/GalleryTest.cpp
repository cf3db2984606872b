// Pictures of every widget in all its states and languages, saved in build/screens/gallery/. Each file of
// pages/ is one page of the gallery; a page that needs data names a component of this folder. While its
// property "busy" is true, a page is still filling. PAGE=Basics shows that page alone.

#include <gtest/gtest.h>

#include "engine/scene/SceneManager.h"
#include "support/player/WebPage.h"
#include "support/stage/Stage.h"

struct GalleryTest : testing::TestWithParam<int> {};

INSTANTIATE_TEST_SUITE_P(EachLanguage, GalleryTest, testing::Range(1, 8));

TEST_P(GalleryTest, EveryPageShowsWithoutAComplaint) {
  const auto language = static_cast<VersionInfo::Languages>(GetParam());
  const QDir folder(qEnvironmentVariable("SOURCE_DIR") + "/tests/gallery/pages");
  const QFileInfoList pages = folder.entryInfoList({qEnvironmentVariable("PAGE", "*") + ".qml"});
  ASSERT_FALSE(pages.isEmpty());

  Stage stage;
  Stage::UseLanguage(language);
  for (const QFileInfo& page : pages) {
    const SceneObject* const shown = stage.Load(page.filePath());
    EXPECT_TRUE(WaitForWeb([&] { return !shown->property("busy").toBool(); })) << qPrintable(page.baseName());
    stage.Save("gallery/" + page.baseName() + '-' + EnumExtensions::GetEnumDescription(language));
    SceneManager::UnloadScene();
  }
}
