#pragma once

// The file log, in "NLogs" of the data folder. Callers on any thread only queue a record; one background
// writer does all the work on the disk. To have it, once the data folder is known:
//
//   LogManager::Instance().SetWriteLogLevel(LogManager::Level::Error);
//   LogManager::Instance().Init();
//
// From then on the console's lines reach it by themselves.

#include <QString>
#include <atomic>
#include <condition_variable>
#include <mutex>
#include <thread>
#include <vector>

#include "core/common/Singleton.h"
#include "core/log/LogFiles.h"
#include "engine/Clock.h"
#include "engine/Console.h"

class LogManager : public Singleton<LogManager> {
 public:
  using Level = ConsoleLevel;

  // Marks a line on the console that is in the queue already.
  static constexpr QLatin1String IGNORE_HEADER{"[###!!]"};

  ~LogManager() { Stop(); }

  Level WriteLogLevel() const { return writeLogLevel_; }
  void SetWriteLogLevel(Level level);

  // Starts the writer. A further call only takes the folder again.
  void Init();
  // Writes what waits and ends the writer. Done by itself when the program ends.
  void Stop();

  // Adds a line to the log. Without a date it gets the present time.
  void AddLog(Level level, const QString& tag, const QString& message, const QString& stackTrace = {},
              const QString& date = {});
  // Adds a line to the log, and prints it on the console.
  void ShowLog(Level level, const QString& tag, const QString& message, const QString& stackTrace = {});

 private:
  struct LogInfo {
    LogManager::Level Level;
    QString Tag;
    QString Log;
    QString StackTrace;
    QString Date;
    UtcTime At;  // stands for an empty date: asking for the time zone may read a file

    QString Line() const;
  };

  void FollowConsole();
  void ProcessLogQueue(const std::stop_token& stop);
  void WriteWaiting();

  std::atomic<Level> writeLogLevel_ = Level::Debug;
  std::mutex mutex_;  // guards the queue and the folder; never held while the disk works
  std::vector<LogInfo> waitQueue_;
  QString folder_;
  std::condition_variable_any pause_;
  LogFiles files_;  // the writer's alone
  std::jthread logThread_;
};
