// Answers requests for banner carousels. Every place gets the same demonstration banners.

#include "activity/Activity.h"
#include "platform/Area.h"
#include "server/Paging.h"
#include "site/Banners.h"

namespace {

// Lists a banner's headline and picture for each language, in the order of the language codes. The
// picture of "welcome" for "hi_IN" is "/demo/banners/welcome_hi_IN.webp".
JsonValue I18n(const Banner& banner) {
  JsonValue texts = JsonValue::Array();
  for (const auto& [language, text] : banner.Texts)
    texts.Append(JsonValue::Object({{"name", text.first},
                                    {"cover", "/demo/banners/" + banner.Id + "_" + language + ".webp"},
                                    {"language", language}}));
  return texts;
}

// A banner's target is either an activity's id or a page. If an activity has that id, the target
// becomes "Activity" and the type and id say which one; otherwise the page's name goes out with
// both of them empty. The texts travel as JSON inside a string, which the client has to parse a
// second time.
JsonValue BannerRecord(const Banner& banner) {
  const Activity* const activity = Activities::Find(banner.LinkTarget);
  return JsonValue::Object({{"id", banner.Id},
                            {"status", true},
                            {"useStatus", "using"},
                            {"i18nJson", QString::fromUtf8(Json::Write(I18n(banner)))},
                            {"link", ""},
                            {"linkType", "innerLink"},
                            {"linkTarget", activity ? QString("Activity") : banner.LinkTarget},
                            {"linkTargetType", activity ? activity->Type : QString()},
                            {"linkTargetId", activity ? activity->Id : QString()},
                            {"linkOpenWay", "thisWin"},
                            {"showModel", true}});
}

// All four banners fit on this one page of 20. From the 21st on, banners would be left out.
JsonValue BannerPage() {
  std::vector<JsonValue> records;
  for (const Banner& banner : Banners()) records.push_back(BannerRecord(banner));
  return PageOf(records, 1, 20);
}

JsonValue LoginPopupBanners() {
  std::vector<JsonValue> records;
  for (const Banner& banner : Banners()) {
    // The reference points into the vector, so the placement is set in the stored record. It holds
    // only until the next emplace_back, which may move the records.
    JsonValue& record = records.emplace_back(BannerRecord(banner));
    record.Set("placement", banner.Id == "welcome" ? "register" : "login");
  }
  return PageOf(records, 1, 20);
}

JsonValue TimedBanners() {
  return JsonValue::Object({{"carouselList", BannerPage()}, {"intervalTime", "4"}});
}

}  // namespace

SANDBOX_AREA(BannerApi) {
  // Each handler keeps a copy of the function pointer and builds its data anew for every request.
  // Only functions and lambdas without captures can be passed.
  const auto give = [&](const char* path, JsonValue (*make)()) {
    router.Get(path, [make](const HttpRequest&) { return Success(make()); });
  };
  give("/cms-api/playerCarousel/list.html", BannerPage);
  give("/cms-api/playerCarousel/loginPopUpCttCarousel", LoginPopupBanners);
  give("/cms-api/playerCarousel/gameTopCarouselList", TimedBanners);
  give("/cms-api/playerCarousel/accountCarouselList", TimedBanners);
  give("/cms-api/playerCarousel/intervalTime.html", [] { return JsonValue("4"); });
}
