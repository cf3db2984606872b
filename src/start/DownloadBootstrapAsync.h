#pragma once

// The hot update of every start: catalogues, the bundles labelled "PreLoad" and "PreLoad2", the tables of
// texts, colours and skin templates, then the fonts. When a phase has failed on every asset host the player
// is asked, and the run begins again.

#include <array>
#include <stop_token>

#include "core/assets/AddressableCatalogMgr.h"
#include "core/common/Singleton.h"

class LoadingProgressBar;

class DownloadBootstrapAsync : public Singleton<DownloadBootstrapAsync> {
 public:
  // What the failure prompt's button does. A caller that has more than this to repeat lets the run give up.
  enum class AfterPrompt { TryAgain, GiveUp };

  struct Plan {
    std::vector<CatalogInfo> Catalogs;
    QStringList Phase1Keys{"PreLoad"};
    QStringList Phase2Keys{"PreLoad2"};
    std::array<int, 3> Spans{33, 33, 34};  // each phase's share of the bar
    std::stop_token Stop;                  // ends the run without a prompt
    AfterPrompt Then = AfterPrompt::TryAgain;
    // Each function fetches a table from the current host. The lobby can't do without any of them.
    std::vector<std::function<Task<>()>> Tables;
    // Starts the steps that follow the download. Their errors are logged and don't hold up the start.
    std::function<std::vector<Task<>>()> PostInitFactory;
  };

  // Without a plan it settles the site's skin, and downloads what the current layout, skin and language need.
  // The result tells whether all phases have succeeded. A run stops when its bar is gone.
  Task<bool> RunDownloadAndLoadAsync(LoadingProgressBar* progressBar,
                                     AfterPrompt then = AfterPrompt::TryAgain);
  Task<bool> RunDownloadAndLoadAsync(LoadingProgressBar* progressBar, Plan plan);

 private:
  Task<bool> RunPhases(std::shared_ptr<LoadingProgressBar> progressBar, Plan plan);

  // Whether each phase succeeded in the latest run. One that failed begins its next run on the next host.
  std::array<bool, 3> wasPhaseOk_{true, true, true};
};
