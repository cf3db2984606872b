/*
 * Models the new player's bonus and declares the request that claims it. RookieDetailVoData joins
 * the three sides: RookieConfig says what the offer asks for and pays, RookieCondition says what
 * the player has done so far, and the status says where the application stands. The claim takes no
 * arguments, so none of this data is passed back with it.
 */
#pragma once

// The one-time bonus of a new player: phone, withdrawal account, app and deposit.

#include "core/api/ApiResult.h"
#include "engine/Task.h"
#include "services/rewards/ActivityBonus.h"

// Available comes first and is therefore what a value-initialized status holds.
enum class PlayerApplicationStatus {
  Available,
  Applied,
  AlreadyRecharged,
  OfferReceived,
  DeviceNumberReceived
};
// The codes count from "01" while the enumerators count from 0: Applied has the value 1 but the
// text "02". Convert through this table and not by casting the number.
template <>
inline constexpr auto EnumTexts<PlayerApplicationStatus> = std::to_array<EnumText<PlayerApplicationStatus>>({
    {PlayerApplicationStatus::Available, "01"},
    {PlayerApplicationStatus::Applied, "02"},
    {PlayerApplicationStatus::AlreadyRecharged, "03"},
    {PlayerApplicationStatus::OfferReceived, "04"},
    {PlayerApplicationStatus::DeviceNumberReceived, "05"},
});

// With REGISTER the phone counts as verified.
enum class RegisterType { PHONE_VERIFIED, REGISTER };
template <>
inline constexpr auto EnumTexts<RegisterType> = std::to_array<EnumText<RegisterType>>({
    {RegisterType::PHONE_VERIFIED, "phone_verified"},
    {RegisterType::REGISTER, "register"},
});

// The member RegisterType hides the enum of the same name inside the struct, hence the leading ::
// in its declaration. It starts as PHONE_VERIFIED.
struct RookieConfig {
  Decimal BonusWallet;  // the bonus
  Decimal AccumulateRechargeAmount;
  Decimal WithdrawAudit;
  bool LimitedIp = false;
  bool LimitedDevice = false;
  ::RegisterType RegisterType{};
  // Not every server says which quests it asks for.
  bool BindWithdrawAccountActive = true;
  // Starts as true like the quest above, so a server that stays silent about it leaves the quest
  // in force.
  bool DownloadAppAndLoginActive = true;

  static constexpr auto Fields() {
    return NumbersSkipNull(Field("bonusWallet", &RookieConfig::BonusWallet),
                           Field("accumulateRechargeAmount", &RookieConfig::AccumulateRechargeAmount),
                           Field("withdrawAudit", &RookieConfig::WithdrawAudit),
                           Field("limitedIp", &RookieConfig::LimitedIp),
                           Field("limitedDevice", &RookieConfig::LimitedDevice),
                           Field("registerType", &RookieConfig::RegisterType),
                           Field("bindWithdrawAccountActive", &RookieConfig::BindWithdrawAccountActive),
                           Field("downloadAppAndLoginActive", &RookieConfig::DownloadAppAndLoginActive));
  }
};

// The player's progress, mostly as a flag for each step with a time beside it. The times are kept
// as strings exactly as they arrive, and nothing here checks that a flag and its time agree.
struct RookieCondition {
  bool HasPhoneVerified = false;
  QString PlayerPhoneNumber;
  bool HasWithdrawAccount = false;
  bool HasAppLogin = false;
  bool HasRecharged = false;
  // Read from the reply like the other flags; it is not computed from them here, so changing one
  // of them locally doesn't update it.
  bool IsConditionMet = false;
  QString FirstRechargeTime;
  QString HasWithdrawAccountTime;
  QString HasAppLoginTime;
  QString PhoneVerificationTime;
  bool CanReceiveOnPWA = false;
  ::RegisterType RegisterType{};
  // Both quest switches start as false here but as true in RookieConfig. When a reply leaves them
  // out, the two structs give different answers, so it matters which one a caller reads.
  bool BindWithdrawAccountActive = false;
  bool DownloadAppAndLoginActive = false;

  static constexpr auto Fields() {
    return NumbersSkipNull(Field("hasPhoneVerified", &RookieCondition::HasPhoneVerified),
                           Field("playerPhoneNumber", &RookieCondition::PlayerPhoneNumber),
                           Field("hasWithdrawAccount", &RookieCondition::HasWithdrawAccount),
                           Field("hasAppLogin", &RookieCondition::HasAppLogin),
                           Field("hasRecharged", &RookieCondition::HasRecharged),
                           Field("isConditionMet", &RookieCondition::IsConditionMet),
                           Field("firstRechargeTime", &RookieCondition::FirstRechargeTime),
                           Field("hasWithdrawAccountTime", &RookieCondition::HasWithdrawAccountTime),
                           Field("hasAppLoginTime", &RookieCondition::HasAppLoginTime),
                           Field("phoneVerificationTime", &RookieCondition::PhoneVerificationTime),
                           Field("canReceiveOnPWA", &RookieCondition::CanReceiveOnPWA),
                           Field("registerType", &RookieCondition::RegisterType, NullSkipped),
                           Field("bindWithdrawAccountActive", &RookieCondition::BindWithdrawAccountActive),
                           Field("downloadAppAndLoginActive", &RookieCondition::DownloadAppAndLoginActive));
  }
};

// Config and condition sit behind separate Refs, and their members share the names of their types,
// hence the leading :: in the declarations.
struct RookieDetailVoData {
  Ref<::RookieConfig> RookieConfig;
  // Starts as Available, so this value can also mean that the reply gave no status.
  PlayerApplicationStatus Status{};
  Ref<::RookieCondition> RookieCondition;

  static constexpr auto Fields() {
    return std::tuple(Field("rookieConfig", &RookieDetailVoData::RookieConfig),
                      Field("status", &RookieDetailVoData::Status, NullSkipped),
                      Field("rookieCondition", &RookieDetailVoData::RookieCondition));
  }
};

namespace ActivityService {

Task<ApiReply<ActivityReceiveRewardData>> GetRookieRewardAsync();

}  // namespace ActivityService
