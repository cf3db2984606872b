#pragma once

// The kinds of assets that the asset system loads. Each is read on a worker thread from its place in a
// registered bundle.

#include <QByteArray>
#include <QHash>
#include <QSize>
#include <QString>
#include <QUrl>
#include <optional>

enum class AssetKind { Template, Picture, Atlas, Data, Font, Sound };

// The texts of the kinds in a catalogue.
std::optional<AssetKind> AssetKindOf(const QString& text);

struct AssetLocation {
  QString Key;
  QString Path;  // ":/…" inside a bundle; a folder for an atlas

  QUrl Url() const;
};

// A component to create scene objects from. A scene is a template too.
struct TemplateAsset {
  static constexpr AssetKind Kind = AssetKind::Template;
  QString Name;
  QUrl Url;

  static TemplateAsset Read(const AssetLocation& location);
};

// A picture by its address; whoever shows it decodes it.
struct Sprite {
  static constexpr AssetKind Kind = AssetKind::Picture;
  QString Name;
  QUrl Url;
  QSize Size;

  explicit operator bool() const { return !Url.isEmpty(); }
  bool operator==(const Sprite&) const = default;
  static Sprite Read(const AssetLocation& location);
};

struct SpriteAtlas {
  static constexpr AssetKind Kind = AssetKind::Atlas;
  QString Name;
  QHash<QString, Sprite> Sprites;

  explicit operator bool() const { return !Name.isEmpty(); }
  // An empty sprite when there is none of that name.
  Sprite GetSprite(const QString& name) const { return Sprites.value(name); }
  static SpriteAtlas Read(const AssetLocation& location);
};

struct DataAsset {
  static constexpr AssetKind Kind = AssetKind::Data;
  QString Name;
  QByteArray Bytes;

  static DataAsset Read(const AssetLocation& location);
};

struct FontAsset {
  static constexpr AssetKind Kind = AssetKind::Font;
  QString Name;
  QString Family;  // the name under which the font is installed

  static FontAsset Read(const AssetLocation& location);
};

struct SoundAsset {
  static constexpr AssetKind Kind = AssetKind::Sound;
  QString Name;
  QByteArray Bytes;

  static SoundAsset Read(const AssetLocation& location);
};
