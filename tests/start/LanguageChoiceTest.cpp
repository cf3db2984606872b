/*
 * Checks how the client settles on a language from the player's stored choice, the site's
 * settings, the build's default and the device's locale, and that a switch reaches font, request
 * header and texts. The tests write their input into process-wide objects such as the build data
 * and the preferences, then read the outcome from the return value or from shared state. The
 * fixture puts the build data back, because what one test leaves there would steer the next.
 */
#include "start/LanguageChoice.h"

#include "core/common/BuildConfigData.h"
#include "data/PreferenceData.h"
#include "localization/MessageLibrary.h"
#include "support/fixtures/ServiceFixture.h"

namespace {

using enum VersionInfo::Languages;
using Languages = VersionInfo::Languages;

struct LanguageChoiceTest : ServiceFixture {
  ~LanguageChoiceTest() override { Build = built; }

  BuildConfigData& Build = BuildConfigData::BuildConfig();
  // The destructor assigns this copy back. It has to be declared after Build, since members are
  // initialised in that order and this one reads from it.
  const BuildConfigData built = Build;
};

TEST_F(LanguageChoiceTest, StoredBeforeSpecifiedBeforeBuiltAndOnlyWhatIsOffered) {
  const struct {
    const char* Why;
    Languages Stored;
    Languages OfBuild;
    QStringList OfSite;
    QString Specified;
    Languages Chosen;
  } cases[] = {
      {"the build's", None, Lang_en_US, {}, "", Lang_en_US},
      {"the skin lacks the build's", None, Lang_zh_CN, {}, "", Lang_pt_BR},
      {"the site's", None, Lang_en_US, {"en_US", "th_TH"}, "th_TH", Lang_th_TH},
      {"the player's", Lang_th_TH, Lang_en_US, {"en_US", "th_TH"}, "en_US", Lang_th_TH},
      {"the site lacks the player's", Lang_th_TH, Lang_en_US, {"en_US"}, "en_US", Lang_pt_BR},
      {"the site names no language", None, Lang_en_US, {}, "th-TH", Lang_en_US},
  };
  // pt_BR stands first in the skin's list and is the fallback: a build language the skin lacks
  // leads to it, and so does a stored language the site lacks, even though the site specifies
  // en_US.
  Build.supportSkins.at(static_cast<size_t>(Build.UseSkin)) = {{Lang_pt_BR, Lang_en_US, Lang_th_TH}};
  for (const auto& each : cases) {
    PreferenceData::SetUseLanguage(each.Stored);
    Build.UseLanguage = each.OfBuild;
    EXPECT_EQ(LanguageChoice::GetChooseLanguage(each.OfSite, each.Specified), each.Chosen) << each.Why;
  }
}

TEST_F(LanguageChoiceTest, TheDevicesLanguageCountsOnlyWhereTheSiteOffersIt) {
  Build.supportSkins.at(static_cast<size_t>(Build.UseSkin)) = {{Lang_en_US, Lang_BN_BD}};
  const QLocale former;
  QLocale::setDefault(QLocale("en_US"));
  // The main language is bn_BD in both rounds and the device speaks en_US. The device wins only in
  // the second, where the site offers en_US too.
  for (const auto& [offered, chosen] : {std::pair(R"({"bn_BD":"বাংলা"})", Lang_BN_BD),
                                        {R"({"bn_BD":"বাংলা","en_US":"English"})", Lang_en_US}}) {
    const auto site = LobbyGameListData::Instance().SiteData = Json::Read<PublicConfig>(
        QByteArray(R"({"currencySign":"৳","mainLanguage":"bn_BD","supportLanguages":)") + offered + '}');
    LanguageChoice::ApplySiteLanguages(*site);
    EXPECT_EQ(VersionSetup::Version.UseLanguage, chosen) << offered;
  }
  QLocale::setDefault(former);
}

TEST_F(LanguageChoiceTest, TheSitesLanguageReachesFontHeaderAndTexts) {
  LanguageChoice::ApplyStoredLanguage();
  // This text belongs to the language before the switch, so it must be gone afterwards, not linger
  // in English among Thai ones.
  MessageLibrary::Instance().AddLibrary("Downloaded", "in English");
  const auto site = LobbyGameListData::Instance().SiteData = Json::Read<PublicConfig>(
      QByteArray(R"({"mainLanguage": "th_TH", "supportLanguages": {"th_TH": "ไทย"}})"));
  LanguageChoice::ApplySiteLanguages(*site);

  EXPECT_EQ(VersionSetup::Version.UseFont, VersionInfo::FontStyle::NotoSerifThai);
  EXPECT_EQ(Globals::ApiSettings().DefaultHeaders.Value("Accept-Language"), "th_TH");
  EXPECT_EQ(MessageLibrary::GetTextString("Cancel"), "ยกเลิก");
  EXPECT_EQ(MessageLibrary::GetTextString("Downloaded"), "");
}

}  // namespace
