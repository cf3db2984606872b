#pragma once

// WithdrawOrder is one order, with the values of the tap that asked for it. The player hears how it ended
// even if its page has been closed or his session has ended meanwhile.

#include "core/numbers/Decimal.h"
#include "engine/Task.h"
#include "services/wallet/PayFormModels.h"

struct WithdrawOrder {
  enum class Outcome { Placed, Refused, NotPlaced, Unknown };

  QString ChannelCode;
  QString Network;  // empty for a channel without networks
  Decimal Amount;
  AccountParameters Account;

  // Sends the order. By the end the player has been told the outcome, unless somebody else plays by then.
  static Task<Outcome> Place(WithdrawOrder order);
};
