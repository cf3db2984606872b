#include "lobby/register_wheel/RegisterVoucher.h"

#include "data/activity/ActivityData.h"
#include "engine/Guard.h"
#include "ui/text/Money.h"

namespace RegisterVoucher {

Task<Ref<CashVoucherConfigData>> FetchConfig() {
  try {
    co_await ActivityData::Instance().GetCashVoucherConfig();
  } catch (...) {
    LogError("the cash voucher for registering", std::current_exception());
  }
  co_return ActivityData::Instance().CashVoucherConfigData;
}

QString WorthOf(const CashVoucherConfigData& config) {
  if (config.GiveAwayType == GiveAwayType::RATE && config.RegisterRate > 0)
    return Money::Figure(config.RegisterRate * 100) + " %";
  if (config.GiveAwayType == GiveAwayType::FIXED && config.RegisterAmount > 0)
    return Money::Text(config.RegisterAmount);
  return {};
}

}  // namespace RegisterVoucher
