#pragma once

// The button of a quick amount on a game's own page, where the chosen one isn't marked. Nothing in the client
// places it.

#include "wallet/deposit/ChooseDepositMoneyItem.h"

class GamePageDepositMoneyItem : public ChooseDepositMoneyItem {
 public:
  void SetSelected(bool /*isSelected*/) override {}
};
