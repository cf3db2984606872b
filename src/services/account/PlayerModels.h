/*
 * Describes the JSON of players, their balances and wallets, and system users as plain structs,
 * each with a Fields list that pairs a JSON key with the member it fills. Enum members go through
 * the text tables near the top, and nested structs bring their own Fields, so
 * SystemAccountIndexData reaches through its user down to the user's authorities. Times stay raw
 * integers, and the functions beside them convert on call. A member that is left out of its Fields
 * list keeps its default, so a new member has to be added in both places.
 */
#pragma once

// The player: profile, balances and wallets.

#include <QString>
#include <vector>

#include "core/common/Ref.h"
#include "core/json/Json.h"
#include "engine/Clock.h"

// RemarkData value-initialises its Type, which gives the first enumerator. Common has to stay
// first to remain the default.
enum class RemarkType {
  Common,
  RemarkType,
};
// Pairs the enumerators with their JSON texts. A new enumerator needs its own line here;
// std::to_array takes the size from the list.
template <>
inline constexpr auto EnumTexts<RemarkType> = std::to_array<EnumText<RemarkType>>({
    {RemarkType::Common, "common"},
    {RemarkType::RemarkType, "remark_type"},
});

// RecommendWallet starts with BonusType{}, which is the first enumerator. Reordering these would
// change that default and part it from the fallback below.
enum class BonusType {
  MULTIPLE,
  RATE,
};
template <>
inline constexpr auto EnumTexts<BonusType> = std::to_array<EnumText<BonusType>>({
    {BonusType::MULTIPLE, "multiple"},
    {BonusType::RATE, "rate"},
});
// The fallback equals the value that a fresh RecommendWallet holds, so a text outside the table
// and a wallet without a bonus type both end as MULTIPLE.
template <>
inline constexpr BonusType EnumFallback<BonusType> = BonusType::MULTIPLE;

// Fields that end in Timestamp hold UTC milliseconds; the functions beside them give the site's time.

struct RiskTypeData {
  QString ID;
  QString RiskMarkId;
  QString RiskMarkName;

  static constexpr auto Fields() {
    return std::tuple(Field("id", &RiskTypeData::ID), Field("riskMarkId", &RiskTypeData::RiskMarkId),
                      Field("riskMarkName", &RiskTypeData::RiskMarkName));
  }
};

// Ids are kept as text, so they are compared as text: "7" and "07" are different remarks.
struct RemarkData {
  QString ID;
  int64_t RemarkTimestamp = 0;
  QString RemarkTitle;
  RemarkType Type{};
  QString RemarkContent;
  QString Model;
  QString EntityUserId;
  QString OperatorId;
  QString EntityId;

  // Nothing in the client calls it.
  SiteTime RemarkTime() const;

  // The time is the one field here with NullSkipped, so a null leaves RemarkTimestamp at 0. Its
  // key is remarkTime, without the suffix that the member has.
  static constexpr auto Fields() {
    return std::tuple(Field("id", &RemarkData::ID),
                      Field("remarkTime", &RemarkData::RemarkTimestamp, NullSkipped),
                      Field("remarkTitle", &RemarkData::RemarkTitle), Field("remarkType", &RemarkData::Type),
                      Field("remarkContent", &RemarkData::RemarkContent), Field("model", &RemarkData::Model),
                      Field("entityUserId", &RemarkData::EntityUserId),
                      Field("operatorId", &RemarkData::OperatorId), Field("entityId", &RemarkData::EntityId));
  }
};

