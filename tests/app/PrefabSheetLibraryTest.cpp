/*
 * Checks that a key of the sheet, looked up in the column of the chosen skin, leads to an asset
 * name and from there to a copy of its template under the given parent. The fixture registers one
 * template and loads one small sheet, the tests await LoadInstantiate and then search the stage.
 * The sheet data is static and outlives a test, so it is cleared before each load.
 */
#include "app/PrefabSheetLibrary.h"

#include <gtest/gtest.h>

#include "support/Wait.h"
#include "support/stage/Stage.h"

namespace {

class PrefabSheetLibraryTest : public testing::Test {
 protected:
  PrefabSheetLibraryTest() {
    AtomicFile::Write(stage.Data.Path("sheet/BlueTag.qml"),
                      "import Scene; SceneObject { objectName: 'BlueTag' }");
    stage.Assets.AddTemplate("BlueTag", stage.Data.Path("sheet/BlueTag.qml"));
    PrefabSheetLibrary::PrefabSheetData.clear();
    // Just "Tag" can be placed. Its first row wins over the second, "OnlyRed" has no column for
    // the loaded skin, and "Lost" names an asset that has no template.
    library.SetPrefabSheetData(R"({"Items": [
        {"key": "Tag", "Skin_BlueWhite": "BlueTag", "Skin_RedBlack": "RedTag"},
        {"key": "Tag", "Skin_BlueWhite": "SecondTag"},
        {"key": "OnlyRed", "Skin_RedBlack": "BlueTag"},
        {"key": "Lost", "Skin_BlueWhite": "NoSuchAsset"}]})",
                               "Skin_BlueWhite");
  }

  Stage stage;
  PrefabSheetLibrary& library = PrefabSheetLibrary::Instance();
  SceneObject* parent = stage.Make("SceneObject { Item { objectName: 'Slot' } }");
};

}  // namespace

TEST_F(PrefabSheetLibraryTest, PlacesTheTemplateOfTheSkin) {
  const auto placed = Await(library.LoadInstantiate(parent, "Tag"));
  ASSERT_TRUE(placed);
  EXPECT_EQ(placed->Name, "BlueTag");
  ASSERT_TRUE(stage.Find("BlueTag"));
  EXPECT_EQ(stage.Find("BlueTag")->parentItem(), parent);
  EXPECT_EQ(library.GetShapeMaterials("Tag"), "BlueTag");
}

TEST_F(PrefabSheetLibraryTest, GivesNothingForWhatTheSheetOrTheCataloguesLack) {
  for (const char* key : {"", "Unknown", "OnlyRed", "Lost"})
    EXPECT_FALSE(Await(library.LoadInstantiate(parent, key))) << key;
  EXPECT_FALSE(Await(library.LoadInstantiate(nullptr, "Tag")));
  EXPECT_EQ(library.GetShapeMaterials("OnlyRed"), "");
  EXPECT_FALSE(stage.Find("BlueTag"));
}

TEST_F(PrefabSheetLibraryTest, MakesNoCopyUnderAParentThatWentDuringTheLoad) {
  // Not awaited yet, so that the parent goes while the load is under way. The load itself still
  // gives a result, but no copy may turn up in the window.
  const auto placing = library.LoadInstantiate(stage.Find("Slot"), "Tag");
  parent->Destroy();
  EXPECT_TRUE(Await(placing));
  EXPECT_FALSE(stage.Window.findChild<QQuickItem*>("BlueTag"));
}
