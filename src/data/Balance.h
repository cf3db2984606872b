#pragma once

#include "engine/Event.h"
#include "engine/Task.h"
#include "services/account/PlayerModels.h"

// So long a write may take to be in all that the server tells.
inline constexpr int kBookingMilliseconds = 3000;

// Once money has moved, what is kept of the player's profile and balances holds the old ones.
void DropKeptBalances();
// What the player sees as his money. Null when it couldn't be had.
Task<Ref<AvailableBalanceResult>> ReadBalance();
// Drops what is kept, and fetches the profile anew, of which every screen hears. Looks for late figures, too.
Task<> RefreshBalance();
// Some servers' figures come later than the news of them, and read right after a write they may be the old
// ones: some seconds from now the profile is fetched once more, and all that shows loads anew with it.
void LookForLateFigures();
// For the end of an offer's time. What the pages promise loads anew with the profile: soon, and once more a
// minute later, as the server's clock may be behind ours, or have told the time left in whole minutes.
void RefreshAfterOffer();

// The balances couldn't be read anew after something may have changed them.
Event<>& BalanceInDoubt();

// The player, or a visitor, has turned the referral wheel, whose rate his next deposit earns.
Event<>& ReferralRateChange();
