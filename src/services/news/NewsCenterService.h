#pragma once

// The player's inbox.

#include "core/api/ApiResult.h"
#include "engine/Task.h"
#include "services/news/NewsModels.h"

namespace NewsCenterService {

// A reply may lack the list, which is not the same as an empty one.
Task<ApiReply<std::optional<std::vector<NewsCenterUnitData>>>> GetNewCenterData();
// Pages are numbered from 1.
Task<ApiReply<NewsCenterDetailDataList>> GetNewCenterDetail(const QString& category, int pageNumber,
                                                            int pageSize);
Task<ApiReply<std::vector<NewsCenterDetailData>>> GetNewCenterPopupDetail();

Task<ApiReply<JsonValue>> ReadNewCenterMessage(const QString& id);
Task<ApiReply<JsonValue>> ReadAllNews();
Task<ApiReply<int32_t>> GetUnread();

}  // namespace NewsCenterService
