/*
 * Turns the raw timestamps of remarks, players and system users into the site's time through
 * SiteTimeOf. Each call converts the current member anew, so nothing goes stale, and a timestamp
 * still at 0 is converted like any other.
 */
#include "services/account/PlayerModels.h"

#include "services/Timestamps.h"

SiteTime RemarkData::RemarkTime() const {
  return SiteTimeOf(RemarkTimestamp);
}

SiteTime PlayerInfoData::CreateTime() const {
  return SiteTimeOf(CreateTimestamp);
}
SiteTime PlayerInfoData::LastLoginTime() const {
  return SiteTimeOf(LastLoginTimestamp);
}
SiteTime PlayerInfoData::UpdateTime() const {
  return SiteTimeOf(UpdateTimestamp);
}
SiteTime PlayerInfoData::LastRechargeTime() const {
  return SiteTimeOf(LastRechargeTimestamp);
}
SiteTime PlayerInfoData::FirstRechargeTime() const {
  return SiteTimeOf(FirstRechargeTimestamp);
}

SiteTime SystemUserData::LoginTime() const {
  return SiteTimeOf(LoginTimestamp);
}
SiteTime SystemUserData::CreateTime() const {
  return SiteTimeOf(CreateTimestamp);
}
