/*
 * Works out a voucher's expiry and bonus from its fields alone, without looking at its use status.
 */
#include "services/wallet/CashVoucherData.h"

#include "services/Timestamps.h"

SiteTime CashVoucherData::ExpireTime() const {
  if (ExpireTimestamp == 0) return SiteTime::max();
  return SiteTimeOf(ExpireTimestamp);
}

Decimal CashVoucherData::BonusOn(const Decimal& deposit) const {
  return GiveAwayType == ::GiveAwayType::RATE ? deposit * CashVoucherRate : CashVoucherAmount;
}
