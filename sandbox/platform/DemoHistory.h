#pragma once

class Platform;

// The demonstration account with three weeks of deposits, games, bonuses and withdrawals, and the friends
// whom it has referred. The same on every start, counted back from today.
void WriteDemoHistory(Platform& platform);
