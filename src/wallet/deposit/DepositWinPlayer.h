#pragma once

// A line in which the latest deposits or withdrawals take turns. Without any it takes no room.

#include "ui/UIComponent.h"

class DepositWinPlayer : public UIComponent {
 public:
  enum class WinPlayerType { deposit, withdraw };

  Task<> SetData(WinPlayerType winType);

 private:
  Property<QStringList> lines_{this, "lines"};
};
