#include "core/log/Log.h"

#include <gtest/gtest.h>
#include <sys/stat.h>

#include <QDir>

#include "core/json/Json.h"
#include "core/log/LogManager.h"
#include "core/log/LogStyle.h"
#include "support/DataFolder.h"
#include "support/watch/ConsoleLines.h"

namespace {

using namespace std::chrono;
using Level = LogManager::Level;

struct FileLog : testing::Test {
  // It is 14:05:09.042 by the device's clock.
  FileLog() { Clock::Instance().SetManual(sys_days(2025y / 1 / 31) + 17h + 35min + 9s + 42ms, -210min); }
  ~FileLog() override {
    Log.Stop();
    Clock::Instance().SetReal();
  }

  void RunWriter() {
    Log.Init();
    Log.Stop();
  }
  QString Written(const QString& hour = "14") const {
    return QString::fromUtf8(
        AtomicFile::Read(Folder.Path("NLogs/20250131_" + hour + "-RMW.log")).value_or(""));
  }

  DataFolder Folder;
  LogManager Log;
};

TEST_F(FileLog, WritesRecordsFromTheWriteLevelOnIntoTheHourOfWriting) {
  Log.SetWriteLogLevel(Level::Warning);
  Log.AddLog(Level::Info, "tag", "quiet");
  Log.AddLog(Level::Warning, "tag", "%1 password=abc");
  Log.AddLog(Level::Error, "tag", "壞", "at a\nat b", "then");
  Clock::Instance().Advance(3'600'000);
  RunWriter();
  EXPECT_EQ(Written("15").toStdString(),
            "[2025-01-31 14:05:09.042(-03:30:00)][Warn][tag] Msg:%1 password=***\n"
            "[then][Error][tag] Msg:壞, ST:at a\nat b\n");
}

TEST_F(FileLog, DropsARepeatOnlyWithinOneBatch) {
  for (const char* message : {"A", "A", "B", "A"}) Log.AddLog(Level::Error, "", message, "", "-");
  RunWriter();
  Log.AddLog(Level::Error, "", "A", "", "-");
  RunWriter();
  EXPECT_EQ(Written().remove("[-][Error][] Msg:"), "A\nB\nA\nA\n");
}

TEST_F(FileLog, TakesTheConsolesLinesOfAnyThreadOnce) {
  Log.Init();
  Log.SetWriteLogLevel(Level::Error);
  Console::Warning("a warning");
  std::jthread([] { Console::Error("from a worker"); }).join();
  Log.ShowLog(Level::Error, "tag", "shown");
  Log.Stop();
  EXPECT_EQ(Written().remove("[2025-01-31 14:05:09.042(-03:30:00)]"),
            "[Error][Qt] Msg:from a worker\n[Error][tag] Msg:shown\n");
}

TEST_F(FileLog, KeepsFourDaysAndFilesWithoutADate) {
  const QStringList kept = {"1.log", "20250101.txt", "20250128_00-RMW.log", "no-date-here.log"};
  for (const QString& name : kept + QStringList{"20241231_10-RMW.log", "20250127_23-RMW.log"}) {
    AtomicFile::Write(Folder.Path("NLogs/" + name), "x");
  }
  RunWriter();
  EXPECT_EQ(QDir(Folder.Path("NLogs")).entryList(QDir::Files), kept);
}

TEST_F(FileLog, ADiskThatStandsStillHoldsUpNoCaller) {
  // The log file is a pipe. Opening it blocks until somebody reads from it, as a disk that hangs would.
  const QString path = Folder.Path("NLogs/20250131_14-RMW.log");
  QDir().mkpath(Folder.Path("NLogs"));
  ASSERT_EQ(mkfifo(qPrintable(path), 0600), 0);
  Log.AddLog(Level::Error, "", "first");
  Log.Init();
  for (int i = 0; i < 100'000; ++i) Log.AddLog(Level::Error, "", "again");

  QFile pipe(path);
  ASSERT_TRUE(pipe.open(QIODevice::ReadWrite | QIODevice::Unbuffered));
  Log.Stop();
  EXPECT_TRUE(pipe.readLine().endsWith("Msg:first\n"));
}

TEST(ConsoleLog, PrintsStyledLines) {
  EXPECT_EQ(LogExtensions::AddStyles("x", LogStyle::Blod, LogStyle::Error),
            "<color=#F44336><b>x</b></color>");
  const ConsoleLines lines;
  Log::GetLogger("Api", "0007").Debug("hello");
  Log::GetLogger("Api").Debug(Json::Read<JsonValue>(QByteArray(R"({"a":10.50,"token":"t"})")));
  Log::LongLog("a token=secret", 8);
  EXPECT_EQ(lines.All(), QStringList({"[ <b>Api</b> 0007 ] hello",
                                      "[ <b>Api</b> ] JSON : {\n  \"a\": 10.50,\n  \"token\": \"***\"\n}",
                                      "a token=", "***"}));
}

}  // namespace
