/*
 * Holds plain data and makes no requests. ActivityInfoData takes these structs in as nested parts,
 * and their Fields tell the JSON reader which name fills which member. Flags start as false until
 * a field sets them.
 */
#pragma once

// What the lobby knows of some activities without loading their details.

#include "core/json/Json.h"

// The flags are independent members. Nothing here works out IsConditionMet from the others, so it
// has to be read as sent.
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
    return NumbersSkipNull(
        Field("isActive", &RookieConfigInfo::IsActive), Field("hasApplied", &RookieConfigInfo::HasApplied),
        Field("hasRecharged", &RookieConfigInfo::HasRecharged),
        Field("hasPhoneVerified", &RookieConfigInfo::HasPhoneVerified),
        Field("hasLimitReached", &RookieConfigInfo::HasLimitReached),
        Field("isConditionMet", &RookieConfigInfo::IsConditionMet),
        Field("amount", &RookieConfigInfo::Amount), Field("activityId", &RookieConfigInfo::ActivityId));
  }
};

// The player's activities, and what waits in each.
struct MyActivityBounds {
  // Ids and amounts lie side by side in one flat object, so only the names tell which amount goes
  // with which id.
  QString VIPActivityId;
  Decimal VIPWallet;
  Decimal VIPJackpot;
  Decimal VIPLive;
  QString CommissionId;
  Decimal CommissionWallet;
  QString RecommendActivityId;
  Decimal RecommendExtBonus;
  QString VIPWheelId;
  // A Decimal like the amounts, so code that wants a whole number has to convert it.
  Decimal NumberOfDraws;

  static constexpr auto Fields() {
    return NumbersSkipNull(
        Field("vipActivityId", &MyActivityBounds::VIPActivityId),
        Field("vipWallet", &MyActivityBounds::VIPWallet), Field("vipJackpot", &MyActivityBounds::VIPJackpot),
        Field("vipLive", &MyActivityBounds::VIPLive), Field("commissionId", &MyActivityBounds::CommissionId),
        Field("commissionWallet", &MyActivityBounds::CommissionWallet),
        Field("recommendActivityId", &MyActivityBounds::RecommendActivityId),
        Field("recommendExtBonus", &MyActivityBounds::RecommendExtBonus),
        Field("vipWheelId", &MyActivityBounds::VIPWheelId),
        Field("numberOfDraws", &MyActivityBounds::NumberOfDraws));
  }
};

struct RegisterBonus {
  bool IsActive = false;
  Decimal Amount;

  static constexpr auto Fields() {
    // With only a flag and an amount, one AllSkipNull covers this struct. The two above also have
    // text and use NumbersSkipNull.
    return AllSkipNull(Field("isActive", &RegisterBonus::IsActive), Field("amount", &RegisterBonus::Amount));
  }
};
