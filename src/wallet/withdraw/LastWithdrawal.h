#pragma once

// Whose withdrawal was accepted or stood under review: once the server names none under review, he is led to
// his transactions, also on a page that he opens later.

#include <optional>

#include "core/common/Singleton.h"
#include "services/PlayerSession.h"

struct LastWithdrawal : Singleton<LastWithdrawal> {
  std::optional<PlayerSession::Owner> OrderedBy;
};
