// On a rupee site in English or Hindi a player is offered the other of the two, once.

#include "core/common/EnumExtensions.h"
#include "data/LobbyGameListData.h"
#include "data/PlayerInformation.h"
#include "data/PreferenceData.h"
#include "shell/entry/EntrySteps.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/popups/DialogManager.h"
#include "ui/UIComponent.h"

namespace {

using Languages = VersionInfo::Languages;

// Gives None unless the player's data and the site's are loaded, the currency is the rupee and no
// choice of language is stored yet. The stored choice is what makes the offer a single one.
Languages LanguageToOffer() {
  const auto& site = LobbyGameListData::Instance().SiteData;
  if (!PlayerInformation::Instance().PlayerData() || !site || site->MainCurrencySign != u"₹" ||
      !PreferenceData::PlayerSelectsLanguage().isEmpty())
    return Languages::None;
  const bool isHindi = site->MainLanguage == u"hi_IN";
  const Languages other = isHindi ? Languages::Lang_en_US : Languages::Lang_hi_IN;
  // A site in a third language would get Hindi as the other one above, so the main language is
  // checked here again.
  const bool isOffered = (isHindi || site->MainLanguage == u"en_US") &&
                         site->SupportLanguages().Contains(EnumExtensions::GetEnumDescription(other));
  // On a hi_IN site the other language is English; a player who already uses English gets None.
  return isOffered && other != VersionSetup::Version.UseLanguage ? other : Languages::None;
}

}  // namespace

bool EntrySteps::IsLanguageDue() {
  return LanguageToOffer() != Languages::None;
}

void LobbyScene::OpenSwitchLanguage(Action callBack) {
  const Languages offered = LanguageToOffer();
  // The language is worked out again, since the offer may have lapsed while the popup waited for
  // its turn. The callback must still run, because the entry run waits for it.
  if (offered == Languages::None) return callBack ? callBack() : void();

  // Refusing stores the language in use as the player's choice, so LanguageToOffer gives None from
  // then on. A language that was stored earlier isn't overwritten.
  const auto remain = [inUse = VersionSetup::Version.UseLanguage, callBack] {
    if (PreferenceData::GetUseLanguage() == Languages::None) PreferenceData::SetUseLanguage(inUse);
    PreferenceData::SetPlayerSelectsLanguage(EnumExtensions::GetEnumDescription(inUse));
    if (callBack) callBack();
  };
  // Find can be dereferenced because LanguageToOffer has just found this language among the
  // supported ones.
  const QString name = *LobbyGameListData::Instance().SiteData->SupportLanguages().Find(
      EnumExtensions::GetEnumDescription(offered));
  UIGlobal::DialogManager().ShowLocalPopPrompt(
      {.Content = TextOf("FirstQuerySwitchLanguage", {{"Language", name}}),
       .ComfirmAction = [offered] { UIGlobal::ChangeUseLanguage(offered); },
       .CancelAction = remain,
       .ShowCancelBtn = true,
       .ComfirmBtnName = TextOf("FirstQueryLanguageSwitch", {{"Language", name}}),
       .CancelBtnName = TextOf("FirstQueryLanguageRemain")});
}
