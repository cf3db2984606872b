/*
 * Posts for the combined lobby reply and turns a JSON error into a reply the caller can still
 * read.
 */
#include "services/activity/ActivityHome.h"

#include "services/rewards/ActivityCall.h"

Task<ApiReply<ActivityHomeData>> ActivityService::GetActivityHomeDataAsync(QString customInfoId) {
  const auto call = Call(ApiPaths::ActivityHome)
                        .Post<ActivityHomeData>(JsonValue::Object({{"customInfoId", customInfoId}}));
  try {
    // Awaited here, not just returned, so that a JsonError thrown by the request reaches this
    // catch.
    co_return co_await call;
  } catch (const JsonError& error) {
    const auto unreadable = ApiReply<ActivityHomeData>::Make();
    unreadable->Message =
        ApiPaths::ActivityHome + QStringLiteral(", Msg: ") + QString::fromUtf8(error.what());
    unreadable->AfterRead();
    co_return unreadable;
  }
}
