#include "data/SiteSettingData.h"

#include "data/LobbyGameListData.h"
#include "services/site/PublicConfig.h"

void SiteSettingData::Take(const SiteSettingInfo& file) {
  const auto shipped = UserTrackingData;
  static_cast<SiteSettingInfo&>(*this) = file;
  if (shipped && !shipped->IsEmpty()) UserTrackingData = shipped;
  UpdateGameName(file.GameName);
}

SiteSettingData& SiteSettingData::UpdateGameName(const QString& value) {
  LobbyGameListData::Instance().GameName = value;
  return Set(GameName, value);
}

QString SiteImageTemplateCode() {
  return SiteSettingData::Instance().ImageTemplateCode;
}

OrderedMap<QString> PublicConfig::SupportLanguages() const {
  const auto& ofSite = SiteSettingData::Instance().SupportsLanguages;
  return ofSite.empty() ? OfferedLanguages(SupportLanguagesRaw) : ofSite;
}
