#pragma once

// What a player earns by friends, beside the commission. All but the chests is paid at once.

#include "platform/Platform.h"

struct InvitationBonus {
  // "recommend_register", "recommend_recharge", "recommend_bet", "recommend_ext" or "recommend_wheel"
  QString Type;
  QString FriendName;
  Decimal Amount;
  qint64 Time;
};

namespace Invitations {

// The newest first.
std::vector<InvitationBonus> Bonuses(Platform& platform, Account& player, Period period = {});
// When the friend had deposited and bet enough to count for the chests; 0 until then.
qint64 ValidSince(const Account& invited);
int64_t ValidFriends(Platform& platform, const Account& player, Period period = {});
// Pays the referrer's share of a bonus that a friend has won on the referral wheel.
void ShareWheelBonus(Platform& platform, const Account& winner, const Decimal& bonus);

}  // namespace Invitations
