#include "start/LanguageChoice.h"

#include "core/common/BuildConfigData.h"
#include "data/PreferenceData.h"
#include "localization/MessageLibrary.h"
#include "services/APIService.h"
#include "services/site/PublicConfig.h"

using EnumExtensions::GetEnumDescription;
using Languages = VersionInfo::Languages;

namespace LanguageChoice {

namespace {

Languages SpecifiedLanguage(const QString& code) {
  Languages specified = Languages::None;
  if (!code.isEmpty()) {
    Guarded("the site's main language",
            [&] { specified = EnumExtensions::GetValueByDescription<Languages>(code); });
  }
  return specified == Languages::None ? BuildConfigData::BuildConfig().UseLanguage : specified;
}

void Apply(Languages language) {
  VersionSetup::Version.UseLanguage = language;
  VersionSetup::Version.SetUseFont();
  MessageLibrary::Localizer().Clear();
  MessageLibrary::Localizer().SetLocale(language, Languages::None, true);
  MessageLibrary::Instance().InitializeDefaultLibrary();
}

}  // namespace

void LoadBuildConfigData() {
  const BuildConfigData& build = BuildConfigData::BuildConfig();
  VersionSetup::Version.UseLayout = build.UseLayout;
  VersionSetup::Version.UseLanguage = build.UseLanguage;
  PreferenceData::SetUseSkin(build.UseSkin);
  PreferenceData::SetUseLayout(build.UseLayout);
  VersionSetup::Version.UseSkin = PreferenceData::GetUseSkin();
}

Languages GetChooseLanguage(const QStringList& languages, const QString& specifyLanguage) {
  const BuildConfigData& build = BuildConfigData::BuildConfig();
  const std::vector<Languages>& ofSkin = build.CurrentSkin().SupportsLanguages;
  if (ofSkin.empty()) return build.UseLanguage;

  const Languages specified = SpecifiedLanguage(specifyLanguage);
  const Languages stored = PreferenceData::GetUseLanguage();
  const Languages candidate = stored == Languages::None ? specified : stored;
  const bool isOffered = std::ranges::count(ofSkin, candidate) > 0 &&
                         (languages.isEmpty() || languages.contains(GetEnumDescription(candidate)));
  return isOffered ? candidate : ofSkin.front();
}

void ApplyStoredLanguage() {
  Apply(GetChooseLanguage({}, {}));
}

void ApplySiteLanguages(PublicConfig& site) {
  QStringList offered;
  for (const auto& [code, name] : site.SupportLanguages()) offered << code;
  const Languages ofDevice = VersionInfo::GetSystemLanguage();
  if (const QString code = GetEnumDescription(ofDevice);
      ofDevice != Languages::None && (offered.isEmpty() || offered.contains(code)))
    site.MainLanguage = code;
  Apply(GetChooseLanguage(offered, site.MainLanguage));
  APIService::SetGlobalUserAgent();
}

}  // namespace LanguageChoice
