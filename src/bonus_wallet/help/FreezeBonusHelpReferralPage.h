#pragma once

// The help page that tells how friends earn the player unlock coins, with the site's rates by the amount that
// they deposit.

#include "bonus_wallet/help/ExampleCard.h"
#include "bonus_wallet/help/FreezeBonusRewardRateUnit.h"
#include "ui/lists/UnitGroup.h"

class FreezeBonusHelpReferralPage : public UIComponent {
 public:
  Part<ExampleCard> Example{this, "Example"};
  Part<TextItem> ProportionText{this, "ProportionText"};
  Part<ButtonItem> InviteBtn{this, "InviteBtn"};
  Part<ButtonItem> BonusBtn{this, "BonusBtn"};
  UnitGroup<FreezeBonusRewardRateUnit> ProportionUnits{this, "RateTemplate"};

  void SetData(Action inviteAction, Action bonusAction);

 private:
  Task<> ShowRates(QString activityId);

  // True when the rates go by all of a friend's deposits together.
  Property<bool> isTotal_{this, "isTotal"};
  Property<bool> isLoading_{this, "loading"};
};
