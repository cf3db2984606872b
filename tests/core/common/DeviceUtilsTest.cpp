/*
 * Covers the device id and the two functions that turn it into a hash. The id is kept in the file
 * "device-id" of the current data folder, so the tests switch folders and plant files to play
 * earlier runs.
 */
#include "core/common/DeviceUtils.h"

#include <gtest/gtest.h>

#include "support/DataFolder.h"

TEST(DeviceUtilsTest, EncodesAndHashes) {
  // Base64 with its first character moved to the end, but before any padding: "YWJj" becomes
  // "WJjY" and "YWI=" becomes "WIY=".
  EXPECT_EQ(DeviceUtils::Encode("abc"), "WJjY");
  EXPECT_EQ(DeviceUtils::Encode("ab"), "WIY=");
  EXPECT_EQ(DeviceUtils::Encode(""), "");
  EXPECT_EQ(DeviceUtils::ToMd5Lower32("abc"), "900150983cd24fb0d6963f7d28e17f72");
  // Empty input gives empty text, not the MD5 of nothing.
  EXPECT_EQ(DeviceUtils::ToMd5Lower32(""), "");
}

TEST(DeviceUtilsTest, EachDataFolderKeepsAnIdOfItsOwn) {
  const DataFolder first;
  const QString id = DeviceUtils::GetEngineDeviceIdRaw();
  EXPECT_EQ(DeviceUtils::GetDeviceIdMD5Hash(), DeviceUtils::ToMd5Lower32(DeviceUtils::Encode(id)));
  const DataFolder second;
  EXPECT_NE(DeviceUtils::GetEngineDeviceIdRaw(), id);
  // Back in the first folder the first id returns, so an id held in memory must not outlive a
  // change of folder.
  Paths::SetData(first.Path());
  EXPECT_EQ(DeviceUtils::GetEngineDeviceIdRaw(), id);
}

TEST(DeviceUtilsTest, ADamagedIdIsReplacedAndOneThatCantBeKeptHoldsForTheRun) {
  {
    const DataFolder damaged;
    // A line break inside the id makes it unusable. A new one of 32 characters replaces it, in the
    // file as well.
    AtomicFile::Write(damaged.Path("device-id"), "abc\r\nSID: x");
    const QString id = DeviceUtils::GetEngineDeviceIdRaw();
    EXPECT_EQ(id.size(), 32);
    EXPECT_EQ(AtomicFile::Read(damaged.Path("device-id")), id.toLatin1());
  }
  const DataFolder unwritable;
  // A folder in the file's place makes writing fail; the id must then stay the same from call to
  // call.
  QDir().mkpath(unwritable.Path("device-id"));
  EXPECT_EQ(DeviceUtils::GetEngineDeviceIdRaw(), DeviceUtils::GetEngineDeviceIdRaw());
}

TEST(DeviceUtilsTest, TheIdOfAnEarlierRunHolds) {
  const DataFolder data;
  // The line end is trimmed, and an id shorter than 32 characters is kept.
  AtomicFile::Write(data.Path("device-id"), "0123abcd\n");
  EXPECT_EQ(DeviceUtils::GetEngineDeviceIdRaw(), "0123abcd");
}
