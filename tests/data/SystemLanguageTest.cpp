/*
 * Checks that the default locale decides the language only if the site's currency sign is ৳: en_GB
 * then gives English and hi_IN Bengali, while with ₹ even bn_BD gives None.
 */
#include <gtest/gtest.h>

#include "core/common/VersionInfo.h"
#include "data/LobbyGameListData.h"

TEST(SystemLanguageTest, TheDevicesLanguageCountsOnlyOnASiteThatPaysInTaka) {
  using enum VersionInfo::Languages;
  const struct {
    const char* Sign;
    const char* Device;
    VersionInfo::Languages Expected;
  } cases[] = {
      {"₹", "en_US", None}, {"₹", "bn_BD", None}, {"৳", "en_GB", Lang_en_US}, {"৳", "hi_IN", Lang_BN_BD}};
  const QLocale former;
  for (const auto& [sign, device, expected] : cases) {
    PublicConfig site;
    site.MainCurrencySign = sign;
    LobbyGameListData::Instance().SiteData = site;
    QLocale::setDefault(QLocale(device));
    EXPECT_EQ(VersionInfo::GetSystemLanguage(), expected) << sign << device;
  }
  // The locale and the site data are shared by the whole process, so later tests must not inherit
  // them.
  QLocale::setDefault(former);
  LobbyGameListData::Instance().SiteData = nullptr;
  EXPECT_EQ(VersionInfo::GetSystemLanguage(), None);
}
