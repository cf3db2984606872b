#pragma once

// Watches every reply, and reports to the line service the requests that went wrong and how many replies of
// each kind a path has had. What the service doesn't accept is kept for the next report. It is idle until
// Initialize. Hold it by a shared pointer. Nothing in the client calls it.

#include <deque>

#include "core/api/ApiFactory.h"
#include "core/diagnostics/ApiIssue.h"
#include "core/diagnostics/NetworkDiagnostic.h"
#include "engine/Clock.h"

// Times are in seconds.
struct LineIssueSettings {
  QString ReportApiServer;
  bool IsReportIssue = true;  // off, nothing is counted either
  bool IsReportStatistics = true;
  float SlowResponseThreshold = 3;
  int ReportIssueInterval = 60;
  int ReportStatisticsInterval = 600;
  std::shared_ptr<IApiFactory> ApiFactory = std::make_shared<::ApiFactory>();
  std::shared_ptr<INetworkDiagnostic> NetworkDiagnostic = std::make_shared<::NetworkDiagnostic>();
};

class LineIssueTracker : public std::enable_shared_from_this<LineIssueTracker> {
 public:
  static constexpr size_t EVERY_REPORT_SIZE = 10;
  static constexpr size_t MAX_QUEUE_SIZE = 100;

  LineIssueSettings Settings;

  // Names the server that gets the reports. Only the first call counts.
  void Initialize(const QString& reportApiServer, int siteId);

  Task<> TryTrackResponse(int siteId, Ref<ApiResponse> response);
  Task<> ReportIssues();
  // Sends the statistics to this address; without one, to that of the settings.
  Task<> ReportStatistics(QString apiPath = {});

 private:
  // Counts by site, path and name.
  using Statistics = std::map<int, std::map<QString, std::map<QString, int>>>;
  using Pause = int LineIssueSettings::*;

  void TrackResponseStatistics(int siteId, const ApiResponse& response);
  Task<> TryingDiagnoseResponse(int siteId, Ref<ApiResponse> response);
  Task<QString> PingLineAndReference(QString host);
  static void Merge(Statistics& into, const Statistics& more);
  static Task<> ReportForever(std::weak_ptr<LineIssueTracker> tracker, Pause pause,
                              Task<> (*report)(LineIssueTracker&));

  std::deque<ApiIssue> issueQueues_;
  size_t diagnosing_ = 0;  // records on their way into the queue
  Statistics statistics_;
  Subscription hook_;
};
