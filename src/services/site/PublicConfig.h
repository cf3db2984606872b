#pragma once

// The operator's site as the server describes it.

#include <QString>
#include <vector>

#include "core/common/Ref.h"
#include "core/json/Json.h"
#include "services/rewards/ActivityType.h"
#include "services/site/LinkTypes.h"
#include "services/site/UserTrackingData.h"

enum class TemplateCodeType {
  Common,
  Live,
  Iddefault,
  bddefault,
  Dblue,
};
template <>
inline constexpr auto EnumTexts<TemplateCodeType> = std::to_array<EnumText<TemplateCodeType>>({
    {TemplateCodeType::Common, "common"},
    {TemplateCodeType::Live, "live"},
    {TemplateCodeType::Iddefault, "iddefault"},
    {TemplateCodeType::bddefault},
    {TemplateCodeType::Dblue, "dblue"},
});

enum class WithdrawAuditModel {
  WIN_ONLY_NOT_AUDIT,
  WITHDRAWAL_AUDIT,
  DEPOSIT_AND_BONUS_AUDIT,
  FREEZE_AND_BONUS_AUDIT,
};
template <>
inline constexpr auto EnumTexts<WithdrawAuditModel> = std::to_array<EnumText<WithdrawAuditModel>>({
    {WithdrawAuditModel::WIN_ONLY_NOT_AUDIT},
    {WithdrawAuditModel::WITHDRAWAL_AUDIT},
    {WithdrawAuditModel::DEPOSIT_AND_BONUS_AUDIT},
    {WithdrawAuditModel::FREEZE_AND_BONUS_AUDIT},
});

enum class CustomerServiceType {
  INSIDE,
  OUTSIDE,
};
template <>
inline constexpr auto EnumTexts<CustomerServiceType> = std::to_array<EnumText<CustomerServiceType>>({
    {CustomerServiceType::INSIDE},
    {CustomerServiceType::OUTSIDE},
});

// Branding; the pictures are paths or addresses.
struct SiteSettingsModel {
  QString SiteThemeColor;
  QString SiteFullName;
  QString SiteShortName;
  QString SiteDescription;
  QString AppIcon;
  QString SiteFavicon;
  QString SplashIcon;
  QString LogoLoading;
  QString LogoMain;
  QString SiteLogoLoading;
  std::vector<QString> PwaIcons;

  static constexpr auto Fields() {
    return std::tuple(Field("siteThemeColor", &SiteSettingsModel::SiteThemeColor),
                      Field("siteFullName", &SiteSettingsModel::SiteFullName),
                      Field("siteShortName", &SiteSettingsModel::SiteShortName),
                      Field("siteDescription", &SiteSettingsModel::SiteDescription),
                      Field("appIcon", &SiteSettingsModel::AppIcon),
                      Field("siteFavicon", &SiteSettingsModel::SiteFavicon),
                      Field("splashIcon", &SiteSettingsModel::SplashIcon),
                      Field("logoLoading", &SiteSettingsModel::LogoLoading),
                      Field("logoMain", &SiteSettingsModel::LogoMain),
                      Field("siteLogoLoading", &SiteSettingsModel::SiteLogoLoading),
                      Field("pwaIcons", &SiteSettingsModel::PwaIcons));
  }
};

struct PhonePattern {
  QString Regex;
  int32_t MinLength = 0;
  int32_t MaxLength = 0;

  static constexpr auto Fields() {
    return AllSkipNull(Field("regex", &PhonePattern::Regex), Field("minLength", &PhonePattern::MinLength),
                       Field("maxLength", &PhonePattern::MaxLength));
  }
};

// A floating button of the lobby.
struct PopupLayerModel {
  QString Name;
  bool Collapse = false;
  QString CollapseButtonType;
  bool Status = false;
  QString Img;
  QString CollapseFixedButton;
  ::LinkType LinkType{};
  QString Link;
  ::LinkTarget LinkTarget{};
  ActivityType LinkTargetType = ActivityType::None;
  QString LinkTargetId;

  static constexpr auto Fields() {
    return AllSkipNull(Field("name", &PopupLayerModel::Name), Field("collapse", &PopupLayerModel::Collapse),
                       Field("collapseButtonType", &PopupLayerModel::CollapseButtonType),
                       Field("status", &PopupLayerModel::Status), Field("img", &PopupLayerModel::Img),
                       Field("collapseFixedButton", &PopupLayerModel::CollapseFixedButton),
                       Field("linkType", &PopupLayerModel::LinkType), Field("link", &PopupLayerModel::Link),
                       Field("linkTarget", &PopupLayerModel::LinkTarget),
                       Field("linkTargetType", &PopupLayerModel::LinkTargetType),
                       Field("linkTargetId", &PopupLayerModel::LinkTargetId));
  }
};

// An entry of the lobby's quick bar.
struct QuickEntryModel {
  QString Key;
  QString EntryName;
  bool Status = false;
  int32_t OrderNum = 0;
  QString Cover;
  bool IsDefault = false;
  ::LinkType LinkType{};
  ::LinkTarget LinkTarget{};
  QString LinkTargetId;
  QString Link;
  ActivityType LinkTargetType = ActivityType::None;

