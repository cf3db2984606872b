/*
 * Picks one advertisement at random from those that suit the player and shows its poster. SetData
 * binds the close action, then ConditionsGetADData filters the list, asks for the player's status
 * and stores its choice in ShowADUnitData. The tap and the close button both read that choice,
 * which is empty while nothing has been chosen.
 */
#include "lobby/entry/PopADFullPage.h"

#include <QRandomGenerator>

#include "core/assets/FilePathMgr.h"
#include "data/PlayerInformation.h"
#include "data/activity/ActivityData.h"
#include "shell/entry/AdvertisementRules.h"
#include "shell/popups/DialogManager.h"

REGISTER_COMPONENT(PopADFullPage);

void DialogManager::ShowPopADFullPage(const std::vector<PopADUnitData>& popADUnitDatas, Action closeAction) {
  Show<PopADFullPage>(PopADFullPageAssetsName, std::move(closeAction), popADUnitDatas);
}

void PopADFullPage::SetData(const std::vector<PopADUnitData>& popADUnitDatas, Action closeAction) {
  BindClose(std::move(closeAction));
  // No advertisement is chosen here, so a tap on this general poster only closes the popup.
  if (popADUnitDatas.empty()) return ShowPoster(FilePathMgr::GetADFullImagePath(), {});
  Forget("choosing an advertisement", ConditionsGetADData(popADUnitDatas));
}

Task<> PopADFullPage::ConditionsGetADData(std::vector<PopADUnitData> ads) {
  std::erase_if(ads,
                [](const PopADUnitData& ad) { return AdvertisementRules::IsHiddenToday(ad.ActivityId); });
  if (ads.empty()) co_return Close();
  Ref<UserActivityStatusData> status;
  try {
    status = co_await ActivityData::Instance().UserActivityStatusAsync();
  } catch (...) {
    // A failed request isn't fatal: the status stays null and the choice goes on without it.
    LogError("the player's status for an advertisement", std::current_exception());
  }
  ads = AdvertisementRules::Candidates(std::move(ads), status);
  // Needs at least one candidate, as bounded(n) gives 0 to n - 1: for three, index 0, 1 or 2.
  ShowADUnitData = ads[QRandomGenerator::global()->bounded(static_cast<int>(ads.size()))];
  AdNotShowToggle->setVisible(PlayerInformation::Instance().IsLogin());
  ShowPoster(ShowADUnitData->ActivityPopImage, ShowADUnitData->ActivityName);
}

void PopADFullPage::ClickAdImage() {
  if (ShowADUnitData) OpenActivity(ShowADUnitData->ActivityType, ShowADUnitData->ActivityId);
  // Closing this way also stores the state of the toggle after a tap on the poster.
  ClickCloseBtn();
}

void PopADFullPage::ClickCloseBtn() {
  if (ShowADUnitData) AdvertisementRules::HideToday(ShowADUnitData->ActivityId, IsToggleOn());
  Close();
}
