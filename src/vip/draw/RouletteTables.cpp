/*
 * Works out which medal's prize table to show, for the player or for a tier of the wheel. An empty
 * result means that there is no table to show.
 */
#include "vip/draw/RouletteTables.h"

namespace RouletteTables {

// Without a grade of his own, the player gets the first table. A grade that has no table gives an
// empty text, not the first one.
QString CurrentMedal(const RoulettePrizeData& prizes) {
  if (prizes.CurrentMedalGrade.isEmpty())
    return prizes.DicPrizeDatas.empty() ? QString() : prizes.DicPrizeDatas.front().first;
  return prizes.DicPrizeDatas.Contains(prizes.CurrentMedalGrade) ? prizes.CurrentMedalGrade : QString();
}

QString MedalOnTier(const RoulettePrizeData& prizes, RouletteType tier) {
  // The player's own medal goes first if it plays on this tier.
  if (const QString own = CurrentMedal(prizes); !own.isEmpty() && TierOf(prizes, own) == tier) return own;
  const auto tiers = prizes.VIPRouletteDatas();
  if (const auto index = static_cast<size_t>(tier); index < tiers.size()) {
    const QStringList medals = tiers[index].VIPMedalList();
    // Otherwise the tier's last medal stands for it. If that one has no table the result is empty,
    // and the search below isn't tried.
    return !medals.isEmpty() && prizes.DicPrizeDatas.Contains(medals.last()) ? medals.last() : QString();
  }
  // Reached only for a tier beyond the server's list: the last table that falls on the tier is
  // taken.
  QString last;
  for (const auto& [medal, table] : prizes.DicPrizeDatas) {
    if (TierOf(prizes, medal) == tier) last = medal;
  }
  return last;
}

// A site with more than three tiers plays the further ones on the diamond wheel.
RouletteType TierOf(const RoulettePrizeData& prizes, const QString& medal) {
  return std::min(static_cast<RouletteType>(prizes.GetRouletteType(medal)), RouletteType::Diamond);
}

}  // namespace RouletteTables