  static constexpr auto Fields() {
    return AllSkipNull(
        Field("key", &QuickEntryModel::Key), Field("entryName", &QuickEntryModel::EntryName),
        Field("status", &QuickEntryModel::Status), Field("orderNum", &QuickEntryModel::OrderNum),
        Field("cover", &QuickEntryModel::Cover), Field("isDefault", &QuickEntryModel::IsDefault),
        Field("linkType", &QuickEntryModel::LinkType), Field("linkTarget", &QuickEntryModel::LinkTarget),
        Field("linkTargetId", &QuickEntryModel::LinkTargetId), Field("link", &QuickEntryModel::Link),
        Field("linkTargetType", &QuickEntryModel::LinkTargetType));
  }
};

struct PublicConfig {
  QString SiteId;
  QString TimeZone;
  QString SiteName;
  QString MainLanguage;
  QString MainCurrency;
  QString MainCurrencySign;
  QString CDNUrl;
  QString ImgCDNUrl;
  QString AnimationCDNUrl;
  JsonValue SupportLanguagesRaw;
  QString CountryCode;
  ::TrackingType TrackingType{};
  QString TrackingId;
  bool IsRegisterSendSms = false;
  bool IsRegisterSendMail = false;
  bool IsMail = false;
  bool IsExistMail = false;
  bool IsMailServer = false;
  TemplateCodeType TemplateCode{};
  QString ThemeStyle;
  WithdrawAuditModel AuditModel{};
  bool IsWithdrawSmsSend = false;
  bool IsShowForgotPwd = false;
  bool IsShowBindAccount = false;
  bool IsShowBindPhone = false;
  CustomerServiceType CustomerServiceRedirectType{};
  QString CustomerServiceUrl;
  QString AppShareDomain;
  bool GuestLoginEnabled = false;
  bool TrialGame = false;
  bool RecentWin = false;
  Ref<::SiteSettingsModel> SiteSettingsModel;
  bool GoogleLogin = false;
  Ref<::PhonePattern> PhonePattern;
  std::vector<PopupLayerModel> PopupLayer;
  QString RegistrationHintMessage;
  bool CaptchaSwitch = false;
  std::vector<QuickEntryModel> QuickEntry;
  QString AppScheme;
  QString ApplicationId;

  // The site that the player uses. Null until it has answered. Defined in LobbyGameListData.cpp.
  static const Ref<PublicConfig>& Current();
  // The languages that the player can choose, by code with their names: those of SiteSettingData if it has
  // any, else the server's. Defined in SiteSettingData.cpp.
  OrderedMap<QString> SupportLanguages() const;

  static constexpr auto Fields() {
    return NumbersSkipNull(
        Field("siteId", &PublicConfig::SiteId), Field("timeZone", &PublicConfig::TimeZone),
        Field("siteName", &PublicConfig::SiteName), Field("mainLanguage", &PublicConfig::MainLanguage),
        Field("mainCurrency", &PublicConfig::MainCurrency),
        Field("currencySign", &PublicConfig::MainCurrencySign), Field("cdnUrl", &PublicConfig::CDNUrl),
        Field("imgCdnUrl", &PublicConfig::ImgCDNUrl),
        Field("animationCdnUrl", &PublicConfig::AnimationCDNUrl),
        Field("supportLanguages", &PublicConfig::SupportLanguagesRaw),
        Field("countryCode", &PublicConfig::CountryCode), Field("trackingType", &PublicConfig::TrackingType),
        Field("trackingId", &PublicConfig::TrackingId),
        Field("isRegisterSendSms", &PublicConfig::IsRegisterSendSms),
        Field("isRegisterSendMail", &PublicConfig::IsRegisterSendMail),
        Field("isMail", &PublicConfig::IsMail), Field("isExistMail", &PublicConfig::IsExistMail),
        Field("isMailServer", &PublicConfig::IsMailServer),
        Field("templateCode", &PublicConfig::TemplateCode), Field("themeStyle", &PublicConfig::ThemeStyle),
        Field("withdrawAuditModel", &PublicConfig::AuditModel, NullSkipped),
        Field("withdrawSmsSend", &PublicConfig::IsWithdrawSmsSend),
        Field("showForgotPwd", &PublicConfig::IsShowForgotPwd),
        Field("showBindAccount", &PublicConfig::IsShowBindAccount),
        Field("showBindPhone", &PublicConfig::IsShowBindPhone),
        Field("customerServiceRedirectType", &PublicConfig::CustomerServiceRedirectType),
        Field("customerServiceUrl", &PublicConfig::CustomerServiceUrl),
        Field("appShareDomain", &PublicConfig::AppShareDomain),
        Field("guestLoginEnabled", &PublicConfig::GuestLoginEnabled),
        Field("trialGame", &PublicConfig::TrialGame), Field("recentWin", &PublicConfig::RecentWin),
        Field("siteSettingsModel", &PublicConfig::SiteSettingsModel, NullSkipped),
        Field("googleLogin", &PublicConfig::GoogleLogin),
        Field("phonePattern", &PublicConfig::PhonePattern, NullSkipped),
        Field("popupLayer", &PublicConfig::PopupLayer, NullSkipped),
        Field("registrationHintMessage", &PublicConfig::RegistrationHintMessage, NullSkipped),
        Field("captchaSwitch", &PublicConfig::CaptchaSwitch),
        Field("quickEntry", &PublicConfig::QuickEntry, NullSkipped),
        Field("appScheme", &PublicConfig::AppScheme, NullSkipped),
        Field("applicationId", &PublicConfig::ApplicationId, NullSkipped));
  }
};

// Those of a server's languages that this build offers, by code with their names.
OrderedMap<QString> OfferedLanguages(const JsonValue& namesByCode);
