#pragma once

// The options of the zw selector. Times are in seconds.

#include "core/lines/LineAddress.h"

class CacheManager;

struct LineSwitchOptions {
  QString Code;  // the site's code
  QString S;     // and its signature
  bool UseCache = false;
  int Timeout = 5;  // how long a probe may take
  int BossApiTimeout = 10;
  int HttpDnsTimeout = 5;
  bool UseRandomServer = false;
  QString HttpDnsServer;
  ::CacheManager* CacheManager = nullptr;  // null keeps the chosen line in the preferences
  std::vector<BossApiServerDomain> FirstBossApiServers;
  std::optional<int> FirstBossApiPort;
  std::vector<BossApiServerDomain> SecondBossApiServers;
  std::optional<int> SecondBossApiPort;
  QString ApiServer;
  int SiteId = 0;
  bool IsPassOneStep = false;  // skips the first stage
  bool IsIntSite = false;
  QString RejectedIp;  // a server at this address whose "OK" doesn't count
};
