#pragma once

// What a registration and a login bring: the prizes that a visitor won on the wheels, and the bonuses. None
// of this needs the popup, which is gone by the time most of it runs.

#include "engine/Task.h"

namespace WelcomeRewards {

// Before a registration: spins for a visitor without a prize, where the site says so. Fails without a reply.
Task<> LoginTaskRegisterWheelAutoSpinAsync();
// After the first login of a new account, or one with an outside identity, which may be new: redeems the
// prizes of both wheels. Never fails.
Task<> AfterRegisterLogin(bool isNew = true);
// After any other, and before a deposit earns the referral wheel's rate: redeems what he won as a visitor on
// that wheel, unless he has a better rate, and what had no answer before. Never fails.
Task<> AfterMemberLogin();

// Both claim and show what was granted. A claim that fails is only logged.
Task<> ShowLoginBonus();
// Of this player. afterAction runs when the last popup has closed, or none has opened.
Task<> ShowRegisterAndLoginBonus(QString username, std::function<void()> afterAction = {});
// What the player's logins haven't settled. afterAction runs as above.
Task<> GiveWhatIsDue(std::function<void()> afterAction);

// The amount that the register page holds out; empty when there is none.
Task<QString> PromisedBonus();

}  // namespace WelcomeRewards
