// Lists the short announcements for the lobby's banner. The client itself picks those whose time it is.

#include "platform/Area.h"

namespace {

// The start and end times are fixed when the list is made, not when the client asks for it. The
// announcements differ on purpose: some are running, one is over, one is still to come and one is
// switched off, so a client has each case to choose from.
struct SiteNotifications {
  SiteNotifications() {
    // Minutes, because that is the unit in which Add takes its times.
    constexpr int kDay = 24 * 60;
    Add("Welcome to Aurum! Deposit today and get up to 10% extra.", "deposit", -3 * kDay, 30 * kDay);
    Add("The daily jackpot is drawn at midnight. Join with your coins.", "jackpot", -kDay, 14 * kDay);
    Add("This is a demonstration site: no real money is played for.", {}, -120, 365 * kDay);
    Add("Last night's maintenance is over.", {}, -kDay, -120);
    Add("The ten players with the highest turnover share the day's prizes. The ranking closes at midnight.",
        "jackpot", 120, 2 * kDay);
    // Its time is now, but the status switches it off. Add returns the stored value, so Set
    // changes the entry in the list.
    Add("Old payment channels are closing.", {}, -kDay, kDay).Set("status", false);
  }

  // Adds an announcement. Start and end are given in minutes from now.
  JsonValue& Add(const QString& content, const QString& linkType, qint64 start, qint64 end) {
    const qint64 now = PlatformTime::Now();
    // The constructor uses up the ids 1 to 6, so the first announcement added by a control gets 7.
    return List.Append(JsonValue::Object({{"id", QString::number(++LastId)},
                                          {"content", content},
                                          {"linkType", linkType},
                                          {"displayStartTime", now + start * PlatformTime::kMinute},
                                          {"displayEndTime", now + end * PlatformTime::kMinute},
                                          {"status", true}}));
  }

  JsonValue List = JsonValue::Array();
  int LastId = 0;
};

}  // namespace

SANDBOX_AREA(SiteNotifications) {
  router.Get("/merchant-api/pushNotification/getPushNotification",
             [&](const HttpRequest&) { return Success(platform.State<SiteNotifications>().List); });

  router.Control("POST", "notifications", [&](const JsonValue& order) {
    JsonValue& added = platform.State<SiteNotifications>().Add(
        order["content"].ToText(), {}, order["start"].ToInt64(-1), order["end"].ToInt64(60));
    // Keys missing from the order keep what Add wrote, so the status stays true unless the order
    // says otherwise.
    for (const char* key : {"linkType", "activityType", "activityId", "status"})
      if (!order[key].IsNull()) added.Set(key, order[key]);
  });
  // Only the list is emptied. LastId runs on, so an id isn't given out twice.
  router.Control("DELETE", "notifications",
                 [&](const JsonValue&) { platform.State<SiteNotifications>().List = JsonValue::Array(); });
}
