#include "services/JsonService.h"

#include "core/api/ApiOperation.h"
#include "core/assets/FilePathMgr.h"
#include "data/SiteSettingData.h"

Task<> JsonService::LoadSiteSettingInfo() {
  const QString location = FilePathMgr::GetSiteSettingPath();
  try {
    const auto operation = ApiOperation::Create(location, true)->Events(false, false);
    const auto response = co_await operation->Get();
    if (response->IsError) throw std::runtime_error(response->ErrorMessage.toStdString());
    const auto info = co_await response->JsonAsync<SiteSettingInfo>();
    SiteSettingData::Instance().Update(*info);
  } catch (...) {
    Console::Error(QStringLiteral("LoadSiteSettingInfo - Error fetching JSON: %1 , %2")
                       .arg(DescribeError(std::current_exception()), location));
  }
}
