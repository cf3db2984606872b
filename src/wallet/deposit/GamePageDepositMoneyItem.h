#pragma once

// A quick amount for a game's own page, which doesn't show what is chosen. Nothing in the client places it.

#include "wallet/deposit/ChooseDepositMoneyItem.h"

class GamePageDepositMoneyItem : public ChooseDepositMoneyItem {
 public:
  void SetSelected(bool /*isSelected*/) override {}
};
