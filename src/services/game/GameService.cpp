#include "services/game/GameService.h"

#include <QCoreApplication>

#include "core/api/ApiPaths.h"
#include "core/common/DeviceUtils.h"
#include "core/common/EnumExtensions.h"
#include "engine/BuildId.h"
#include "services/ServiceCaches.h"
#include "services/ServiceCall.h"

namespace GameService {
namespace {

struct GetGamePageInfoRequestData {
  QString apiTypeId;
  QString gameTypeId;
  std::optional<QStringList> apiIds;
  int32_t pageNumber = 0;
  int32_t pageSize = 0;
  QString gameName;
  QString apiId;

  static constexpr auto Fields() {
    return std::tuple(Field("apiTypeId", &GetGamePageInfoRequestData::apiTypeId),
                      Field("gameTypeId", &GetGamePageInfoRequestData::gameTypeId),
                      Field("apiIds", &GetGamePageInfoRequestData::apiIds),
                      Field("pageNumber", &GetGamePageInfoRequestData::pageNumber),
                      Field("pageSize", &GetGamePageInfoRequestData::pageSize),
                      Field("gameName", &GetGamePageInfoRequestData::gameName),
                      Field("apiId", &GetGamePageInfoRequestData::apiId));
  }
};

struct GetGameLinkRequestData {
  QString apiId;
  QString gameId;

  static constexpr auto Fields() {
    return std::tuple(Field("apiId", &GetGameLinkRequestData::apiId),
                      Field("gameId", &GetGameLinkRequestData::gameId));
  }
};

struct GetGameCollectOperateRequestData {
  QString collectType;
  QString sourceId;

  static constexpr auto Fields() {
    return std::tuple(Field("collectType", &GetGameCollectOperateRequestData::collectType),
                      Field("sourceId", &GetGameCollectOperateRequestData::sourceId));
  }
};

struct SourcePaths {
  QLatin1String Categories;
  QLatin1String Games;
};

const SourcePaths& PathsOf(CategoryNavigationType type, const char* operation) {
  static constexpr SourcePaths kPaths[] = {
      {ApiPaths::GetCategoryNavigation, ApiPaths::GameList},
      {ApiPaths::GetTrialClassify, ApiPaths::TrialGameList},
      {ApiPaths::GetRecommendClassify, ApiPaths::RecommendGameList},
      {ApiPaths::GetGameCollectClassify, ApiPaths::CollectGameList},
  };
  if (static_cast<size_t>(type) < std::size(kPaths)) return kPaths[static_cast<size_t>(type)];
  throw std::invalid_argument(std::string(operation) + " Can't found type, CategoryNavigationType: " +
                              std::to_string(static_cast<int>(type)));
}

QString NavigationKey(CategoryNavigationType type) {
  return CategoryNavigationCacheKey + "_" + EnumExtensions::GetEnumName(type);
}

Task<ApiReply<GameLink>> AskForLink(const QString& path, const QString& apiId, const QString& gameId) {
  const QString userAgent =
      QStringLiteral("app_qv_android$%1.$%2+$%3")
          .arg(QCoreApplication::applicationVersion(), BuildId(), DeviceUtils::GetEngineDeviceIdRaw());
  return ServiceCall(path).UserAgent(userAgent).Once().Post<GameLink>(
      GetGameLinkRequestData{apiId, gameId.isEmpty() ? QString() : gameId});
}

Task<ApiReply<GameCollectOperateResult>> ChangeFavourite(QString path,
                                                         GetGameCollectOperateRequestData favourite) {
  // The cached lists go even without a reply, because the server may have made the change.
  const auto forgetKept = qScopeGuard(
      [] { ServiceCaches::Drop({NavigationKey(CategoryNavigationType::Collect), GameCollectListCacheKey}); });
  co_return co_await ServiceCall(path).Once().Switches().Post<GameCollectOperateResult>(favourite);
}

}  // namespace

Task<ApiReply<PublicConfig>> GetSiteDataAsync() {
  return ServiceCall(ApiPaths::GetSiteData).NeedsStatusOk().Get<PublicConfig>();
}

Task<ApiReply<std::vector<CategoryNavigation>>> GetCategoryNavigation() {
  return GetCategoryNavigationByType(CategoryNavigationType::Normal);
}

Task<ApiReply<std::vector<CategoryNavigation>>> GetCategoryNavigationByType(CategoryNavigationType type) {
  ServiceCall call(PathsOf(type, "GetCategoryNavigationByType").Categories);
  call.Kept(NavigationKey(type), std::numeric_limits<int>::max());
  const auto reply = co_await call.Get<std::vector<CategoryNavigation>>();
  if (reply) std::ranges::for_each(reply->Data, &CategoryNavigation::FillName);
  co_return reply;
}

Task<ApiReply<std::vector<GameMachineContent>>> GetRecentPlay() {
  return ServiceCall(ApiPaths::GetRecentPlay).Get<std::vector<GameMachineContent>>();
}

Task<ApiReply<std::vector<RecommendInfo>>> GetRecommendInfo() {
  return ServiceCall(ApiPaths::GetRecommendInfo).Get<std::vector<RecommendInfo>>();
}

Task<ApiReply<GamePageInfo>> GetNormalGamePageInfo(const QString& apiTypeId, const QString& gameTypeId,
                                                   const QString& apiId, int pageNumber, int pageSize,
                                                   const QString& gameName,
                                                   const std::optional<QStringList>& apiIds) {
  return ServiceCall(ApiPaths::GameList)
      .Post<GamePageInfo>(
          GetGamePageInfoRequestData{apiTypeId, gameTypeId, apiIds, pageNumber, pageSize, gameName, apiId});
}

Task<ApiReply<GamePageInfo>> GetGamePageInfo(QString apiTypeId, QString gameTypeId,
                                             std::optional<QStringList> apiIds, int pageNumber, int pageSize,
                                             CategoryNavigationType type, QString gameName) {
  const GetGamePageInfoRequestData query{apiTypeId, gameTypeId, apiIds, pageNumber, pageSize, gameName, {}};
  ServiceCall call(PathsOf(type, "GetGamePageInfo").Games);
  co_return co_await call.Post<GamePageInfo>(query);
}

Task<ApiReply<GameLink>> GetGameLink(const QString& apiId, const QString& gameId) {
  return AskForLink(ApiPaths::GameLink, apiId, gameId);
}

Task<ApiReply<GameLink>> GetTrialGameLink(const QString& apiId, const QString& gameId) {
  return AskForLink(ApiPaths::TrialGameLink, apiId, gameId);
}

Task<ApiReply<GameCollectInfo>> GetGameCollectList() {
  return ServiceCall(ApiPaths::GameCollectGetList).Kept(GameCollectListCacheKey).Get<GameCollectInfo>();
}

Task<ApiReply<GameCollectOperateResult>> GameCollectAdd(const QString& collectType, const QString& sourceId) {
  return ChangeFavourite(ApiPaths::GameCollectAdd, {collectType, sourceId});
}

Task<ApiReply<GameCollectOperateResult>> GameCollectRemove(const QString& collectType,
                                                           const QString& sourceId) {
  return ChangeFavourite(ApiPaths::GameCollectRemove, {collectType, sourceId});
}

}  // namespace GameService