// One flat record that is filled from a single JSON object. Counts come in two kinds:
// RechargeCount and WithdrawCount are Decimal, while RecommendCount is text and must be converted
// before any arithmetic.
struct PlayerInfoData {
  QString Id;
  QString Uid;
  QString PhoneCode;
  QString Username;
  QString Nickname;
  QString RankId;
  QString RankName;
  QString RealName;
  // In milliseconds, so two values that are 86,400,000 apart lie one day apart. 0 is the default
  // and stays when the reply gives no time, so test for it before showing the converted time.
  int64_t CreateTimestamp = 0;
  QString CreateChannel;
  QString RegisterIp;
  QString RegisterSite;
  Decimal TotalAssets;
  Decimal WalletBalance;
  Decimal PlatformWalletBalance;
  Decimal FreezeBalance;
  Decimal PlatformCoinBalance;
  QString Status;
  QString Tags;
  QString VipId;
  QString VipName;
  QString VipModalName;
  Decimal RechargeCount;
  Decimal RechargeTotal;
  Decimal WithdrawCount;
  Decimal WithdrawTotal;
  Decimal DisparateSums;
  QString RegistCode;
  // Read from the key riskDataTypes, which does not follow the member's name. The list is empty
  // until the reply fills it.
  std::vector<RiskTypeData> RiskDatas;
  QString LoginIp;
  int64_t LastLoginTimestamp = 0;
  // A single text under the key remark. The list RemarkDatas is read from remarks, one letter
  // longer, so take care not to swap the two.
  QString Remark;
  QString UpdateUser;
  int64_t UpdateTimestamp = 0;
  std::vector<RemarkData> RemarkDatas;
  QString DefaultCurrency;
  QString LoginIpRegion;
  QString RegisterIpRegion;
  QString RecommendUserId;
  QString RecommendUsername;
  QString RecommendCount;
  QString AdChannel;
  // CanWithdrawAmount, MaxBalance and OverAmount also exist in AvailableBalanceResult. They are
  // separate copies, and nothing here keeps the two structs in step.
  Decimal CanWithdrawAmount;
  int64_t LastRechargeTimestamp = 0;
  int64_t FirstRechargeTimestamp = 0;
  Decimal FirstRechargeAmount;
  QString Phone = QStringLiteral("");
  // The flags start as false, so a flag that the reply leaves out can't be told from one that it
  // gives as false.
  bool IsValidPhone = false;
  bool IsValidMail = false;
  QString Email = QStringLiteral("");
  Decimal MaxBalance;
  Decimal OverAmount;
  Decimal LiveWalletBalance;
  QString ProfileIcon;
  bool IsReadMap = false;
  bool IsPromptedAudit = false;
  QString AdPromoCode;
  QString AdTrackingType;
  QString AdTrackingId;
  Decimal RecommendWalletAmount;
  bool IsShowResetIcon = false;
  bool IsShowResetPopup = false;
  bool IsGuestPlayer = false;
  bool IsFromGuest = false;

  // The time functions share their names with the JSON keys, while the members that hold the data
  // end in Timestamp. Fields has to point at the members, since a function can't be filled.
  SiteTime CreateTime() const;
  // Nothing in the client calls LastLoginTime and LastRechargeTime.
  SiteTime LastLoginTime() const;
  SiteTime UpdateTime() const;
  SiteTime LastRechargeTime() const;
  SiteTime FirstRechargeTime() const;

  // The first key is "Id" with a capital letter, whereas RemarkData and SystemUserData use "id".
  // The key belongs to the server's format, so don't change it to match the others.
  static constexpr auto Fields() {
    return NumbersSkipNull(
        Field("Id", &PlayerInfoData::Id), Field("uid", &PlayerInfoData::Uid),
        Field("phoneCode", &PlayerInfoData::PhoneCode), Field("username", &PlayerInfoData::Username),
        Field("nickname", &PlayerInfoData::Nickname), Field("rankId", &PlayerInfoData::RankId),
        Field("rankName", &PlayerInfoData::RankName), Field("realName", &PlayerInfoData::RealName),
        Field("createTime", &PlayerInfoData::CreateTimestamp),
        Field("createChannel", &PlayerInfoData::CreateChannel),
        Field("registerIp", &PlayerInfoData::RegisterIp),
        Field("registerSite", &PlayerInfoData::RegisterSite),
        Field("totalAssets", &PlayerInfoData::TotalAssets),
        Field("walletBalance", &PlayerInfoData::WalletBalance),
        Field("platformWalletBalance", &PlayerInfoData::PlatformWalletBalance),
        Field("freezeBalance", &PlayerInfoData::FreezeBalance),
        Field("platformCoinBalance", &PlayerInfoData::PlatformCoinBalance),
        Field("status", &PlayerInfoData::Status), Field("tags", &PlayerInfoData::Tags),
        Field("vipId", &PlayerInfoData::VipId), Field("vipName", &PlayerInfoData::VipName),
        Field("vipModalName", &PlayerInfoData::VipModalName),
        Field("rechargeCount", &PlayerInfoData::RechargeCount),
        Field("rechargeTotal", &PlayerInfoData::RechargeTotal),
        Field("withdrawCount", &PlayerInfoData::WithdrawCount),
        Field("withdrawTotal", &PlayerInfoData::WithdrawTotal),
        Field("disparateSums", &PlayerInfoData::DisparateSums),
        Field("registCode", &PlayerInfoData::RegistCode), Field("riskDataTypes", &PlayerInfoData::RiskDatas),
        Field("loginIp", &PlayerInfoData::LoginIp),
        Field("lastLoginTime", &PlayerInfoData::LastLoginTimestamp), Field("remark", &PlayerInfoData::Remark),
        Field("updateUser", &PlayerInfoData::UpdateUser),
        Field("updateTime", &PlayerInfoData::UpdateTimestamp), Field("remarks", &PlayerInfoData::RemarkDatas),
        Field("defaultCurrency", &PlayerInfoData::DefaultCurrency),
        Field("loginIpRegion", &PlayerInfoData::LoginIpRegion),
        Field("registerIpRegion", &PlayerInfoData::RegisterIpRegion),
        Field("recommendUserId", &PlayerInfoData::RecommendUserId),
        Field("recommendUsername", &PlayerInfoData::RecommendUsername),
        Field("recommendCount", &PlayerInfoData::RecommendCount),
        Field("adChannel", &PlayerInfoData::AdChannel),
        Field("canWithdrawAmount", &PlayerInfoData::CanWithdrawAmount),
        Field("lastRechargeTime", &PlayerInfoData::LastRechargeTimestamp),
        Field("firstRechargeTime", &PlayerInfoData::FirstRechargeTimestamp),
        Field("firstRechargeAmount", &PlayerInfoData::FirstRechargeAmount),
        Field("phone", &PlayerInfoData::Phone), Field("isValidPhone", &PlayerInfoData::IsValidPhone),
        Field("isValidMail", &PlayerInfoData::IsValidMail), Field("email", &PlayerInfoData::Email),
        Field("maxBalance", &PlayerInfoData::MaxBalance), Field("overAmount", &PlayerInfoData::OverAmount),
        Field("liveWalletBalance", &PlayerInfoData::LiveWalletBalance),
        Field("profileIcon", &PlayerInfoData::ProfileIcon), Field("isReadMap", &PlayerInfoData::IsReadMap),
        Field("isPromptedAudit", &PlayerInfoData::IsPromptedAudit),
        Field("adPromoCode", &PlayerInfoData::AdPromoCode),
        Field("adTrackingType", &PlayerInfoData::AdTrackingType),
        Field("adTrackingId", &PlayerInfoData::AdTrackingId),
        Field("recommendWalletAmount", &PlayerInfoData::RecommendWalletAmount),
        Field("isShowResetIcon", &PlayerInfoData::IsShowResetIcon),
        Field("isShowResetPopup", &PlayerInfoData::IsShowResetPopup),
        Field("isGuestPlayer", &PlayerInfoData::IsGuestPlayer),
        Field("isFromGuest", &PlayerInfoData::IsFromGuest));
  }
};

