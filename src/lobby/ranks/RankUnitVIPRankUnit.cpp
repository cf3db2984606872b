/*
 * Writes one player's data into the parts of a VIP ranking row.
 */
#include "lobby/ranks/RankUnitVIPRankUnit.h"

#include "data/LobbyGameListData.h"

namespace {

constexpr int kLastNumberedPlace = 50;

}  // namespace

REGISTER_COMPONENT(RankUnitVIPRankUnit);

void RankUnitVIPRankUnit::Show(const VIPRankUnitData& player) {
  // Place 50 is shown as "50", and 51 and beyond as "50+".
  RankText.Set(player.Rank > kLastNumberedPlace ? QString::number(kLastNumberedPlace) + '+'
                                                : QString::number(player.Rank));
  PlayerIcon->Load(player.ProfileIcon,
                   {.PrefersWebp = LobbyGameListData::Instance().MainCurrency() == u"INR"});
  PlayerNameText->SetText(player.NickName);
  VIPLevelText->SetText(player.VipId);
  // The widening to qint64 matters for the smallest int, whose absolute value doesn't fit an int.
  // The sign dropped here is kept in change_.
  ChangeNumberText->SetText(player.RankChange == 0 ? QStringLiteral("-")
                                                   : QString::number(std::abs(qint64{player.RankChange})));
  change_.Set(player.RankChange);
}
