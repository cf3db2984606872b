#pragma once

// A bonus card with made-up figures, for the help and the guide. Nothing on it can be tapped.

#include "bonus_wallet/cards/CardFace.h"

class ExampleCard : public UIComponent {
 public:
  static constexpr int kCoinsHeld = 50;

  Part<CardFace> Face{this, "Face"};
  Part<TextItem> RecommendCoinBtnText{this, "RecommendCoinBtnText"};
  Part<TextItem> EffectiveEndTimeText{this, "EffectiveEndTimeText"};

  void SetData(const TurnoverGoal& goal, AuditBonusSendWay way = AuditBonusSendWay::Freeze);
};