// The balance broken down by where the money lies. Balance is read from the reply and not summed
// up here, so changing one of the parts leaves it as it was.
struct AvailableBalanceResult {
  QString PlayerId;
  Decimal PlatformWalletBalance;
  Decimal GameWalletBalance;
  Decimal Balance;
  Decimal CanWithdrawAmount;
  Decimal MaxBalance;
  Decimal OverAmount;
  Decimal OverAmountAuditMultiple;

  static constexpr auto Fields() {
    return NumbersSkipNull(
        Field("playerId", &AvailableBalanceResult::PlayerId),
        Field("platformWalletBalance", &AvailableBalanceResult::PlatformWalletBalance),
        Field("gameWalletBalance", &AvailableBalanceResult::GameWalletBalance),
        Field("balance", &AvailableBalanceResult::Balance),
        Field("canWithdrawAmount", &AvailableBalanceResult::CanWithdrawAmount),
        Field("maxBalance", &AvailableBalanceResult::MaxBalance),
        Field("overAmount", &AvailableBalanceResult::OverAmount),
        Field("overAmountAuditMultiple", &AvailableBalanceResult::OverAmountAuditMultiple));
  }
};

// The member BonusType has the name of its type. The leading :: makes the declaration refer to the
// global enum, which C++ needs once the name means the member within the struct.
struct RecommendWallet {
  Decimal Amount;
  ::BonusType BonusType{};
  // Means something only together with BonusType: the same number is to be read differently for
  // MULTIPLE and for RATE.
  Decimal BonusMultiple;

  // AllSkipNull takes in the enum too, so a null bonusType leaves MULTIPLE in place, just as null
  // numbers leave their defaults.
  static constexpr auto Fields() {
    return AllSkipNull(Field("amount", &RecommendWallet::Amount),
                       Field("bonusType", &RecommendWallet::BonusType),
                       Field("bonusMultiple", &RecommendWallet::BonusMultiple));
  }
};

// Gathers amounts from several sources in one reply. The two Ref members are objects of their own
// and can be missing, so check them before reading through them.
struct AmountInfo {
  Decimal FreezeBonus;
  Decimal FreezeBonusCardTotal;
  Decimal UsableCurrency;
  // Holds the whole breakdown, while availableTotal below is a number of its own from the reply.
  // Neither is worked out from the other here.
  Ref<::AvailableBalanceResult> AvailableBalanceResult;
  Decimal availableTotal;
  Ref<RecommendWallet> RecommendWalletData;

