// On a rupee site in English or Hindi a player is offered the other of the two, once.

#include "core/common/EnumExtensions.h"
#include "data/LobbyGameListData.h"
#include "data/PlayerInformation.h"
#include "data/PreferenceData.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/popups/DialogManager.h"
#include "ui/UIComponent.h"

namespace {

using Languages = VersionInfo::Languages;

// Gives None without player data or site data, on a site with another currency sign, and once an
// answer is stored.
Languages LanguageToOffer() {
  const auto& site = LobbyGameListData::Instance().SiteData;
  if (!PlayerInformation::Instance().PlayerData() || !site || site->MainCurrencySign != u"₹" ||
      !PreferenceData::PlayerSelectsLanguage().isEmpty())
    return Languages::None;
  // The site's main language decides, not the one in use: a site with en_US as its main language
  // offers Hindi, if it supports hi_IN.
  if (site->MainLanguage == u"en_US" && site->SupportLanguages().Contains("hi_IN"))
    return Languages::Lang_hi_IN;
  if (site->MainLanguage == u"hi_IN" && site->SupportLanguages().Contains("en_US"))
    return Languages::Lang_en_US;
  return Languages::None;
}

}  // namespace

void LobbyScene::OpenSwitchLanguage(Action callBack) {
  const Languages offered = LanguageToOffer();
  const Languages inUse = VersionSetup::Version.UseLanguage;
  // A player who already uses the offered language isn't asked, and the callback runs at once.
  if (offered == Languages::None || offered == inUse) return callBack ? callBack() : void();

  const auto remain = [inUse, callBack] {
    // A language that was stored before is kept. Only a missing one is filled with the language in
    // use.
    if (PreferenceData::GetUseLanguage() == Languages::None) PreferenceData::SetUseLanguage(inUse);
    // This is the answer that LanguageToOffer looks for, so the question doesn't come again.
    PreferenceData::SetPlayerSelectsLanguage(EnumExtensions::GetEnumDescription(inUse));
    if (callBack) callBack();
  };
  UIGlobal::DialogManager().ShowLocalPopPrompt(
      {.Content = TextOf("FirstQuerySwitchLanguage"),
       .ComfirmAction = [offered] { UIGlobal::ChangeUseLanguage(offered); },
       .CancelAction = remain,
       .ShowCancelBtn = true,
       .ComfirmBtnName = TextOf("FirstQueryLanguageSwitch"),
       .CancelBtnName = TextOf("FirstQueryLanguageRemain")});
}
