/*
 * Runs the whole start of the app against three local asset hosts: catalogues first, then bundles,
 * then the tables and fonts that the lobby needs. Tests put faults on chosen hosts and paths and
 * check which host is in use afterwards, what was requested how often, and whether the player was
 * asked to retry. Many of the objects involved are global, so the fixture clears them before each
 * test and puts the changed settings back after it. The host in use carries over from one attempt
 * to the next, which is why the tests check its number so often.
 */
#include <gtest/gtest.h>

#include "app/SkinChangSystem.h"
#include "core/assets/AssetsLoad.h"
#include "core/assets/FilePathMgr.h"
#include "core/common/BuildConfigData.h"
#include "data/LobbyGameListData.h"
#include "data/PreferenceData.h"
#include "engine/scene/ButtonItem.h"
#include "localization/MessageLibrary.h"
#include "start/DownloadBootstrapAsync.h"
#include "start/LoadingProgressBar.h"
#include "start/ThemePick.h"
#include "support/Wait.h"
#include "support/servers/AssetHosts.h"
#include "support/stage/Stage.h"
#include "support/watch/ConsoleLines.h"
#include "ui/Skin.h"
#include "ui/fonts/CustomFont.h"

namespace {

using enum VersionInfo::Languages;
using enum VersionInfo::Layout;
using enum VersionInfo::Skin;
using enum CustomFont::CustomFontContents;

class DownloadBootstrapTest : public testing::Test {
 protected:
  // Cached assets, texts and boot data are cleared first, so that each test starts as on a fresh
  // device. The common catalogue is loaded here and counts as one request of its own.
  DownloadBootstrapTest() {
    stage.Assets.Clear();
    VersionSetup::Version.UseLayout = Layout_Mode1;
    MessageLibrary::Localizer().Clear();
    MessageLibrary::Instance().InitializeDefaultLibrary();
    DownloadBootstrapAsync::ClearData();
    LoadCommonCatalog();
    // Only the last line of the label is recorded, as that is where the step and its progress
    // stand.
    QObject::connect(bar->LoadStateText.Get(), &QQuickText::textChanged,
                     [this](const QString& text) { states << text.section('\n', -1); });
  }
  // These settings are global and would otherwise reach the next test: the manual clock, the
  // site's data, the built-in hosts and the skin.
  ~DownloadBootstrapTest() override {
    Clock::Instance().SetReal();
    LobbyGameListData::Instance().SiteData = nullptr;
    AddressableLoader::SetBuiltInHosts({});
    BuildConfigData::BuildConfig().UseSkin = Skin_FluorescentBlack;
  }

  // Has to be called again after AssetHosts::Restart, before the next run.
  static void LoadCommonCatalog() {
    Await(AddressableCatalogMgr::Instance().LoadRemoteCatalogAsync(
        {{"CommonAssets", FilePathMgr::CommonAssetsCatalogUrl()}}));
  }
  static void AskForTheme(const QString& style) {
    PublicConfig site;
    site.ThemeStyle = style;
    LobbyGameListData::Instance().SiteData = site;
  }
  // Loads a template out of a downloaded bundle, which proves that the bundles can be used and not
  // only that the run has ended.
  static bool HasLobby() {
    return Await(AssetsLoad::LoadAssetsAsync<TemplateAsset>(QString("Templates-Layout_Mode1"))->GetTask())
        .IsSuccess;
  }
  Task<bool> Run() const { return DownloadBootstrapAsync::Instance().RunDownloadAndLoadAsync(bar); }
  // The path may end in a wildcard. The value stays true for faults that are simply on, such as
  // "close", and is a number of milliseconds for "delay".
  void Break(const QString& path, const QString& fault, const JsonValue& value = true) const {
    hosts.Sandbox.AddFault(JsonValue::Object({{"path", path}, {fault, value}}));
  }
  bool WaitForPrompt() const {
    return WaitUntil([&] { return stage.Find("ComfirmBtn"); });
  }
  // Raises the click directly, so it works whatever the clock or the layout is doing.
  void Confirm() const { stage.Find<ButtonItem>("ComfirmBtn")->Clicked.Raise(); }

  QStringList states;  // the last text of each state that the progress bar has shown
  // The order of these members matters: the bar is loaded through the stage and so comes after it,
  // while the list of states stands first and is destroyed last, since the bar's text may change
  // until the stage is gone.
  Stage stage;
  AssetHosts hosts;
  LoadingProgressBar* bar =
      stage.Load("assets/built_in/LaunchProgress.qml")->GetComponent<LoadingProgressBar>();
};

}  // namespace

