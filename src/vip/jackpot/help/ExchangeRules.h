#pragma once

#include "services/jackpot/JackpotExchangeModels.h"

// The rules of an exchange period in words: an example for each tier with a bonus, and the turnover that the
// site's audit model asks for.
QString ExchangeRules(const JackpotExchangeHelpData& help, const QString& currencyName);
