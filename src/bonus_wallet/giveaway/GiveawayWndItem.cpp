/*
 * Shows one granted bonus and hands its record to the window's claim action on a tap.
 */
#include "bonus_wallet/giveaway/GiveawayWndItem.h"

#include "ui/text/Money.h"

REGISTER_COMPONENT(GiveawayWndItem);

void GiveawayWndItem::OnCreate() {
  OnTap(ReceiveButton, [this] {
    // A copy, because claiming reloads the list and may refill this cell while the action still
    // uses the record.
    const Giveaway shown = Shown();
    shown.ClickAction(shown.Data);
  });
}

void GiveawayWndItem::Show(const Giveaway& shown) {
  Object()->SetSubject(shown.Data.RecordId);
  const auto result = shown.Data.BonusResultData();
  Title->SetText(shown.Data.ActivityName);
  CoversLoss.Set(shown.Data.BonusType.startsWith("profit_loss"));
  // Without result data both texts are emptied, or a reused cell would keep those of its former
  // record.
  BetMoney->SetText(result ? Money::Text(result->Effective) : QString());
  RebateProportion->SetText(result ? Money::Figure(result->Point) + '%' : QString());
  GiveBackBonus->SetText(Money::Text(shown.Data.Amount));
}
