/*
 * Loads the terms of the registration voucher through the activities' store and puts its worth
 * into words.
 */
#include "lobby/register_wheel/RegisterVoucher.h"

#include "data/activity/ActivityData.h"
#include "engine/Attempt.h"
#include "ui/text/Money.h"

namespace RegisterVoucher {

Task<Ref<CashVoucherConfigData>> FetchConfig() {
  co_await Attempt("the cash voucher for registering",
                   [&] { return ActivityData::Instance().GetCashVoucherConfig(); });
  co_return ActivityData::Instance().CashVoucherConfigData;
}

// A rate is a fraction: 0.1 times 100 gives "10 %". A rate or amount of zero or less, or another
// kind of voucher, gives the empty text.
QString WorthOf(const CashVoucherConfigData& config) {
  if (config.GiveAwayType == GiveAwayType::RATE && config.RegisterRate > 0)
    return Money::Figure(config.RegisterRate * 100) + " %";
  if (config.GiveAwayType == GiveAwayType::FIXED && config.RegisterAmount > 0)
    return Money::Text(config.RegisterAmount);
  return {};
}

}  // namespace RegisterVoucher
