#include "start/LoadDirect.h"

#include "app/SkinChangSystem.h"
#include "app/UIGlobal.h"
#include "core/assets/AddressableCatalogMgr.h"
#include "core/assets/AssetsLoad.h"
#include "core/assets/FilePathMgr.h"
#include "core/lines/DravikSettingsManager.h"
#include "data/LobbyGameListData.h"
#include "data/LocalSettingData.h"
#include "engine/net/Reachability.h"
#include "engine/scene/SceneManager.h"
#include "engine/storage/AtomicFile.h"
#include "engine/storage/Paths.h"
#include "services/GameService.h"
#include "shell/popups/DialogManager.h"
#include "start/BuiltInText.h"
#include "start/DownloadBootstrapAsync.h"
#include "start/LanguageChoice.h"
#include "start/ServerSetup.h"

REGISTER_COMPONENT(LoadDirect);

namespace {

void ReadLocalSettings() {
  try {
    const auto text = AtomicFile::Read(Paths::Shipped() + '/' + LocalSettingData::FILE_NAME);
    if (!text) throw std::runtime_error(LocalSettingData::FILE_NAME);
    LocalSettingData::Instance().AgentInfo = Json::Read<LocalSettingData>(*text).AgentInfo;
  } catch (...) {
    Console::Error(QStringLiteral("讀取失敗: ") + DescribeError(std::current_exception()));
  }
}

// Never fails. It gives each host a turn, so that what is asked next, the site's settings and its list of
// updates, is asked of a host that answers.
Task<> LoadCommonCatalog() {
  for (int turns = AddressableLoader::HostProvider().HostLength(); turns > 0; --turns) {
    const CatalogInfo common{QStringLiteral("CommonAssets"), FilePathMgr::CommonAssetsCatalogUrl()};
    const Task<> load = AddressableCatalogMgr::Instance().LoadRemoteCatalogAsync({common});
    try {
      co_await load;
      co_return;
    } catch (...) {
      LogError("the common catalogue", std::current_exception());
    }
    AddressableLoader::HostProvider().SwitchHost();
  }
}

const char* FailureTextKey(LineCheckState state) {
  switch (state) {
    case LineCheckState::None:
    case LineCheckState::NetworkUnReachable:
    case LineCheckState::NetworkError:
      return "NetworkConnenctFail";
    case LineCheckState::NotAvailableLine:
      return "LineDetectionNotAvailableLine";
    default:
      return "SiteConnectFail";
  }
}

Task<Ref<PublicConfig>> FetchSiteData() {
  const auto reply = co_await GameService::GetSiteDataAsync();
  if (reply && !reply->IsSuccess()) {
    throw std::runtime_error((reply->Message.isEmpty() ? reply->Code : reply->Message).toStdString());
  }
  if (!reply || !reply->Data) throw std::runtime_error("ServiceConnenctFail");
  co_return reply->Data;
}

Task<> LoadSkinAssets() {
  SkinChangSystem& skins = SkinChangSystem::Instance();
  return WhenAll({skins.DownloadLanguageAtlasConfigDataAsync(), skins.DownloadThemeAtlasConfigDataAsync(),
                  UIGlobal::Instance().LoadSkinLoadingAssetsAsync(),
                  UIGlobal::DialogManager().LoadToastWndAsync()});
}

}  // namespace

void LoadDirect::OnCreate() {
  LanguageChoice::LoadBuildConfigData();
}

void LoadDirect::StartSetGameBaseData() {
  Forget("the start", SetGameBaseData());
}

