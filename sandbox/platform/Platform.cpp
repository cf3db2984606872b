#include "platform/Platform.h"

namespace {

// Written as JSON because it is read as JSON by whoever compares it with a reply.
const char* const SiteText = R"({
  "siteId": "1", "siteName": "Aurum Demo", "timeZone": "GMT+05:30", "mainLanguage": "en_US", "mainCurrency": "INR",
  "currencySign": "₹", "imgCdnUrl": "", "cdnUrl": "", "animationCdnUrl": "",
  "supportLanguages": {"en_US": "English", "pt_BR": "Português", "hi_IN": "हिन्दी", "th_TH": "ไทย",
                       "id_ID": "Bahasa Indonesia", "bn_BD": "বাংলা", "zh_CN": "简体中文"},
  "countryCode": "91", "phonePattern": {"regex": "^\\d+$", "minLength": 10, "maxLength": 10},
  "templateCode": "common", "themeStyle": "", "trackingType": "None", "trackingId": "",
  "isRegisterSendSms": false, "isRegisterSendMail": false, "isMail": true, "isExistMail": true, "isMailServer": true,
  "withdrawAuditModel": "WITHDRAWAL_AUDIT", "withdrawSmsSend": false,
  "showForgotPwd": true, "showBindAccount": true, "showBindPhone": true,
  "customerServiceRedirectType": "INSIDE", "customerServiceUrl": "", "appShareDomain": "",
  "guestLoginEnabled": true, "trialGame": true, "recentWin": true, "googleLogin": false, "captchaSwitch": false,
  "registrationHintMessage": "", "appScheme": "", "applicationId": "",
  "siteSettingsModel": {"siteThemeColor": "#151226", "siteFullName": "Aurum Demo Casino", "siteShortName": "Aurum",
                        "siteDescription": "Demonstration site", "logoMain": "/demo/logo.png"},
  "popupLayer": [], "quickEntry": []
})";

const char* const SiteSettingText = R"({
  "siteTag": "1", "appDomain": "", "gameName": "Aurum Demo", "imageTemplateCode": "common",
  "customUniversalAgentActivityId": "", "customUrl": "", "promotionUrl": "", "treasureHuntActivity": false,
  "supportsLanguages": {}, "otherLinkInfoDic": {}, "enableCollapseButtonList": [], "enableFloatButtonList": [],
  "showInsufficientBalanceAmt": 10, "enableBonusSoundEffects": true, "lobbyQuickBars": []
})";

}  // namespace

Platform::Platform()
    : Site(Json::Read<JsonValue>(QByteArray(SiteText))),
      SiteSetting(Json::Read<JsonValue>(QByteArray(SiteSettingText))),
      Versions(JsonValue::Object({{"Items", JsonValue::Array()}})) {}

Account* Platform::Player(const HttpRequest& request) const {
  const QString session = QString::fromUtf8(request.Headers.Get("SID"));
  return Accounts.BySession(session.isEmpty() ? request.Cookie("SESSION") : session);
}
