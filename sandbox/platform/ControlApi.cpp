// What tests and players may ask of the sandbox itself. README.md lists it.
#include "api/Apis.h"

namespace {

constexpr auto Root = "/__sandbox/";

void Merge(JsonValue& target, const JsonValue& changes) {
  for (const auto& [key, value] : changes.Members()) target.Set(key, value);
}

struct Offer {
  QString Version;
  QString MinimumVersion;
  bool Constraint = false;
  QString DeferralExpiration;
  QString PromoCode = QStringLiteral("");
  static constexpr auto Fields() {
    return std::tuple(Field("Version", &Offer::Version), Field("MinimumVersion", &Offer::MinimumVersion),
                      Field("Constraint", &Offer::Constraint),
                      Field("DeferralExpiration", &Offer::DeferralExpiration),
                      Field("PromoCode", &Offer::PromoCode));
  }
};

JsonValue VersionList(const Offer& offer, const JsonValue& siteId, const QByteArray& host) {
  return JsonValue::Object(
      {{"Items",
        JsonValue::Array({JsonValue::Object(
            {{"Version", offer.Version},
             {"System", "Android"},
             {"UpdateDate", "2024-01-01"},
             {"DeferralExpiration", offer.DeferralExpiration.isNull() ? "" : offer.DeferralExpiration},
             {"MinimumVersion", offer.MinimumVersion.isEmpty() ? offer.Version : offer.MinimumVersion},
             {"Constraint", offer.Constraint},
             {"SiteId", siteId},
             {"PromoCode", offer.PromoCode},
             {"URL", "http://" + QString::fromUtf8(host) + "/packages/demo.apk"},
             {"en_US", "Faster lobby, new tables, and small repairs."},
             {"hi_IN", "तेज़ लॉबी, नई टेबल और छोटे सुधार।"},
             {"th_TH", "ล็อบบี้เร็วขึ้น โต๊ะใหม่ และการแก้ไขเล็กน้อย"},
             {"id_ID", "Lobi lebih cepat, meja baru, dan perbaikan kecil."},
             {"bn_BD", "দ্রুততর লবি, নতুন টেবিল ও ছোট মেরামত।"},
             {"zh_CN", "大厅更快，新增桌台，并修复若干问题。"}})})}});
}

}  // namespace

void AddControlApi(Router& router, Platform& platform) {
  const auto done = [] { return PlainJson(JsonValue::Object({{"done", true}})); };
  const QString root = Root;

  router.Post(root + "reset", [&, done](const HttpRequest&) {
    platform = Platform();
    return done();
  });

  router.Post(root + "faults", [&, done](const HttpRequest& request) {
    platform.Faults.Set(Json::Read<Fault>(request.Body));
    return done();
  });
  router.Delete(root + "faults", [&, done](const HttpRequest& request) {
    const QString path = request.Query.queryItemValue("path", QUrl::FullyDecoded);
    path.isEmpty() ? platform.Faults.Clear() : platform.Faults.Remove(path);
    return done();
  });

  router.Get(root + "requests", [&](const HttpRequest& request) {
    const QString path = request.Query.queryItemValue("path", QUrl::FullyDecoded);
    return PlainJson(path.isEmpty() ? platform.Requests.All() : platform.Requests.Of(path));
  });
  router.Delete(root + "requests", [&, done](const HttpRequest&) {
    platform.Requests.Clear();
    return done();
  });

  router.Put(root + "site", [&, done](const HttpRequest& request) {
    Merge(platform.Site, Json::Read<JsonValue>(request.Body));
    return done();
  });
  router.Put(root + "site-setting", [&, done](const HttpRequest& request) {
    Merge(platform.SiteSetting, Json::Read<JsonValue>(request.Body));
    return done();
  });
  router.Put(root + "version", [&, done](const HttpRequest& request) {
    platform.Versions =
        VersionList(Json::Read<Offer>(request.Body), platform.Site["siteId"], request.Headers.Get("Host"));
    return done();
  });
  router.Delete(root + "version", [&, done](const HttpRequest&) {
    platform.Versions = Platform().Versions;
    return done();
  });

  router.Get(root + "code", [&](const HttpRequest& request) {
    return PlainJson(JsonValue::Object({{"code", platform.Codes.Last(request.Query.queryItemValue("to"))}}));
  });
  router.Put(root + "captcha", [&, done](const HttpRequest& request) {
    platform.CaptchaType = Json::Read<JsonValue>(request.Body)["type"].ToText();
    return done();
  });
  router.Get(root + "captcha", [&](const HttpRequest& request) {
    const Captcha captcha = platform.Captchas.Find(request.Query.queryItemValue("id"));
    return PlainJson(JsonValue::Object({{"gapX", captcha.GapX}, {"letters", captcha.Letters}}));
  });
}
