#pragma once

// The picture of one reward line: the server's, else the client's own for that kind of reward.

#include "services/rewards/ActivityBonus.h"
#include "ui/UIComponent.h"
#include "ui/pictures/PictureSlot.h"

class RewardIcon : public UIComponent {
 public:
  Part<PictureSlot> Picture{this, "Picture"};

  void Show(const ActivityBonusData& line);

 private:
  Property<QString> art_{this, "art"};
};
