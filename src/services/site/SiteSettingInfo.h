#pragma once

// "SiteSetting.json": what the site sets on the asset host, beside its pictures.

#include <QRegularExpression>
#include <QString>
#include <vector>

#include "core/common/Ref.h"
#include "core/json/Json.h"
#include "services/site/LinkTypes.h"
#include "services/site/UserTrackingData.h"

// An extra link button.
struct OtherLinkInfoUnit {
  QString Name;
  ::LinkType LinkType{};
  LinkTarget2 LinkTarget{};
  QString Cover;
  QString Link;
  bool UseCoverRemote = true;

  static constexpr auto Fields() {
    return std::tuple(Field("name", &OtherLinkInfoUnit::Name),
                      Field("linkType", &OtherLinkInfoUnit::LinkType),
                      Field("linkTarget", &OtherLinkInfoUnit::LinkTarget),
                      Field("cover", &OtherLinkInfoUnit::Cover), Field("link", &OtherLinkInfoUnit::Link),
                      Field("useCoverRemote", &OtherLinkInfoUnit::UseCoverRemote, NullSkipped));
  }
};

struct CustomJackpotData {
  QString CoinUrl;

  static constexpr auto Fields() { return std::tuple(Field("coinUrl", &CustomJackpotData::CoinUrl)); }
};

// What the line check falls back on when the build names nothing itself.
struct DefaultLineDetectionData {
  QString Type;
  std::vector<QString> KxDefaultBuiltInDomains;

  static constexpr auto Fields() {
    return std::tuple(Field("type", &DefaultLineDetectionData::Type),
                      Field("kx_defaultBuiltInDomains", &DefaultLineDetectionData::KxDefaultBuiltInDomains));
  }
};

struct SiteSettingInfo {
  QString AppDomain;
  QString SiteTag;
  QString RecommendWheelType;
  QString SiteNode;
  QString SlotRebateWaterActivityTypeId;
  QString CustomUniversalAgentActivityId;
  QString SpecialGameLuckySportsId;
  QString SpecialGameLuckySportsHost;
  QString CustomUrl;
  QString PromotionUrl;
  bool IsOpenTreasureHunt = false;
  // Two figures that activities' terms name.
  Decimal TreasureHuntTermsAmount = 1000;
  int32_t ThreeRechargeBetDays = 30;
  QString GameName;
  QString ImageTemplateCode;
  OrderedMap<QString> SupportsLanguages;
  OrderedMap<OtherLinkInfoUnit> OtherLinkInfoDic;
  std::vector<QString> EnableCollapseButtonList;
  std::vector<QString> EnableFloatButtonList;
  Decimal ShowInsufficientBalanceAmt = 10;
  Ref<::CustomJackpotData> CustomJackpotData;
  Ref<::UserTrackingData> UserTrackingData;
  Ref<::DefaultLineDetectionData> DefaultLineDetectionData;
  bool EnableBonusSoundEffects = false;
  std::vector<QString> LobbyQuickBars;

  // Resets the values by which whoever could write them would choose where the player's login, his game or
  // his money goes. The site's name is one if it can hold a link, since it stands in invitations and terms.
  void LeaveOutWhatLeadsElsewhere() {
    // Many domains have a digit before their point, and browsers read the full-width and the ideographic one,
    // too.
    static const QRegularExpression kOfLinks(
        QStringLiteral("[<&/]|[\\p{L}\\p{M}\\p{N}][.\\x{FF0E}\\x{3002}\\x{FF61}]\\p{L}"));
    if (GameName.contains(kOfLinks)) GameName = QString();
    DefaultLineDetectionData = {};
    SpecialGameLuckySportsHost = CustomUrl = PromotionUrl = QString();
    OtherLinkInfoDic = {};
    UserTrackingData = {};
  }

  static constexpr auto Fields() {
    return NumbersSkipNull(
        Field("appDomain", &SiteSettingInfo::AppDomain), Field("siteTag", &SiteSettingInfo::SiteTag),
        Field("recommendWheelType", &SiteSettingInfo::RecommendWheelType, NullSkipped),
        Field("siteNode", &SiteSettingInfo::SiteNode),
        Field("slotRebateWaterActivityTypeId", &SiteSettingInfo::SlotRebateWaterActivityTypeId),
        Field("customUniversalAgentActivityId", &SiteSettingInfo::CustomUniversalAgentActivityId),
        Field("specialGameLuckySportsId", &SiteSettingInfo::SpecialGameLuckySportsId),
        Field("specialGameLuckySportsHost", &SiteSettingInfo::SpecialGameLuckySportsHost),
        Field("customUrl", &SiteSettingInfo::CustomUrl),
        Field("promotionUrl", &SiteSettingInfo::PromotionUrl),
        Field("treasureHuntActivity", &SiteSettingInfo::IsOpenTreasureHunt),
        Field("treasureHuntTermsAmount", &SiteSettingInfo::TreasureHuntTermsAmount),
        Field("threeRechargeBetDays", &SiteSettingInfo::ThreeRechargeBetDays),
        Field("gameName", &SiteSettingInfo::GameName),
        Field("imageTemplateCode", &SiteSettingInfo::ImageTemplateCode),
        Field("supportsLanguages", &SiteSettingInfo::SupportsLanguages),
        Field("otherLinkInfoDic", &SiteSettingInfo::OtherLinkInfoDic),
        Field("enableCollapseButtonList", &SiteSettingInfo::EnableCollapseButtonList),
        Field("enableFloatButtonList", &SiteSettingInfo::EnableFloatButtonList),
        Field("showInsufficientBalanceAmt", &SiteSettingInfo::ShowInsufficientBalanceAmt),
        Field("customJackpotData", &SiteSettingInfo::CustomJackpotData),
        Field("userTracking", &SiteSettingInfo::UserTrackingData, NullSkipped),
        Field("lineDetection", &SiteSettingInfo::DefaultLineDetectionData, NullSkipped),
        Field("enableBonusSoundEffects", &SiteSettingInfo::EnableBonusSoundEffects),
        Field("lobbyQuickBars", &SiteSettingInfo::LobbyQuickBars));
  }
};
