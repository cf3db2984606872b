/*
 * Turns the location of an opened asset into a typed value. Data and sounds are read into memory,
 * while templates and pictures are only checked and passed on by address. A missing file throws,
 * which fails the load that asked for it.
 */
#include "engine/assets/Assets.h"

#include <QDir>
#include <QFile>
#include <QImageReader>
#include <stdexcept>

#include "engine/assets/InstalledFonts.h"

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
  // ":/a/b.png" becomes "qrc:/a/b.png"; other paths become file addresses.
  return Path.startsWith(u':') ? QUrl(QStringLiteral("qrc") + Path) : QUrl::fromLocalFile(Path);
}

std::optional<AssetKind> AssetKindOf(const QString& text) {
  for (const auto& known : kKindTexts) {
    // The comparison is exact, so "Picture" with a capital gives no kind.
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
  // Asks for the size without decoding the picture. A missing or unreadable file gives an invalid
  // size, which counts as empty.
  const QSize size = QImageReader(location.Path).size();
  if (size.isEmpty()) throw std::runtime_error("no picture: " + location.Path.toStdString());
  return {location.Key, location.Url(), size};
}

SpriteAtlas SpriteAtlas::Read(const AssetLocation& location) {
  SpriteAtlas atlas{location.Key, {}};
  for (const QFileInfo& file : QDir(location.Path).entryInfoList(QDir::Files)) {
    // Drops only the last suffix: "icon.small.png" is found as "icon.small". One file that is no
    // picture fails the whole atlas.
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
  InstalledFonts::KeepForNextStart(location);
  // The family is that of the font installed at the start, not of the file just kept.
  return {location.Key, InstalledFonts::Family(location.Key)};
}

SoundAsset SoundAsset::Read(const AssetLocation& location) {
  return {location.Key, ReadBytes(location)};
}
