#pragma once

#include "engine/Task.h"

// Whether the site offers automatic allocation. Without an answer it doesn't, and the player is told nothing.
Task<bool> OffersAutoAllocation();
