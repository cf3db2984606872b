#include "core/common/BuildConfigData.h"

BuildConfigData& BuildConfigData::BuildConfig() {
  using enum VersionInfo::Languages;
  static const SupportSkin everyLanguage{
      {Lang_en_US, Lang_hi_IN, Lang_pt_BR, Lang_ID_ID, Lang_th_TH, Lang_BN_BD, Lang_zh_CN}};
  static BuildConfigData config{
      .UseSkin = VersionInfo::Skin::Skin_FluorescentBlack,
      .UseLayout = VersionInfo::Layout::Layout_Mode1,
      .UseLanguage = Lang_en_US,
      .supportSkins = std::vector<SupportSkin>(EnumTexts<VersionInfo::Skin>.size(), everyLanguage),
  };
  return config;
}
