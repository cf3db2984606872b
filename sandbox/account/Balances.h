#pragma once

#include "platform/Platform.h"

// The record of the player's wallets, which the balance path and several other replies carry.
JsonValue Balances(Platform& platform, Account& account);
