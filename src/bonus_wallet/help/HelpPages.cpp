/*
 * Joins the two help pages through one flag, showsReferral_, which the button on either page turns
 * over by way of TurnTo.
 */
#include "bonus_wallet/help/HelpPages.h"

#include "bonus_wallet/InviteFriend.h"
#include "bonus_wallet/help/AllocationOffer.h"
#include "engine/scene/ScrollViewItem.h"

REGISTER_COMPONENT(HelpPages);

void HelpPages::SetData(bool isRecommendCoinRedeem, Action leaveAction) {
  HelpBetPage->SetData(isRecommendCoinRedeem, [this] { TurnTo(true); });
  // Started before the early return below, so that the offer is looked up on every site.
  Run(CheckShowAuto());
  // On a site without unlock coins no button leads to the page about them.
  if (!isRecommendCoinRedeem) return;
  // Holds a copy of leaveAction, as the tap comes after SetData has returned. If the invitation
  // doesn't open, the help stays.
  const auto invite = [leaveAction] {
    if (InviteFriend()) leaveAction();
  };
  HelpReferralPage->SetData(invite, [this] { TurnTo(false); });
}

void HelpPages::TurnTo(bool isReferral) {
  showsReferral_.Set(isReferral);
  // Back to the top, since the other page would otherwise open at the old scroll position. Without
  // a scroll view around it there is nothing to move.
  if (ScrollViewItem* const view = ScrollViewItem::Around(Object())) view->ScrollTo({});
}

Task<> HelpPages::CheckShowAuto() {
  const bool isOffered = co_await OffersAutoAllocation();
  offersAllocation_.Set(isOffered);
}
