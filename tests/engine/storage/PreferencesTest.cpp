/*
 * Checks that preferences survive a restart, a damaged file and a full disk, and that AtomicFile
 * keeps the latest bytes. Preferences holds values in memory and saves them through AtomicFile,
 * whose writes may still be pending when a call returns. So the tests call AtomicFile::Finish(),
 * directly or through Restart(), before they look at the disk.
 */
#include "engine/storage/Preferences.h"

#include <gtest/gtest.h>

#include <QDir>
#include <QFile>

#include "engine/Clock.h"
#include "support/DataFolder.h"
#include "support/FullDisk.h"
#include "support/Wait.h"
#include "support/watch/ConsoleLines.h"

namespace {

struct PreferencesTest : testing::Test {
  PreferencesTest() { Clock::Instance().SetManual(UtcTime{}); }
  ~PreferencesTest() override { Clock::Instance().SetReal(); }

  // Reads the preferences from the disk again, as a new start of the program does.
  void Restart() {
    AtomicFile::Finish();
    Paths::SetData(elsewhere_.path());
    // The result doesn't matter. Preferences has to be used once while the data folder is
    // elsewhere, so that it drops what it holds and reads the real folder at its next use.
    Preferences::HasKey("");
    Paths::SetData(folder_.Path());
  }

  DataFolder folder_;
  QTemporaryDir elsewhere_;
};

}  // namespace

TEST_F(PreferencesTest, KeepsEveryKindUnderAnyKeyAcrossStarts) {
  const QStringList keys{"", "a/b", "a\\b=|\"\n", QString("nul") + QChar(0) + "x", "नमस्ते 🎲", "A", "a"};
  // The index makes each value unique, as in "A5" and "a6", so keys that were mixed up would show.
  for (int i = 0; i < keys.size(); ++i) Preferences::SetString(keys[i], keys[i] + QString::number(i));
  // The smallest int, written as a difference because 2147483648 doesn't fit into an int.
  Preferences::SetInt("int", -2147483647 - 1);
  Preferences::SetFloat("float", 0.1F);
  Preferences::Save();
  Restart();
  for (int i = 0; i < keys.size(); ++i)
    EXPECT_EQ(Preferences::GetString(keys[i]), keys[i] + QString::number(i));
  EXPECT_EQ(Preferences::GetInt("int"), -2147483647 - 1);
  EXPECT_EQ(Preferences::GetFloat("float"), 0.1F);
  EXPECT_EQ(Preferences::GetInt("A", 5), 5) << "a text is no number";
  Preferences::DeleteKey("a");
  EXPECT_FALSE(Preferences::HasKey("a"));
  EXPECT_TRUE(Preferences::HasKey("A"));
}

TEST_F(PreferencesTest, SavesByItselfShortlyAfterAChange) {
  Preferences::SetInt("coins", 3);
  Clock::Instance().Advance(1000);
  AtomicFile::Finish();
  QFile file(folder_.Path("preferences.json"));
  ASSERT_TRUE(file.open(QIODevice::ReadOnly));
  EXPECT_TRUE(file.readAll().contains("coins"));
  EXPECT_EQ(QDir(folder_.Path()).entryList(QDir::Files).size(), 1) << "nothing half-written stays behind";
}

TEST_F(PreferencesTest, ADamagedFileCountsAsMissing) {
  Preferences::SetInt("coins", 3);
  Preferences::Save();
  AtomicFile::Finish();
  // Text that is cut off, JSON of the wrong kind, an empty file and one of zero bytes.
  for (const QByteArray& damage :
       {QByteArray("{\"coins\":3"), QByteArray("[]"), QByteArray(), QByteArray(100, '\0')}) {
    AtomicFile::Write(folder_.Path("preferences.json"), damage);
    Restart();
    EXPECT_FALSE(Preferences::HasKey("coins"));
  }
  Preferences::SetInt("coins", 4);
  Preferences::Save();
  Restart();
  EXPECT_EQ(Preferences::GetInt("coins"), 4);
}

TEST_F(PreferencesTest, AFullDiskKeepsTheOldFile) {
  Preferences::SetInt("coins", 3);
  Preferences::Save();
  AtomicFile::Finish();
  {
    const FullDisk disk;
    Preferences::SetInt("coins", 4);
    Preferences::Save();
    // Has to run while the disk is still full. Once there is room, Finish() would write the 4, as
    // the next test shows.
    Restart();
  }
  EXPECT_EQ(Preferences::GetInt("coins"), 3);
  EXPECT_EQ(QDir(folder_.Path()).entryList(QDir::Files).size(), 1);
}

TEST_F(PreferencesTest, WhatAFullDiskHasRefusedIsWrittenAtTheEnd) {
  const ConsoleLines log;
  {
    const FullDisk disk;
    Preferences::SetInt("coins", 4);
    Preferences::Save();
    // The write fails some time after Save() has returned. Without this wait the disk could have
    // room again before the first attempt.
    ASSERT_TRUE(WaitUntil([&] { return log.CountWith("could not be written") > 0; }));
  }
  Restart();
  EXPECT_EQ(Preferences::GetInt("coins"), 4);
}

TEST_F(PreferencesTest, TheLatestBytesOfAFileWin) {
  const QString path = folder_.Path("sub/folder/file");
  for (int i = 0; i < 200; ++i) {
    AtomicFile::WriteLater(path, QByteArray::number(i));
    // Read() has to return the bytes just handed over, even if they haven't reached the disk. The
    // file is opened directly only after Finish().
    ASSERT_EQ(AtomicFile::Read(path), QByteArray::number(i));
  }
  AtomicFile::Finish();
  QFile file(path);
  ASSERT_TRUE(file.open(QIODevice::ReadOnly));
  EXPECT_EQ(file.readAll(), "199");
}
