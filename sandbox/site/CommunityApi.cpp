// The site's groups in social networks, its customer service, and the devices that it may notify.
#include "platform/Area.h"

namespace {

// The links lead to an address that is kept free for examples.
JsonValue CommunityLinks(const QStringList& networks) {
  JsonValue links = JsonValue::Array();
  for (const QString& network : networks) {
    const bool isOwn = network == "Default";
    const QString icon = isOwn ? "/demo/icons/gem.png" : "/demo/networks/" + network.toLower() + ".png";
    links.Append(JsonValue::Object({{"id", QString::number(links.Items().size() + 1)},
                                    {"name", isOwn ? QStringLiteral("Players' club") : network},
                                    {"linkUrl", "https://community.example/" + network.toLower()},
                                    {"iconId", network},
                                    {"iconUrl", icon},
                                    {"status", true}}));
  }
  return links;
}

}  // namespace

SANDBOX_AREA(CommunityApi) {
  for (const char* path :
       {"/merchant-api/community/communityList", "/mobile-api/v5/origin/getCommunity.html"})
    router.Get(path, [](const HttpRequest&) {
      return Success(CommunityLinks({"Telegram", "Whatsapp", "Instagram", "Youtube", "Default"}));
    });
  router.Get("/merchant-api/community/communityPromotionList", [](const HttpRequest&) {
    return Success(CommunityLinks({"Whatsapp", "Telegram", "Facebook", "X", "Messenger", "Line"}));
  });
  router.Get("/mobile-api/v5/origin/getCustomerService.html", [&](const HttpRequest&) {
    const JsonValue& url = platform.Site["customerServiceUrl"];
    return Success(
        JsonValue::Object({{"customerUrl", url},
                           {"customerAppUrl", url},
                           {"isInlay", platform.Site["customerServiceRedirectType"].ToText() == "INSIDE"}}));
  });
  router.Post("/merchant-api/deviceNotification/registerFcmToken",
              platform.ForPlayer([](Account&, const HttpRequest& request) {
                request.Needed("deviceFcmToken");
                request.Needed("deviceNo");
                return Success(true);
              }));
}
