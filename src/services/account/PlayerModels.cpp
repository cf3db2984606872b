#include "services/account/PlayerModels.h"

#include "data/LobbyGameListData.h"

namespace {

SiteTime ToSiteTime(int64_t timestamp) {
  return LobbyGameListData::Instance().ChangeTimeZoneToDateTime(timestamp);
}

}  // namespace

SiteTime RemarkData::RemarkTime() const {
  return ToSiteTime(RemarkTimestamp);
}

SiteTime PlayerInfoData::CreateTime() const {
  return ToSiteTime(CreateTimestamp);
}
SiteTime PlayerInfoData::LastLoginTime() const {
  return ToSiteTime(LastLoginTimestamp);
}
SiteTime PlayerInfoData::UpdateTime() const {
  return ToSiteTime(UpdateTimestamp);
}
SiteTime PlayerInfoData::LastRechargeTime() const {
  return ToSiteTime(LastRechargeTimestamp);
}
SiteTime PlayerInfoData::FirstRechargeTime() const {
  return ToSiteTime(FirstRechargeTimestamp);
}

SiteTime SystemUserData::LoginTime() const {
  return ToSiteTime(LoginTimestamp);
}
SiteTime SystemUserData::CreateTime() const {
  return ToSiteTime(CreateTimestamp);
}
