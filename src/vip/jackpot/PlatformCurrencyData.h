#pragma once

// What the jackpot window hands to each of its panels: the player's money and coins, and its own reload.

#include <QString>
#include <functional>

#include "core/numbers/Decimal.h"
#include "engine/Task.h"

struct PlatformCurrencyData {
  QString MainCurrencyName;  // the money's sign
  Decimal MainCurrency;
  QString PlatformCurrencyName;  // what the site calls its coins
  Decimal PlatformCurrency;
  // Reloads the window. Never fails, and does nothing once the window is gone. isWait tells that an exchange
  // has just been made.
  std::function<Task<>(bool isWait)> UpdateAction;
};
