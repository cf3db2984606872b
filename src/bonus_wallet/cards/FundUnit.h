#pragma once

// The bet points or the unlock coins that a player holds, and how many of them lapse when the site's day
// ends.

#include "core/numbers/Decimal.h"
#include "ui/UIComponent.h"
#include "ui/text/CountdownText.h"

class FundUnit : public UIComponent {
 public:
  Part<ButtonItem> Button{this, "FundButton"};
  Part<TextItem> AmountText{this, "FundAmount"};
  Part<CountdownText> ExpirationText{this, "ExpirationText"};

  // The last second of the site's day.
  static SiteTime LapseTime();

  void SetData(const Decimal& amount, const Decimal& expireToday, bool isAutomatic = false);
  void ShowAbsent();

 private:
  Property<bool> expires_{this, "expires"};
  Property<bool> isAutomatic_{this, "automatic"};
};
