#include "services/wallet/CashVoucherData.h"

#include "data/LobbyGameListData.h"

SiteTime CashVoucherData::ExpireTime() const {
  if (ExpireTimestamp == 0) return SiteTime::max();
  return LobbyGameListData::Instance().ChangeTimeZoneToDateTime(ExpireTimestamp);
}

Decimal CashVoucherData::BonusOn(const Decimal& deposit) const {
  return GiveAwayType == ::GiveAwayType::RATE ? deposit * CashVoucherRate : CashVoucherAmount;
}
