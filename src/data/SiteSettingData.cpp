#include "data/SiteSettingData.h"

#include "data/LobbyGameListData.h"

SiteSettingData& SiteSettingData::UpdateGameName(const QString& value) {
  LobbyGameListData::Instance().GameName = value;
  return Set(GameName, value);
}

QString SiteImageTemplateCode() {
  return SiteSettingData::Instance().ImageTemplateCode;
}
