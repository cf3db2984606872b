#pragma once

// What the site says about itself while its API is down.

#include "core/common/Ref.h"
#include "core/json/Json.h"
#include "core/json/OrderedMap.h"
#include "engine/Task.h"
#include "services/site/PublicConfig.h"

struct HTTPErrorSiteInfoData {
  QString MainLanguage;
  QString OperateArea;
  JsonValue SupportLanguagesToken;
  TemplateCodeType TemplateCode{};
  QString TimeZone;
  int64_t EndTimeTimestamp = 0;  // when the maintenance ends, in seconds since 1970; 0 without one

  // Code to display name, of the languages that this build offers.
  OrderedMap<QString> SupportLanguages() const;

  static constexpr auto Fields() {
    using Self = HTTPErrorSiteInfoData;
    return std::tuple(Field("mainLanguage", &Self::MainLanguage), Field("operate_area", &Self::OperateArea),
                      Field("supportLanguages", &Self::SupportLanguagesToken),
                      Field("templateCode", &Self::TemplateCode, Fallback(TemplateCodeType::Iddefault)),
                      Field("timeZone", &Self::TimeZone),
                      Field("maintenanceEndTime", &Self::EndTimeTimestamp, NullSkipped));
  }
};

namespace CommonService {

// The page has no envelope and counts whatever its HTTP status is; an unreadable one is an error.
Task<Ref<HTTPErrorSiteInfoData>> GetHTTPErrorSiteInfoAsync();

}  // namespace CommonService
