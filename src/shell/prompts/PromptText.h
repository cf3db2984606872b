#pragma once

#include "localization/MessageLibrary.h"

// A built-in text for a prompt, in that language or the player's. The site's own wording is taken if the
// loaded texts are of that language.
inline QString PromptText(const char* key, VersionInfo::Languages language = VersionInfo::Languages::None) {
  if (language == VersionInfo::Languages::None) language = VersionSetup::Version.UseLanguage;
  return language == MessageLibrary::Localizer().Locale()
             ? MessageLibrary::GetTextString(key)
             : MessageLibrary::Instance().GetDefaultLibraryString(
                   key, EnumExtensions::GetEnumDescription(language));
}
