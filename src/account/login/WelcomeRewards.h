#pragma once

// Gives a player what a registration and a login bring: the prizes that he won on the wheels as a visitor,
// and the bonuses. None of this needs the login popup, which is gone by the time most of it runs.

#include "engine/Task.h"

namespace WelcomeRewards {

// Spins the register wheel for a visitor who has no prize yet, where the site says so. Call it before a
// registration. It waits only a while for the reply.
Task<> LoginTaskRegisterWheelAutoSpinAsync();
// Redeems the prizes of both wheels. Call it after the first login of a new account, and after every login
// with an outside identity, whose account may be new. Never fails.
Task<> AfterRegisterLogin(bool isNew = true);
// Redeems the referral wheel's prize that the player won as a visitor, unless he has a better rate, and any
// prize whose redeeming had no answer. Call it after any other login, and before a deposit, which earns that
// rate. Never fails.
Task<> AfterMemberLogin();

// Claims the login bonus and shows it. A claim that fails is only logged.
Task<> ShowLoginBonus();
// Does the same with the register bonus of that player and the login bonus. afterAction runs when the last
// popup has closed, or none has opened.
Task<> ShowRegisterAndLoginBonus(QString username, std::function<void()> afterAction = {});
// Gives the player the prizes and bonuses that are still due from his logins. afterAction runs as above.
Task<> GiveWhatIsDue(std::function<void()> afterAction);

// The bonus that the register page promises, as a text; empty when there is none.
Task<QString> PromisedBonus();

}  // namespace WelcomeRewards