Task<> LoadDirect::SetGameBaseData() {
  LanguageChoice::ApplyStoredLanguage();
  ProgressBar->SetRange(99, 0);
  ProgressBar->SetWaitFrame(2);
  ProgressBar->SetRemindText();
  ProgressBar->SetLoadState(BuiltInText("CheckingLineDeterct") + "...");
  ReadLocalSettings();
  ShowLogo({});

  LineCheckState state = LineCheckState::NotOk;
  try {
    const Ref<DravikSettings> settings = co_await DravikSettingsManager::LoadSettingsAsync();
    if (!settings) throw std::runtime_error("the site's settings are empty");
    InstallAssetHosts(*settings);
    if (Reachability::IsOnline()) co_await LoadCommonCatalog();
    ProgressBar->SetRange(0, 0);
    state = co_await ServerSetup::LinkCheckProcess(settings);
  } catch (...) {
    EndIfGone();
    LogError("the start", std::current_exception());
  }

  ProgressBar->SetRemindText();
  ProgressBar->RefreshVersion();
  if (state != LineCheckState::Ok) co_return ShowLineFailure(state);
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
  std::optional<VersionUpdateInformation> offer;
  try {
    offer = co_await MessageLibrary::Instance().GetNewVersion();
    if (offer && !offer->IsNewer()) offer.reset();
  } catch (...) {
    // The list can't be read. Another host may have a sound one.
    AddressableLoader::HostProvider().SwitchHost();
    co_return ShowServiceFailure(DescribeError(std::current_exception()));
  }
  EndIfGone();
  if (!offer) co_return co_await SetVersionInfo();

  const auto goOn = [this, self = shared_from_this(), isForced = offer->Constraint] {
    if (IsAlive()) Forget("the start", isForced ? CheckVersion() : SetVersionInfo());
  };
  ProgressBar->Pause();
  UIGlobal::DialogManager().ShowPopUpdateVersion(*offer, goOn, nullptr);
}

Task<> LoadDirect::SetVersionInfo() {
  try {
    const Ref<PublicConfig> site = co_await FetchSiteData();
    EndIfGone();
    LobbyGameListData::Instance().SiteData = site;
    FilePathMgr::ImgCDNPath = site->ImgCDNUrl;
    LanguageChoice::ApplySiteLanguages(*site);
    ProgressBar->SetRemindText();
    ShowLogo(site->SiteSettingsModel ? site->SiteSettingsModel->LogoMain : QString());

    ProgressBar->SetRange(99, 25);
    co_await DownloadBootstrapAsync::Instance().RunDownloadAndLoadAsync(ProgressBar.Get());
    co_await LoadScene();
  } catch (...) {
    ShowServiceFailure(DescribeError(std::current_exception()));
  }
}

Task<> LoadDirect::LoadScene() {
  ProgressBar->SetRange(100, 99);
  UIGlobal::AddDefaultParams();
  UIGlobal::DialogManager().AddApiConnectRequest();
  UIGlobal::DialogManager().AddApiConnectResponse();
  co_await LoadSkinAssets();
  EndIfGone();

  // The launch screen stays until the lobby stands, so that a failure has a screen to be told on.
  const QString key = VersionSetup::Version.UseLayoutAdressable();
  SceneObject* const lobby = co_await UIGlobal::LoadObject(key, SceneManager::SceneLayer(), true);
  if (!lobby) throw std::runtime_error("the scene " + key.toStdString() + " can't be loaded");
  if (!IsAlive()) co_return lobby->Destroy();
  Destroy();
  Console::Info(QStringLiteral("The lobby is open"));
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
  Console::Error(QStringLiteral("the start failed: ") + failure);
  if (const auto status = ErrorPageStatus(failure)) UIGlobal::DialogManager().ShowHttpErrorStatusWnd(*status);
  ShowRetryPrompt("ServiceConnenctFail", [this] {
    UIGlobal::DialogManager().CloseHttpErrorStatusWnd();
    retry_ = Clock::Instance().After(kRetryDelayMilliseconds, [this] { StartSetVserionInfo(); });
  });
}

void LoadDirect::ShowLogo(const QString& logoMain) {
  if (!StatePageControll) return;
  StatePageControll->InjectLogoMain(logoMain);
  Forget("the logo", StatePageControll->LoadAppLogo());
}

void LoadDirect::ShowRetryPrompt(const char* textKey, std::function<void()> retry) {
  ProgressBar->Pause();
  const auto confirm = [self = shared_from_this(), retry = std::move(retry)] {
    if (self->IsAlive()) retry();
  };
  DialogManager& dialogs = UIGlobal::DialogManager();
  dialogs.ShowLocalPopPrompt({.Content = BuiltInText(textKey),
                              .ComfirmAction = confirm,
                              .OpenBackgroundClose = false,
                              .StandsAside = dialogs.HttpErrorStatusWndInstance() != nullptr});
}
