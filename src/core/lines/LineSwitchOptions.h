#pragma once

// What the zw selector needs to know. Times are in seconds.

#include "core/lines/LineAddress.h"

class CacheManager;

struct LineSwitchOptions {
  QString Code;  // the site's code
  QString S;     // and its signature
  bool UseCache = false;
  int Timeout = 5;  // of a probe
  int BossApiTimeout = 10;
  int HttpDnsTimeout = 5;
  bool UseRandomServer = false;
  QString HttpDnsServer;
  ::CacheManager* CacheManager = nullptr;  // none takes the preferences
  std::vector<BossApiServerDomain> FirstBossApiServers;
  std::optional<int> FirstBossApiPort;
  std::vector<BossApiServerDomain> SecondBossApiServers;
  std::optional<int> SecondBossApiPort;
  QString ApiServer;
  int SiteId = 0;
  bool IsPassOneStep = false;  // skips the first stage
  bool IsIntSite = false;
  QString RejectedIp;  // its "OK" doesn't count
};
