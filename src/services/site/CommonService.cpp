#include "services/site/CommonService.h"

#include "core/api/ApiPaths.h"
#include "services/ServiceCall.h"

OrderedMap<QString> HTTPErrorSiteInfoData::SupportLanguages() const {
  return OfferedLanguages(SupportLanguagesToken);
}

namespace CommonService {

Task<Ref<HTTPErrorSiteInfoData>> GetHTTPErrorSiteInfoAsync() {
  const Ref<ApiResponse> response = co_await ServiceCall(ApiPaths::SiteInfoUrl)
                                        .AsForm()
                                        .FailsWith(QStringLiteral("apiOperation error "))
                                        .GetWithoutEnvelope();
  co_return Json::Read<HTTPErrorSiteInfoData>(response->BodyUtf8());
}

}  // namespace CommonService
