#include "core/log/LogManager.h"

#include <QCoreApplication>

#include "core/text/Culture.h"
#include "engine/SecretMask.h"
#include "engine/storage/Paths.h"

namespace {

constexpr std::chrono::milliseconds kPause{3000};

QString TimeStamp(UtcTime at) {
  const Culture& culture = Culture::Invariant();
  const SiteTime local(at.time_since_epoch() + Clock::Instance().LocalOffset(at));
  const auto offset = Clock::Instance().StandardOffset();
  return QStringLiteral("%1(%2%3)")
      .arg(culture.Format(local, "yyyy-MM-dd HH:mm:ss.fff"), offset.count() < 0 ? "-" : "",
           culture.Format(std::chrono::abs(offset), R"(hh\:mm\:ss)"));
}

}  // namespace

QString LogManager::LogInfo::Line() const {
  static const char* const kLevelNames[] = {"Debug", "Info", "Warn", "Error"};
  const QString line = QStringLiteral("[%1][%2][%3] Msg:%4")
                           .arg(Date.isEmpty() ? TimeStamp(At) : Date, kLevelNames[static_cast<int>(Level)],
                                Tag, SecretMask::Apply(Log));
  return StackTrace.isEmpty() ? line : line + ", ST:" + SecretMask::Apply(StackTrace);
}

void LogManager::SetWriteLogLevel(Level level) {
  writeLogLevel_ = level;
  if (logThread_.joinable()) FollowConsole();
}

void LogManager::Init() {
  {
    const QString folder = Paths::Data() + "/NLogs";
    const std::lock_guard lock(mutex_);
    folder_ = folder;
  }
  if (logThread_.joinable()) return;
  Clock::Instance();  // belongs to the main thread, so the writer must not be the first to ask
  logThread_ = std::jthread([this](const std::stop_token& stop) { ProcessLogQueue(stop); });
  FollowConsole();
  qAddPostRoutine([] { Instance().Stop(); });
}

void LogManager::Stop() {
  if (!logThread_.joinable()) return;
  Console::SetRecorder(writeLogLevel_, nullptr);
  logThread_.request_stop();
  logThread_.join();
}

void LogManager::FollowConsole() {
  Console::SetRecorder(writeLogLevel_, [this](Level level, const QString& text) {
    if (!text.startsWith(IGNORE_HEADER)) AddLog(level, QStringLiteral("Qt"), text);
  });
}

void LogManager::AddLog(Level level, const QString& tag, const QString& message, const QString& stackTrace,
                        const QString& date) {
  if (level < writeLogLevel_) return;
  LogInfo record{level, tag, message, stackTrace, date, Clock::Instance().Now()};
  const std::lock_guard lock(mutex_);
  waitQueue_.push_back(std::move(record));
}

void LogManager::ShowLog(Level level, const QString& tag, const QString& message, const QString& stackTrace) {
  const LogInfo record{level, tag, message, stackTrace, {}, Clock::Instance().Now()};
  const auto show = level == Level::Error     ? Console::Error
                    : level == Level::Warning ? Console::Warning
                                              : Console::Info;
  show(IGNORE_HEADER + record.Line());
  AddLog(level, tag, message, stackTrace);
}

void LogManager::ProcessLogQueue(const std::stop_token& stop) {
  while (!stop.stop_requested()) {
    WriteWaiting();
    std::unique_lock lock(mutex_);
    pause_.wait_for(lock, stop, kPause, [] { return false; });
  }
  WriteWaiting();
}

void LogManager::WriteWaiting() {
  std::vector<LogInfo> batch;
  {
    const std::lock_guard lock(mutex_);
    batch.swap(waitQueue_);
    files_.SetFolder(folder_);
  }
  QByteArray lines;
  QString lastLog;
  for (const LogInfo& record : batch) {
    if (!lastLog.isEmpty() && record.Log == lastLog) continue;
    lastLog = record.Log;
    lines += record.Line().toUtf8() + '\n';
  }
  if (!lines.isEmpty()) files_.WriteLogsToFile(lines);
  files_.CheckAndCleanOldLogs();
}
