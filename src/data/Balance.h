#pragma once

#include "engine/Event.h"
#include "engine/Task.h"
#include "services/account/PlayerModels.h"

// For so long after a write the server's replies may still hold the figures from before it.
inline constexpr int kBookingMilliseconds = 3000;

// Drops the cached replies with the player's profile and balances. Call it once money has moved.
void DropKeptBalances();
// The balance that the player sees as his money. Null when it couldn't be read.
Task<Ref<AvailableBalanceResult>> ReadBalance();
// Drops the cached balances and fetches the profile anew, of which every screen is told. Calls
// LookForLateFigures, too.
Task<> RefreshBalance();
// Fetches the profile and the red dots once more in a few seconds, because what the server tells right after
// a write may still be the old figures. Pages load anew with the profile.
void LookForLateFigures();
// Fetches the red dots anew. Defined in ActivityDataFetching.cpp.
void RefreshReddots();
// Call it when an offer's time ends. It fetches the profile, with which the pages load anew, soon and once
// more a minute later: the server's clock may be behind ours, or have told the time left in whole minutes.
void RefreshAfterOffer();

// Raised when the balances may have changed but couldn't be read anew.
Event<>& BalanceInDoubt();

// Raised when the referral wheel may have given the player, or a visitor, another bonus rate for his next
// deposit.
Event<>& ReferralRateChange();
