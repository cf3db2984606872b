/*
 * Answers questions about the site as a whole. Two routes read platform.Site: one sends all of it
 * through Success, the other sends six chosen members as plain JSON, with the end of maintenance
 * as an integer. The third simply answers true for a player.
 */
#include "platform/Area.h"

SANDBOX_AREA(SiteApi) {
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
              platform.ForPlayer([](Account&, const HttpRequest&) { return Success(true); }));
}
