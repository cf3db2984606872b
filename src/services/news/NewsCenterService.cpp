/*
 * Reads the player's inbox and marks its messages as read. The overview and the unread count come
 * by GET, a page of messages and the pop-ups by POST, and both marking calls use PUT with Once().
 * Those two return the reply as plain JSON, as there is no model for it.
 */
#include "services/news/NewsCenterService.h"

#include "core/api/ApiPaths.h"
#include "services/ServiceCall.h"

namespace NewsCenterService {
namespace {

struct GetNewCenterDetailRequestData {
  QString Category;
  int32_t PageNumber = 0;
  int32_t PageSize = 0;

  static constexpr auto Fields() {
    return std::tuple(Field("category", &GetNewCenterDetailRequestData::Category),
                      Field("pageNumber", &GetNewCenterDetailRequestData::PageNumber),
                      Field("pageSize", &GetNewCenterDetailRequestData::PageSize));
  }
};

struct ReadNewCenterMessageRequestData {
  QString Id;

  static constexpr auto Fields() { return std::tuple(Field("id", &ReadNewCenterMessageRequestData::Id)); }
};

}  // namespace

// The optional sits inside the reply, so a caller has to test both before counting entries.
Task<ApiReply<std::optional<std::vector<NewsCenterUnitData>>>> GetNewCenterData() {
  return ServiceCall(ApiPaths::GetNewsCenterList)
      .AsForm()
      .Get<std::optional<std::vector<NewsCenterUnitData>>>();
}

Task<ApiReply<NewsCenterDetailDataList>> GetNewCenterDetail(const QString& category, int pageNumber,
                                                            int pageSize) {
  // The arguments replace the struct's zeros and go out unchecked, so the caller keeps the page
  // number in range.
  return ServiceCall(ApiPaths::GetNewsCenterDetail)
      .Post<NewsCenterDetailDataList>(GetNewCenterDetailRequestData{category, pageNumber, pageSize});
}

Task<ApiReply<std::vector<NewsCenterDetailData>>> GetNewCenterPopupDetail() {
  return ServiceCall(ApiPaths::GetNewsCenterPopupDetail).Post<std::vector<NewsCenterDetailData>>();
}

Task<ApiReply<JsonValue>> ReadNewCenterMessage(const QString& id) {
  return ServiceCall(ApiPaths::ReadNews).Once().Put<JsonValue>(ReadNewCenterMessageRequestData{id});
}

Task<ApiReply<JsonValue>> ReadAllNews() {
  // Sends no body, unlike ReadNewCenterMessage, as there is no single id to name.
  return ServiceCall(ApiPaths::ReadAllNews).Once().Put<JsonValue>();
}

Task<ApiReply<int32_t>> GetUnread() {
  return ServiceCall(ApiPaths::GetNewsCenterUnread).AsForm().Get<int32_t>();
}

}  // namespace NewsCenterService
