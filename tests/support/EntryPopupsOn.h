#pragma once

#include "shell/entry/PopupProcess.h"

// Tests meet a lobby without entry popups, except while one of these lives.
struct EntryPopupsOn {
  EntryPopupsOn() { PopupProcess::PlaysSteps = true; }
  ~EntryPopupsOn() { PopupProcess::PlaysSteps = false; }
};
