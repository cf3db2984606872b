#pragma once

// The language is chosen twice in a start: before any server is reached, and again when the site has said
// which languages it offers.

#include <QStringList>

#include "core/common/VersionInfo.h"

struct PublicConfig;

namespace LanguageChoice {

// Makes the build's layout, language and skin the current ones.
void LoadBuildConfigData();

// The player's stored choice, else the specified language, else the build's; if the skin or the site doesn't
// offer that one, the skin's first. Languages are codes such as "en_US"; an empty list restricts nothing.
VersionInfo::Languages GetChooseLanguage(const QStringList& languages, const QString& specifyLanguage);

// Both make the chosen language the current one, with its font and its built-in texts.
void ApplyStoredLanguage();
void ApplySiteLanguages(PublicConfig& site);

}  // namespace LanguageChoice
