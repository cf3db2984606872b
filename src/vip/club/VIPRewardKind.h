#pragma once

// How a kind of VIP reward is named, pictured and counted.

#include "services/activity/vip/VIPRewardType.h"
#include "services/rewards/ActivityBonus.h"

struct VIPRewardKind {
  static VIPRewardKind Of(VIPRewardType type);
  // A site without a jackpot has no name for them.
  static QString CoinName();

  QString Caption() const;
  // Coins and diamonds are named by the caption.
  QString AmountText(const Decimal& amount) const;

  const char* CaptionKey;
  const char* Art;
  RouletteBonusItemType BonusItemType;
};
