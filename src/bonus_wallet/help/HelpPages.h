#pragma once

// The two help pages of the bonus wallet, one in view at a time. The help popup and the guide show them.

#include "bonus_wallet/help/FreezeBonusHelpBetPage.h"
#include "bonus_wallet/help/FreezeBonusHelpReferralPage.h"

class HelpPages : public UIComponent {
 public:
  Part<FreezeBonusHelpBetPage> HelpBetPage{this, "HelpBetPage"};
  Part<FreezeBonusHelpReferralPage> HelpReferralPage{this, "HelpReferralPage"};

  // The action runs when the player has left for the agent centre.
  void SetData(bool isRecommendCoinRedeem, Action leaveAction);

 private:
  void TurnTo(bool isReferral);
  Task<> CheckShowAuto();

  Property<bool> showsReferral_{this, "showsReferral"};
  Property<bool> offersAllocation_{this, "offersAllocation"};
};
