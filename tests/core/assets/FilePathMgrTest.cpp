/*
 * Pins the addresses that the path functions build from shared settings: the app version, the
 * asset host, the chosen layout, skin and language, the site tag and the picture CDN. The
 * functions take few arguments, so each test sets those globals first and then compares a table of
 * results. The fixture puts most of them back afterwards.
 */
#include "core/assets/FilePathMgr.h"

#include <gtest/gtest.h>

#include "core/api/ApiSettings.h"
#include "core/assets/AddressableLoader.h"
#include "core/common/VersionInfo.h"

namespace {

using namespace FilePathMgr;

class FilePathMgrTest : public testing::Test {
 protected:
  // These globals belong to the whole process. Without the reset, a CDN left by one test would
  // change the first half of the picture test, which needs ImgCDNPath to be empty.
  ~FilePathMgrTest() override {
    VersionSetup::Version = {};
    ImgCDNPath = SiteTag = {};
    Globals::ApiSettings() = ApiSettings();
  }

  // Compares as std::string, which GoogleTest prints as readable text when a pair differs.
  static void Expect(std::initializer_list<std::pair<QString, QString>> cases) {
    for (const auto& [made, expected] : cases) EXPECT_EQ(made.toStdString(), expected.toStdString());
  }
};

}  // namespace

TEST_F(FilePathMgrTest, AssetAddressesFollowTheHostAndTheSelection) {
  QCoreApplication::setApplicationVersion("1.2.0");
  AddressableLoader::SetHostProvider(std::make_shared<AddressableHostProvider>(QStringList{"http://h/"}));
  VersionSetup::Version = {VersionInfo::Languages::Lang_pt_BR, VersionInfo::Layout::Layout_Mode1,
                           VersionInfo::Skin::Skin_BlueWhite};
  SiteTag = "7";
  const QString root = "http://h/Android/1.2.0/";
  // The normal templates stay under Layout_Normal although Layout_Mode1 is chosen. Of these
  // catalogs, the common assets alone carry the version in the file name too. The site's settings
  // hang directly off the host, with no platform or version.
  Expect({
      {NormalTemplatesCatalogUrl(), root + "Layout_Normal/NormalTemplates/catalog_NormalTemplates.json"},
      {TemplatesCatalogUrl(), root + "Layout_Mode1/Templates/catalog_Templates.json"},
      {CommonAssetsCatalogUrl(), root + "Layout_Mode1/CommonAssets/catalog_CommonAssets_1.2.0.json"},
      {RemoteThemeCatalogUrl(), root + "Layout_Mode1/Skin_BlueWhite/Theme/catalog_Theme.json"},
      {LanguageAtlasCatalogUrl(), root + "Layout_Mode1/Skin_BlueWhite/Lang_pt_BR/catalog_Lang_pt_BR.json"},
      {GetSiteSettingPath(), "http://h/MervoxAssets/Sites/7/SiteSetting.json"},
      {GetADFullImagePath(), "PopAd_Default_01_pt_BR.png"},
  });
}

TEST_F(FilePathMgrTest, PicturesComeFromTheCdnOrElseTheLine) {
  Globals::ApiSettings().SetBaseURL("http://line:81");
  // Taken from the function because the expected paths contain it, so the test doesn't fix its
  // value.
  const QString code = SiteImageTemplateCode();
  Expect({
      {GetFullImaegPath("/a.png"), "http://line:81/resources/common/a.png"},
      {GetActivityImaegPath("/fserver/a.png"), "/fserver/a.png"},
  });
  // From here the CDN replaces the line as the base. A complete address passes unchanged, and a
  // bank card shows the picture it was given or, when that is empty, a built-in one.
  ImgCDNPath = "https://cdn";
  Expect({
      {GetFullImaegPath("http://x/a.png"), "http://x/a.png"},
      {GetFullImaegPath("/fserver/a.png"), "https://cdn/fserver/a.png"},
      {GetFloatButtonImaegPath("/a.png"), "https://cdn/fserver/files/a.png"},
      {GetCommunityImaegPath("/a.png"), "https://cdn/a.png"},
      {GetActivityImaegPath("/a.png"), "https://cdn/resources/" + code + "/a.png"},
      {GetTemplatesImagePath("/fserver/a.png"), "https://cdn/resources/blue/fserver/a.png"},
      {GetChannelImagePath("/own.png", "pix"), "https://cdn/" + code + "/mp/png/deposit/deposit_img_pix.png"},
      {GetChannelImagePath("/own.png", "BankCard"), "/own.png"},
      {GetChannelImagePath("", "BankCard"), "/images/channel/bankcard.png"},
  });
}
