#pragma once

// The folder of the log: one file for each hour, kept for today and the three days before. It waits for the
// disk, so only the log's writer uses it. Its failures go to the standard output, never to the log.

#include <QString>

class LogFiles {
 public:
  void SetFolder(const QString& folder);

  // Appends the lines to the file of the present hour.
  void WriteLogsToFile(const QByteArray& lines) const;
  // Does its work once in each hour.
  void CheckAndCleanOldLogs();

 private:
  QString GetLogFilePath() const;

  QString folder_;
  QString lastCheckedDateHour_;
};
