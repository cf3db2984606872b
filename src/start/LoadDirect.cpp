#include "start/LoadDirect.h"

#include "app/SkinChangSystem.h"
#include "app/UIGlobal.h"
#include "app/sound/BgmAssetsController.h"
#include "app/tracking/UserTrackingController.h"
#include "core/api/ApiSettings.h"
#include "core/assets/AddressableCatalogMgr.h"
#include "core/assets/AssetsLoad.h"
#include "core/assets/FilePathMgr.h"
#include "core/common/LocalSettingData.h"
#include "core/lines/DravikSettingsManager.h"
#include "data/FcmManager.h"
#include "data/FetchSiteData.h"
#include "data/LobbyGameListData.h"
#include "data/PlayerInformation.h"
#include "data/SiteSettingData.h"
#include "data/activity/ActivityData.h"
#include "data/game/GameCollectData.h"
#include "data/game/GameMoney.h"
#include "engine/Attempt.h"
#include "engine/WaitAtMost.h"
#include "engine/net/Reachability.h"
#include "engine/scene/SceneManager.h"
#include "engine/storage/AtomicFile.h"
#include "engine/storage/Paths.h"
#include "engine/storage/Preferences.h"
#include "shell/entry/PacketQueue.h"
#include "shell/popups/DialogManager.h"
#include "start/BuiltInText.h"
#include "start/DownloadBootstrapAsync.h"
#include "start/LanguageChoice.h"
#include "start/ServerSetup.h"
#include "start/login/AutoLogin.h"
#include "ui/pictures/PictureFolder.h"

REGISTER_COMPONENT(LoadDirect);

namespace {

constexpr float kLineShareOfBar = 0.25f;
// If a host hasn't given the first small file after this time, the next one is asked too. After a turn for
// each host, but at least kLeastTurns, the player is told that no host answers.
constexpr int kHostPatienceMilliseconds = 5000;
constexpr int kLeastTurns = 3;
// How long the lobby waits for the skin and the login, and then for the lists that it shows.
constexpr int kLoginPatienceMilliseconds = 6000;
constexpr int kListsPatienceMilliseconds = 4000;

void ReadLocalSettings() {
  try {
    const auto text = AtomicFile::Read(Paths::Shipped() + '/' + LocalSettingData::FILE_NAME);
    if (!text) throw std::runtime_error(LocalSettingData::FILE_NAME);
    LocalSettingData::Instance() = Json::Read<LocalSettingData>(*text);
    Console::Info("GetLocalSettingData - Json : " + QString::fromUtf8(*text));
    Console::Info("GetLocalSettingData - PromoCode : " + LocalSettingData::Instance().AgentInfo.PromoCode);
  } catch (...) {
    Console::Error(QStringLiteral("讀取失敗: ") + DescribeError(std::current_exception()));
  }
}

// Asks the current host for the common catalogue, and stays with that host if it is the first to answer.
Task<> AskForCommonCatalog(Completion<bool> isGiven) {
  const int host = AddressableLoader::HostProvider().Index();
  // The catalogue is loaded anew even if an earlier pass has loaded it, because it vouches for a table that
  // may have changed since.
  const CatalogInfo common{QStringLiteral("CommonAssets"), FilePathMgr::CommonAssetsCatalogUrl(), true};
  try {
    co_await AddressableCatalogMgr::Instance().LoadRemoteCatalogAsync({common});
    if (!isGiven.IsDone()) AddressableLoader::HostProvider().SetIndex(host);
    isGiven.Set(true);
  } catch (...) {
    LogError("the common catalogue", std::current_exception());
  }
}

Task<> AskHostsInTurn(Completion<bool> isGiven) {
  std::vector<Task<>> asked;
  for (int turns = AddressableLoader::HostProvider().HostLength(); turns > 0 && !isGiven.IsDone(); --turns) {
    if (!asked.empty()) AddressableLoader::HostProvider().SwitchHost();
    asked.push_back(AskForCommonCatalog(isGiven));
    co_await WaitAtMost(kHostPatienceMilliseconds, asked.back());
  }
  co_await WhenAll(asked);
  isGiven.Set(false);
}

Task<bool> LoadCommonCatalog() {
  const Completion<bool> isGiven;
  const int turns = std::max(kLeastTurns, AddressableLoader::HostProvider().HostLength());
  Forget("the common catalogue", AskHostsInTurn(isGiven));
  co_await WaitAtMost(turns * kHostPatienceMilliseconds, Ended(isGiven.GetTask()));
  isGiven.Set(false);
  co_return isGiven.GetTask().Result();
}

// Asks the current host for an update. The offer stays as it is if the host gives no list to be trusted.
Task<HostAnswer> AskForUpdate(std::optional<VersionUpdateInformation>* offer) {
  HostAnswer answer = HostAnswer::Given;
  auto newest = co_await MessageLibrary::Instance().GetNewVersion([&](HostAnswer given) { answer = given; });
  if (answer != HostAnswer::Given) co_return answer;
  offer->reset();
  if (newest && newest->IsNewer()) *offer = std::move(newest);
  co_return answer;
}

const char* FailureTextKey(LineCheckState state) {
  switch (state) {
    case LineCheckState::NetworkUnReachable:
      return "NetworkConnenctFail";
    case LineCheckState::None:
    case LineCheckState::NetworkError:
      return Reachability::IsOnline() ? "SiteConnectFail" : "NetworkConnenctFail";
    case LineCheckState::NotAvailableLine:
      return "LineDetectionNotAvailableLine";
    default:
      return "SiteConnectFail";
  }
}

Task<> ParallelDownloadSkinAddressableAndLogin() {
  SkinChangSystem& skins = SkinChangSystem::Instance();
  return WhenAll({skins.DownloadLanguageAtlasConfigDataAsync(), skins.DownloadThemeAtlasConfigDataAsync(),
                  UIGlobal::Instance().LoadUIGlobalSkinAssetsAsync(), AutoLogin::TryAutoLoginAsync()});
}

Task<> FetchLobbyData() {
  ActivityData& activities = ActivityData::Instance();
  const Task<> list = activities.GetActivityList();
  if (PlayerInformation::Instance().IsLogin()) {
    Forget("the rewards given by hand", PacketQueue::FetchRewards());
    GameCollectData::Instance().GetGameCollectList();
  }
  co_await list;
  // The list of activities names the one whose home data are needed.
  co_await activities.GetActivityHomeDataAsync(activities.GetCustomUniversalAgentActivityId());
}

}  // namespace

