#pragma once

// A player of the VIP ranking: place, level, and how far he has moved.

#include "engine/scene/Property.h"
#include "engine/scene/TextItem.h"
#include "services/game/RankService.h"
#include "ui/lists/ScrollerCellViewEX.h"
#include "ui/pictures/PictureSlot.h"

class RankUnitVIPRankUnit : public RecordCell<VIPRankUnitData> {
 public:
  Property<QString> RankText{this, "place"};
  Part<PictureSlot> PlayerIcon{this, "PlayerIconImage"};
  Part<TextItem> PlayerNameText{this, "PlayerNameText"};
  Part<TextItem> VIPLevelText{this, "VIPLevelText"};
  Part<TextItem> ChangeNumberText{this, "ChangeNumberText"};

  void Show(const VIPRankUnitData& player) override;

 private:
  Property<int> change_{this, "change"};
};
