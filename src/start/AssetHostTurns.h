#pragma once

// Asks the asset hosts in turn for the files without which the start goes on: the site's settings and its
// list of updates. One for each pass of the start; it remembers whether any was missed.

#include <functional>
#include <memory>

#include "core/assets/SiteFile.h"

class AssetHostTurns : public std::enable_shared_from_this<AssetHostTurns> {
 public:
  // Asks the current host.
  using Question = std::function<Task<HostAnswer>()>;

  // Ends when a host has given the file or each had its turn; in that case with the last error, if there was
  // one. What all of them have unsigned is not missed: it won't come.
  Task<> Ask(Question question);
  bool HasMissedAFile() const { return hasMissedAFile_; }

 private:
  bool hasMissedAFile_ = false;
  // While none answers, a question gets a single turn: each may take a whole time-out.
  bool areAllSilent_ = false;
};
