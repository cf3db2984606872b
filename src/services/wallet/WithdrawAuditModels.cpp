#include "services/wallet/WithdrawAuditModels.h"

#include "data/LobbyGameListData.h"

SiteTime UnauditedData::CreateTime() const {
  return LobbyGameListData::Instance().ChangeTimeZoneToDateTime(CreateTimestamp);
}
