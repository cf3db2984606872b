#pragma once

// Coupons for a kind of game, won at wheels or with a redeem code. Using one pays its amount under an audit.

#include "platform/Platform.h"

struct GameCoupon {
  QString Id;
  QString ApiTypeId;
  QString ApiTypeName;
  Decimal Amount;
  qint64 CreatedAt = 0;
  bool IsUsed = false;

  qint64 ExpiresAt() const { return CreatedAt + 7 * PlatformTime::kDay; }
  bool IsUsable() const { return !IsUsed && ExpiresAt() > PlatformTime::Now(); }
};

// Gives the player a coupon for slot games.
const GameCoupon& GiveCoupon(Account& account, const Decimal& amount);
