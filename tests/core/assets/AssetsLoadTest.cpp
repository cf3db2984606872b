/*
 * Packs a small set of templates, serves it from three sandboxed hosts and loads it the way the
 * program does. A catalogue has to be loaded first; AssetsLoad then finds an asset by its keys and
 * fetches its bundle from the current host, moving to the next one on failure. Bundles are kept as
 * files in the data folder and become readable as resources while something holds them. Faults
 * added to the sandbox alter, cut, delay or replace single replies, and the request counts show
 * what was really downloaded.
 */
#include "core/assets/AssetsLoad.h"

#include <gtest/gtest.h>

#include "core/assets/AddressableCatalogMgr.h"
#include "core/assets/FilePathMgr.h"
#include "engine/scene/PictureItem.h"
#include "support/Wait.h"
#include "support/servers/AssetHosts.h"
#include "support/servers/PackedSource.h"
#include "support/stage/Stage.h"
#include "support/watch/ConsoleLines.h"

namespace {

const PackedSource& Source() {
  static const PackedSource source;
  // Runs once, on the first call and after source exists, so the tests share one packed result.
  // Shop takes Shelf from its own folder, Price through the import of a sibling folder and its
  // picture by a relative path, which covers the three kinds of reference.
  [[maybe_unused]] static const QString complaint = [] {
    source.Write("templates/shop/Shop.qml", R"(import Scene; import "../parts"
        SceneObject { Shelf {} Price {} Picture { objectName: "Coin"; source: "art/coin.png" } })");
    source.Write("templates/shop/Shelf.qml", "import QtQuick; Item { objectName: 'Shelf' }");
    source.Write("templates/parts/Price.qml", "import QtQuick; Item { objectName: 'Price' }");
    source.WritePicture("templates/shop/art/coin.png", Qt::yellow);
    return source.Pack();
  }();
  return source;
}

class AssetsLoadTest : public testing::Test {
 protected:
  AssetsLoadTest() { stage.Assets.Clear(); }

  static void LoadTemplates() {
    Await(AddressableCatalogMgr::Instance().LoadRemoteCatalogAsync(
        {{"NormalTemplates", FilePathMgr::NormalTemplatesCatalogUrl()}}));
  }
  static RequestData<TemplateAsset> Load(const QStringList& keys = {"Shop"}) {
    return Await(AssetsLoad::LoadAssetsAsync<TemplateAsset>(keys)->GetTask());
  }
  // The leading colon makes the address's path a Qt resource path, so this tells whether the
  // bundle is mounted, not whether its file is on disk.
  static bool IsReadable(const QUrl& url) { return QFile::exists(':' + url.path()); }
  QFileInfoList Cached() const { return QDir(stage.Data.Path("Bundles")).entryInfoList(QDir::Files); }

  Stage stage;
  AssetHosts hosts{Source().Build()};
};

}  // namespace

TEST_F(AssetsLoadTest, ADownloadedTemplateFindsTheComponentsAndPicturesAroundIt) {
  LoadTemplates();
  int calls = 0;
  const auto request = AssetsLoad::LoadAssetsAsync<TemplateAsset>(QStringList{"Shop", "Layout_Mode2"},
                                                                  [&](const auto&) { ++calls; });
  EXPECT_FALSE(request->IsDone());
  const auto loaded = Await(request->GetTask());
  ASSERT_TRUE(loaded.IsSuccess);
  // The request is finished by now, so this callback runs at once and brings the count to two.
  request->OnCompleted([&](const auto&) { ++calls; });
  EXPECT_EQ(calls, 2);

  Scene::Instantiate(loaded.Assets.Url, stage.Window.contentItem());
  EXPECT_TRUE(stage.Find("Shelf") && stage.Find("Price"));
  // The picture arrives after the scene is built, unlike the components, and has to be waited for.
  EXPECT_TRUE(WaitUntil([&] { return stage.Find<PictureItem>("Coin")->HasPicture(); }));
  EXPECT_FALSE(Load({"Shop", "Skin_RedBlack"}).IsSuccess) << "an asset has to carry every key";
  EXPECT_THROW(Load({}), std::invalid_argument);
}

