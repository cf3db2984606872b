#include "services/site/PublicConfig.h"

#include "core/common/BuildConfigData.h"

OrderedMap<QString> OfferedLanguages(const JsonValue& namesByCode) {
  OrderedMap<QString> offered;
  const auto& ofSkin = BuildConfigData::BuildConfig().CurrentSkin().SupportsLanguages;
  for (const auto& [code, name] : namesByCode.Members()) {
    const auto language =
        EnumExtensions::GetValueByDescription<VersionInfo::Languages>(code, VersionInfo::Languages::None);
    const bool isOffered = std::find(ofSkin.begin(), ofSkin.end(), language) != ofSkin.end();
    if (isOffered && code != QLatin1String("zh_CN")) offered[code] = name.ToText();
  }
  return offered;
}
