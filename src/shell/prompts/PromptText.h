#pragma once

#include "localization/MessageLibrary.h"

// A text that is built in, for a prompt in that language or the player's: as the site has it, unless its
// texts are still those of the language before.
inline QString PromptText(const char* key, VersionInfo::Languages language = VersionInfo::Languages::None) {
  if (language == VersionInfo::Languages::None) language = VersionSetup::Version.UseLanguage;
  return language == MessageLibrary::Localizer().Locale()
             ? MessageLibrary::GetTextString(key)
             : MessageLibrary::Instance().GetDefaultLibraryString(
                   key, EnumExtensions::GetEnumDescription(language));
}
