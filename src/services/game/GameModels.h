#pragma once

// The lobby's categories and tiles, the link that opens a game, and the favourites.

#include "core/common/Ref.h"
#include "services/Paging.h"
#include "services/game/GameCatalogueModels.h"

// Where categories and lists of games come from.
enum class CategoryNavigationType { Normal, Trial, Recommend, Collect };
template <>
inline constexpr auto EnumTexts<CategoryNavigationType> = std::to_array<EnumText<CategoryNavigationType>>({
    {CategoryNavigationType::Normal},
    {CategoryNavigationType::Trial},
    {CategoryNavigationType::Recommend},
    {CategoryNavigationType::Collect},
});

// A category of the lobby. A copy shares nothing with its original.
struct CategoryNavigation {
  QString ApiTypeId;
  QString ApiTypeCode;  // such as "SLOTS"
  QString Name;
  QString IndexCover;
  QString ClassifyCover;
  std::vector<GameType> GameTypes;
  std::vector<ApiInfo> ApiInfos;

  // Gives a category without a name the text for its code. Only for the main thread. Defined in
  // TextExtensions.cpp.
  void FillName();

  static constexpr auto Fields() {
    return std::tuple(
        Field("apiTypeId", &CategoryNavigation::ApiTypeId),
        Field("apiTypeCode", &CategoryNavigation::ApiTypeCode), Field("name", &CategoryNavigation::Name),
        Field("indexCover", &CategoryNavigation::IndexCover),
        Field("classifyCover", &CategoryNavigation::ClassifyCover),
        Field("gameTypes", &CategoryNavigation::GameTypes), Field("apiInfos", &CategoryNavigation::ApiInfos));
  }
};

enum class MachineStatusType { Disable, Normal, Maintain };
template <>
inline constexpr auto EnumTexts<MachineStatusType> = std::to_array<EnumText<MachineStatusType>>({
    {MachineStatusType::Disable, "DISABLE"},
    {MachineStatusType::Normal, "NORMAL"},
    {MachineStatusType::Maintain, "MAINTAIN"},
});

// Whether a tile stands for a game or for a whole provider.
enum class RecommendType { Default, GAME, API };
template <>
inline constexpr auto EnumTexts<RecommendType> = std::to_array<EnumText<RecommendType>>({
    {RecommendType::Default, "default"},
    {RecommendType::GAME},
    {RecommendType::API},
});

// One tile. If it lacks some of its members, the other tiles of its page are still shown.
struct GameMachineContent {
  QString ApiId;
  QString ApiTypeId;
  QString ApiTypeCode;
  QString GameId;
  QString GameCover;
  QString GameName;
  MachineStatusType Status = MachineStatusType::Disable;
  int32_t OrderNum = 0;
  QString ApiName;
  RecommendType GameInfoType = RecommendType::Default;
  bool SupportTrial = false;
  bool IsWebview = false;

  static constexpr auto Fields() {
    return NumbersSkipNull(
        Field("apiId", &GameMachineContent::ApiId), Field("apiTypeId", &GameMachineContent::ApiTypeId),
        Field("apiTypeCode", &GameMachineContent::ApiTypeCode), Field("gameId", &GameMachineContent::GameId),
        Field("gameCover", &GameMachineContent::GameCover), Field("gameName", &GameMachineContent::GameName),
        Field("status", &GameMachineContent::Status), Field("orderNum", &GameMachineContent::OrderNum),
        Field("apiName", &GameMachineContent::ApiName),
        Field("gameInfoType", &GameMachineContent::GameInfoType),
        Field("supportTrial", &GameMachineContent::SupportTrial),
        Field("webview", &GameMachineContent::IsWebview));
  }
};

struct GamePageInfo {
  Ref<::Paging> Paging;
  std::vector<GameMachineContent> GameMachineContentList;

  static constexpr auto Fields() {
    return std::tuple(Field("paging", &GamePageInfo::Paging),
                      Field("model", &GamePageInfo::GameMachineContentList));
  }
};

// What the game window opens.
struct GameLink {
  QString Type;
  QString Url;
  bool SupportIframe = false;
  QString Html;
  JsonValue Header;

  // Whether the page itself came in place of its address.
  bool IsHtml() const { return Type.compare(QLatin1String("HTML"), Qt::CaseInsensitive) == 0; }
  // The headers to send with Url. There are none when Header is no map of texts, which is logged without its
  // values.
  OrderedMap<QString> RequestHeaders() const;

  static constexpr auto Fields() {
    return std::tuple(Field("type", &GameLink::Type), Field("url", &GameLink::Url),
                      Field("supportIframe", &GameLink::SupportIframe, NullSkipped),
                      Field("html", &GameLink::Html), Field("header", &GameLink::Header));
  }
};

struct GameCollectUnitInfo {
  QString CollectType;  // the name of the tile's RecommendType
  QString SourceId;     // the game's id

  static constexpr auto Fields() {
    return std::tuple(Field("collectType", &GameCollectUnitInfo::CollectType),
                      Field("sourceId", &GameCollectUnitInfo::SourceId));
  }
};

struct GameCollectInfo {
  OrderedMap<GameCollectUnitInfo> Collects;  // by SourceId

  static constexpr auto Fields() { return std::tuple(Field("collects", &GameCollectInfo::Collects)); }
};

struct GameCollectOperateResult {
  bool IsSuccess = true;  // not every server says it
  QString Description;

  static constexpr auto Fields() {
    return std::tuple(Field("success", &GameCollectOperateResult::IsSuccess, NullSkipped),
                      Field("description", &GameCollectOperateResult::Description));
  }
};
