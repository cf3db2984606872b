#pragma once

// The wheel for new players. A guest spins it, and the prize is redeemed for the account that follows.

#include "core/api/ApiResult.h"
#include "engine/Task.h"
#include "services/activity/vip/VIPRewardType.h"
#include "services/rewards/ExtJsonDetailData.h"

enum class WheelType { EqualParts_12 };
template <>
inline constexpr auto EnumTexts<WheelType> = std::to_array<EnumText<WheelType>>({
    {WheelType::EqualParts_12, "00"},
});
template <>
inline constexpr WheelType EnumFallback<WheelType> = WheelType::EqualParts_12;

// One slice of the wheel.
struct RegisterWheelDetail {
  QString ItemId;
  VIPRewardType Currency{};
  Decimal PlatformAmount;
  Decimal WalletAmount;
  Decimal LiveAmount;

  static constexpr auto Fields() {
    return NumbersSkipNull(Field("itemId", &RegisterWheelDetail::ItemId),
                           Field("currency", &RegisterWheelDetail::Currency),
                           Field("platformAmount", &RegisterWheelDetail::PlatformAmount),
                           Field("walletAmount", &RegisterWheelDetail::WalletAmount),
                           Field("liveAmount", &RegisterWheelDetail::LiveAmount));
  }
};

struct RegisterWheelInfo {
  bool IsActive = false;
  QString Description;
  WheelType Type{};
  std::vector<RegisterWheelDetail> WheelDetail;
  bool IsGoblin = false;  // the registration spins by itself, unless a guest's prize is kept
  JsonValue _ExtJson;

  ExtJsonDetailData ExtJson() const { return ExtJsonDetailData(_ExtJson); }

  static constexpr auto Fields() {
    return NumbersSkipNull(Field("isActive", &RegisterWheelInfo::IsActive),
                           Field("description", &RegisterWheelInfo::Description),
                           Field("wheelType", &RegisterWheelInfo::Type, NullSkipped),
                           Field("registerWheelDetailResults", &RegisterWheelInfo::WheelDetail),
                           Field("isGoblin", &RegisterWheelInfo::IsGoblin),
                           Field("extJson", &RegisterWheelInfo::_ExtJson));
  }
};

struct RegisterWheelAwardData {
  QString PrizeKey;
  QString ItemId;  // the slice that was hit

  static constexpr auto Fields() {
    return std::tuple(Field("prizeKey", &RegisterWheelAwardData::PrizeKey),
                      Field("itemId", &RegisterWheelAwardData::ItemId));
  }
};

namespace ActivityService {

struct RegisterWheelRedeemRequest {
  QString prizeKey;

  static constexpr auto Fields() {
    return std::tuple(Field("prizeKey", &RegisterWheelRedeemRequest::prizeKey));
  }
};

Task<ApiReply<RegisterWheelAwardData>> RegisterWheelSpinAsync();
Task<ApiReply<bool>> RegisterWheelRedeemAsync(const QString& prizeKey);

}  // namespace ActivityService
