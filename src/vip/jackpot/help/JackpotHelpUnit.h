#pragma once

// A row of the jackpot's help: what bets in a category of games earn.

#include "core/numbers/Decimal.h"
#include "ui/UIComponent.h"

class JackpotHelpUnit : public UIComponent {
 public:
  Part<TextItem> GameTypeText{this, "GameTypeText"};
  Part<TextItem> ValidBetText{this, "ValidBetText"};
  Part<TextItem> FeedbackText{this, "FeedbackText"};

  void SetData(const QString& name, const Decimal& betcount, const Decimal& bond);
};
