// Gives the picture and the rules above the field for redeem codes. Codes are redeemed in
// account/RedeemCodeApi.cpp.

#include "activity/Activity.h"

SANDBOX_ACTIVITY(RedeemCodePage) {
  activity.Id = "redeem-code";
  activity.Type = "redeem_code";
  activity.Art = {"Gift Codes", "Type a code, get a gift", Emblem::Gift, Emblem::Coins, 300, 45};
  activity.IsListed = false;
  // The picture is asked for once, when the activity is set up, and kept in the lambda. The
  // account isn't used, so the page is the same for every player.
  activity.Info = [picture = activity.Picture()](Platform& platform, Account*, JsonValue& info) {
    const JsonValue page = JsonValue::Object(
        {{"activityPopImage", picture},
         {"hasActivityDescription", true},
         {"activityDescription",
          "1. Codes are handed out in our news and channels.\n2. Each code pays every account once.\n"
          "3. Some gifts must be played before they can be withdrawn.\n\n"
          "In this demonstration, try WELCOME50, TURNOVER200 or GIFTBOX."}});
    // Each supported language gets the same English page under its own key; without languages,
    // i18nData gets no entries.
    JsonValue byLanguage;
    for (const auto& [language, name] : platform.Site["supportLanguages"].Members())
      byLanguage.Set(language, page);
    info.Set(
        "redeemCodeConfigResult",
        JsonValue::Object({{"status", true}, {"extJson", JsonValue::Object({{"i18nData", byLanguage}})}}));
  };
}
