// Three asset hosts on one port: /asset-host-1/, /asset-host-2/ and /asset-host-3/ serve the same, and fail
// one by one.
#include "api/Apis.h"
#include "art/Encode.h"
#include "art/Pictures.h"
#include "server/Validators.h"

#include <QDir>
#include <QFileInfo>

namespace {

const QString StaticFolder = QStringLiteral("MervoxAssets/");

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

HttpReply ServeSiteFile(const HttpRequest& request, const Platform& platform, const QString& path) {
  if (path == "VersionInfo.json") return PlainJson(platform.Versions);
  if (path == "Sites/" + platform.Site["siteId"].ToText() + "/SiteSetting.json")
    return PlainJson(platform.SiteSetting);
  if (const int status = path.endsWith(".png") ? path.chopped(4).toInt() : 0; status >= 300 && status < 700)
    return WithValidators(request,
                          HttpReply::Text(200, "image/png", EncodePicture(PaintStatus(status), "png")),
                          QDateTime::fromSecsSinceEpoch(status));
  return HttpReply::NotFound();
}

}  // namespace

void AddAssetHosts(Router& router, Platform& platform, const QString& assetsFolder,
                   const QString& siteFolder) {
  const auto give = [&platform, assetsFolder, siteFolder](const HttpRequest& request) {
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
}
