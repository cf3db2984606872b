// Plays three asset hosts on one port: /asset-host-1/, /asset-host-2/ and /asset-host-3/ serve the same
// files, and a fault can hit each one alone.

#include <QCommandLineParser>
#include <QCryptographicHash>
#include <QDir>
#include <QFileInfo>

#include "SigningKey.h"
#include "art/Encode.h"
#include "art/Pictures.h"
#include "game/GameShelf.h"
#include "platform/Area.h"
#include "server/Validators.h"

namespace {

// Answers a path from the disk if a file is there, and otherwise, below this folder, with content
// made on the spot. Hosts::Serve decides between the two, and the site's folder goes before the
// general assets. A path that ends in .sig and isn't on the disk gets a signature over the made
// content, for which Sign calls Serve again. The version list is shared state: it is empty until a
// version is put, and each of the hosts then shows the same one.
const QString StaticFolder = QStringLiteral("MervoxAssets/");

struct Offer {
  QString Version;
  // When this is empty, VersionList puts Version in its place, so an offer of 2.0.0 without it
  // also demands at least 2.0.0.
  QString MinimumVersion;
  bool Constraint = false;
  QString DeferralExpiration;
  QString PromoCode = QStringLiteral("");
  // Ties each name in the JSON to its member. A new member needs an entry here as well as one in
  // VersionList to reach the client.
  static constexpr auto Fields() {
    return std::tuple(Field("Version", &Offer::Version), Field("MinimumVersion", &Offer::MinimumVersion),
                      Field("Constraint", &Offer::Constraint),
                      Field("DeferralExpiration", &Offer::DeferralExpiration),
                      Field("PromoCode", &Offer::PromoCode));
  }
};

// The file that an offered update downloads. It is no program, but large enough to watch the progress.
QByteArray DemoPackage() {
  // These are 6,291,456 equal bytes, the same at every call. PackageDigest and the download route
  // each make their own copy, so the content must not vary between calls.
  return QByteArray(6 * 1024 * 1024, 'D');
}

// Hashes the very bytes that the download route sends, as 64 lowercase hex digits. If the two came
// from different content, a client that checks the SHA256 would reject the package.
QString PackageDigest() {
  return QString::fromLatin1(QCryptographicHash::hash(DemoPackage(), QCryptographicHash::Sha256).toHex());
}

// Makes a list with a single item, whose URL leads to the package route registered at the end. The
// texts are keyed by locale, and the site's id and the server's address are those at the time of
// the call.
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
             {"SHA256", PackageDigest()},
             {"en_US", "Faster lobby, new tables, and small repairs."},
             {"hi_IN", "तेज़ लॉबी, नई टेबल और छोटे सुधार।"},
             {"th_TH", "ล็อบบี้เร็วขึ้น โต๊ะใหม่ และการแก้ไขเล็กน้อย"},
             {"id_ID", "Lobi lebih cepat, meja baru, dan perbaikan kecil."},
             {"bn_BD", "দ্রুততর লবি, নতুন টেবিল ও ছোট মেরামত।"},
             {"zh_CN", "大厅更快，新增桌台，并修复若干问题。"}})})}});
}

// A fresh object holds a valid list without items, which is both the state at the start and what
// the DELETE control goes back to.
struct Versions {
  JsonValue List = JsonValue::Object({{"Items", JsonValue::Array()}});
};

// Reads a file below the folder. Null when the path leads to no file or out of the folder.
QByteArray ReadBelow(const QString& folder, const QString& path, QDateTime* changedAt) {
  if (folder.isEmpty()) return {};
  // The canonical path has links and ".." resolved, and is empty when the folder doesn't exist.
  const QString root = QFileInfo(folder).canonicalFilePath();
  const QFileInfo info(QDir(root).filePath(path));
  // The slash after the root matters: without it, "../assets2/x" would pass for a file below
  // "assets". An empty root has to be refused too, because every absolute path starts with the "/"
  // that would be left. Comparing canonical paths also catches links that lead outside.
  if (root.isEmpty() || !info.isFile() || !info.canonicalFilePath().startsWith(root + '/')) return {};
  QFile file(info.filePath());
  if (!file.open(QIODevice::ReadOnly)) return {};
  *changedAt = info.lastModified();
  return file.readAll();
}

// The tiles are made anew at each request from the games marked as recommended, in the order in
// which the shelf returns them.
JsonValue TreasureHuntGames(Platform& platform) {
  const auto& shelf = platform.State<GameShelf>();
  JsonValue tiles = JsonValue::Array();
  for (const Game* game : shelf.Where([](const Game& each) { return each.IsRecommended; }))
    tiles.Append(shelf.Tile(*game));
  return JsonValue::Object({{"Items", tiles}});
}

// Serves the JSON as a file. It is never translated, because its signature holds for exactly these bytes.
HttpReply JsonFile(const HttpRequest& request, const JsonValue& content) {
  return WithValidators(request, PlainJson(content), QDateTime::currentDateTime());
}

