/*
 * Fills one row of the ranking from a PlayerRank, or switches the row off for null. The pointer
 * isn't kept, so the data need only last through the call.
 */
#include "vip/jackpot/ranking/JackpotRankSheetUnit.h"

#include "data/LobbyGameListData.h"
#include "ui/text/Money.h"

REGISTER_COMPONENT(JackpotRankSheetUnit);

void JackpotRankSheetUnit::SetData(const PlayerRank* rankData, int roundingMode) {
  Object()->SetActive(rankData != nullptr);
  // Clears the picture as well, so that the row doesn't keep the former player's.
  if (!rankData) return PlayerIcon->Clear();
  const LobbyGameListData& site = LobbyGameListData::Instance();
  RankText.Set(rankData->Rank);
  IDText->SetText(rankData->Nickname);
  ScoreText->SetText(Money::Figure(rankData->BetAmount));
  RewardText->SetText(Money::Signed(site.FormatNumberWithUnit(rankData->PrizeRankAmount, 2, roundingMode)));
  isRobot_.Set(rankData->IsRobot);
  // A robot's row passes an empty string, so a ProfileIcon that the server sent for it isn't used.
  PlayerIcon->Load(rankData->IsRobot ? QString() : rankData->ProfileIcon,
                   {.PrefersWebp = site.MainCurrency() == u"INR"});
}
