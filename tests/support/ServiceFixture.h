#pragma once

#include "core/cache/CacheFactory.h"
#include "data/LobbyGameListData.h"
#include "data/PlayerInformation.h"
#include "data/SiteSettingData.h"
#include "support/ApiFixture.h"
#include "support/DataFolder.h"
#include "support/RequestWatch.h"

// A local server as the line, and stores as at the start of the program.
struct ServiceFixture : ApiFixture {
  ServiceFixture() { Forget(); }
  ~ServiceFixture() override {
    // Their server is gone, and the next test would be told that the network is.
    Requests.Disown();
    Clock::Instance().SetReal();
    Forget();
  }

  static void Forget() {
    PlayerInformation::EndSession();
    CacheFactory::GetInstance(CacheProvider::Memory).ClearAll();
    LobbyGameListData::Instance() = {};
    SiteSettingData::Instance() = {};
  }

  DataFolder Folder;
  RequestWatch Requests;
};