TEST_F(AssetsLoadTest, ABundleThatIsNotTheSignedOneCountsAsAFailedHost) {
  for (const auto& [fault, value] : std::vector<std::pair<QString, JsonValue>>{
           {"alter", true}, {"cut", true}, {"close", true}, {"body", QString(100'000, 'x')}}) {
    SCOPED_TRACE(qPrintable(fault));
    // A fresh data folder for each fault; otherwise the bundle stored in the previous round would
    // be used and host 1 never asked.
    const DataFolder emptyCache;
    AssetHosts::Restart();
    LoadTemplates();
    // Added after the catalogue is loaded and only for host 1, so success with host 2 as the
    // current one proves that the faulty bundle caused the switch.
    hosts.Sandbox.AddFault(JsonValue::Object({{"path", AssetHosts::BundlesOn(1)}, {fault, value}}));
    const auto loaded = Load();
    EXPECT_TRUE(loaded.IsSuccess);
    EXPECT_EQ(AssetHosts::Current(), 2);
  }
}

TEST_F(AssetsLoadTest, EachHostHasOneTryAndAFailureLeavesNothingBehind) {
  LoadTemplates();
  // Matches all hosts, so it must come after the catalogue, which would otherwise be altered as
  // well.
  hosts.Sandbox.AddFault(JsonValue::Object({{"path", "/asset-host-*"}, {"alter", true}}));
  const ConsoleLines lines;
  const auto loaded = Load();
  EXPECT_FALSE(loaded.IsSuccess);
  EXPECT_EQ(loaded.Msg, "LoadingAssets Fail:Shop");
  EXPECT_FALSE(loaded.AsyncHandle.IsValid());
  // Retry 0 belongs to host 1, retry 1 to host 2 and retry 2 to host 3; no host is asked twice.
  for (int retry = 0; retry < 3; ++retry)
    EXPECT_EQ(lines.CountWith(QString("asset-host-%1/ Assets:Shop retry %2").arg(retry + 1).arg(retry)), 1);
  EXPECT_EQ(hosts.BundleRequests(), 3);
  EXPECT_TRUE(Cached().isEmpty());

  hosts.Sandbox.ClearFaults();
  // Works without a restart: the failed attempt is not remembered for these keys.
  EXPECT_TRUE(Load().IsSuccess);
}

TEST_F(AssetsLoadTest, ADownloadThatIsReleasedAtOnceAsksNobodyAndSpoilsNoLaterOne) {
  LoadTemplates();
  AssetDownload released = AssetSystem::Instance().DownloadDependencies({"PreLoad"});
  // Released before the download gets to run, so it must send no request and leave nothing half
  // done for the next download of the same key.
  released.Release();
  AddressableLoader::HostProvider().SwitchHost();
  hosts.Sandbox.AddFault(JsonValue::Object({{"path", AssetHosts::BundlesOn(1)}, {"close", true}}));
  EXPECT_NO_THROW(Await(AssetSystem::Instance().DownloadDependencies({"PreLoad"}).Done()));
  // The single request is the later download's, sent to host 2. Had it gone to host 1, the
  // connection would have been closed.
  EXPECT_EQ(hosts.BundleRequests(), 1);
}

TEST_F(AssetsLoadTest, ABundleIsFetchedOnceUnlessItsCopyIsDamaged) {
  LoadTemplates();
  // Not awaited: it runs alongside the next load, which needs the same bundle, and the two must
  // cause one request.
  AssetsLoad::LoadAssetsAsync<TemplateAsset>(QString("Shelf"));
  Load().AsyncHandle.Release();
  AssetHosts::Restart();
  LoadTemplates();
  const QUrl shop = Load().Assets.Url;
  EXPECT_TRUE(shop.isValid());
  EXPECT_EQ(hosts.BundleRequests(), 1);

  AssetHosts::Restart();
  // Waits until the bundle is let go, so that the next load has to open the file from disk again.
  ASSERT_TRUE(WaitUntil([&] { return !IsReadable(shop); }));
  const QString file = Cached().at(0).filePath();
  // Both words have five letters. The size stays the same, and only a check of the content can
  // find the damage.
  AtomicFile::Write(file, AtomicFile::Read(file).value().replace("Shelf", "Wrong"));
  LoadTemplates();
  EXPECT_TRUE(Load().IsSuccess);
  EXPECT_EQ(hosts.BundleRequests(), 2);
}

TEST_F(AssetsLoadTest, ABundleStaysUntilItsCatalogueAndTheObjectsMadeFromItAreGone) {
  LoadTemplates();
  const auto first = Load();
  first.AsyncHandle.Release();
  // Gives any postponed unloading a chance to run, so the next check does not pass merely by being
  // early.
  QCoreApplication::processEvents();
  EXPECT_TRUE(IsReadable(first.Assets.Url));

  const auto loaded = Load();
  // Ties the handle to the object, so the bundle outlives the restart, which drops the catalogue,
  // and goes once the object is destroyed.
  SceneObject* const shop = SceneObjectExtension::AutoRelease(
      Scene::Instantiate(loaded.Assets.Url, stage.Window.contentItem()), loaded.AsyncHandle);
  AssetHosts::Restart();
  EXPECT_TRUE(IsReadable(loaded.Assets.Url));
  shop->Destroy();
  EXPECT_TRUE(WaitUntil([&] { return !IsReadable(loaded.Assets.Url); }));
}

TEST_F(AssetsLoadTest, ACatalogueThatIsAlteredSwappedOrSignedByAnotherKeyIsRefused) {
  const QString path = AssetHosts::PathOn(1, FilePathMgr::NormalTemplatesCatalogUrl());
  const auto read = [](const PackedSource& source, const QString& url) {
    return QString::fromUtf8(
        AtomicFile::Read(source.Build() + "/assets/" + url.mid(url.indexOf("Android"))).value());
  };
  const PackedSource stranger;
  ASSERT_EQ(stranger.Pack(), "");
  const ConsoleLines errors(ConsoleLevel::Error);
  // In turn: a changed name of equal length, a genuine catalogue served in place of another, the
  // same catalogue from a different source, and a page that is no catalogue at all.
  for (const QString& body :
       {read(Source(), path).replace("Shelf", "Shell"), read(Source(), FilePathMgr::TemplatesCatalogUrl()),
        read(stranger, path), QString("<html>Sign in to this network</html>")}) {
    hosts.Sandbox.AddFault(JsonValue::Object({{"path", path}, {"body", body}}));
    EXPECT_THROW(LoadTemplates(), std::runtime_error) << qPrintable(body);
  }
  EXPECT_EQ(errors.CountWith("the catalogue's signature is wrong"), 3);
  // The genuine text delivered by the same route is accepted, so the refusals above are due to the
  // content and not to the way it was injected.
  hosts.Sandbox.AddFault(JsonValue::Object({{"path", path}, {"body", read(Source(), path)}}));
  EXPECT_NO_THROW(LoadTemplates());
}

TEST_F(AssetsLoadTest, OnlyCataloguesThatFailedOrAskForItAreFetchedAgain) {
  const QString templates = FilePathMgr::NormalTemplatesCatalogUrl();
  const QString theme = FilePathMgr::RemoteThemeCatalogUrl();
  const auto load = [&] {
    // The third value asks for the catalogue to be fetched on each load; without it, one that is
    // already loaded is left alone.
    Await(AddressableCatalogMgr::Instance().LoadRemoteCatalogAsync(
        {{"NormalTemplates", templates}, {"Theme", theme, true}}));
  };
  const auto hasAtlas = [] {
    return Await(AssetsLoad::LoadAssetsAsync<SpriteAtlas>(QString("PopupSkinAtlas"))->GetTask()).IsSuccess;
  };
  load();
  EXPECT_TRUE(hasAtlas());

  hosts.Sandbox.AddFault(JsonValue::Object({{"path", AssetHosts::PathOn(1, theme)}, {"alter", true}}));
  // Caught by hand because the message is compared too; reaching the line after load means nothing
  // was thrown.
  try {
    load();
    ADD_FAILURE();
  } catch (const std::runtime_error& error) {
    EXPECT_EQ(error.what(), "load CommonAssets Catalog  error: " + theme.toStdString());
  }
  // The theme that loaded earlier is gone after its failed renewal, while the templates, fetched
  // only once, keep working.
  EXPECT_FALSE(hasAtlas());
  EXPECT_TRUE(Load().IsSuccess);
  EXPECT_EQ(hosts.Sandbox.RequestCount(AssetHosts::PathOn(1, templates)), 1);
}

TEST_F(AssetsLoadTest, OfTwoLoadsUnderOneNameTheLaterOneHoldsHoweverTheyEnd) {
  AddressableCatalogMgr& catalogs = AddressableCatalogMgr::Instance();
  const QString slow = FilePathMgr::NormalTemplatesCatalogUrl();
  // The delay lets the second load finish first although it was started later.
  hosts.Sandbox.AddFault(JsonValue::Object({{"path", AssetHosts::PathOn(1, slow)}, {"delay", 300}}));
  const Task<> earlier = catalogs.LoadRemoteCatalogAsync({{"Theme", slow, true}});
  Await(catalogs.LoadRemoteCatalogAsync({{"Theme", FilePathMgr::RemoteThemeCatalogUrl(), true}}));
  Await(earlier);
  // The earlier load carried the templates, but its late result must not displace the theme now
  // held under the same name.
  EXPECT_FALSE(Load().IsSuccess);
  EXPECT_TRUE(
      Await(AssetsLoad::LoadAssetsAsync<SpriteAtlas>(QString("PopupSkinAtlas"))->GetTask()).IsSuccess);
}

TEST(AddressableLoaderTest, HostsAreShuffledAndAddressesFollowTheCurrentOne) {
  const QStringList hosts{"http://a/", "http://b/", "http://c/"};
  std::set<QString> orders;
  // Three hosts have six orders. With even shuffling, 300 runs miss one of them with a chance far
  // below one in a billion.
  for (int run = 0; run < 300; ++run) {
    AddressableHostProvider provider(hosts);
    QString order;
    for (int i = 0; i < 3; ++i, provider.SwitchHost()) order += provider.Host();
    orders.insert(order);
  }
  EXPECT_EQ(orders.size(), 6U);

  // Given without a closing slash, which the addresses below must get all the same.
  AddressableLoader::SetHostProvider(std::make_shared<AddressableHostProvider>(QStringList{"http://h"}));
  EXPECT_THROW(AddressableLoader::SetHostProvider(nullptr), std::invalid_argument);
  // The part before the Android folder is replaced by the current host. In the second address
  // for-Android is not that folder, so the cut comes at the next one.
  for (const char* other : {"http://a/Android/1.2.0/x", "http://a/for-Android/Android/1.2.0/x"})
    EXPECT_EQ(AddressableLoader::ReplaceInternalId(other), "http://h/Android/1.2.0/x");
  // The folder name is matched with its case, and an address that is not a web address stays as it
  // is.
  for (const char* unchanged : {"http://a/android/x", "file:/Android/x"})
    EXPECT_EQ(AddressableLoader::ReplaceInternalId(unchanged), unchanged);
}
