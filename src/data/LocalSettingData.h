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

  static constexpr auto Fields() { return std::tuple(Field("agentData", &LocalSettingData::AgentInfo)); }
};
