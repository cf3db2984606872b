#pragma once

// The start scene's loader: it takes the application from a cold start to the lobby, which replaces it.
//
//   SetGameBaseData   language, shipped settings, asset hosts, server line
//   CheckVersion      an update offer may hold the start here
//   SetVersionInfo    site data, logo, boot download, automatic login, lobby
//
// Whatever fails ends in a prompt whose button starts again at the first or the second of these. A pass
// that had to do without a file of the asset hosts begins anew before the lobby opens.

#include "core/common/Ref.h"
#include "core/lines/LineCheckState.h"
#include "engine/Clock.h"
#include "engine/Task.h"
#include "localization/VersionUpdateInformation.h"
#include "services/PlayerSession.h"
#include "start/LoadingProgressBar.h"
#include "start/SiteBgSiteLogoProcess.h"

class AssetHostTurns;
struct DravikSettings;

class LoadDirect : public SceneComponent {
 public:
  static constexpr int kRetryDelayMilliseconds = 3000;
  // The preference with the site's last known name, which is the window's title until the site has answered.
  static constexpr QLatin1String LAST_SITE_NAME{"last_site_name"};

  Part<LoadingProgressBar> ProgressBar{this, "ProgressBar"};
  Part<SiteBgSiteLogoProcess> StatePageControll{this, "StatePageControll", Optional};

  void StartSetGameBaseData();
  void StartSetVserionInfo();

  // The HTTP status whose error page fits a failure's text. None when the text is no such status.
  static std::optional<int> ErrorPageStatus(const QString& failure);

 protected:
  void OnCreate() override;
  void OnStart() override { StartSetGameBaseData(); }
  void OnDestroy() override { retry_.Cancel(); }

 private:
  Task<> SetGameBaseData();
  void InstallAssetHosts(const DravikSettings& settings);
  void ShowLineFailure(LineCheckState state);

  Task<> CheckVersion();
  Task<> SetVersionInfo();
  Task<> ParallelGetInfoTask();
  Task<> LoadScene();
  Task<> PrepareLobby();
  Task<> BringLate(Task<> preparing, QPointer<SceneObject> lobby);
  void ShowServiceFailure(const QString& failure);

  void ShowLogo(const QString& logoMain);
  void ShowRetryPrompt(const char* textKey, std::function<void()> retry);
  // Ends the calling routine if a reload has taken this scene away. Call it after each wait.
  void EndIfGone() const { Object(); }

  bool hasHosts_ = false;
  std::shared_ptr<AssetHostTurns> hostTurns_;
  bool hasBegunAnew_ = false;
  std::optional<VersionUpdateInformation> update_;
  PlayerSession::Ticket lobbyDataOf_;
  ClockTimer retry_;
};
