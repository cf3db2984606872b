/*
 * Watches the replies of the API, counts them by site and path, and queues the slow or failed ones
 * with details of the device and network. Two endless loops send the queue and the counters at
 * their own intervals. Each takes its data out before it posts and puts them back if the server
 * doesn't accept them. The shared state is issueQueues_, diagnosing_ and statistics_, which can
 * change whenever a coroutine is suspended.
 */
#include "core/diagnostics/LineIssueTracker.h"

#include <QScopeGuard>

#include "core/diagnostics/DiagnosticAddresses.h"
#include "core/diagnostics/LineReport.h"
#include "core/log/Log.h"
#include "engine/SecretMask.h"

namespace {

constexpr int kIssuePingPackets = 10;

Log TrackerLog() {
  return Log::GetLogger("Issue Tracker", Log::Moment());
}

}  // namespace

// The tracker must already be owned by a shared_ptr: otherwise weak_from_this() is empty and both
// loops end at once.
void LineIssueTracker::Initialize(const QString& reportApiServer, int siteId) {
  // A second call does nothing, even with another server or site.
  if (hook_) return;
  Settings.ReportApiServer = reportApiServer;
  hook_ = Globals::ApiSettings().OnResponse.Subscribe([this, siteId](Ref<ApiResponse> response) {
    // The reply is passed on unchanged, without waiting for the diagnosis.
    Forget("tracking a reply", TryTrackResponse(siteId, response));
    return response;
  });
  Forget("the reports of issues", ReportForever(weak_from_this(), &LineIssueSettings::ReportIssueInterval,
                                                [](LineIssueTracker& self) { return self.ReportIssues(); }));
  Forget("the reports of counters",
         ReportForever(weak_from_this(), &LineIssueSettings::ReportStatisticsInterval,
                       [](LineIssueTracker& self) { return self.ReportStatistics(); }));
}

Task<> LineIssueTracker::ReportForever(std::weak_ptr<LineIssueTracker> tracker, Pause pause,
                                       Task<> (*report)(LineIssueTracker&)) {
  // The loop keeps only a weak pointer while it waits, so it doesn't keep the tracker alive and
  // ends once that is gone. During a report, self holds the tracker.
  while (!tracker.expired()) {
    // Read anew in each round, so a changed interval counts from the next one. An interval of 0 or
    // less becomes one second, which keeps the loop from spinning.
    const int seconds = std::max(1, tracker.lock()->Settings.*pause);
    co_await Delay(seconds * 1000);
    if (const auto self = tracker.lock()) co_await report(*self);
  }
}

Task<> LineIssueTracker::TryTrackResponse(int siteId, Ref<ApiResponse> response) {
  if (!Settings.IsReportIssue || response->IsFromCache) co_return;
  // Counted before the diagnosis, so replies that find the queue full or need no report are in the
  // statistics too.
  TrackResponseStatistics(siteId, *response);
  co_await TryingDiagnoseResponse(siteId, response);
}

void LineIssueTracker::TrackResponseStatistics(int siteId, const ApiResponse& response) {
  auto& counts = statistics_[siteId][SecretMask::Apply(response.Request->Path)];
  ++counts["api_total"];
  if (response.Status > 0) ++counts[QString::number(response.Status)];
  // The type's number shares the map with the status: a good reply with status 200 raises
  // "api_total", "200" and "0" by one each.
  ++counts[QString::number(static_cast<int>(DetectResponseType(response)))];
}

