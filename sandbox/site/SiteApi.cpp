#include "api/Apis.h"

void AddSiteApi(Router& router, Platform& platform) {
  router.Get("/player-api/siteConfig", [&](const HttpRequest&) { return Success(platform.Site); });

  router.Get("/__vaho/siteInfo.html", [&](const HttpRequest&) {
    const JsonValue& site = platform.Site;
    return PlainJson(JsonValue::Object({{"mainLanguage", site["mainLanguage"]},
                                        {"operate_area", site["countryCode"]},
                                        {"supportLanguages", site["supportLanguages"]},
                                        {"templateCode", site["templateCode"]},
                                        {"timeZone", site["timeZone"]},
                                        {"maintenanceEndTime", site["maintenanceEndTime"].ToInt64()}}));
  });

  router.Post("/mobile-api/mineOrigin/alwaysRequest.html",
              ForPlayer(platform, [](const Account&) { return Success(true); }));
}
