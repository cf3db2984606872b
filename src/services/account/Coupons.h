#pragma once

// Coupons that were won for a kind of game.

#include "core/api/ApiResult.h"
#include "engine/Clock.h"
#include "engine/Task.h"
#include "services/Paging.h"

enum class CouponRecordStatus { Available, Unavailable, AlreadyReceived, Expired };
template <>
inline constexpr auto EnumTexts<CouponRecordStatus> = std::to_array<EnumText<CouponRecordStatus>>({
    {CouponRecordStatus::Available, "AVAILABLE"},
    {CouponRecordStatus::Unavailable, "UNAVAILABLE"},
    {CouponRecordStatus::AlreadyReceived, "ALREADY_RECEIVED"},
    {CouponRecordStatus::Expired, "EXPIRED"},
});

struct CouponRecord {
  QString Id;
  QString ApiTypeId;
  QString ApiTypeName;
  Decimal Amount;
  int64_t CreateTimeTimestamp = 0;
  int64_t ExpiredTimeTimestamp = 0;
  CouponRecordStatus Status = CouponRecordStatus::Available;

  SiteTime CreateTime() const;
  SiteTime ExpiredTime() const;

  static constexpr auto Fields() {
    return NumbersSkipNull(Field("id", &CouponRecord::Id), Field("apiTypeId", &CouponRecord::ApiTypeId),
                           Field("apiTypeName", &CouponRecord::ApiTypeName),
                           Field("amount", &CouponRecord::Amount),
                           Field("createTime", &CouponRecord::CreateTimeTimestamp),
                           Field("expiredTime", &CouponRecord::ExpiredTimeTimestamp),
                           Field("status", &CouponRecord::Status, Fallback(CouponRecordStatus::Unavailable)));
  }
};

struct CouponRecordData {
  Ref<::Paging> Paging;
  std::vector<CouponRecord> CouponRecords;

  static constexpr auto Fields() {
    return std::tuple(Field("paging", &CouponRecordData::Paging),
                      Field("model", &CouponRecordData::CouponRecords));
  }
};

struct UseCouponRequestData {
  QString id;
  QString apiTypeId;
  Decimal amount;
  QString status;

  static constexpr auto Fields() {
    return std::tuple(
        Field("id", &UseCouponRequestData::id), Field("apiTypeId", &UseCouponRequestData::apiTypeId),
        Field("amount", &UseCouponRequestData::amount), Field("status", &UseCouponRequestData::status));
  }
};

namespace AccountService {

Task<ApiReply<CouponRecordData>> GetCouponRecord(int pageNo, int pageSize);
Task<ApiReply<bool>> UseCoupon(const QString& id, const QString& apiTypeId, const Decimal& amount,
                               const QString& status);

}  // namespace AccountService
