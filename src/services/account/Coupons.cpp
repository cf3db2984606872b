#include "services/account/Coupons.h"

#include "core/api/ApiPaths.h"
#include "services/ServiceCall.h"
#include "services/Timestamps.h"

SiteTime CouponRecord::CreateTime() const {
  return SiteTimeOf(CreateTimeTimestamp);
}

SiteTime CouponRecord::ExpiredTime() const {
  return SiteTimeOf(ExpiredTimeTimestamp);
}

namespace AccountService {

Task<ApiReply<CouponRecordData>> GetCouponRecord(int pageNo, int pageSize) {
  return ServiceCall(ApiPaths::GetCouponRecord)
      .Query("pageNo", pageNo)
      .Query("pageSize", pageSize)
      .MayGiveNone()
      .Get<CouponRecordData>();
}

Task<ApiReply<bool>> UseCoupon(const QString& id, const QString& apiTypeId, const Decimal& amount,
                               const QString& status) {
  return ServiceCall(ApiPaths::UseCoupon)
      .Once()
      .MayGiveNone()
      .Post<bool>(UseCouponRequestData{id, apiTypeId, amount, status});
}

}  // namespace AccountService
