#pragma once

#include "engine/Event.h"
#include "engine/Task.h"

// Once money has moved, what is kept of the player's profile and balances holds the old ones.
void DropKeptBalances();
// Drops them, and fetches the profile anew, of which every screen hears.
Task<> RefreshBalance();
// For the end of an offer's time. What the pages promise loads anew with the profile: soon, and once more a
// minute later, as the server's clock may be behind ours, or have told the time left in whole minutes.
void RefreshAfterOffer();

// The balances couldn't be read anew after something may have changed them.
Event<>& BalanceInDoubt();

// The player, or a visitor, has turned the referral wheel, whose rate his next deposit earns.
Event<>& ReferralRateChange();
