#pragma once

// Finds a line for a site of the zw family: the remembered one, else the first to answer among those that the
// line servers name. Make one, held by a shared pointer, for each search.

#include <array>

#include "core/lines/LineCheckState.h"
#include "core/lines/LineSwitchOptions.h"
#include "engine/Event.h"
#include "engine/Task.h"

struct LineCheckResult {
  LineCheckState State = LineCheckState::None;
  QString Domain;
  QString Ip;
  int Port = 0;
  QString Message;          // the body or the error of a probe that failed
  std::optional<int> Time;  // milliseconds
};

class LineSwitcher : public std::enable_shared_from_this<LineSwitcher> {
 public:
  static constexpr std::array ORDERED_PORTS_IP = {8787, 80, 8989, 443};
  static constexpr std::array ORDERED_PORTS_DOMAIN = {8989, 443, 8787, 80};
  static constexpr QLatin1String CACHE_KEY{"APP:LINES"};

  // Throws when the options name no line server.
  explicit LineSwitcher(LineSwitchOptions options);

  Task<> RunAsync();
  Event<float> OnProgressChange;  // percent
  float Progress() const { return progress_; }
  bool IsShowLog = false;

  LineCheckState State() const { return result_.State; }
  const QString& Hostname() const { return result_.Domain; }
  const QString& Ip() const { return result_.Ip; }
  int Port() const { return result_.Port; }
  std::optional<int> Time() const { return result_.Time; }
  bool IsFromCache() const { return isFromCache_; }
  // Throws unless a line was found.
  QString BaseURL() const;

  void ClearCache();

  // Port by port, all lines at once; the first "OK" wins, and the other probes are left to end by themselves.
  Task<LineCheckResult> ProbeLines(std::vector<LineAddress> lines);
  Task<LineCheckResult> Probe(LineAddress line, int port);

 private:
  struct Column;

  std::optional<LineAddress> RememberedLine() const;
  Task<> Race(std::shared_ptr<Column> column, LineAddress line, int port);
  void Finish(const LineCheckResult& result, bool isFromCache);
  void SetProgress(float value);

  LineSwitchOptions options_;
  LineCheckResult result_;
  float progress_ = 0;
  bool isFromCache_ = false;
};
