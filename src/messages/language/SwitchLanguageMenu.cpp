/*
 * Opens the language drop-down at a given position and fills it with the site's languages that the
 * program knows. Choosing one closes the menu first and then changes the language, unless it is in
 * use already.
 */
#include "messages/language/SwitchLanguageMenu.h"

#include "core/common/EnumExtensions.h"
#include "data/LobbyGameListData.h"
#include "shell/popups/DialogManager.h"

REGISTER_COMPONENT(SwitchLanguageMenu);

void DialogManager::ShowSwitchLanguageMenu(RectAlignment type, QPointF relativePos, Action closeAction) {
  Show<SwitchLanguageMenu>(SwitchLanguageMenuAssetsName, std::move(closeAction), type, relativePos);
}

void SwitchLanguageMenu::SetData(RectAlignment type, QPointF relativePos, Action closeAction) {
  using Languages = VersionInfo::Languages;
  // Bound before anything else, since the menu may close within this method.
  BindClose(std::move(closeAction));
  corner_.Set(relativePos);
  isRightCorner_.Set(type == RectAlignment::TopRight);

  const auto& site = LobbyGameListData::Instance().SiteData;
  if (!site) return Close();
  for (const auto& [code, name] : site->SupportLanguages()) {
    const auto language = EnumExtensions::GetValueByDescription<Languages>(code, Languages::None);
    // A code that matches no language of the enum yields None. Such an entry is left out, as is
    // one without a name, so the menu can end up empty though the site lists languages.
    if (language == Languages::None || name.isEmpty()) continue;
    Units.Add().SetData(name, code, language == VersionSetup::Version.UseLanguage,
                        [this, language](LanguageUnit&) {
                          // Close destroys this action, and with it what it has captured.
                          const Languages chosen = language;
                          Close();
                          if (chosen != VersionSetup::Version.UseLanguage)
                            UIGlobal::ChangeUseLanguage(chosen);
                        });
  }
  if (Units.empty()) Close();
}
