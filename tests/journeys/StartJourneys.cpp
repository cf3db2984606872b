// Journeys from the program's start to the lobby. They let each step fail and see that the player still gets
// there.

#include "app/UIGlobal.h"
#include "core/api/ApiPaths.h"
#include "core/assets/AddressableLoader.h"
#include "core/common/BuildConfigData.h"
#include "core/common/DeviceUtils.h"
#include "data/LobbyGameListData.h"
#include "data/PlayerInformation.h"
#include "data/SiteSettingData.h"
#include "data/activity/PacketData.h"
#include "engine/net/Reachability.h"
#include "engine/storage/AtomicFile.h"
#include "engine/storage/Preferences.h"
#include "journeys/Journey.h"
#include "services/game/GameService.h"
#include "shell/popups/DialogManager.h"
#include "start/BuiltInText.h"
#include "support/EntryPopups.h"
#include "support/FullDisk.h"
#include "support/watch/ConsoleLines.h"
#include "ui/fonts/CustomFont.h"
#include "ui/text/Money.h"

namespace {

const QString kEveryAssetHost = "/asset-host-*";
const QStringList kAssetHosts = {"/asset-host-1/", "/asset-host-2/", "/asset-host-3/"};

// Leaves out scheme, server and port, so that the result has the form of the entries in
// kAssetHosts, such as "/asset-host-2/".
QString CurrentAssetHost() {
  return QUrl(AddressableLoader::HostProvider().Host()).path();
}

// The pattern is used both to set a fault and to remove it, so the two stay the same text.
QString BundlesOf(const QString& host) {
  return host + "Android/" + QCoreApplication::applicationVersion() + "/bundles/*";
}

// Adds up how often the bundle paths were asked for. A bundle that is asked for twice, or of two
// hosts, counts twice.
int BundleRequests(const SandboxProcess& sandbox) {
  int64_t count = 0;
  const JsonValue requests = sandbox.Control("GET", "requests");
  for (const auto& [path, asked] : requests.Members())
    count += path.contains("/bundles/") ? asked.ToInt64() : 0;
  return static_cast<int>(count);
}

JOURNEY(Start, ReachesTheLobbyAndSaysWhoItIs) {
  // The site's language and theme are set before Launch(), because the start reads them.
  Sandbox.Control("PUT", "site", JsonValue::Object({{"mainLanguage", "pt_BR"}, {"themeStyle", "dark_red"}}));
  Launch();
  ExpectLobby();
  EXPECT_EQ(LobbyGameListData::Instance().GameName, "Aurum Demo");
  EXPECT_EQ(Window().title(), "Aurum Demo");
  Await("the site's logo", [] { return Preferences::GetString("last_logo_url").endsWith("/demo/logo.png"); });

  // Forgets the start's requests, then makes one call whose contents are known.
  Sandbox.Control("DELETE", "requests");
  const auto call = GameService::GetSiteDataAsync();
  Await("a reply", [&] { return call.IsDone(); });
  const JsonValue request = Sandbox.LastRequest(kSiteData);
  // The request is searched as one JSON text, so it doesn't matter in which of its parts an
  // expected piece stands.
  const QByteArray sent = Json::Write(request);
  const QString deviceId = DeviceUtils::GetEngineDeviceIdRaw();
  const QStringList expected = {
      "app_qv_android-" + QCoreApplication::applicationVersion() + "-deviceNo/" + deviceId,
      DeviceUtils::Encode(deviceId), "_LANGUAGE=pt_BR", "V3071", "Skin_RedBlack"};
  for (const QString& part : expected)
    EXPECT_TRUE(sent.contains(part.toUtf8())) << qPrintable(part) << " in " << sent.toStdString();
}

// Tests that a site's theme can't bring in a skin of another layout.
struct OneSkinLayout : Journey {
  // The layout and the site's theme must both be set before Launch(), which chooses the skin from
  // them.
  void ExpectSkin(VersionInfo::Layout layout, const char* theme, VersionInfo::Skin skin) {
    BuildConfigData::BuildConfig().UseLayout = layout;
    Sandbox.Control("PUT", "site", JsonValue::Object({{"themeStyle", theme}}));
    Launch();
    ExpectLobby();
    EXPECT_EQ(VersionSetup::Version.UseSkin, skin);
    Save(EnumExtensions::GetEnumName(layout));
  }
};

// The site asks for "light_blue", and the second layout's own skin is worn all the same.
JOURNEY_OF(OneSkinLayout, Start, TheSecondLayoutWearsItsSkinWhateverTheSiteAsksFor) {
  ExpectSkin(VersionInfo::Layout::Layout_Mode2, "light_blue", VersionInfo::Skin::Skin_BlueBlack_2);
}

JOURNEY_OF(OneSkinLayout, Start, TheThirdLayoutWearsItsSkinWhenTheSiteNamesIt) {
  ExpectSkin(VersionInfo::Layout::Layout_Mode3, "BlueBlack3", VersionInfo::Skin::Skin_BlueBlack_3);
}

// The road is left at its default here, which leads to this machine. Journeys that need the
// missing network to matter choose the road "kx" first.
JOURNEY(Start, NeedsNoNetworkForALineOnThisMachine) {
  Reachability::SetUnplugged(true);
  Launch();
  ExpectLobby();
}

JOURNEY(Start, AsksForANetworkUntilThereIsOne) {
  Player.ChooseRoad("kx");
  Reachability::SetUnplugged(true);
  Launch();
  ExpectPrompt("NetworkConnenctFail");
  Save("no-network");
  Confirm();
  // Confirming without a network has to bring the same prompt again. The empty request list then
  // shows that the client didn't try the servers meanwhile.
  ExpectPrompt("NetworkConnenctFail");
  EXPECT_TRUE(Sandbox.Control("GET", "requests").Members().empty());

  // The network returns before the prompt is confirmed, since confirming is what starts the next
  // attempt.
  Reachability::SetUnplugged(false);
  Confirm();
  ExpectLobby();
}

JOURNEY(Start, AsksAgainForSettingsThatAreMissingOrBroken) {
  const QString path = Player.Path("shipped/sitesConfig.json");
  const QByteArray sound = AtomicFile::Read(path).value();
  // Works on a copy, because replace() changes the array that it is called on.
  const QByteArray withoutHost = QByteArray(sound).replace("hostnameOrAddress", "unknown");
  QFile::remove(path);
  Launch();
  // Each prompt belongs to the state set before it. The first is for the removed file, the next
  // two for the empty and the truncated one. The file without a host gets its prompt after the
  // loop, which makes four.
  for (const QByteArray& broken : {QByteArray(), QByteArray("{\"sid\": "), withoutHost}) {
    ExpectPrompt("SiteConnectFail");
    Player.WriteSitesConfig(broken);
    Confirm();
  }
  ExpectPrompt("SiteConnectFail");
  Player.WriteSitesConfig(sound);
  Confirm();
  ExpectLobby();
}

// Each process uses the hosts in a random order. So the start is first stopped by a missing network, which
// shows the host that it has chosen.
JOURNEY(Start, PassesOverADeadFirstAssetHost) {
  Player.ChooseRoad("kx");
  Reachability::SetUnplugged(true);
  Launch();
  ExpectPrompt("NetworkConnenctFail");
  // The fault is set while the start still waits at the prompt, so the chosen host is dead at its
  // first request. The other two stay well.
  Break(CurrentAssetHost() + '*', "close");
  Reachability::SetUnplugged(false);
  Confirm();
  ExpectLobby();
  EXPECT_EQ(SiteSettingData::Instance().ImageTemplateCode, "common")
      << "the site's settings were asked of the dead host";
}

JOURNEY(Start, WaitsForAssetHostsThatAreAllDead) {
  Break(kEveryAssetHost, "close");
  Launch();
  ExpectPrompt("DownloadAssetsFail");
  Save("download-failed");
  // The first confirmation meets hosts that are still dead and must end at the same prompt. The
  // second comes after the faults are cleared.
  Confirm();
  ExpectPrompt("DownloadAssetsFail");
  Sandbox.ClearFaults();
  Confirm();
  ExpectLobby();
  // The lobby alone would not show that the site's settings and the fonts have been fetched after
  // the failed attempts, so both are looked up.
  EXPECT_EQ(SiteSettingData::Instance().ImageTemplateCode, "common");
  EXPECT_EQ(CustomFont::GetFontStyle(CustomFont::CustomFontContents::Special).Family, "Lato");
}

JOURNEY(Start, SaysSoonThatNoAssetHostAnswers) {
  // The hosts would answer after 600,000 ms, which is ten minutes. The prompt has to come within
  // 25 seconds, so the client must give up by itself.
  Break(kEveryAssetHost, "delay", 600'000);
  QElapsedTimer waiting;
  waiting.start();
  Launch();
  ExpectPrompt("DownloadAssetsFail");
  EXPECT_LT(waiting.elapsed(), 25'000);
  EXPECT_FALSE(Shows("99%"));
  Sandbox.ClearFaults();
  Confirm();
  ExpectLobby();
}

// The counterpart of the journey above: seven seconds of delay on every host is slow but not dead,
// and the start must wait it out without a prompt.
JOURNEY(Start, GetsInOnALineThatIsSlowToEveryAssetHost) {
  for (const QString& host : kAssetHosts)
    Break(host + "Android/" + QCoreApplication::applicationVersion() + "/Layout_Mode1/CommonAssets/*",
          "delay", 7000);
  Launch();
  ExpectLobby();
}

JOURNEY(Start, DoesWithoutASettingsFileThatNoHostGives) {
  for (const QString& host : kAssetHosts) Break(host + "MervoxAssets/Sites/*", "close");
  Launch();
  ExpectLobby();
  // A start normally asks for the site's data once before the home page adds its own requests. The
  // second start makes it two.
  EXPECT_EQ(Sandbox.RequestCount(kSiteData), 2 + kHomePageAsks) << "it begins anew once";
}

JOURNEY(Start, OpensNoLobbyWithoutItsTexts) {
  const QString texts = "Android/" + QCoreApplication::applicationVersion() +
                        "/Layout_Mode1/Skin_FluorescentBlack/Lang_en_US/SystemText_en_US.json";
  // The hosts fail in three different ways: no reply, a file that breaks off, and a complete reply
  // that is a web page and no table. None of them may count as the texts.
  Break(kAssetHosts[0] + texts, "close");
  Break(kAssetHosts[1] + texts, "cut");
  Break(kAssetHosts[2] + texts, "body", "<html>Sign in to this network</html>");
  Launch();
  ExpectPrompt("DownloadAssetsFail");
  // The prompt may come only after all three hosts have been asked.
  for (const QString& host : kAssetHosts) EXPECT_GE(Sandbox.RequestCount(host + texts), 1);

  // Just the second host is repaired, so the client has to get past the first one again to find
  // the texts.
  Sandbox.Control("DELETE", "faults?path=" + kAssetHosts[1] + texts);
  Confirm();
  ExpectLobby();
  AwaitText(MessageLibrary::GetTextString("GameListRecommend"));
}

JOURNEY(Start, AReloadInMidDownloadEndsTheOldRun) {
  // The trickle keeps the downloads running long enough for the language change to fall into the
  // middle of them.
  for (const QString& host : kAssetHosts) Break(BundlesOf(host), "trickle", 20'000);
  Launch();
  Await("a download", [&] { return BundleRequests(Sandbox) > 0; });
  UIGlobal::ChangeUseLanguage(VersionInfo::Languages::Lang_th_TH);
  Sandbox.ClearFaults();
  ExpectLobby();
  EXPECT_TRUE(MessageLibrary::GetTextString("GameListRecommend").contains(QRegularExpression("\\p{Thai}")));
  // A prompt here would come from the old run, which must not report its broken-off downloads over
  // the new lobby.
  EXPECT_EQ(UIGlobal::DialogManager().LocalPopPromptInstance(), nullptr);
}

JOURNEY(Start, NeedsNoDataFolder) {
  // With a plain file where the folder belongs, nothing can be stored under that path.
  AtomicFile::Write(Player.Path("data"), "a file in the folder's place");
  Launch();
  ExpectLobby();
}

// Starts where no file can grow beyond so many kilobytes, as on a disk that fills up.
struct FullDiskJourney : testing::TestWithParam<int> {
  struct Play : Journey {
    explicit Play(rlim_t bytes) {
      // The limit holds until the constructor returns, so it covers the start, the lobby and the
      // writing at Quit().
      const FullDisk disk(bytes);
      Launch();
      ExpectLobby();
      Quit();
    }
  };
};

TEST_P(FullDiskJourney, LeadsToTheLobbyAndToAnOrderlyEnd) {
  // A resource limit applies to the whole process, so every size is played in a process of its
  // own. The parameter is in kilobytes: 64 becomes 65,536 bytes.
  Journey::InOwnProcess([] { Play(static_cast<rlim_t>(GetParam()) * 1024); });
}

// At 0 no file can take a single byte. The steps are close together up to 64, so that writes break
// off at different points.
INSTANTIATE_TEST_SUITE_P(Kilobytes, FullDiskJourney,
                         testing::Values(0, 1, 4, 8, 16, 24, 32, 48, 64, 512, 2048, 8192));

JOURNEY(Start, ClearsAwayBundlesThatNoCatalogueNames) {
  const QString old = Player.Path("data/Bundles/" + QString(64, 'a'));
  AtomicFile::Write(old, "of an earlier release");
  Launch();
  ExpectLobby();
  EXPECT_FALSE(QFile::exists(old));
  // As many files as requests means that each download has left one file and that nothing else
  // lies in the folder.
  EXPECT_EQ(QDir(Player.Path("data/Bundles")).entryList(QDir::Files).size(), BundleRequests(Sandbox));
}

JOURNEY(Start, RefusesAlteredBundlesUntilAHostHasSoundOnes) {
  for (const QString& host : kAssetHosts) Break(BundlesOf(host), "alter");
  Launch();
  ExpectPrompt("DownloadAssetsFail");
  // Three requests are the least that it takes to try one bundle at all three hosts.
  EXPECT_GE(BundleRequests(Sandbox), 3);

  // The hosts 1 and 3 go on sending altered bundles, so the start can succeed with the second host
  // alone.
  Sandbox.Control("DELETE", "faults?path=" + BundlesOf("/asset-host-2/"));
  Confirm();
  ExpectLobby();
  EXPECT_EQ(CurrentAssetHost(), "/asset-host-2/");
}

// The site's data is asked for three times: the first request gets 503, the second 418, and the
// third is served as usual. The final count is therefore 3 besides the home page's own requests.
JOURNEY(Start, ShowsMaintenanceAndGoesOnWhenItIsOver) {
  Break(kSiteData, "statuses", JsonValue::Array({503, 418}));
  Sandbox.Control("PUT", "site", JsonValue::Object({{"maintenanceEndTime", 1'900'000'000}}));
  // Listens from before Launch(), because the error is written during the start.
  const ConsoleLines errors(ConsoleLevel::Error);
  Launch();
  ExpectPrompt("ServiceConnenctFail");
  EXPECT_EQ(errors.CountWith("the start failed: 503 (server " + Sandbox.Url()), 1);
  AwaitText(BuiltInText("503_Title"));
  // The end time is given in seconds since 1970, and 1,900,000,000 of them lead into the year that
  // the page must show.
  AwaitText("2030");
  Save("maintenance-at-start");
  Confirm();
  // Confirming must take the 503 page away before the next failure is shown.
  EXPECT_EQ(Find("ErrorStatusTitle"), nullptr);

  ExpectPrompt("ServiceConnenctFail");
  EXPECT_EQ(Find("ErrorStatusTitle"), nullptr) << "418 has no page";
  Confirm();
  ExpectLobby();
  EXPECT_EQ(Sandbox.RequestCount(kSiteData), 3 + kHomePageAsks);
}

JOURNEY(Start, ALateLoginHoldsNoLobbyAndIsTakenOnInIt) {
  Launch();
  ExpectLobby();
  // Copies the name, since the reload drops the player's data.
  const QString name = PlayerInformation::Instance().PlayerData()->Username;
  Sandbox.AddFault(JsonValue::Object(
      {{"path", QString(ApiPaths::Login)}, {"delay", 9000}, {"statuses", JsonValue::Array({200})}}));
  UIGlobal::ReloadApp();
  ExpectLobby();
  // The login takes nine seconds, so the lobby must open while nobody is logged in yet.
  EXPECT_FALSE(PlayerInformation::Instance().IsLogin());
  Await("the login", [&] {
    const auto& player = PlayerInformation::Instance().PlayerData();
    return player && player->Username == name;
  });
  ExpectLobby();
  // The balance on the screen shows that the open lobby has taken on the late login, and not just
  // the data behind it.
  AwaitText(Money::Figure(Balance()));
}

JOURNEY(Start, RewardsThatComeLateHoldNoLobbyAndAreToldInIt) {
  // The run of entry popups ends at once, since a reward may only come after it.
  EntryRun::PlayStep = [](EntryRun&, PlayEventType) -> Task<> { co_return; };
  const QByteArray reward = R"([{"recordId":"1","amount":5,"titles":[{"locale":"en_US","title":"Thanks"}]}])";
  Sandbox.AddFault(JsonValue::Object({{"path", QString(ApiPaths::GetRewardInfoUrl)},
                                      {"delay", 5000},
                                      {"body", QString(R"({"code":"200","data":%1})").arg(reward)}}));
  Launch();
  ExpectLobby();
  // The reward is held back for five seconds. Nothing may have arrived when the lobby opens, or
  // the journey would not test a late one.
  EXPECT_TRUE(PacketData::Instance().PacketUnitDatas.empty());
  AwaitText("Thanks");
}

JOURNEY(Start, ReloadsInAnotherLanguageWithoutDownloadingTemplatesAgain) {
  Launch();
  ExpectLobby();
  // The English text is kept before the change, because the library gives the Thai one for the
  // same key afterwards.
  const QString english = MessageLibrary::GetTextString("GameListRecommend");
  AwaitText(english);
  Sandbox.Control("DELETE", "requests");

  UIGlobal::ChangeUseLanguage(VersionInfo::Languages::Lang_th_TH);
  // Looked for at once and without waiting: the progress display must already be there when the
  // call returns.
  EXPECT_NE(Find("Progress"), nullptr);
  ExpectLobby();
  const QString thai = MessageLibrary::GetTextString("GameListRecommend");
  EXPECT_TRUE(thai.contains(QRegularExpression("\\p{Thai}")));
  EXPECT_TRUE(Shows(thai));
  EXPECT_FALSE(Shows(english));
  // Requests were cleared before the change, so this counts the reload alone: one for the start,
  // the rest for the home page.
  EXPECT_EQ(Sandbox.RequestCount(kSiteData), 1 + kHomePageAsks);
  EXPECT_TRUE(Json::Write(Sandbox.LastRequest(kSiteData)).contains("_LANGUAGE=th_TH"));
  EXPECT_LE(BundleRequests(Sandbox), 1) << "only the language's own pictures are new";
}

}  // namespace
