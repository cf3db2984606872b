#include "data/JsonService.h"

#include "core/api/ApiOperation.h"
#include "core/assets/FilePathMgr.h"
#include "data/SiteSettingData.h"
#include "engine/assets/AssetNetworking.h"

Task<bool> JsonService::LoadSiteSettingInfo() {
  const QString location = FilePathMgr::GetSiteSettingPath();
  bool isAnswered = false;
  try {
    const auto operation = ApiOperation::Create(location, true)->Events(false, false);
    operation->Request().Timeout = AssetNetworking::REQ_TIMEOUT_SECONDS;
    const auto response = co_await operation->Get();
    isAnswered = response->Status == 404;
    if (response->IsError) throw std::runtime_error(response->ErrorMessage.toStdString());
    const auto info = co_await response->JsonAsync<SiteSettingInfo>();
    SiteSettingData::Instance().Take(*info);
    isAnswered = true;
  } catch (...) {
    Console::Error(QStringLiteral("LoadSiteSettingInfo - Error fetching JSON: %1 , %2")
                       .arg(DescribeError(std::current_exception()), location));
  }
  co_return isAnswered;
}
