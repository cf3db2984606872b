/*
 * Derives resource names from the chosen layout and language, and the font from the language.
 */
#include "core/common/VersionInfo.h"

QString VersionInfo::UseLayoutAdressable() const {
  return QStringLiteral("Templates-") + EnumExtensions::GetEnumName(UseLayout);
}

QString VersionInfo::SystemTextAddressable() const {
  return QStringLiteral("SystemText_") + EnumExtensions::GetEnumDescription(UseLanguage) +
         QStringLiteral(".json");
}

// UseFont doesn't follow UseLanguage by itself, so this has to run after each change of language.
// Languages without a case of their own, None included, get Roboto.
void VersionInfo::SetUseFont() {
  switch (UseLanguage) {
    case Languages::Lang_th_TH:
      UseFont = FontStyle::NotoSerifThai;
      break;
    case Languages::Lang_hi_IN:
      UseFont = FontStyle::Siddhanta;
      break;
    case Languages::Lang_BN_BD:
      UseFont = FontStyle::Bengali;
      break;
    default:
      UseFont = FontStyle::Roboto;
  }
}
