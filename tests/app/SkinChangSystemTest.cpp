/*
 * Checks how sprites and pictures are exchanged for those of the current skin and language, and
 * how the skin button moves on to another skin. DownloadAtlases packs pictures of known colours,
 * serves them and downloads them into the singleton. The tests then tell from a folder name or a
 * pixel's colour which atlas a sprite came from. Skin and singleton are shared by the whole
 * process, so the fixture resets them after each test.
 */
#include "app/SkinChangSystem.h"

#include <gtest/gtest.h>

#include "app/UIGlobal.h"
#include "core/assets/AddressableCatalogMgr.h"
#include "core/assets/FilePathMgr.h"
#include "core/common/BuildConfigData.h"
#include "engine/scene/PictureItem.h"
#include "support/Wait.h"
#include "support/servers/AssetHosts.h"
#include "support/servers/PackedSource.h"
#include "support/stage/Stage.h"
#include "support/watch/ConsoleLines.h"

namespace {

using Type = SkinChangSystem::SwitchSpriteType;
using enum VersionInfo::Skin;

class SkinChangSystemTest : public testing::Test {
 protected:
  ~SkinChangSystemTest() override {
    // Drops the downloaded atlases, which the next test would otherwise find in the singleton.
    SkinChangSystem::Instance() = {};
    BuildConfigData::BuildConfig().UseSkin = Skin_FluorescentBlack;
  }

  // Packs and downloads atlases. Those of the skin hold "frame" twice and "title", that of the language holds
  // "title".
  void DownloadAtlases() {
    // Each candidate has its own colour within its name: a red "frame" shows that PopupSkinAtlas
    // came before BottomLayerAtlas, and a blue one would come from the wrong skin.
    source.WritePicture("skins/Skin_RedBlack/PopupSkinAtlas/frame.png", Qt::red);
    source.WritePicture("skins/Skin_RedBlack/BottomLayerAtlas/frame.png", Qt::black);
    source.WritePicture("skins/Skin_RedBlack/CommonSkinAtlas/title.png", Qt::black);
    source.WritePicture("skins/Skin_BlueWhite/CommonSkinAtlas/frame.png", Qt::blue);
    source.WritePicture("languages/en_US/title.png", Qt::green, {30, 10});
    // ASSERT_EQ returns from the function it stands in, so this method has to stay void.
    ASSERT_EQ(source.Pack(), "");
    // The hosts live until the end of this function, so both downloads are awaited here.
    const AssetHosts hosts(source.Build());
    SkinChangSystem::SetUseSkin(Skin_RedBlack);
    Await(AddressableCatalogMgr::Instance().LoadRemoteCatalogAsync(
        {{"Theme", FilePathMgr::RemoteThemeCatalogUrl()},
         {"Language", FilePathMgr::LanguageAtlasCatalogUrl()}}));
    Await(SkinChangSystem::Instance().DownloadThemeAtlasConfigDataAsync());
    Await(SkinChangSystem::Instance().DownloadLanguageAtlasConfigDataAsync());
  }
  static QColor ColourOf(const SceneObject* object, const char* name) {
    // A picture that doesn't load in time gives an invalid QColor, which equals none of the
    // expected colours, so the check fails instead of reading an empty image.
    const auto* const picture = object->findChild<PictureItem*>(name);
    return WaitUntil([&] { return picture->HasPicture(); }) ? picture->Image().pixelColor(0, 0) : QColor();
  }

  Stage stage;
  PackedSource source;
};

}  // namespace

