#include "core/log/LogFiles.h"

#include <QDate>
#include <QDir>
#include <cstdio>

#include "core/common/LocalTime.h"
#include "core/text/Culture.h"

namespace {

constexpr int kKeptDaysBeforeToday = 3;

QString CurrentDateHour() {
  return Culture::Invariant().Format(LocalTime::Face(LocalTime::Now()), "yyyyMMdd_HH");
}

// Invalid when the name doesn't begin with a day.
QDate DayOf(const QString& name) {
  return QDate::fromString(name.left(8), QStringLiteral("yyyyMMdd"));
}

void Print(const char* what, const QString& detail) {
  std::printf("[LM] %s: %s\n", what, qUtf8Printable(detail));
  std::fflush(stdout);
}

}  // namespace

void LogFiles::SetFolder(const QString& folder) {
  if (folder != folder_) lastCheckedDateHour_.clear();
  folder_ = folder;
}

QString LogFiles::GetLogFilePath() const {
  return folder_ + u'/' + CurrentDateHour() + "-RMW.log";
}

void LogFiles::WriteLogsToFile(const QByteArray& lines) const {
  QDir().mkpath(folder_);
  QFile file(GetLogFilePath());
  if (!file.open(QIODevice::Append) || file.write(lines) != lines.size() || !file.flush()) {
    Print("寫入日誌失敗", file.errorString());
  }
}

void LogFiles::CheckAndCleanOldLogs() {
  constexpr auto kFailed = "清理日誌檔案時發生錯誤";
  const QString dateHour = CurrentDateHour();
  if (std::exchange(lastCheckedDateHour_, dateHour) == dateHour) return;
  const QDir folder(folder_);
  // The folder comes with the first error.
  if (!folder.exists()) return Print(kFailed, "there is no folder " + folder_);

  const QDate cutOff = DayOf(dateHour).addDays(-kKeptDaysBeforeToday);
  for (const QString& name : folder.entryList({"*.log"}, QDir::Files)) {
    const QDate day = DayOf(name);
    if (!day.isValid() || day >= cutOff) continue;
    QFile file(folder.filePath(name));
    if (!file.remove()) return Print(kFailed, file.errorString());
    Print("刪除過期日誌檔案", file.fileName());
  }
}
