#pragma once

// "localSettingData.json", shipped with the build: the agent for whom it was made.

#include "core/common/Singleton.h"
#include "core/json/Json.h"

struct AgentData {
  QString PromoCode;

  static constexpr auto Fields() { return std::tuple(Field("promoCode", &AgentData::PromoCode)); }
};

struct LocalSettingData : Singleton<LocalSettingData> {
  static constexpr auto FILE_NAME = "localSettingData.json";
  AgentData AgentInfo;
  // The id of the site whose register page holds out no bonus.
  QString SiteWithoutRegisterBonus = QStringLiteral("621007");

  static constexpr auto Fields() {
    return std::tuple(Field("agentData", &LocalSettingData::AgentInfo),
                      Field("siteWithoutRegisterBonus", &LocalSettingData::SiteWithoutRegisterBonus));
  }
};
