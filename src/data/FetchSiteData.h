#pragma once

#include "engine/Task.h"

// Fills LobbyGameListData::SiteData. It fails with the HTTP status, or with the message or code of a refusal.
Task<> FetchSiteData();
