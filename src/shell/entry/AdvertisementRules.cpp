/*
 * Narrows lists of advertisements by login, language, the player's wish for today and what he has
 * already had. Due and Candidates work on their own copy of the list and return what is left of
 * it. HideToday and IsHiddenToday must build their key through the same MarkOf, or a hidden
 * advertisement would come back.
 */
#include "shell/entry/AdvertisementRules.h"

#include "core/common/EnumExtensions.h"
#include "core/common/VersionInfo.h"
#include "data/PlayerInformation.h"
#include "data/PreferenceData.h"
#include "services/activity/ActivityList.h"

namespace AdvertisementRules {
namespace {

// An id comes from the server, and must not name another preference.
QString MarkOf(const QString& id) {
  // The id "a/b" gives "PopAdvertise_a%2Fb".
  return "PopAdvertise_" + QString::fromLatin1(QUrl::toPercentEncoding(id));
}

}  // namespace

bool IsHiddenToday(const QString& id) {
  return !PreferenceData::IsShowPopAdvertiseByToDay(MarkOf(id));
}

void HideToday(const QString& id, bool isHidden) {
  PreferenceData::IsShowPopAdvertiseByToDay(MarkOf(id), true, isHidden);
}

I18NAdUnitData TextsOf(const PlayerPopUpUnitData& ad) {
  const I18NAdUnitData* const texts =
      ad.I18NData.GetDataByLang(EnumExtensions::GetEnumDescription(VersionSetup::Version.UseLanguage), {});
  // A language without texts gives empty ones, which makes Due drop the advertisement.
  return texts ? *texts : I18NAdUnitData();
}

std::vector<PlayerPopUpUnitData> Due(const Ref<PlayerPopUpConfigData>& config,
                                     std::vector<PlayerPopUpUnitData> ads) {
  // This is the one timing that shuts the player out, so every other value lets the advertisements
  // through.
  const auto forOthers = PlayerInformation::Instance().IsLogin() ? PopUpDisplayTimingEnum::ShowWhenNotLoggedIn
                                                                 : PopUpDisplayTimingEnum::ShowWhenLoggedIn;
  if (!config || config->DisplayTiming == forOthers) return {};
  std::erase_if(ads, [](const PlayerPopUpUnitData& ad) {
    const I18NAdUnitData texts = TextsOf(ad);
    return IsHiddenToday(ad.Id) || (texts.Cover.isEmpty() && texts.Name.isEmpty());
  });
  return ads;
}

std::vector<PopADUnitData> Candidates(std::vector<PopADUnitData> ads,
                                      const Ref<UserActivityStatusData>& status) {
  if (!status) return ads;
  // For a player with neither benefit, wheel and VIP go before the first deposit: from a list with
  // Wheel and Day_First_Recharge only Wheel is left. If the list has neither of the two, the rules
  // below decide.
  if (!status->IsFromRegisterWheel && !status->HasReceiveVipBonus) {
    std::vector<PopADUnitData> forNewcomers;
    std::ranges::copy_if(ads, std::back_inserter(forNewcomers), [](const PopADUnitData& ad) {
      return ad.ActivityType == ActivityType::Wheel || ad.ActivityType == ActivityType::VIP;
    });
    if (!forNewcomers.empty()) return forNewcomers;
  }
  const auto firstDeposit =
      std::ranges::find(ads, ActivityType::Day_First_Recharge, &PopADUnitData::ActivityType);
  // Only the first match is returned, and only until the player has made a deposit.
  if (firstDeposit != ads.end() && !status->HasRecharge) return {*firstDeposit};
  return ads;
}

}  // namespace AdvertisementRules