TEST_F(DownloadBootstrapTest, BringsAllThatTheLobbyNeedsAndNothingTwice) {
  AskForTheme("dark_red");
  // Has to exist before the run, because it collects the errors written from here on.
  const ConsoleLines errors(ConsoleLevel::Error);
  Await(Run());
  EXPECT_EQ(errors.All().join('\n').toStdString(), "");
  EXPECT_EQ(MessageLibrary::GetTextString("DepositPageTitle"), "Deposit");
  EXPECT_EQ(Skin::Instance().value("background").value<QColor>(), QColor("#190C0D"));
  EXPECT_EQ(CustomFont::GetFontStyle(Custom).Family, "Roboto");
  EXPECT_EQ(CustomFont::GetFontStyle(Special).Family, "Lato");
  EXPECT_EQ(CustomFont::GetSdfFontStyle(CustomFont::CustomFontSdfContents::Bengali).Family,
            "Noto Sans Bengali");
  EXPECT_TRUE(states.contains("Catalogs (1/3)"));
  // The back reference demands the same amount on both sides, and the first digit must not be 0.
  // "5MB/5MB (2/3)" would match, "0B/0B (2/3)" would not, so something was really downloaded to
  // its end.
  EXPECT_FALSE(states.filter(QRegularExpression(R"(^([1-9].*)/\1 \(2/3\)$)")).isEmpty());
  EXPECT_EQ(states.last(), "Getting ready.");
  EXPECT_GE(bar->GetCurrent(), 66);

  const int downloaded = hosts.BundleRequests();
  // A second start with the bundles still stored. The count must not grow, and both download steps
  // report 0B.
  AssetHosts::Restart();
  LoadCommonCatalog();
  Await(Run());
  EXPECT_TRUE(HasLobby());
  EXPECT_EQ(hosts.BundleRequests(), downloaded);
  EXPECT_TRUE(states.contains("0B/0B (2/3)") && states.contains("0B/0B (3/3)"));
  EXPECT_EQ(AssetHosts::Current(), 1);
}

TEST_F(DownloadBootstrapTest, EveryPackedTemplateCompiles) {
  Await(Run());
  const auto load = AssetSystem::Instance().LoadAssets<TemplateAsset>({"PreLoad"});
  // A template can be delivered intact and still not compile, for example when it uses a type that
  // the engine doesn't know.
  for (const TemplateAsset& packed : Await(load.Assets))
    EXPECT_EQ(QQmlComponent(&Scene::Engine(), packed.Url).errorString().toStdString(), "");
}

TEST_F(DownloadBootstrapTest, AnotherLanguageReplacesTextsFontAndAtlas) {
  Await(Run());
  VersionSetup::Version.UseLanguage = Lang_hi_IN;
  // The font follows from the language, so it is set again after the change and before the second
  // run.
  VersionSetup::Version.SetUseFont();
  Await(Run());
  EXPECT_EQ(MessageLibrary::GetTextString("DepositPageTitle"), "जमा करें");
  EXPECT_EQ(CustomFont::GetFontStyle(Custom).Family, "Noto Sans Devanagari");
  EXPECT_TRUE(Await(SkinChangSystem::DownloadAtlasAsync("hi_IN_TitleAtlas")));
  // Only the atlas of the language in use is offered now.
  EXPECT_FALSE(Await(SkinChangSystem::DownloadAtlasAsync("en_US_TitleAtlas")));
  // The second run in the same process goes on using the templates catalogue of the first.
  EXPECT_EQ(hosts.Sandbox.RequestCount(AssetHosts::PathOn(1, FilePathMgr::TemplatesCatalogUrl())), 1);
}

TEST_F(DownloadBootstrapTest, PassesOverADeadHostAndOneThatAltersBundles) {
  Break("/asset-host-1/*", "close");
  // The second host serves its catalogues properly, so the run gets as far as the bundles before
  // it has to move on.
  Break(AssetHosts::BundlesOn(2), "alter");
  const ConsoleLines errors(ConsoleLevel::Error);
  Await(Run());
  EXPECT_GT(errors.CountWith("altered bundle: "), 0);
  EXPECT_EQ(AssetHosts::Current(), 3);
  EXPECT_TRUE(HasLobby());
  EXPECT_EQ(MessageLibrary::GetTextString("DepositPageTitle"), "Deposit");
}