TEST_F(SkinChangSystemTest, EachPassExchangesOnlyTheSpritesOfItsOwnAtlases) {
  DownloadAtlases();
  const auto own = [](const char* name) { return Sprite{name, QUrl("qrc:/own.png")}; };
  const auto atlases = [](const std::vector<Sprite>& sprites) {
    QStringList folders;
    // Takes the folder right above the file. A sprite that was left alone has the path "/own.png"
    // and gives an empty text, as does a null sprite.
    for (const Sprite& sprite : sprites) folders << sprite.Url.path().section('/', -2, -2);
    return folders.join(',').toStdString();
  };
  const std::vector sprites{own("frame(Clone)"), own("title"), Sprite(), own("other")};
  const ConsoleLines errors(ConsoleLevel::Error);
  // Two commas mean three results for four sprites: the skin pass drops the null one.
  // "frame(Clone)" is matched as "frame", while "title" keeps its own picture although
  // CommonSkinAtlas has one of that name.
  EXPECT_EQ(atlases(SkinChangSystem::SetSwitchSprite(sprites, Type::Skin)), "PopupSkinAtlas,,");
  EXPECT_EQ(errors.CountWith("Sprite[] found null"), 1);
  // Three commas mean four results, so here the null sprite keeps its place. Type::All also leaves
  // "frame" alone and exchanges just the title.
  for (const Type type : {Type::Language, Type::All})
    EXPECT_EQ(atlases(SkinChangSystem::SetSwitchSprite(sprites, type)), ",en_US_TitleAtlas,,");
  EXPECT_FALSE(SkinChangSystem::SetSwitchSprite(Sprite(), Type::Skin));
}

TEST_F(SkinChangSystemTest, ABranchShowsTheDownloadedSpritesAlsoWhereItIsHidden) {
  DownloadAtlases();
  source.WritePicture("other.png", Qt::yellow);
  source.Write("Themed.qml", R"(import QtQuick; import Scene
      SceneObject {
        component: "SetThemeImage"
        Item { visible: false; Picture { objectName: "Frame"; source: "frame.png"; width: 50 } }
        Picture { objectName: "Title"; source: "title.png"; width: 50 }
        Picture { objectName: "Other"; source: "other.png" }
      })");
  const SceneObject* const themed = stage.Load(source.Path("Themed.qml"));
  EXPECT_EQ(ColourOf(themed, "Frame"), Qt::red);
  EXPECT_EQ(ColourOf(themed, "Title"), Qt::green);
  EXPECT_EQ(ColourOf(themed, "Other"), Qt::yellow);
  // The skin's picture is fitted into the width that the template sets, whereas the language's
  // title brings its own size of 30 by 10 in place of the width of 50.
  EXPECT_EQ(themed->findChild<PictureItem*>("Frame")->width(), 50);
  EXPECT_EQ(stage.Find("Title")->size(), QSizeF(30, 10));
}

TEST_F(SkinChangSystemTest, ABuiltInScreenTakesTheAtlasBesideItsTemplate) {
  source.WritePicture("logo.png", Qt::yellow);
  source.WritePicture("Logo_Skin_BlueWhite/logo.png", Qt::blue);
  source.Write("Local.qml", R"(import Scene
      SceneObject {
        component: "LocalSwitchTheme"
        property var themeLocalAtlas: ["Logo_Skin_RedBlack", "Logo_Skin_BlueWhite"]
        Picture { objectName: "Logo"; source: "logo.png" }
      })");
  // Skin_BlueWhite has a folder in themeLocalAtlas, so the blue logo replaces the yellow one. No
  // folder is listed for Skin_PeachWhite, so the template's own picture stays.
  for (const auto& [skin, colour] : {std::pair{Skin_BlueWhite, Qt::blue}, {Skin_PeachWhite, Qt::yellow}}) {
    SkinChangSystem::SetUseSkin(skin);
    EXPECT_EQ(ColourOf(stage.Load(source.Path("Local.qml")), "Logo"), colour);
  }
}

TEST_F(SkinChangSystemTest, TheFifthClickStepsToTheNextSkinAndReloads) {
  SkinChangSystem::SetUseSkin(Skin_BlueBlack_3);
  int reloads = 0;
  const Subscription reloading = UIGlobal::Reloading.Subscribe([&] { ++reloads; });
  stage.Make(R"(SceneObject { component: "SwitchSkinBtn"
      ButtonItem { objectName: "MainBtn"; width: 50; height: 50 } })");
  // Four clicks must change nothing; the fifth one raises Reloading exactly once and sets the next
  // skin.
  for (int click = 0; click < 4; ++click) stage.Tap("MainBtn");
  EXPECT_EQ(reloads, 0);
  stage.Tap("MainBtn");
  EXPECT_EQ(reloads, 1);
  EXPECT_EQ(VersionSetup::Version.UseSkin, Skin_FluorescentBlack);
}