void LoadDirect::OnCreate() {
  LanguageChoice::LoadBuildConfigData();
  FcmManager::Instance().Start(PushMessaging::OfThisDevice());
  GameMoney::WatchLogins();
}

void LoadDirect::StartSetGameBaseData() {
  BgmAssetsController::Instance().PlayAudio(BgmAssetsController::BgmType::loading);
  Forget("the start", SetGameBaseData());
}

Task<> LoadDirect::SetGameBaseData() {
  LanguageChoice::ApplyStoredLanguage();
  // Takes a friend's code before the newcomer copies something else, or has to install an update first.
  AutoLogin::TakeReferral();
  ProgressBar->SetRange(100 * kLineShareOfBar, 0);
  ProgressBar->SetWaitFrame(2);
  ProgressBar->SetRemindText();
  ProgressBar->SetLoadState(BuiltInText("CheckingLineDeterct") + "...");
  ReadLocalSettings();
  Ref<DravikSettings> settings;
  try {
    settings = co_await DravikSettingsManager::LoadSettingsAsync();
  } catch (...) {
    LogError("the start", std::current_exception());
  }
  ShowLogo({});
  if (StatePageControll) StatePageControll->StartBackground();
  hostTurns_ = std::make_shared<AssetHostTurns>();

  LineCheckState state = LineCheckState::NotOk;
  try {
    if (!settings) throw std::runtime_error("there are no settings of the site");
    const auto tracking = co_await UserTrackingController::LoadLocalAsync();
    SiteSettingData::Instance().UpdateUserTracking(tracking);
    InstallAssetHosts(*settings);
    if (ServerSetup::HasNetworkFor(*settings)) {
      const Task<bool> asking = LoadCommonCatalog();
      const bool isGiven = co_await asking;
      EndIfGone();
      // The lobby can't open without the asset hosts, so nothing else is worth waiting for.
      if (!isGiven) co_return ShowRetryPrompt("DownloadAssetsFail", [this] { StartSetGameBaseData(); });
      if (StatePageControll && settings->ActiveDynamicPic == u"true" && !settings->DynamicPicName.isEmpty())
        Forget("the launch page",
               StatePageControll->LoadingLaunchPageDynamicAddressable(settings->DynamicPicName));
    }
    ProgressBar->SetRange(0, 0);
    const auto checking = ServerSetup::LinkCheckProcess(settings, hostTurns_, [this](float percent) {
      if (IsAlive()) ProgressBar->SetRange(percent * kLineShareOfBar, -1);
    });
    state = co_await checking;
  } catch (...) {
    EndIfGone();
    LogError("the start", std::current_exception());
  }

  ProgressBar->SetRemindText();
  ProgressBar->RefreshVersion();
  if (state != LineCheckState::Ok) co_return ShowLineFailure(state);
  ServerSetup::InitWebSocketManager();
  StartSetVserionInfo();
}

