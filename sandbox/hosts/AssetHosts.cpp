// Three asset hosts on one port: /asset-host-1/, /asset-host-2/ and /asset-host-3/ serve the same, and fail
// one by one.
#include "art/Encode.h"
#include "art/Pictures.h"
#include "game/GameShelf.h"
#include "platform/Area.h"
#include "server/Validators.h"

#include <QCommandLineParser>
#include <QDir>
#include <QFileInfo>

namespace {

const QString StaticFolder = QStringLiteral("MervoxAssets/");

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

JsonValue VersionList(const Offer& offer, const Platform& platform) {
  return JsonValue::Object(
      {{"Items",
        JsonValue::Array({JsonValue::Object(
            {{"Version", offer.Version},
             {"System", "Android"},
             {"UpdateDate", "2024-01-01"},
             {"DeferralExpiration", offer.DeferralExpiration.isNull() ? "" : offer.DeferralExpiration},
             {"MinimumVersion", offer.MinimumVersion.isEmpty() ? offer.Version : offer.MinimumVersion},
             {"Constraint", offer.Constraint},
             {"SiteId", platform.Site["siteId"]},
             {"PromoCode", offer.PromoCode},
             {"URL", platform.Url() + "/packages/demo.apk"},
             {"en_US", "Faster lobby, new tables, and small repairs."},
             {"hi_IN", "तेज़ लॉबी, नई टेबल और छोटे सुधार।"},
             {"th_TH", "ล็อบบี้เร็วขึ้น โต๊ะใหม่ และการแก้ไขเล็กน้อย"},
             {"id_ID", "Lobi lebih cepat, meja baru, dan perbaikan kecil."},
             {"bn_BD", "দ্রুততর লবি, নতুন টেবিল ও ছোট মেরামত।"},
             {"zh_CN", "大厅更快，新增桌台，并修复若干问题。"}})})}});
}

struct Versions {
  JsonValue List = JsonValue::Object({{"Items", JsonValue::Array()}});
};

// Null when the path leads to no file or out of the folder.
QByteArray ReadBelow(const QString& folder, const QString& path, QDateTime* changedAt) {
  if (folder.isEmpty()) return {};
  const QString root = QFileInfo(folder).canonicalFilePath();
  const QFileInfo info(QDir(root).filePath(path));
  if (root.isEmpty() || !info.isFile() || !info.canonicalFilePath().startsWith(root + '/')) return {};
  QFile file(info.filePath());
  if (!file.open(QIODevice::ReadOnly)) return {};
  *changedAt = info.lastModified();
  return file.readAll();
}

JsonValue TreasureHuntGames(Platform& platform) {
  const auto& shelf = platform.State<GameShelf>();
  JsonValue tiles = JsonValue::Array();
  for (const Game* game : shelf.Where([](const Game& each) { return each.IsRecommended; }))
    tiles.Append(shelf.Tile(*game));
  return JsonValue::Object({{"Items", tiles}});
}

HttpReply ServeSiteFile(const HttpRequest& request, Platform& platform, const QString& path) {
  if (path == "VersionInfo.json") return PlainJson(platform.State<Versions>().List);
  const QString site = "Sites/" + platform.Site["siteId"].ToText();
  if (path == site + "/SiteSetting.json") return PlainJson(platform.SiteSetting);
  if (path == site + "/TreasureHuntActivity.json") return PlainJson(TreasureHuntGames(platform));
  for (const auto& [name, emblem] :
       {std::pair("/link-star.png", Emblem::Star), std::pair("/link-gem.png", Emblem::Gem)}) {
    if (path.endsWith(name))
      return HttpReply::Text(200, "image/png", EncodePicture(PaintIcon(emblem, 210), "png"));
  }
  if (const int status = path.endsWith(".png") ? path.chopped(4).toInt() : 0; status >= 300 && status < 700)
    return WithValidators(request,
                          HttpReply::Text(200, "image/png", EncodePicture(PaintStatus(status), "png")),
                          QDateTime::fromSecsSinceEpoch(status));
  return HttpReply::NotFound();
}

}  // namespace

SANDBOX_AREA(AssetHosts) {
  const auto give = [&platform, assetsFolder = platform.Options.value("assets"),
                     siteFolder = platform.Options.value("site-dir")](const HttpRequest& request) {
    const QString path = request.Path.section('/', 2);
    const bool isSiteFile = path.startsWith(StaticFolder);
    QDateTime changedAt;
    QByteArray bytes =
        isSiteFile ? ReadBelow(siteFolder, path.mid(StaticFolder.size()), &changedAt) : QByteArray();
    if (bytes.isNull()) bytes = ReadBelow(assetsFolder, path, &changedAt);
    if (!bytes.isNull())
      return WithValidators(request, HttpReply::Text(200, ContentTypeOf(path), bytes), changedAt);
    return isSiteFile ? ServeSiteFile(request, platform, path.mid(StaticFolder.size()))
                      : HttpReply::NotFound();
  };
  for (const char* host : {"/asset-host-1/", "/asset-host-2/", "/asset-host-3/"}) router.Folder(host, give);

  // What an update offer points at: large enough to watch its progress, and no program.
  router.Get("/packages/demo.apk", [](const HttpRequest&) {
    return HttpReply::Text(200, "application/octet-stream", QByteArray(6 * 1024 * 1024, 'D'));
  });

  router.Put("/__sandbox/version", [&](const HttpRequest& request) {
    platform.State<Versions>().List = VersionList(Json::Read<Offer>(request.Body), platform);
    return PlainJson(true);
  });
  router.Control("DELETE", "version", [&](const JsonValue&) { platform.State<Versions>() = {}; });
}
