#pragma once

// When each entry popup is due, and how it opens.

#include "shell/entry/EntryRun.h"

namespace EntrySteps {

// Ends when the step's popup is gone, or with nothing to show.
Task<> Play(EntryRun& run, PlayEventType step);

// Claims and shows what a new player is still owed; defined beside the login's bonuses.
void GetGuestRegisterAndLoginBonusReward(EntryRun::Action afterAction);

// Whether the player is to be asked for the site's other language; defined beside the question.
bool IsLanguageDue();

}  // namespace EntrySteps
