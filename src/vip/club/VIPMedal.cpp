/*
 * Finds a level by its medal id and derives the medal's place, name and picture from it. An id
 * that isn't listed gives place -1, and then neither a name nor a picture is taken from the
 * levels.
 */
#include "vip/club/VIPMedal.h"

#include "vip/club/VIPClubRules.h"

REGISTER_COMPONENT(VIPMedal);

int PlaceOfMedal(const VIPLevels& levels, const QString& medalId) {
  const auto level = std::ranges::find(levels, medalId, &VIPInfoData::Id);
  return level == levels.end() ? -1 : static_cast<int>(level - levels.begin());
}

QString NameOfMedal(const VIPLevels& levels, const QString& medalId) {
  const int place = PlaceOfMedal(levels, medalId);
  return VIPClubRules::TextOfServerKey(medalId, place >= 0 ? levels[place].Name : QString());
}

void VIPMedal::Show(const VIPLevels& levels, const QString& medalId, std::optional<QString> iconUrl) {
  const int place = PlaceOfMedal(levels, medalId);
  place_.Set(place);
  // A given address wins even if it is empty: that clears the picture and doesn't fall back to the
  // level's own.
  const QString url = iconUrl.value_or(place >= 0 ? levels[place].Icon : QString());
  if (url.isEmpty()) return VIPIcon->Clear();
  if (url != VIPIcon->Url()) VIPIcon->Load(url);
}
