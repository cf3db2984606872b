#pragma once

// Providers and kinds of games, as the lobby's categories hold them.

#include "core/json/Json.h"

// A provider inside a category.
struct ApiInfo {
  QString ApiId;
  QString Name;
  QString Icon;
  QString HorizontalCover;
  bool Child = false;  // it has entries below it
  int32_t OrderNum = 0;
  int32_t GameCounts = 0;

  static constexpr auto Fields() {
    return NumbersSkipNull(Field("apiId", &ApiInfo::ApiId), Field("name", &ApiInfo::Name),
                           Field("icon", &ApiInfo::Icon), Field("horizontalCover", &ApiInfo::HorizontalCover),
                           Field("child", &ApiInfo::Child), Field("orderNum", &ApiInfo::OrderNum),
                           Field("gameCounts", &ApiInfo::GameCounts));
  }
};

struct GameType {
  QString GameTypeName;
  QString GameTypeId;

  static constexpr auto Fields() {
    return std::tuple(Field("gameTypeName", &GameType::GameTypeName),
                      Field("gameTypeId", &GameType::GameTypeId));
  }
};

// A kind of provider.
struct ApiType {
  QString Name;
  QString ApiTypeId;
  QString ApiTypeCode;
  QString IndexCover;
  QString ClassifyCover;
  std::vector<GameType> gameTypes;

  static constexpr auto Fields() {
    return std::tuple(Field("name", &ApiType::Name), Field("apiTypeId", &ApiType::ApiTypeId),
                      Field("apiTypeCode", &ApiType::ApiTypeCode), Field("indexCover", &ApiType::IndexCover),
                      Field("classifyCover", &ApiType::ClassifyCover),
                      Field("gameTypes", &ApiType::gameTypes));
  }
};
