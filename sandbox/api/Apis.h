// One file per family of endpoints; each adds its paths to the router.
#pragma once

#include "platform/Platform.h"
#include "server/Router.h"

// Hands the player's account to the handler; without a valid session the answer is "log in".
RequestHandler ForPlayer(Platform& platform, std::function<HttpReply(const Account&)> handler);

void AddSiteApi(Router& router, Platform& platform);
void AddCodeApi(Router& router, Platform& platform);
void AddCaptchaApi(Router& router, Platform& platform);
void AddAccountApi(Router& router, Platform& platform);
void AddActivityApi(Router& router, Platform& platform);
void AddBannerApi(Router& router);
void AddGameApi(Router& router);
void AddPictureHost(Router& router);
// Three hosts that serve the same: the built assets, and the site's own files in a folder beside them.
void AddAssetHosts(Router& router, Platform& platform, const QString& assetsFolder,
                   const QString& siteFolder);
void AddControlApi(Router& router, Platform& platform);
