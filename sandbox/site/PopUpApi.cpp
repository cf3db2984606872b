// Lists the pop-ups that greet a player. They show the banners that lead to no activity, as upright posters.

#include "activity/Activity.h"
#include "platform/Area.h"
#include "site/Banners.h"

namespace {

// Kept as platform state, so a change made through the control route lasts from one request to the
// next. The defaults hold no "shown" member, and the list route relies on its absence.
struct PopUpSettings {
  JsonValue Members = JsonValue::Object({{"carouselInterval", 4},
                                         {"displayTiming", "all"},
                                         {"popUpType", "everyLogin"},
                                         {"allowNoMoreReminders", true}});
};

QString PopUpPicture(const Banner& banner, const QString& language) {
  return "/demo/popups/" + banner.Id + "_" + language + ".webp";
}

// Takes the banners in their own order and leaves out those whose link target names an activity.
// An order number is the count of records so far plus one, so a skipped banner leaves no gap: if
// the second of three is skipped, the others get 1 and 2.
JsonValue PopUpRecords() {
  JsonValue records = JsonValue::Array();
  for (const Banner& banner : Banners()) {
    if (Activities::Find(banner.LinkTarget)) continue;
    JsonValue texts = JsonValue::Array();
    // The texts of all the banner's languages go into one array, which the record carries as a
    // string of JSON in "i18nJson", not as a nested array.
    for (const auto& [language, text] : banner.Texts)
      texts.Append(JsonValue::Object({{"popUpId", banner.Id},
                                      {"locale", language},
                                      {"name", text.first},
                                      {"cover", PopUpPicture(banner, language)}}));
    records.Append(JsonValue::Object({{"id", banner.Id},
                                      {"linkType", "innerLink"},
                                      {"linkTarget", banner.LinkTarget.toLower()},
                                      {"linkOpenWay", "thisWin"},
                                      {"orderNum", records.Items().size() + 1},
                                      {"i18nJson", QString::fromUtf8(Json::Write(texts))}}));
  }
  return records;
}

}  // namespace

SANDBOX_AREA(PopUpApi) {
  router.Get("/cms-api/playerPopUp/config",
             [&](const HttpRequest&) { return Success(platform.State<PopUpSettings>().Members); });
  router.Get("/cms-api/playerPopUp/list", [&](const HttpRequest& request) {
    const Account* player = platform.Player(request);
    // Until a control call sets "shown", only a demo player gets pop-ups. The check for null comes
    // first because a request may come without a player.
    const bool isShown = platform.State<PopUpSettings>().Members["shown"].ToBool(player && player->IsDemo);
    return Success(isShown ? PopUpRecords() : JsonValue::Array());
  });
  router.Post("/activity-api/activity/homePop.html", [](const HttpRequest& request) {
    const Banner& banner = Banners().front();
    // The lookup with at() below needs a key that exists. A language without a text therefore
    // falls back to en_US, which the first banner has to have.
    const QString language = banner.Texts.contains(request.Language) ? request.Language : QString("en_US");
    return Success(
        JsonValue::Array({JsonValue::Object({{"activityId", banner.Id},
                                             {"activityType", "recharge_bonus"},
                                             {"activityName", banner.Texts.at(language).first},
                                             {"activityPopImage", PopUpPicture(banner, language)}})}));
  });

  // Merges the changes into the settings: a key that isn't named keeps its value, and a new one
  // such as "shown" is added.
  router.Control("PUT", "popups", [&](const JsonValue& changes) {
    for (const auto& [key, value] : changes.Members())
      platform.State<PopUpSettings>().Members.Set(key, value);
  });
}
