#include "start/DownloadBootstrapAsync.h"

#include "app/PrefabSheetLibrary.h"
#include "app/UIGlobal.h"
#include "app/tracking/UserTrackingController.h"
#include "core/assets/AddressableLoader.h"
#include "core/assets/FilePathMgr.h"
#include "core/assets/ProFileData.h"
#include "localization/MessageLibrary.h"
#include "shell/popups/DialogManager.h"
#include "start/BuiltInText.h"
#include "start/DownloadPhase.h"
#include "start/LoadingProgressBar.h"
#include "start/ThemePick.h"
#include "ui/Skin.h"
#include "ui/fonts/CustomFont.h"

namespace {

Task<> DownloadColours() {
  co_await MessageLibrary::Instance().DownloadTextColorDataAsync();
  Skin::Instance().Refresh();
}

// Starts loading the fonts and trackers. The lobby can do without them.
std::vector<Task<>> StartFontsAndTrackers() {
  return {CustomFont::LoadCustomFontStyleAsync(), CustomFont::LoadCustomFontSdfStyleAsync(),
          CustomFont::KeepForNextStart(), UserTrackingController::Instance().Init()};
}

// The text of the failure prompt. It names the current host for the support desk, if that is a built-in one.
QString FailureText() {
  const QStringList names{"Azured", "AWS", "GCP"};
  const QString name =
      names.value(AddressableLoader::BuiltInHosts().indexOf(AddressableLoader::HostProvider().Host()));
  return BuiltInText("DownloadAssetsFail") + (name.isEmpty() ? QString() : ", \n Current Host : " + name);
}

// Tells the player of the failure, and ends when he asks for another try.
Task<> ShowRetry() {
  const Completion<> confirmed;
  UIGlobal::DialogManager().ShowLocalPopPrompt({.Content = FailureText(),
                                                .ComfirmAction = [confirmed] { confirmed.Set(); },
                                                .OpenBackgroundClose = false});
  return confirmed.GetTask();
}

}  // namespace

Task<bool> DownloadBootstrapAsync::RunDownloadAndLoadAsync(LoadingProgressBar* progressBar,
                                                           AfterPrompt then) {
  SetAPISwitchThemeStyle();
  Plan plan{.Catalogs = {{ProFileData::CommonAssetsProfile, FilePathMgr::CommonAssetsCatalogUrl()},
                         {ProFileData::NormalTemplatesfile, FilePathMgr::NormalTemplatesCatalogUrl()},
                         {ProFileData::Templatesfile, FilePathMgr::TemplatesCatalogUrl()},
                         {ProFileData::Themefile, FilePathMgr::RemoteThemeCatalogUrl(), true},
                         {ProFileData::LanguageProfile, FilePathMgr::LanguageAtlasCatalogUrl(), true}},
            .Then = then,
            .Tables = {[] { return MessageLibrary::Instance().DownloadMessageDataAsync(); }, DownloadColours,
                       [] { return PrefabSheetLibrary::Instance().DownloadPrefabSheetDataAsync(); }},
            .PostInitFactory = StartFontsAndTrackers};
  return RunDownloadAndLoadAsync(progressBar, std::move(plan));
}

Task<bool> DownloadBootstrapAsync::RunDownloadAndLoadAsync(LoadingProgressBar* progressBar, Plan plan) {
  if (!progressBar) throw std::invalid_argument("progressBar");
  if (plan.Catalogs.empty()) throw std::invalid_argument("catalogs is null or empty.");
  if (std::ranges::min(plan.Spans) < 1) throw std::invalid_argument("spans: Each span must be > 0.");

  const auto bar = std::static_pointer_cast<LoadingProgressBar>(progressBar->shared_from_this());
  for (;;) {
    const bool isDownloaded = co_await RunPhases(bar, plan);
    if (isDownloaded) break;
    bar->Pause();
    if (plan.Stop.stop_requested() || !bar->IsAlive()) co_return false;
    co_await ShowRetry();
    if (plan.Then == AfterPrompt::GiveUp) co_return false;
    // The catalogues are loaded anew, because the hosts may have got new assets since.
    for (CatalogInfo& catalog : plan.Catalogs) catalog.Reload = true;
  }

  try {
    if (plan.PostInitFactory) co_await WhenAll(plan.PostInitFactory());
  } catch (...) {
    LogError("a step after the boot download", std::current_exception());
  }
  co_return true;
}

Task<bool> DownloadBootstrapAsync::RunPhases(std::shared_ptr<LoadingProgressBar> progressBar, Plan plan) {
  int base = 0;
  for (size_t index = 0; index < wasPhaseOk_.size(); ++index) {
    const DownloadPhase::Segment segment{QStringLiteral("(%1/3)").arg(index + 1), base, plan.Spans[index]};
    const auto phase = std::make_shared<DownloadPhase>(progressBar, segment, !wasPhaseOk_[index], plan.Stop);
    const bool isOk = co_await (
        index == 0 ? phase->TryLoadCatalogsWithHostPollingAsync(plan.Catalogs)
                   : phase->TryDownloadWithHostPollingAsync(index == 1 ? plan.Phase1Keys : plan.Phase2Keys));
    wasPhaseOk_[index] = isOk;
    if (!isOk) co_return false;
    base += segment.Width;
  }
  const DownloadPhase::Segment end{{}, base - 1, 1};
  const auto phase = std::make_shared<DownloadPhase>(progressBar, end, false, plan.Stop);
  co_return co_await phase->TryLoadTablesWithHostPollingAsync(plan.Tables);
}