// Expects the path without the leading static folder, which Serve has cut off. The cases are tried
// in order, and a path that fits none of them gets a 404.
HttpReply ServeBuiltIn(const HttpRequest& request, Platform& platform, const QString& path) {
  if (path == "VersionInfo.json") return JsonFile(request, platform.State<Versions>().List);
  const QString site = "Sites/" + platform.Site["siteId"].ToText();
  if (path == site + "/SiteSetting.json") return JsonFile(request, platform.SiteSetting);
  if (path == site + "/TreasureHuntActivity.json") return PlainJson(TreasureHuntGames(platform));
  for (const auto& [name, emblem] :
       {std::pair("/link-star.png", Emblem::Star), std::pair("/link-gem.png", Emblem::Gem)}) {
    // Compares only the end, so these pictures are found in whatever folder the client looks for
    // them.
    if (path.endsWith(name))
      return HttpReply::Text(200, "image/png", EncodePicture(PaintIcon(emblem, 210), "png"));
  }
  // Paints a picture for a status code: "404.png" loses its last four characters and becomes 404.
  // A name that is no number turns into 0 and falls out of the range, and so does one with a
  // folder before it. The time of change is made from the code, 404 seconds after the epoch here,
  // so it stays the same at every request and differs between codes.
  if (const int status = path.endsWith(".png") ? path.chopped(4).toInt() : 0; status >= 300 && status < 700)
    return WithValidators(request,
                          HttpReply::Text(200, "image/png", EncodePicture(PaintStatus(status), "png")),
                          QDateTime::fromSecsSinceEpoch(status));
  return HttpReply::NotFound();
}

class Hosts {
 public:
  // Either folder may be empty; ReadBelow then finds nothing there and the next source gets its
  // turn.
  explicit Hosts(Platform& platform)
      : platform_(platform),
        assetsFolder_(platform.Options.value("assets")),
        siteFolder_(platform.Options.value("site-dir")) {}

  HttpReply Serve(const HttpRequest& request, const QString& path) const {
    QDateTime changedAt;
    const QByteArray bytes = ReadFromDisk(path, &changedAt);
    // Tests for null and not for empty, because null is how ReadBelow says that there is no such
    // file.
    if (!bytes.isNull())
      return WithValidators(request, HttpReply::Text(200, ContentTypeOf(path), bytes), changedAt);
    // Built-in content exists only below the static folder. This check also lets the code after
    // it, Sign included, cut off that prefix without looking again.
    if (!path.startsWith(StaticFolder)) return HttpReply::NotFound();
    return path.endsWith(".sig") ? Sign(request, path.chopped(4))
                                 : ServeBuiltIn(request, platform_, path.mid(StaticFolder.size()));
  }

 private:
  // The site's folder stands for the static folder itself, so the prefix is cut off for it but
  // kept for the assets: "MervoxAssets/a.png" is looked up as "a.png" in the first and under its
  // full path in the second. The first hit wins, which lets a site replace single files.
  QByteArray ReadFromDisk(const QString& path, QDateTime* changedAt) const {
    const QByteArray ofSite = path.startsWith(StaticFolder)
                                  ? ReadBelow(siteFolder_, path.mid(StaticFolder.size()), changedAt)
                                  : QByteArray();
    return ofSite.isNull() ? ReadBelow(assetsFolder_, path, changedAt) : ofSite;
  }

  // Signs a built-in file as it is at this moment, with the key beside the folder of assets. A file on the
  // disk brings its own signature.
  HttpReply Sign(const HttpRequest& request, const QString& path) const {
    const QDir build(assetsFolder_ + "/..");
    QDateTime changedAt;
    // Without a key there is nothing to sign with. A file on the disk gets no made signature
    // either: its own .sig would have been found there before Serve came to this method.
    if (!SigningKey::Exists(build) || !ReadFromDisk(path, &changedAt).isNull()) return HttpReply::NotFound();
    // Fetches the content the way a client would get it, so that the signature covers the same
    // bytes. Each such call has a path four characters shorter, so even a name ending in several
    // .sig comes to an end.
    const HttpReply file = Serve(request, path);
    if (file.Status != 200) return HttpReply::NotFound();
    // The signature takes in the name without the static folder, the present time in milliseconds
    // and the content. A version put between the download of a list and that of its signature
    // therefore leaves the two not matching.
    return HttpReply::Text(200, "text/plain",
                           SigningKey(build).SignFile(path.mid(StaticFolder.size()),
                                                      QDateTime::currentMSecsSinceEpoch(), file.Body));
  }

  // Held by reference, also in the copies that the route handlers keep, so the platform must
  // outlive the routes.
  Platform& platform_;
  QString assetsFolder_;
  QString siteFolder_;
};

}  // namespace

SANDBOX_AREA(AssetHosts) {
  const auto give = [hosts = Hosts(platform)](const HttpRequest& request) {
    // Drops the host's part of the path: "/asset-host-2/MervoxAssets/a.png" splits into an empty
    // piece, the host and the rest, and the rest from piece 2 on is "MervoxAssets/a.png". This is
    // why the handler is the same for each host.
    return hosts.Serve(request, request.Path.section('/', 2));
  };
  for (const char* host : {"/asset-host-1/", "/asset-host-2/", "/asset-host-3/"}) router.Folder(host, give);

  router.Get("/packages/demo.apk", [](const HttpRequest&) {
    return HttpReply::Text(200, "application/octet-stream", DemoPackage());
  });

  router.Put("/__sandbox/version", [&](const HttpRequest& request) {
    // The list is built once, here, and served unchanged until the next PUT or DELETE. A new offer
    // replaces the former one instead of joining it.
    platform.State<Versions>().List = VersionList(Json::Read<Offer>(request.Body), platform);
    return PlainJson(true);
  });
  router.Control("DELETE", "version", [&](const JsonValue&) { platform.State<Versions>() = {}; });
}
