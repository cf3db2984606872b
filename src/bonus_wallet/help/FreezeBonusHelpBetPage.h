#pragma once

// The help page that tells how bets unlock a bonus, with the site's rates by kind of game.

#include "bonus_wallet/help/ExampleCard.h"
#include "ui/lists/UnitGroup.h"
#include "wallet/costs/PopupCostDetailsHelpUnit.h"

class FreezeBonusHelpBetPage : public UIComponent {
 public:
  Part<ExampleCard> Example{this, "Example"};
  Part<TextItem> HelpSubText{this, "HelpSubText"};
  Part<TextItem> ProportionText{this, "ProportionText"};
  Part<ButtonItem> ReferralBtn{this, "ReferralBtn"};
  UnitGroup<PopupCostDetailsHelpUnit> ProportionUnits{this, "RateTemplate"};

  void SetData(bool isRecommendCoinRedeem, Action referralAction);

 private:
  Task<> ShowRates();

  Property<bool> hasCoins_{this, "hasCoins"};
  Property<bool> isLoading_{this, "loading"};
};
