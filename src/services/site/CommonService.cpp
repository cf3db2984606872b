#include "services/site/CommonService.h"

#include "core/api/ApiPaths.h"
#include "services/ServiceCall.h"

OrderedMap<QString> HTTPErrorSiteInfoData::SupportLanguages() const {
  return OfferedLanguages(SupportLanguagesToken);
}

namespace CommonService {

Task<Ref<HTTPErrorSiteInfoData>> GetHTTPErrorSiteInfoAsync() {
  auto call = ServiceCall(ApiPaths::SiteInfoUrl)
                  .AsForm()
                  .FailsWith(QStringLiteral("apiOperation error "))
                  .GetWithoutEnvelope();
  const Ref<ApiResponse> response = co_await std::move(call);
  co_return Json::Read<HTTPErrorSiteInfoData>(response->BodyUtf8());
}

}  // namespace CommonService
