#pragma once

// One order of a withdrawal, with the values of the tap that asked for it. The player hears how it ended also
// when its page has been closed or his session has ended meanwhile.

#include "core/numbers/Decimal.h"
#include "engine/Task.h"
#include "services/wallet/PayFormModels.h"

struct WithdrawOrder {
  enum class Outcome { Placed, Refused, NotPlaced, Unknown };

  QString ChannelCode;
  QString Network;  // empty for a channel without networks
  Decimal Amount;
  AccountParameters Account;

  // The player has been told, unless somebody else plays by now.
  static Task<Outcome> Place(WithdrawOrder order);
};
