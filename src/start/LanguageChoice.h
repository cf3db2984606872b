#pragma once

// The language is chosen twice in a start: before any server is reached, and again when the site has said
// which languages it offers.

#include <QStringList>

#include "core/common/VersionInfo.h"

struct PublicConfig;

namespace LanguageChoice {

// The build's layout, language and skin become the current ones.
void LoadBuildConfigData();

// The player's stored choice, else the specified language, else the build's; if the skin or the site doesn't
// offer that one, the skin's first. Languages are codes such as "en_US"; an empty list restricts nothing.
VersionInfo::Languages GetChooseLanguage(const QStringList& languages, const QString& specifyLanguage);

// Both also set the font and the built-in texts.
void ApplyStoredLanguage();
void ApplySiteLanguages(PublicConfig& site);

}  // namespace LanguageChoice
