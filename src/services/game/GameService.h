#pragma once

// The site and its games.

#include "core/api/ApiResult.h"
#include "engine/Task.h"
#include "services/game/GameModels.h"
#include "services/game/RecommendModels.h"
#include "services/site/PublicConfig.h"

namespace GameService {

inline constexpr QLatin1String CategoryNavigationCacheKey{"cache:CategoryNavigation"};
inline constexpr QLatin1String GameCollectListCacheKey{"cache:GameCollectList"};

// An HTTP status other than 200 is an error with the status as its text.
Task<ApiReply<PublicConfig>> GetSiteDataAsync();

// Categories are cached until the player or the line changes, and those of the favourites only until a
// favourite changes.
Task<ApiReply<std::vector<CategoryNavigation>>> GetCategoryNavigation();
Task<ApiReply<std::vector<CategoryNavigation>>> GetCategoryNavigationByType(CategoryNavigationType type);

Task<ApiReply<std::vector<GameMachineContent>>> GetRecentPlay();
Task<ApiReply<std::vector<RecommendInfo>>> GetRecommendInfo();
// Pages are numbered from 1.
Task<ApiReply<GamePageInfo>> GetNormalGamePageInfo(const QString& apiTypeId, const QString& gameTypeId,
                                                   const QString& apiId, int pageNumber, int pageSize,
                                                   const QString& gameName = {},
                                                   const std::optional<QStringList>& apiIds = {});
Task<ApiReply<GamePageInfo>> GetGamePageInfo(QString apiTypeId, QString gameTypeId,
                                             std::optional<QStringList> apiIds, int pageNumber, int pageSize,
                                             CategoryNavigationType type, QString gameName = {});

// The link that opens a game, or the provider's own lobby when `gameId` is empty.
Task<ApiReply<GameLink>> GetGameLink(const QString& apiId, const QString& gameId);
Task<ApiReply<GameLink>> GetTrialGameLink(const QString& apiId, const QString& gameId);

Task<ApiReply<GameCollectInfo>> GetGameCollectList();
Task<ApiReply<GameCollectOperateResult>> GameCollectAdd(const QString& collectType, const QString& sourceId);
Task<ApiReply<GameCollectOperateResult>> GameCollectRemove(const QString& collectType,
                                                           const QString& sourceId);

}  // namespace GameService
