#pragma once

#include "platform/Platform.h"

// The player's wallets as the balance path gives them; other replies carry the same record.
JsonValue Balances(Platform& platform, Account& account);
