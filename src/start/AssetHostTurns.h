#pragma once

// Asks the asset hosts in turn for the files that the start can do without: the site's settings and its list
// of updates. Each pass of the start has its own object, which remembers whether a file was missed.

#include <functional>
#include <memory>

#include "core/assets/SiteFile.h"

class AssetHostTurns : public std::enable_shared_from_this<AssetHostTurns> {
 public:
  // Asks the current host for a file. A question that fails counts as one without an answer.
  using Question = std::function<Task<HostAnswer>()>;

  // Asks each host until one gives the file. If none does, it counts as missed, unless every host has
  // answered: then it won't come later either. Never fails.
  Task<> Ask(Question question);
  bool HasMissedAFile() const { return hasMissedAFile_; }

 private:
  bool hasMissedAFile_ = false;
  // True while no host answers. Then only one host is asked, because each may take its whole waiting time.
  bool areAllSilent_ = false;
};
