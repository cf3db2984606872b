#include "core/common/DeviceUtils.h"

#include <gtest/gtest.h>

#include "support/DataFolder.h"

TEST(DeviceUtilsTest, EncodesAndHashes) {
  EXPECT_EQ(DeviceUtils::Encode("abc"), "WJjY");
  EXPECT_EQ(DeviceUtils::Encode("ab"), "WIY=");
  EXPECT_EQ(DeviceUtils::Encode(""), "");
  EXPECT_EQ(DeviceUtils::ToMd5Lower32("abc"), "900150983cd24fb0d6963f7d28e17f72");
  EXPECT_EQ(DeviceUtils::ToMd5Lower32(""), "");
}

TEST(DeviceUtilsTest, EachDataFolderKeepsAnIdOfItsOwn) {
  const DataFolder first;
  const QString id = DeviceUtils::GetEngineDeviceIdRaw();
  EXPECT_EQ(DeviceUtils::GetDeviceIdMD5Hash(), DeviceUtils::ToMd5Lower32(DeviceUtils::Encode(id)));
  const DataFolder second;
  EXPECT_NE(DeviceUtils::GetEngineDeviceIdRaw(), id);
  Paths::SetData(first.Path());
  EXPECT_EQ(DeviceUtils::GetEngineDeviceIdRaw(), id);
}
