#include "services/account/ForeignSession.h"

#include "core/api/ApiOperation.h"
#include "core/api/ApiPaths.h"
#include "core/api/ApiResult.h"
#include "services/APIService.h"

Task<Ref<SystemAccountIndexData>> AccountService::LookUpSession(QString sid) {
  const bool fitsAHeader =
      std::ranges::all_of(sid, [](QChar letter) { return letter > u' ' && letter <= u'~'; });
  if (sid.isEmpty() || !fitsAHeader) co_return nullptr;

  const auto operation = ApiOperation::Create(ApiPaths::GetSystemAccountIndexUrl)->Events(true, false);
  APIService::AddCommonRequestHeader(*operation);
  operation->Request().SetContentType(ApiContentType::FormUrlencoded);
  operation->Request().Headers.Set("SID", sid);
  operation->Request().AppendCookie = false;
  const Ref<ApiResponse> response = co_await operation->Get();
  if (!response || response->IsError) co_return nullptr;
  const auto reply = response->Json<ApiResult<SystemAccountIndexData>>();
  if (!reply || !reply->IsSuccess()) co_return nullptr;
  co_return reply->Data;
}
