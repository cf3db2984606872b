/*
 * Downloads the site's settings, parses them on a worker and hands them to SiteSettingData.
 * Failures are logged and not thrown; the caller learns of them by the returned answer.
 */
#include "data/JsonService.h"

#include "core/assets/FilePathMgr.h"
#include "data/SiteSettingData.h"
#include "engine/Console.h"
#include "engine/Guard.h"

Task<HostAnswer> JsonService::LoadSiteSettingInfo() {
  const QString location = FilePathMgr::GetSiteSettingPath();
  SiteFile file = co_await SiteFile::Download(location);
  try {
    if (file.Status != 200) throw std::runtime_error(file.ErrorMessage.toStdString());
    auto info = co_await OnWorker([bytes = file.Bytes] { return Json::Read<SiteSettingInfo>(bytes); });
    if (!file.IsGenuine()) {
      // This has to happen before Take, which would otherwise pass on the values that lead
      // elsewhere.
      info.LeaveOutWhatLeadsElsewhere();
      Console::Error(
          "The site's settings came by http and aren't signed: lineDetection, specialGameLuckySportsHost, "
          "customUrl, promotionUrl, otherLinkInfoDic, userTracking and a gameName that can hold a link count "
          "as absent");
    }
    SiteSettingData::Instance().Take(info);
  } catch (...) {
    Console::Error(QStringLiteral("LoadSiteSettingInfo - Error fetching JSON: %1 , %2")
                       .arg(DescribeError(std::current_exception()), location));
    // The host did reply with 200, but with content that couldn't be used, so the caller mustn't
    // take it for a success.
    if (file.Status == 200) file.Answer = HostAnswer::None;
  }
  co_return file.Answer;
}
