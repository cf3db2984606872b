#pragma once

// A row of the day's ranking. One that the server marks as a robot says that it is no player.

#include "services/jackpot/JackpotRankModels.h"
#include "ui/UIComponent.h"
#include "ui/pictures/PictureSlot.h"

class JackpotRankSheetUnit : public UIComponent {
 public:
  Property<QString> RankText{this, "place"};
  Part<TextItem> IDText{this, "IDText"};
  Part<TextItem> ScoreText{this, "ScoreAmount"};
  Part<TextItem> RewardText{this, "RewardAmount"};
  Part<PictureSlot> PlayerIcon{this, "PlayerIcon"};

  // Shows the row, or hides it without data. A rounding mode of 0 cuts the prize's decimals, any other rounds
  // them.
  void SetData(const PlayerRank* rankData, int roundingMode = 1);

 private:
  Property<bool> isRobot_{this, "robot"};
};
