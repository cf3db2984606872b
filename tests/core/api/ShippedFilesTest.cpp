/*
 * Points the shipped folder at a temporary one and reads files from it, chiefly the site
 * configuration. SiteConfigManager keeps the first sound configuration, so the steps of that test
 * depend on their order.
 */
#include <gtest/gtest.h>

#include "core/api/CIO.h"
#include "core/api/SiteConfigManager.h"
#include "support/DataFolder.h"
#include "support/Wait.h"
#include "support/watch/ConsoleLines.h"

namespace {

struct ShippedFilesTest : testing::Test {
  ShippedFilesTest() { Paths::SetShipped(Folder.Path()); }
  ~ShippedFilesTest() override { Paths::SetShipped(formerShipped); }
  void Write(const QByteArray& text) const {
    QFile file(Folder.Path("sitesConfig.json"));
    ASSERT_TRUE(file.open(QIODevice::WriteOnly));
    file.write(text);
  }

  // Initialised before the constructor body redirects the path, so it holds the value the
  // destructor must restore.
  const QString formerShipped = Paths::Shipped();
  DataFolder Folder;
};

TEST_F(ShippedFilesTest, TheSiteConfigIsReadUntilItIsSoundAndThenKept) {
  using Manager = SiteConfigManager<SiteConfig>;
  const ConsoleLines lines;
  EXPECT_FALSE(Await(Manager::LoadSetting()));
  EXPECT_EQ(lines.CountWith("载入配置文件"), 0);
  EXPECT_FALSE(Await(Manager::LoadSettings()));
  EXPECT_EQ(lines.CountWith("载入配置文件"), 1);
  Write("<html>");
  EXPECT_FALSE(Await(Manager::LoadSetting()));
  EXPECT_EQ(lines.CountWith("无效的JSON格式"), 1);

  Write(R"({"port":"8787"})");
  EXPECT_FALSE(Await(Manager::LoadSetting())->HostnameOrAddress);
  // Too late to matter: the configuration read above is kept, and its port, given as text, is
  // still 8787.
  Write(R"({"port":1})");
  EXPECT_EQ(Await(Manager::LoadSettings())->Port, 8787);
}

TEST_F(ShippedFilesTest, AFileIsReadAsAStream) {
  EXPECT_THROW(CIO::ReadFileToStream("sitesConfig.json", Folder.Path()), std::invalid_argument);
  Write("one\ntwo");
  // readLine keeps the line break.
  EXPECT_EQ(CIO::ReadFileToStream("sitesConfig.json", Folder.Path())->readLine(), "one\n");
}

}  // namespace
