#pragma once

// The bonuses that a player gets for inviting friends, beside the commission. All but the chests are paid at
// once.

#include "platform/Platform.h"

struct InvitationBonus {
  // "recommend_register", "recommend_recharge", "recommend_bet", "recommend_ext" or "recommend_wheel"
  QString Type;
  QString FriendName;
  Decimal Amount;
  qint64 Time;
};

namespace Invitations {

// The player's bonuses, newest first.
std::vector<InvitationBonus> Bonuses(Platform& platform, Account& player, Period period = {});
// The time at which the friend had deposited and bet enough to count for the chests, or 0.
qint64 ValidSince(const Account& invited);
int64_t ValidFriends(Platform& platform, const Account& player, Period period = {});
// Pays the referrer's share of a bonus that a friend has won on the referral wheel.
void ShareWheelBonus(Platform& platform, const Account& winner, const Decimal& bonus);

}  // namespace Invitations
