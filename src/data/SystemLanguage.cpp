#include <QLocale>

#include "core/common/VersionInfo.h"
#include "data/LobbyGameListData.h"

VersionInfo::Languages VersionInfo::GetSystemLanguage() {
  const auto& site = LobbyGameListData::Instance().SiteData;
  if (!site || site->MainCurrencySign != u"৳") return Languages::None;
  return QLocale().language() == QLocale::English ? Languages::Lang_en_US : Languages::Lang_BN_BD;
}
