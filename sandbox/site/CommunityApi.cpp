// Lists the site's groups in social networks and its customer service, and takes the device ids for
// notifications.

#include "platform/Area.h"
#include "server/Translations.h"

namespace {

// Expects the name in lower case, as the links below carry it: "telegram" gives
// "/demo/networks/telegram.png". "default" stands for no network and gets the gem.
QString CommunityIcon(const QString& network) {
  return network == "default" ? "/demo/icons/gem.png" : "/demo/networks/" + network + ".png";
}

JsonValue CommunityLinks(const Platform& platform, const QStringList& networks) {
  JsonValue links = JsonValue::Array();
  for (const QString& network : networks) {
    // Ids count from 1 in the order of the list, since the size is read before the new link is
    // added. The link leads back to this server, to the "/community/{0}" route, with the name in
    // lower case. CommunityIcon needs it in lower case too, while iconId keeps the given spelling.
    links.Append(
        JsonValue::Object({{"id", QString::number(links.Items().size() + 1)},
                           {"name", network == "Default" ? QStringLiteral("Players' club") : network},
                           {"linkUrl", platform.Url() + "/community/" + network.toLower()},
                           {"iconId", network},
                           {"iconUrl", CommunityIcon(network.toLower())},
                           {"status", true}}));
  }
  return links;
}

// A page that takes the place of an outside one to which a real site's link would lead.
HttpReply Notice(const HttpRequest& request, const QString& icon, const char* title, const char* text) {
  static const char* const kPage =
      "<!doctype html><meta charset=utf-8><meta name=viewport content='width=device-width,initial-scale=1'>"
      "<style>body{min-height:100vh;margin:0;display:grid;place-content:center;justify-items:center;"
      "padding:0 32px;box-sizing:border-box;text-align:center;color:#fff;background:#151226;"
      "font:17px/1.5 Roboto,'Noto Sans',sans-serif}h1{font-size:26px;margin:20px 0 8px}p{margin:0}</style>"
      "<title>%1</title><img alt='' width=96 src='%2'><h1>%1</h1><p>%3</p>";
  // Translated leaves HTML alone, so the page's words are translated here. Escaping comes last, so
  // that the dictionary sees the plain English text.
  const auto inPlayersWords = [&](const char* english) {
    return TranslationOf(english, request.Language).toHtmlEscaped();
  };
  // One arg() call with three values fills all the places in a single pass. In chained calls, a
  // "%3" within an inserted text would be taken for a place.
  const QString page = QString(kPage).arg(inPlayersWords(title), icon.toHtmlEscaped(), inPlayersWords(text));
  return HttpReply::Text(200, "text/html; charset=utf-8", page.toUtf8());
}

}  // namespace

SANDBOX_AREA(CommunityApi) {
  // Both paths give the same list. The handlers hold the platform by reference, so it has to
  // outlive them.
  for (const char* path :
       {"/merchant-api/community/communityList", "/mobile-api/v5/origin/getCommunity.html"})
    router.Get(path, [&](const HttpRequest&) {
      return Success(CommunityLinks(platform, {"Telegram", "Whatsapp", "Instagram", "Youtube", "Default"}));
    });
  router.Get("/merchant-api/community/communityPromotionList", [&](const HttpRequest&) {
    return Success(CommunityLinks(platform, {"Whatsapp", "Telegram", "Facebook", "X", "Messenger", "Line"}));
  });
  // Answers for any single name after "/community/". Title and text are the same for all, and only
  // the icon follows the name.
  router.Get("/community/{0}", [](const HttpRequest& request) {
    return Notice(request, CommunityIcon(request.PathId), "Players' club",
                  "This is a demonstration site: no real money is played for.");
  });
  router.Get("/care", [](const HttpRequest& request) {
    return Notice(request, "/demo/icons/gem.png", "Play within your limits",
                  "Set yourself a budget and take breaks. Our support is there for you day and night.");
  });
  router.Get("/mobile-api/v5/origin/getCustomerService.html", [&](const HttpRequest&) {
    // Read at each request, so a change to the site's settings shows in the next reply. Both
    // members get the same address, and isInlay is true only for exactly "INSIDE".
    const JsonValue& url = platform.Site["customerServiceUrl"];
    return Success(
        JsonValue::Object({{"customerUrl", url},
                           {"customerAppUrl", url},
                           {"isInlay", platform.Site["customerServiceRedirectType"].ToText() == "INSIDE"}}));
  });
  router.Post("/merchant-api/deviceNotification/registerFcmToken",
              platform.ForPlayer([](Account&, const HttpRequest& request) {
                // Needed() is called for its check alone: a missing or empty field throws Refused,
                // which Router::Answer turns into the platform's "no". Neither value is kept.
                request.Needed("deviceFcmToken");
                request.Needed("deviceNo");
                return Success(true);
              }));
}