Task<> LineIssueTracker::TryingDiagnoseResponse(int siteId, Ref<ApiResponse> response) {
  // Issues still being diagnosed count as well, because they join the queue only after several
  // suspensions.
  if (issueQueues_.size() + diagnosing_ >= MAX_QUEUE_SIZE) co_return;
  const std::optional<double> seconds = response->ElapsedSeconds();
  const bool isSlow = seconds && *seconds >= Settings.SlowResponseThreshold;
  // Ends here only for a reply of type Ok whose time is known and below the threshold.
  if (seconds && !isSlow && DetectResponseType(*response) == ApiResponseType::Ok) co_return;

  ++diagnosing_;
  // Lowers the count on every way out, also when a diagnosis throws.
  const auto ended = qScopeGuard([this] { --diagnosing_; });
  ApiIssue issue;
  issue.Describe(*response);
  // Replaces just the base part, so what Describe filled in stays. SiteId belongs to that part and
  // has to be set afterwards.
  static_cast<DeviceBaseInfo&>(issue) = co_await Settings.NetworkDiagnostic->GetDeviceInfo<DeviceBaseInfo>();
  issue.SiteId = siteId;
  // A path that starts with "http" is a full address of its own, so pinging the line's host would
  // say nothing about it.
  if (!issue.ApiPath.startsWith("http") && (isSlow || response->IsTimeout))
    issue.PingResult = co_await PingLineAndReference(issue.ApiHost);
  issueQueues_.push_back(std::move(issue));
}

Task<QString> LineIssueTracker::PingLineAndReference(QString host) {
  const QString line = co_await Settings.NetworkDiagnostic->Ping(host, kIssuePingPackets);
  const QString reference =
      co_await Settings.NetworkDiagnostic->Ping(Globals::ReferenceAddress, kIssuePingPackets);
  co_return line + '\n' + reference;
}

Task<> LineIssueTracker::ReportIssues() {
  if (!Settings.IsReportIssue || issueQueues_.empty()) co_return;
  const auto end = issueQueues_.begin() + std::min(EVERY_REPORT_SIZE, issueQueues_.size());
  const std::vector<ApiIssue> taken(issueQueues_.begin(), end);
  // Removed before the post, since new issues may enter the queue while it is awaited.
  issueQueues_.erase(issueQueues_.begin(), end);
  const Log log = TrackerLog();
  log.Debug(QStringLiteral("正在上报问题记录 %1 条,队列剩余 %2").arg(taken.size()).arg(issueQueues_.size()));

  const auto body = JsonValue::Object({{"m", "app.api.log"}, {"model", LineReport::AsJson(taken)}});
  const auto answer = co_await LineReport::Post(Settings.ApiFactory->Create(Settings.ReportApiServer), body);
  if (answer.IsAccepted) co_return log.Debug("上报成功");
  // Goes behind the issues that arrived meanwhile, so the queue isn't strictly in order of time.
  issueQueues_.insert(issueQueues_.end(), taken.begin(), taken.end());
  log.Debug("上报失败,记录已重回队列等待下次上报 (" + answer.Text + ')');
}

Task<> LineIssueTracker::ReportStatistics(QString apiPath) {
  if (!Settings.IsReportStatistics || statistics_.empty()) co_return;
  // Leaves an empty map, in which replies during the post are counted.
  const Statistics taken = std::exchange(statistics_, {});
  JsonValue sites;
  for (const auto& [siteId, paths] : taken) sites.Set(QString::number(siteId), LineReport::AsJson(paths));
  const auto body = JsonValue::Object({{"m", "app.api.statistics"}, {"statistics", sites}});
  const Log log = TrackerLog();
  log.Debug("正在上报统计结果");
  log.Debug(body);

  const auto request = Settings.ApiFactory->Create(apiPath.isEmpty() ? Settings.ReportApiServer : apiPath);
  const auto answer = co_await LineReport::Post(request, body);
  if (answer.IsAccepted) co_return log.Debug("上报统计结果成功");
  // Adds instead of assigning: 3 taken and 2 counted since then make 5.
  Merge(statistics_, taken);
  log.Debug("上报统计结果失败 (" + answer.Text + ')');
}

void LineIssueTracker::Merge(Statistics& into, const Statistics& more) {
  for (const auto& [siteId, paths] : more) {
    for (const auto& [path, counts] : paths) {
      // Sites, paths and names that into lacks are created by the access and start from zero.
      for (const auto& [name, count] : counts) into[siteId][path][name] += count;
    }
  }
}