void LoadDirect::InstallAssetHosts(const DravikSettings& settings) {
  if (hasHosts_) return;
  const auto& named = settings.RemoteResourceHostOrIPs;
  AddressableLoader::SetHostProvider(
      std::make_shared<AddressableHostProvider>(QStringList(named.begin(), named.end())));
  hasHosts_ = !named.empty();
}

void LoadDirect::ShowLineFailure(LineCheckState state) {
  ShowRetryPrompt(FailureTextKey(state), [this] {
    DravikSettingsManager::CleanCache();
    StartSetGameBaseData();
  });
}

void LoadDirect::StartSetVserionInfo() {
  Forget("the start", CheckVersion());
}

Task<> LoadDirect::CheckVersion() {
  // A forced update stays so, even if the hosts don't answer this time.
  if (update_ && !update_->Constraint) update_.reset();
  co_await hostTurns_->Ask([this] { return AskForUpdate(&update_); });
  EndIfGone();
  if (!update_) co_return co_await SetVersionInfo();

  const auto goOn = [this, self = shared_from_this()] {
    if (IsAlive()) Forget("the start", update_->Constraint ? CheckVersion() : SetVersionInfo());
  };
  ProgressBar->Pause();
  UIGlobal::DialogManager().ShowPopUpdateVersion(*update_, goOn, nullptr);
}

Task<> LoadDirect::SetVersionInfo() {
  using enum DownloadBootstrapAsync::AfterPrompt;
  try {
    co_await ParallelGetInfoTask();
    const auto& model = LobbyGameListData::Instance().SiteData->SiteSettingsModel;
    ShowLogo(model ? model->LogoMain : QString());

    ProgressBar->SetRange(99, 25);
    const bool hasMissedAFile = hostTurns_->HasMissedAFile();
    const auto download = DownloadBootstrapAsync::Instance().RunDownloadAndLoadAsync(
        ProgressBar.Get(), hasMissedAFile ? GiveUp : TryAgain);
    const bool isDownloaded = co_await download;
    EndIfGone();
    // After a missed file the start begins anew, because hosts that are back may hold a forced update. It
    // does so by itself only once, as a file may be out of reach for good.
    if (!isDownloaded || (hasMissedAFile && !std::exchange(hasBegunAnew_, true)))
      co_return StartSetGameBaseData();
    if (!hasMissedAFile) co_await AssetSystem::Instance().RemoveUnusedBundles();
    co_await LoadScene();
  } catch (...) {
    ShowServiceFailure(DescribeError(std::current_exception()));
  }
}

Task<> LoadDirect::ParallelGetInfoTask() {
  co_await FetchSiteData();
  EndIfGone();
  PublicConfig& site = *LobbyGameListData::Instance().SiteData;
  FilePathMgr::ImgCDNPath = site.ImgCDNUrl;
  LanguageChoice::ApplySiteLanguages(site);
  SceneManager::Window()->setTitle(site.SiteName);
  Preferences::SetString(LAST_SITE_NAME, site.SiteName);
  SiteSettingData& settings = SiteSettingData::Instance();
  if (settings.GameName.isEmpty()) settings.UpdateGameName(site.SiteName);
  ProgressBar->SetRemindText();
}

