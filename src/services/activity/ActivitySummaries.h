#pragma once

// What the lobby knows of some activities without loading their details.

#include "core/json/Json.h"

struct RookieConfigInfo {
  bool IsActive = false;
  bool HasApplied = false;
  bool HasRecharged = false;
  bool HasPhoneVerified = false;
  bool HasLimitReached = false;
  bool IsConditionMet = false;
  Decimal Amount;
  QString ActivityId;

  static constexpr auto Fields() {
    return std::tuple(Field("isActive", &RookieConfigInfo::IsActive, NullSkipped),
                      Field("hasApplied", &RookieConfigInfo::HasApplied, NullSkipped),
                      Field("hasRecharged", &RookieConfigInfo::HasRecharged, NullSkipped),
                      Field("hasPhoneVerified", &RookieConfigInfo::HasPhoneVerified, NullSkipped),
                      Field("hasLimitReached", &RookieConfigInfo::HasLimitReached, NullSkipped),
                      Field("isConditionMet", &RookieConfigInfo::IsConditionMet, NullSkipped),
                      Field("amount", &RookieConfigInfo::Amount, NullSkipped),
                      Field("activityId", &RookieConfigInfo::ActivityId));
  }
};

// The player's activities, and what waits in each.
struct MyActivityBounds {
  QString VIPActivityId;
  Decimal VIPWallet;
  Decimal VIPJackpot;
  Decimal VIPLive;
  QString CommissionId;
  Decimal CommissionWallet;
  QString RecommendActivityId;
  Decimal RecommendExtBonus;
  QString VIPWheelId;
  Decimal NumberOfDraws;

  static constexpr auto Fields() {
    return std::tuple(Field("vipActivityId", &MyActivityBounds::VIPActivityId),
                      Field("vipWallet", &MyActivityBounds::VIPWallet, NullSkipped),
                      Field("vipJackpot", &MyActivityBounds::VIPJackpot, NullSkipped),
                      Field("vipLive", &MyActivityBounds::VIPLive, NullSkipped),
                      Field("commissionId", &MyActivityBounds::CommissionId),
                      Field("commissionWallet", &MyActivityBounds::CommissionWallet, NullSkipped),
                      Field("recommendActivityId", &MyActivityBounds::RecommendActivityId),
                      Field("recommendExtBonus", &MyActivityBounds::RecommendExtBonus, NullSkipped),
                      Field("vipWheelId", &MyActivityBounds::VIPWheelId),
                      Field("numberOfDraws", &MyActivityBounds::NumberOfDraws, NullSkipped));
  }
};

struct RegisterBonus {
  bool IsActive = false;
  Decimal Amount;

  static constexpr auto Fields() {
    return std::tuple(Field("isActive", &RegisterBonus::IsActive, NullSkipped),
                      Field("amount", &RegisterBonus::Amount, NullSkipped));
  }
};
