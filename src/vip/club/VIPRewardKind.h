#pragma once

// How a kind of VIP reward is named, pictured and counted.

#include "services/activity/vip/VIPRewardType.h"
#include "services/rewards/ActivityBonus.h"

struct VIPRewardKind {
  static VIPRewardKind Of(VIPRewardType type);
  // What the site calls its coins. A site without a jackpot has no name for them, and gets a general word.
  static QString CoinName();

  QString Caption() const;
  // The amount, with the currency's sign if it is money. Coins and diamonds are named by the caption.
  QString AmountText(const Decimal& amount) const;

  const char* CaptionKey;
  const char* Art;
  RouletteBonusItemType BonusItemType;
};
