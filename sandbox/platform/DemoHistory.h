#pragma once

class Platform;

// Makes the demonstration account with three weeks of deposits, games, bonuses and withdrawals, and the
// friends whom it has referred. They are the same on every start, counted back from today.
void WriteDemoHistory(Platform& platform);
