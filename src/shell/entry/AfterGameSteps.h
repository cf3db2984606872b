#pragma once

// The entry steps for a player who comes out of a game with little left: the relief offer if it holds, else a
// prompt about his low balance. Either is followed by the tip about the daily loss cover.

#include "shell/entry/EntryRun.h"

namespace AfterGameSteps {

Task<> InsufficientBalance(EntryRun& run);
Task<> ReliefRecharge(EntryRun& run);

}  // namespace AfterGameSteps
