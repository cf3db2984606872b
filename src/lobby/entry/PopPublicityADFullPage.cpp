/*
 * Leads the player through the advertisements that are due. SetData asks AdvertisementRules which
 * those are and shows the first; from then on CurrentIndex says which one the taps refer to. Both
 * ways out of a poster call MarkCurrent before they move on, so the mark lands on the
 * advertisement that was on the screen.
 */
#include "lobby/entry/PopPublicityADFullPage.h"

#include "core/common/EnumExtensions.h"
#include "shell/entry/AdvertisementRules.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/popups/DialogManager.h"
#include "shell/routing/JumpSpecifiedPage.h"

REGISTER_COMPONENT(PopPublicityADFullPage);

void DialogManager::ShowPopPublicityADFullPage(const Ref<PlayerPopUpConfigData>& configData,
                                               const std::vector<PlayerPopUpUnitData>& popADUnitDatas,
                                               Action closeAction) {
  Show<PopPublicityADFullPage>(PopPublicityADFullPageAssetsName, std::move(closeAction), configData,
                               popADUnitDatas);
}

void PopPublicityADFullPage::SetData(const Ref<PlayerPopUpConfigData>& configData,
                                     const std::vector<PlayerPopUpUnitData>& popADUnitDatas,
                                     Action closeAction) {
  // Bound first, because the popup may close two lines further on.
  BindClose(std::move(closeAction));
  ShowDatas = AdvertisementRules::Due(configData, popADUnitDatas);
  if (ShowDatas.empty()) return Close();
  IsOnceADay = configData->PopUpType == PopUpTypeEnum::OnceADay;
  // Once a day the advertisement is hidden after showing anyway, so the toggle would have nothing
  // to decide.
  AdNotShowToggle->setVisible(!IsOnceADay && configData->AllowNoMoreReminders);
  pageCount_.Set(static_cast<int>(ShowDatas.size()));
  ShowPlayerPopUpUnitData(0);
}

void PopPublicityADFullPage::ShowPlayerPopUpUnitData(int index) {
  CurrentIndex.Set(index);
  const I18NAdUnitData texts = AdvertisementRules::TextsOf(ShowDatas[index]);
  ShowPoster(texts.Cover, texts.Name);
}

void PopPublicityADFullPage::ClickCloseBtn() {
  MarkCurrent();
  // With three posters the index goes 0, 1, 2; after the last one, 3 < 3 fails and the popup
  // closes.
  const int next = CurrentIndex.Get() + 1;
  next < pageCount_.Get() ? ShowPlayerPopUpUnitData(next) : Close();
}

void PopPublicityADFullPage::ClickAdImage() {
  MarkCurrent();
  FollowLink(ShowDatas[CurrentIndex.Get()]);
  Close();
}

void PopPublicityADFullPage::FollowLink(const PlayerPopUpUnitData& ad) {
  if (ad.LinkType == LinkType::CustomLink)
    return JumpSpecifiedPage::LinkToPage(
        {.LinkType = ad.LinkType, .LinkOpenWay = ad.LinkOpenWay, .Link = ad.Link});
  // Other kinds of link lead nowhere, but the tap still marks the advertisement and closes the
  // popup.
  if (ad.LinkType != LinkType::InnerLink) return;
  LobbyScene& lobby = *LobbyScene::Instance();
  switch (ad.LinkTarget) {
    case LinkTarget2::Deposit:
      return lobby.OpenDepositWnd();
    case LinkTarget2::Activity:
      return OpenActivity(ad.LinkTargetType, ad.LinkTargetId);
    case LinkTarget2::Jackpot:
      lobby.ClearWnd();
      return lobby.OpenJackpotWnd();
    case LinkTarget2::FAQ:
      return lobby.OpenQNAWnd();
    default:
      // An unknown target is only logged; ClickAdImage closes the popup all the same.
      Console::Warning("ShowPlayerPopUpUnitData 找不到 LinkTarget2 : " +
                       EnumExtensions::GetEnumName(ad.LinkTarget));
  }
}

void PopPublicityADFullPage::MarkCurrent() const {
  // HideToday is called in either case and gets false if the advertisement may come again today.
  AdvertisementRules::HideToday(ShowDatas[CurrentIndex.Get()].Id, IsOnceADay || IsToggleOn());
}
