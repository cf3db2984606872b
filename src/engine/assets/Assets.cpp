#include "engine/assets/Assets.h"

#include <QDir>
#include <QFile>
#include <QFontDatabase>
#include <QImageReader>
#include <stdexcept>

#include "engine/Console.h"

namespace {

struct KindText {
  const char* Text;
  AssetKind Kind;
};
constexpr KindText kKindTexts[] = {
    {"template", AssetKind::Template}, {"picture", AssetKind::Picture}, {"atlas", AssetKind::Atlas},
    {"data", AssetKind::Data},         {"font", AssetKind::Font},       {"sound", AssetKind::Sound},
};

QByteArray ReadBytes(const AssetLocation& location) {
  QFile file(location.Path);
  if (!file.open(QIODevice::ReadOnly)) {
    throw std::runtime_error("the bundle lacks the file of " + location.Key.toStdString());
  }
  return file.readAll();
}

}  // namespace

QUrl AssetLocation::Url() const {
  return Path.startsWith(u':') ? QUrl(QStringLiteral("qrc") + Path) : QUrl::fromLocalFile(Path);
}

std::optional<AssetKind> AssetKindOf(const QString& text) {
  for (const auto& known : kKindTexts) {
    if (text == QLatin1String(known.Text)) return known.Kind;
  }
  return std::nullopt;
}

TemplateAsset TemplateAsset::Read(const AssetLocation& location) {
  if (!QFile::exists(location.Path)) {
    throw std::runtime_error("the bundle lacks the template " + location.Key.toStdString());
  }
  return {location.Key, location.Url()};
}

Sprite Sprite::Read(const AssetLocation& location) {
  const QSize size = QImageReader(location.Path).size();
  if (size.isEmpty()) throw std::runtime_error("no picture: " + location.Path.toStdString());
  return {location.Key, location.Url(), size};
}

SpriteAtlas SpriteAtlas::Read(const AssetLocation& location) {
  SpriteAtlas atlas{location.Key, {}};
  for (const QFileInfo& file : QDir(location.Path).entryInfoList(QDir::Files)) {
    const QString name = file.completeBaseName();
    atlas.Sprites.insert(name, Sprite::Read({name, file.filePath()}));
  }
  return atlas;
}

DataAsset DataAsset::Read(const AssetLocation& location) {
  return {location.Key, ReadBytes(location)};
}

FontAsset FontAsset::Read(const AssetLocation& location) {
  if (!QFile::exists(location.Path))
    throw std::runtime_error("the bundle lacks the font " + location.Key.toStdString());
  return {location.Key, QString(), location.Path};
}

FontAsset FontAsset::Installed() const {
  if (Path.isEmpty() || !Family.isEmpty()) return *this;
  static QHash<QString, QString> families;  // by the path, which holds the bundle's digest
  QString& family = families[Path];
  if (family.isEmpty()) {
    // By its path, Qt would keep it twice.
    const int font = QFontDatabase::addApplicationFontFromData(ReadBytes({Name, Path}));
    family = QFontDatabase::applicationFontFamilies(font).value(0);
  }
  if (family.isEmpty()) Console::Error(QStringLiteral("no font: ") + Name);
  return {Name, family, Path};
}

SoundAsset SoundAsset::Read(const AssetLocation& location) {
  return {location.Key, ReadBytes(location)};
}