Task<> LoadDirect::LoadScene() {
  ProgressBar->SetRange(100, 99);
  UIGlobal::AddDefaultParams();
  UIGlobal::DialogManager().AddApiConnectRequest();
  UIGlobal::DialogManager().AddApiConnectResponse();
  // All of this runs quietly: the start has its own prompt, and the lobby fetches later what it lacks.
  co_await WaitAtMost(kLoginPatienceMilliseconds, Quietly(ParallelDownloadSkinAddressableAndLogin));
  EndIfGone();
  const Task<> preparing = Quietly([this] { return PrepareLobby(); });
  co_await WaitAtMost(kListsPatienceMilliseconds, preparing);
  EndIfGone();

  // The launch screen stays until the lobby is loaded, so that a failure has a screen to be told on.
  const QString key = VersionSetup::Version.UseLayoutAdressable();
  const auto loading = Quietly([&] { return UIGlobal::LoadObject(key, SceneManager::SceneLayer(), true); });
  SceneObject* const lobby = co_await loading;
  if (!lobby) throw std::runtime_error("the scene " + key.toStdString() + " can't be loaded");
  if (!IsAlive()) co_return lobby->Destroy();
  Destroy();
  Console::Info(QStringLiteral("The lobby is open"));
  Forget("the folder of pictures", PictureFolder::RemoveLongUnused());
  if (!preparing.IsDone() || !lobbyDataOf_.IsCurrent())
    Forget("the start",
           Attempt("what the lobby didn't wait for", [&] { return BringLate(preparing, lobby); }));
}

Task<> LoadDirect::PrepareLobby() {
  do {
    lobbyDataOf_ = {};
    co_await FetchLobbyData();
    // The lists are fetched again if the player has changed meanwhile, because he has others.
  } while (!lobbyDataOf_.IsCurrent());
}

// Waits for the data that the lobby opened without, and then tells the lobby to show them. A login that comes
// later does that by itself.
Task<> LoadDirect::BringLate(Task<> preparing, QPointer<SceneObject> lobby) {
  co_await preparing;
  if (!lobbyDataOf_.IsCurrent()) co_await FetchLobbyData();
  if (lobby) PlayerInformation::Instance().LoginStateChange.Raise();
}

std::optional<int> LoadDirect::ErrorPageStatus(const QString& failure) {
  static constexpr std::array kStatuses = {401, 403, 404, 405, 406, 500, 501, 502, 503,
                                           512, 602, 603, 604, 605, 606, 607, 608, 609};
  if (failure == u"309") return 403;
  for (const int status : kStatuses) {
    if (failure == QString::number(status)) return status;
  }
  return std::nullopt;
}

void LoadDirect::ShowServiceFailure(const QString& failure) {
  if (!IsAlive()) return;
  Console::Error(
      QStringLiteral("the start failed: %1 (server %2)").arg(failure, Globals::ApiSettings().BaseURL()));
  if (const auto status = ErrorPageStatus(failure)) UIGlobal::DialogManager().ShowHttpErrorStatusWnd(*status);
  ShowRetryPrompt("ServiceConnenctFail", [this] {
    UIGlobal::DialogManager().CloseHttpErrorStatusWnd();
    retry_ = Clock::Instance().After(kRetryDelayMilliseconds, [this] {
      hostTurns_->HasMissedAFile() ? StartSetGameBaseData() : StartSetVserionInfo();
    });
  });
}

void LoadDirect::ShowLogo(const QString& logoMain) {
  if (!StatePageControll) return;
  StatePageControll->InjectLogoMain(logoMain);
  StatePageControll->StartLogo();
}

void LoadDirect::ShowRetryPrompt(const char* textKey, std::function<void()> retry) {
  ProgressBar->Pause();
  const auto confirm = [self = shared_from_this(), retry = std::move(retry)] {
    if (self->IsAlive()) retry();
  };
  DialogManager& dialogs = UIGlobal::DialogManager();
  dialogs.ShowLocalPopPrompt({.Content = BuiltInText(textKey),
                              .ContentKey = textKey,
                              .ComfirmAction = confirm,
                              .OpenBackgroundClose = false,
                              .StandsAside = dialogs.HttpErrorStatusWndInstance() != nullptr});
}