  // The key recommendWallet fills RecommendWalletData. The member's name differs from the key, so
  // searching for one won't find the other.
  static constexpr auto Fields() {
    return NumbersSkipNull(Field("freezeBonus", &AmountInfo::FreezeBonus),
                           Field("freezeBonusCardTotal", &AmountInfo::FreezeBonusCardTotal),
                           Field("usableCurrency", &AmountInfo::UsableCurrency),
                           Field("availableBalanceResult", &AmountInfo::AvailableBalanceResult),
                           Field("availableTotal", &AmountInfo::availableTotal),
                           Field("recommendWallet", &AmountInfo::RecommendWalletData));
  }
};

// A reply with a single number. It uses the key balance, as AvailableBalanceResult does, but
// carries no breakdown.
struct AvailableBalance {
  Decimal Balance;

  static constexpr auto Fields() {
    return std::tuple(Field("balance", &AvailableBalance::Balance, NullSkipped));
  }
};

// Reads the same key, usableCurrency, as AmountInfo does, for a reply that holds this number
// alone. A null leaves the default.
struct PlatformCurrency {
  Decimal UsableCurrency;

  static constexpr auto Fields() {
    return std::tuple(Field("usableCurrency", &PlatformCurrency::UsableCurrency, NullSkipped));
  }
};

// Wraps one text because the server sends the authorities as a list of objects and not as a list
// of plain strings.
struct AuthoritiesData {
  QString Authority;

  static constexpr auto Fields() { return std::tuple(Field("authority", &AuthoritiesData::Authority)); }
};

// An account of the system, apart from PlayerInfoData: the two share some keys, such as username
// and createTime, but neither struct is built from the other.
struct SystemUserData {
  QString Id;
  QString TenantId;
  QString Username;
  QString UserType;
  QString LoginIp;
  QString DeptId;
  // Raw milliseconds like the player's timestamps, with 0 when the reply gave none.
  int64_t LoginTimestamp = 0;
  QString SubSysCode;
  int64_t CreateTimestamp = 0;
  QString TenantName;
  QString DefaultCurrency;
  QString DefaultLocale;
  QString DefaultTimezone;
  QString AuthenticationKey;
  bool EnableOtp = false;
  QString AuthenticatorType;
  std::vector<AuthoritiesData> Authorities;
  // These four flags are worded so that true is the good state. They start as false, so an account
  // that hasn't been read yet counts as disabled, expired and locked.
  bool IsEnabled = false;
  bool IsAccountNonExpired = false;
  bool IsCredentialsNonExpired = false;
  bool IsAccountNonLocked = false;

  // Nothing in the client calls LoginTime.
  SiteTime LoginTime() const;
  SiteTime CreateTime() const;

  // The four state flags drop their Is in the keys: IsEnabled is read from enabled, and
  // IsAccountNonLocked from accountNonLocked.
  static constexpr auto Fields() {
    return NumbersSkipNull(
        Field("id", &SystemUserData::Id), Field("tenantId", &SystemUserData::TenantId),
        Field("username", &SystemUserData::Username), Field("userType", &SystemUserData::UserType),
        Field("loginIp", &SystemUserData::LoginIp), Field("deptId", &SystemUserData::DeptId),
        Field("loginTime", &SystemUserData::LoginTimestamp), Field("subSysCode", &SystemUserData::SubSysCode),
        Field("createTime", &SystemUserData::CreateTimestamp),
        Field("tenantName", &SystemUserData::TenantName),
        Field("defaultCurrency", &SystemUserData::DefaultCurrency),
        Field("defaultLocale", &SystemUserData::DefaultLocale),
        Field("defaultTimezone", &SystemUserData::DefaultTimezone),
        Field("authenticationKey", &SystemUserData::AuthenticationKey),
        Field("enableOtp", &SystemUserData::EnableOtp),
        Field("authenticatorType", &SystemUserData::AuthenticatorType),
        Field("authorities", &SystemUserData::Authorities), Field("enabled", &SystemUserData::IsEnabled),
        Field("accountNonExpired", &SystemUserData::IsAccountNonExpired),
        Field("credentialsNonExpired", &SystemUserData::IsCredentialsNonExpired),
        Field("accountNonLocked", &SystemUserData::IsAccountNonLocked));
  }
};

// Joins the account with its two tokens. The account sits behind a Ref and can be missing even
// when the tokens are there, so check each on its own.
struct SystemAccountIndexData {
  Ref<SystemUserData> SystemData;
  // A second token beside Token, under its own key wsToken. The two aren't interchangeable, and
  // both are credentials that don't belong in logs.
  QString WSToken;
  QString Token;

  static constexpr auto Fields() {
    return std::tuple(Field("sysUser", &SystemAccountIndexData::SystemData),
                      Field("wsToken", &SystemAccountIndexData::WSToken),
                      Field("token", &SystemAccountIndexData::Token));
  }
};
