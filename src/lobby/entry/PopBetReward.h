#pragma once

// A notice that tells in passing what the last game and the latest pushes have earned. It takes no taps and
// goes by itself; with nothing to tell it is never seen.

#include "core/numbers/Decimal.h"
#include "ui/UIComponent.h"

class PopBetReward : public ClosableComponent {
 public:
  Part<TextItem> ContentText{this, "ContentText"};

  void SetData(Action callBack);

 private:
  Task<> Tell();
  // The bonus for the bets since the game began, less the part of which the player has been told.
  static Task<Decimal> ReSignCheckAsync();
  static QStringList TakeLines(const Decimal& betFeedback);

  Property<bool> isShown_{this, "shown"};
};
