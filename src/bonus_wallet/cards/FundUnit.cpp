/*
 * Shows a balance and, while a part of it is about to lapse, counts down to the end of the site's
 * day.
 */
#include "bonus_wallet/cards/FundUnit.h"

#include "data/Balance.h"
#include "data/LobbyGameListData.h"
#include "ui/text/Money.h"

REGISTER_COMPONENT(FundUnit);

SiteTime FundUnit::LapseTime() {
  using namespace std::chrono;
  // At 14:30, floor gives 00:00 of the same day; a day more and a second less make 23:59:59.
  return SiteTime(floor<days>(LobbyGameListData::Instance().SiteNow()) + days(1) - 1s);
}

void FundUnit::SetData(const Decimal& amount, const Decimal& expireToday, bool isAutomatic) {
  using namespace std::chrono;
  AmountText->SetText(Money::Figure(amount));
  isAutomatic_.Set(isAutomatic);
  expires_.Set(expireToday > 0);
  // Ends a countdown that an earlier balance may have started.
  if (expireToday <= 0) return ExpirationText->Stop();
  ExpirationText->Format = [number = Money::Figure(expireToday)](seconds left) {
    return TextOf("FreezeBonusTopUnitExpirationText",
                  {{"ExpireNumber", number}, {"ExpireTime", CountDown::Format(left)}});
  };
  ExpirationText->Start(LapseTime(), RefreshAfterOffer);
}

void FundUnit::ShowAbsent() {
  // Goes first, as it writes a 0 that the dash then replaces.
  SetData(0, 0);
  AmountText->SetText("–");
}