TEST_F(DownloadBootstrapTest, LeavesAHostThatIsSilentForTooLong) {
  Clock::Instance().SetManual(UtcTime());
  const QString catalog = AssetHosts::PathOn(1, FilePathMgr::TemplatesCatalogUrl());
  Break("/asset-host-1/*", "delay", 600'000);
  Break(AssetHosts::BundlesOn(2), "delay", 600'000);
  const Task<bool> run = Run();
  // The limit for a catalogue is 10 seconds: at 9,999 ms the first host is still in use, and one
  // millisecond later the second is.
  Clock::Instance().Advance(9'999);
  EXPECT_EQ(AssetHosts::Current(), 1);
  EXPECT_TRUE(states.last().startsWith("Catalogs (1/3).")) << qPrintable(states.last());
  Clock::Instance().Advance(1);
  EXPECT_EQ(AssetHosts::Current(), 2);

  // The time allowed for bundles counts from the request, so the clock waits until one has gone
  // out.
  ASSERT_TRUE(WaitUntil([&] { return hosts.BundleRequests() > 0; }));
  // Bundles get 12 seconds without any data before the host is left.
  Clock::Instance().Advance(11'999);
  EXPECT_EQ(AssetHosts::Current(), 2);
  EXPECT_TRUE(states.last().startsWith("0B/")) << qPrintable(states.last());
  Clock::Instance().Advance(1);
  EXPECT_EQ(AssetHosts::Current(), 3);
  Await(run);
  EXPECT_EQ(AssetHosts::Current(), 3) << "the stalled requests did not spoil the next try";
}

TEST_F(DownloadBootstrapTest, AsksUntilARetrySucceedsAndBeginsEachOnTheNextHost) {
  AddressableLoader::SetBuiltInHosts({"", hosts.Sandbox.Url() + "/asset-host-1/"});
  Break("/asset-host-*", "close");
  const Task<bool> run = Run();
  // All hosts have been tried by now. The search has come round to the first one again, which the
  // prompt names.
  ASSERT_TRUE(WaitForPrompt());
  EXPECT_TRUE(stage.Find<TextItem>("ContentText")->Text().endsWith("try again., \n Current Host : AWS"));
  EXPECT_EQ(AssetHosts::Current(), 1);

  hosts.Sandbox.ClearFaults();
  // Now the catalogues load but the bundles fail everywhere, so the retry gets further and still
  // ends in a prompt.
  for (const int host : {1, 2, 3}) Break(AssetHosts::BundlesOn(host), "alter");
  Confirm();
  ASSERT_TRUE(WaitUntil([&] { return hosts.BundleRequests() > 0; }) && WaitForPrompt());
  // The retry began on host 2 and went once round all three. The next one begins on host 3, where
  // it succeeds.
  EXPECT_EQ(AssetHosts::Current(), 2);
  // Retries belong to the same run: its task stays open until one of them succeeds.
  EXPECT_FALSE(run.IsDone());

  hosts.Sandbox.ClearFaults();
  Confirm();
  Await(run);
  EXPECT_EQ(AssetHosts::Current(), 3);
  EXPECT_TRUE(HasLobby());
}

TEST_F(DownloadBootstrapTest, EachTableComesFromAHostThatHasIt) {
  const QString tables[] = {FilePathMgr::GetSystemTextDataPath() + "/SystemText_en_US.json",
                            FilePathMgr::GetSystemColorDataPath() + "/TextColor.json",
                            FilePathMgr::GetPrefabSheetDataPath() + "/PrefabSheet.json"};
  for (int table = 0; table < 3; ++table) {
    for (const int host : {1, 2, 3}) {
      // Table 0 is left on host 1 only, table 1 on host 2 and table 2 on host 3, so no single host
      // has them all.
      if (host != table + 1) Break(AssetHosts::PathOn(host, tables[table]), "close");
    }
  }
  EXPECT_TRUE(Await(Run()));
  for (int table = 0; table < 3; ++table)
    EXPECT_EQ(hosts.Sandbox.RequestCount(AssetHosts::PathOn(table + 1, tables[table])), 1);
  // The first table was found on host 1, so the search for it must not go on to the others.
  EXPECT_EQ(hosts.Sandbox.RequestCount(AssetHosts::PathOn(3, tables[0])), 0);
}

TEST_F(DownloadBootstrapTest, WhatFollowsTheDownloadDoesNotHoldUpTheStart) {
  const ConsoleLines errors(ConsoleLevel::Error);
  const auto fail = []() -> Task<> {
    // The delay makes the task fail later, while it is being awaited, and not when the factory
    // creates it.
    co_await Delay(1);
    throw std::runtime_error("no fonts");
  };
  EXPECT_TRUE(Await(DownloadBootstrapAsync::Instance().RunDownloadAndLoadAsync(
      bar, {.Catalogs = {{"Templates", FilePathMgr::TemplatesCatalogUrl()}},
            .PostInitFactory = [&] { return std::vector<Task<>>{fail()}; }})));
  // The failure is logged once, and the run still reports success.
  EXPECT_EQ(errors.CountWith("no fonts"), 1);
}

TEST_F(DownloadBootstrapTest, AnAlteredTableIsNotTakenAndARetryBringsNewCatalogues) {
  const QString sheet = FilePathMgr::GetPrefabSheetDataPath() + "/PrefabSheet.json";
  for (const int host : {1, 2, 3}) Break(AssetHosts::PathOn(host, sheet), "alter");
  const Task<bool> run = Run();
  ASSERT_TRUE(WaitForPrompt());
  // Each host is asked once for the sheet before the player is, so altered content counts as a
  // failure of that host and the next one gets its turn.
  for (const int host : {1, 2, 3})
    EXPECT_EQ(hosts.Sandbox.RequestCount(AssetHosts::PathOn(host, sheet)), 1) << host;

  hosts.Sandbox.ClearFaults();
  Confirm();
  EXPECT_TRUE(Await(run));
  // One request came from the fixture's constructor, the other from the retry.
  EXPECT_EQ(hosts.Sandbox.RequestCount(AssetHosts::PathOn(1, FilePathMgr::CommonAssetsCatalogUrl())), 2)
      << "the sheet may be newer than the catalogue in use";
}

TEST_F(DownloadBootstrapTest, AStoppedRunEndsWithoutAPromptAndAFaultyPlanDoesNotBegin) {
  auto& boot = DownloadBootstrapAsync::Instance();
  std::stop_source stop;
  DownloadBootstrapAsync::Plan plan{.Stop = stop.get_token()};
  // A plan without catalogues is refused, and so is a missing progress bar in the next call. Both
  // are refused with an exception and not with a prompt.
  EXPECT_THROW(Await(boot.RunDownloadAndLoadAsync(bar, plan)), std::invalid_argument);
  plan.Catalogs = {{"Templates", FilePathMgr::TemplatesCatalogUrl()}};
  EXPECT_THROW(Await(boot.RunDownloadAndLoadAsync(nullptr, plan)), std::invalid_argument);

  Break(AssetHosts::BundlesOn(1), "delay", 600'000);
  const Task<bool> run = boot.RunDownloadAndLoadAsync(bar, plan);
  // Stops in the middle of a download, with a request waiting at the host.
  ASSERT_TRUE(WaitUntil([&] { return hosts.BundleRequests() > 0; }));
  stop.request_stop();
  Await(run);
  EXPECT_FALSE(stage.Find("ComfirmBtn"));
  // Being stopped is not a failure of the host, so the run doesn't move on to another one.
  EXPECT_EQ(AssetHosts::Current(), 1);
}

TEST_F(DownloadBootstrapTest, TheSitesThemeHoldsWhereTheLayoutAdmitsIt) {
  // A style counts by its exact spelling and only if the layout has it: "light_blue" gives
  // BlueWhite in Mode1 and BlueBlack_2 in Mode2, while "Light_Blue" changes nothing.
  const struct {
    VersionInfo::Layout Layout;
    const char* Style;
    VersionInfo::Skin Expected;
  } cases[] = {
      {Layout_Mode1, "light_blue", Skin_BlueWhite},   {Layout_Mode1, "Skin_PeachWhite", Skin_PeachWhite},
      {Layout_Mode1, "BlueBlack2", Skin_RedBlack},    {Layout_Mode1, "Light_Blue", Skin_RedBlack},
      {Layout_Mode2, "light_blue", Skin_BlueBlack_2}, {Layout_Mode2, "", Skin_RedBlack},
      {Layout_Mode3, "BlueBlack3", Skin_BlueBlack_3}, {Layout_Normal, "light_blue", Skin_RedBlack},
  };
  for (const auto& [layout, style, expected] : cases) {
    // Every case starts from RedBlack, so this value in the table means that the site's wish was
    // not followed.
    SkinChangSystem::SetUseSkin(Skin_RedBlack);
    VersionSetup::Version.UseLayout = layout;
    AskForTheme(style);
    SetAPISwitchThemeStyle();
    // The skin is kept in three places, which must agree after the change.
    for (const auto kept : {VersionSetup::Version.UseSkin, PreferenceData::GetUseSkin(),
                            BuildConfigData::BuildConfig().UseSkin})
      EXPECT_EQ(kept, expected) << style;
  }
}
