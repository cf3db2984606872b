// Pictures under /demo/, below whatever folder the platform's paths put before it:
//   games/{id}.{ext}, games/{id}_en_US.{ext} (with its title), {banners,popups}/{id}_{language}.{ext},
//   activities/{id}.{ext} and {id}_{language}.{ext}, avatars/{1-12}.{ext},
//   {icons,networks,wheel}/{name}.{ext}, logo.{ext}, the animations gift.gif and gift.webp; torn/… is the
//   same picture without its second half.

#include <QCommandLineParser>
#include <QDir>
#include <QSaveFile>
#include <array>

#include "activity/Activity.h"
#include "art/Encode.h"
#include "art/NetworkArt.h"
#include "art/WheelArt.h"
#include "game/Games.h"
#include "platform/Area.h"
#include "server/Translations.h"
#include "server/Validators.h"
#include "site/Banners.h"

namespace {

struct Icon {
  const char* Name;
  Emblem Motif;
  int Hue;
};

constexpr std::array icons{Icon{"slots", Emblem::Seven, 345},  Icon{"live", Emblem::Wheel, 0},
                           Icon{"crash", Emblem::Rocket, 345}, Icon{"table", Emblem::Cards, 0},
                           Icon{"sports", Emblem::Ball, 0},    Icon{"hot", Emblem::Bolt, 270},
                           Icon{"gift", Emblem::Gift, 345},    Icon{"jackpot", Emblem::Crown, 345},
                           Icon{"chips", Emblem::Chips, 345},  Icon{"gem", Emblem::Gem, 200},
                           Icon{"lottery", Emblem::Star, 200}, Icon{"bronze", Emblem::Gem, 22},
                           Icon{"silver", Emblem::Gem, 225},   Icon{"gold", Emblem::Gem, 48},
                           Icon{"platinum", Emblem::Gem, 165}};

QImage PaintNamed(const QString& folder, const QString& name) {
  const QString id = name.section('_', 0, 0);
  const QString language = name.section('_', 1);
  if (folder == "games")
    if (const Game* game = FindGame(id)) return PaintCover(game->Cover, !language.isEmpty());
  if (folder == "banners")
    if (const Banner* banner = FindBanner(id)) return PaintBanner(banner->ArtIn(language));
  if (folder == "activities")
    if (const Activity* activity = Activities::Find(id)) {
      PosterArt art = activity->Art;
      for (QString* text : {&art.Title, &art.Line}) *text = TranslationOf(*text, language);
      return PaintBanner(art);
    }
  if (folder == "popups")
    if (const Banner* banner = FindBanner(id)) {
      PosterArt art = banner->ArtIn(language);
      art.Line.clear();  // the line is too long for an upright picture
      return PaintCover(art, true);
    }
  if (folder == "avatars" && name.toInt() >= 1 && name.toInt() <= 12) return PaintAvatar(name.toInt() - 1);
  if (folder == "networks") return PaintNetworkIcon(name);
  if (folder == "icons")
    for (const Icon& icon : icons)
      if (name == icon.Name) return PaintIcon(icon.Motif, icon.Hue);
  if (folder == "wheel") return PaintWheelPart(name);
  if (folder.isEmpty() && name == "logo") return PaintLogo(QStringLiteral("Aurum"));
  if (folder.isEmpty() && name == "treasure")
    return PaintBanner({{}, {}, Emblem::Gem, Emblem::Coins, 188, 44});
  return {};
}

// Paints and encodes the picture. Empty when there is none of that name.
QByteArray Paint(const QString& path) {
  if (path == "gift.gif") return EncodeGif(PaintGiftFrames(), 6);
  if (path == "gift.webp") return EncodeAnimatedWebp(PaintGiftFrames(), 60);
  const QString extension = path.section('.', -1);
  const QString file = path.section('.', 0, -2);
  const bool isKnownFormat = extension == "png" || extension == "jpg" || extension == "webp";
  const QImage image = isKnownFormat ? PaintNamed(file.section('/', 0, -2), file.section('/', -1)) : QImage();
  return image.isNull() ? QByteArray() : EncodePicture(image, extension.toLatin1().constData());
}

// Keeps painted pictures on the disk for later runs, because encoding them is the sandbox's slowest work.
QByteArray PaintOnce(const QString& cacheFolder, const QString& path) {
  if (cacheFolder.isEmpty()) return Paint(path);
  const QString name = cacheFolder + '/' + path.toUtf8().toHex();
  if (QFile kept(name); kept.open(QIODevice::ReadOnly)) return kept.readAll();
  const QByteArray bytes = Paint(path);
  QSaveFile file(name);
  if (!bytes.isEmpty() && QDir().mkpath(cacheFolder) && file.open(QIODevice::WriteOnly)) {
    file.write(bytes);
    file.commit();
  }
  return bytes;
}

}  // namespace

SANDBOX_AREA(PictureHost) {
  const auto painted = std::make_shared<QHash<QString, QByteArray>>();
  const auto startedAt = QDateTime::currentDateTimeUtc();
  const auto give = [painted, startedAt,
                     cacheFolder = platform.Options.value("picture-cache")](const HttpRequest& request) {
    QString path = request.Path.section(QStringLiteral("/demo/"), 1);
    // The client asks for the treasure hunt's pictures at fixed paths. They bear no words, so one serves
    // every language.
    if (request.Path.contains("/vsgame/")) path = "treasure." + request.Path.section('.', -1);
    const bool isTorn = path.startsWith("torn/");
    if (isTorn) path.remove(0, 5);
    QByteArray& bytes = (*painted)[path];
    if (bytes.isEmpty()) bytes = PaintOnce(cacheFolder, path);
    if (bytes.isEmpty()) return HttpReply::NotFound();
    return WithValidators(
        request, HttpReply::Text(200, ContentTypeOf(path), isTorn ? bytes.left(bytes.size() / 2) : bytes),
        startedAt);
  };
  for (const char* folder : {"/demo/", "/resources/", "/fserver/"}) router.Folder(folder, give);
}
