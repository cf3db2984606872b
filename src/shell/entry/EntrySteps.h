#pragma once

// When each entry popup is due, and how it opens.

#include "shell/entry/EntryRun.h"

namespace EntrySteps {

// Plays the step. Ends when its popup is gone, or at once when there is nothing to show.
Task<> Play(EntryRun& run, PlayEventType step);

// Claims and shows what a new player is still owed. Defined in account/login/WelcomeRewards.cpp.
void GetGuestRegisterAndLoginBonusReward(EntryRun::Action afterAction);

// Whether the player is to be offered the site's other language. Defined in LanguageOffer.cpp.
bool IsLanguageDue();

}  // namespace EntrySteps
