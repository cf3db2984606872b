#include "services/account/BonusAudits.h"

#include "core/api/ApiPaths.h"
#include "services/ServiceCall.h"
#include "services/Timestamps.h"

namespace {

constexpr int kAuditsPerPage = 20;

}  // namespace

SiteTime BonusDetailData::AuditValidityTime() const {
  return SiteTimeOrMinimum(AuditValidityTimeTimestamp);
}

namespace AccountService {

Task<ApiReply<BonusDetail>> GetBonusDetailProgress(int page, const QString& type) {
  ServiceCall call(ApiPaths::GetBonusDetailProgress);
  if (!type.isEmpty()) call.Query("activityBonusType", type);
  return call.Query("pageNo", page).Query("pageSize", kAuditsPerPage).MayGiveNone().Get<BonusDetail>();
}

Task<ApiReply<BonusDetail>> GetBonusDetailComplete(int page) {
  return ServiceCall(ApiPaths::GetBonusDetailComplete)
      .Query("pageNo", page)
      .Query("pageSize", kAuditsPerPage)
      .MayGiveNone()
      .Get<BonusDetail>();
}

Task<ApiReply<BonusDetailTypeDict>> GetBonusDetailType() {
  return ServiceCall(ApiPaths::GetBonusDetailType).MayGiveNone().Get<BonusDetailTypeDict>();
}

Task<ApiReply<bool>> SetFirstAudit(const QString& id) {
  return ServiceCall(ApiPaths::With(ApiPaths::SetFirstAudit, id)).Once().MayGiveNone().Get<bool>();
}

Task<ApiReply<Decimal>> GetFreezeBonus() {
  return ServiceCall(ApiPaths::GetFreezeBonus).MayGiveNone().Get<Decimal>();
}

}  // namespace AccountService
