#include <gtest/gtest.h>

#include <QTemporaryDir>

#include "core/lines/DravikSettingsManager.h"
#include "engine/storage/AtomicFile.h"
#include "engine/storage/Paths.h"
#include "support/Wait.h"

namespace {

struct DravikSettingsTest : testing::Test {
  DravikSettingsTest() {
    DravikSettingsManager::CleanCache();
    Paths::SetShipped(folder_.path());
  }
  ~DravikSettingsTest() override { DravikSettingsManager::CleanCache(); }
  Ref<DravikSettings> Load(const QByteArray& text) {
    AtomicFile::Write(folder_.filePath("sitesConfig.json"), text);
    return Await(DravikSettingsManager::LoadSettingsAsync());
  }
  QTemporaryDir folder_;
};

}  // namespace

TEST_F(DravikSettingsTest, AbsentKeysAndNullListsKeepTheirDefaults) {
  for (const QByteArray& text :
       {QByteArray("{}"),
        QByteArray(R"({"builtInDomains":null,"lineType":null,"remoteResourceHostOrIPs":[]})")}) {
    DravikSettingsManager::CleanCache();
    const auto settings = Load(text);
    EXPECT_TRUE(settings->IsLineable && settings->UseCachedLine);
    EXPECT_EQ(settings->Port, "80");
    EXPECT_EQ(settings->IssueReportInterval, 60);
    EXPECT_EQ(settings->IsIntSite, "true");
    EXPECT_EQ(settings->SiteId, 0);
    EXPECT_TRUE(settings->BuiltInDomains.empty() && settings->RemoteResourceHostOrIPs.empty());
  }
}

TEST_F(DravikSettingsTest, ReadsTheFileOnceUntilTheCacheIsCleaned) {
  const auto first = Load(R"({"sid":7,"port":8787})");
  EXPECT_EQ(first->SiteId, 7);
  EXPECT_EQ(first->Port, "8787");
  EXPECT_EQ(Load(R"({"sid":8})"), first);
  DravikSettingsManager::CleanCache();
  EXPECT_EQ(Load(R"({"sid":8})")->SiteId, 8);
}

TEST_F(DravikSettingsTest, AMissingOrBrokenFileFailsAndTheNextLoadTriesAgain) {
  EXPECT_THROW(Await(DravikSettingsManager::LoadSettingsAsync()), std::runtime_error);
  for (const char* broken : {R"({"sid":"seven"})", R"({"sid":7)", "[]"}) {
    EXPECT_THROW(Load(broken), std::runtime_error) << broken;
  }
  EXPECT_FALSE(Load(""));
  EXPECT_EQ(Load(R"({"sid":8})")->SiteId, 8);
}

TEST_F(DravikSettingsTest, ReadsAFixedHostAndTheAssetHosts) {
  const auto settings = Load(R"({"sid":1,"code":"demo","isLineable":false,"hostnameOrAddress":"localhost",
      "port":"8787","remoteResourceHostOrIPs":["http://localhost:8787/asset-host-1/"]})");
  EXPECT_EQ(settings->SiteCode, "demo");
  EXPECT_FALSE(settings->IsLineable);
  EXPECT_EQ(settings->HostnameOrAddress, "localhost");
  EXPECT_EQ(settings->Port, "8787");
  EXPECT_EQ(settings->RemoteResourceHostOrIPs, std::vector<QString>{"http://localhost:8787/asset-host-1/"});
}
