/*
 * Builds the signed tree below assets/ and the folder shipped/ from the sources. The methods for
 * fonts, templates, skins and languages hand files to AddBundle, which stores a bundle under its
 * digest and returns digest and size. These travel in the Asset records to AddCatalog, which lists
 * bundles, assets and tables and signs the result. That part goes through hosted_, whose record of
 * paths decides in the end what is removed, so a fault thrown while it is being filled leaves the
 * former files in place.
 */
#include "Packer.h"

#include <QCryptographicHash>
#include <QJsonArray>
#include <QJsonDocument>
#include <QJsonObject>

#include "Checked.h"
#include "SourceTables.h"
#include "core/common/AppVersion.h"
#include "core/common/BuildConfigData.h"
#include "core/lines/DravikSettings.h"

namespace {

const QStringList kFirstPhase{"PreLoad"};
const QStringList kSecondPhase{"PreLoad2"};
// These serve as asset keys and also as paths inside a skin's bundle, so they have to match the
// folder names below skins/<skin>/.
const QStringList kSkinAtlases{"CommonSkinAtlas", "PopupSkinAtlas", "WindowSkinAtlas", "RouletteWndAtlas",
                               "BottomLayerAtlas"};

template <class Enum>
QStringList NamesOf() {
  QStringList names;
  for (const auto& member : EnumTexts<Enum>) names << EnumExtensions::GetEnumName(member.Value);
  return names;
}

// The enum names double as folder names in the tree, and a template's suffix is checked against
// the layouts, so renaming a member moves the output.
const QStringList kLayouts = NamesOf<VersionInfo::Layout>();
const QStringList kSkins = NamesOf<VersionInfo::Skin>();

// Empty for a template of all layouts.
QString LayoutOfTemplate(const QString& name) {
  // Takes all that follows the first hyphen: "Lobby-Layout_Normal" gives "Layout_Normal", and
  // "Lobby" gives an empty string.
  return name.section('-', 1);
}

// Language code to the name of the language's folder.
QMap<QString, QString> Languages() {
  QMap<QString, QString> languages;
  for (const auto& member : EnumTexts<VersionInfo::Languages>) {
    // None is no language and has no texts; with it, MakeTextTables would look for a column of
    // that code and refuse the tables.
    if (member.Value == VersionInfo::Languages::None) continue;
    languages.insert(EnumExtensions::GetEnumDescription(member.Value),
                     EnumExtensions::GetEnumName(member.Value));
  }
  return languages;
}

QString DigestOf(const QByteArray& bytes) {
  return QString::fromLatin1(QCryptographicHash::hash(bytes, QCryptographicHash::Sha256).toHex());
}

}  // namespace

// The members are initialised in the order of their declaration, and the later three read
// settings_, not the parameter that was moved from. So settings_ has to stay declared first.
// Constructing a Packer may already create the key file.
Packer::Packer(Settings settings)
    : settings_(std::move(settings)),
      root_("Android/" + settings_.AppVersion + '/'),
      key_(SigningKey::MadeIfMissing(settings_.Build)),
      hosted_(settings_.Build.filePath("assets")) {}

void Packer::Pack() {
  CheckBuild();
  PackFonts();
  PackTemplates();
  PackSkins();
  PackLanguages();
  // The root of hosted_ is the whole assets/ folder, not that of one version, so this also deletes
  // the trees of other versions. It has to come after the last step that writes there, or fresh
  // files would go too.
  hosted_.RemoveTheRest();
  PackShipped();
}

// Checks the version and the build's configuration here, since else a mistake in them would show only on a
// player's device.
void Packer::CheckBuild() const {
  // The parsed values are dropped here and below; what counts is that a bad one throws.
  Checked("VERSION in CMakeLists.txt", [&] { AppVersion::Parse(settings_.AppVersion); });
  const QString config = SourcePath("built_in/BuildConfigData.json");
  Checked(config, [&] { BuildConfigData::Read(ReadFile(config)); });
}

void Packer::PackFonts() {
  Assets fonts;
  for (const auto& [key, file] : settings_.Fonts.asKeyValueRange()) {
    // Each font travels alone in a bundle, and the file's name is at once the bundle's name, the
    // path inside it and the path in the catalogue.
    const QString name = QFileInfo(file).fileName();
    fonts.push_back({key, kFirstPhase, "font", AddBundle(name, {{name, file}}), name});
  }
  const QByteArray sheet = MakeSkinTable(SourcePath("sheets/PrefabSheet.json"));
  for (const QString& layout : kLayouts) {
    const QString folder = root_ + layout + "/CommonAssets/";
    AddCatalog(folder + "catalog_CommonAssets_" + settings_.AppVersion + ".json", fonts,
               {{"PrefabSheet.json", sheet}});
    // Each layout gets a copy of the sheet beside its catalogue, which names the table by file
    // name and digest.
    hosted_.Write(folder + "PrefabSheet.json", sheet);
  }
}

void Packer::PackTemplates() {
  const BundleFiles files = FilesOf("templates");
  const Bundle bundle = AddBundle("templates", files);
  QMap<QString, QString> paths;  // by the file's name
  for (const QString& path : files.keys()) {
    if (!path.endsWith(".qml")) continue;
    const QString name = QFileInfo(path).completeBaseName();
    // The key is the bare file name, so equal names in different folders would collide and one
    // would silently replace the other in the map.
    if (paths.contains(name))
      throw std::runtime_error(("two templates have one key: " + paths[name] + " and " + path).toStdString());
    if (const QString layout = LayoutOfTemplate(name); !layout.isEmpty() && !kLayouts.contains(layout))
      throw std::runtime_error((path + ": there is no layout " + layout).toStdString());
    paths.insert(name, path);
  }

  Assets shared;
  QMap<QString, Assets> own;  // by layout
  for (const auto& [name, path] : paths.asKeyValueRange()) {
    const QString layout = LayoutOfTemplate(name);
    if (layout.isEmpty()) {
      shared.push_back({name, kFirstPhase + kLayouts, "template", bundle, path});
    } else {
      // "Lobby-Layout_Normal" gets the key "Lobby" and the labels PreLoad, Layout_Normal and
      // Lobby-Layout_Normal. The last label makes it findable by its file name.
      own[layout].push_back(
          {name.section('-', 0, 0), kFirstPhase + QStringList{layout, name}, "template", bundle, path});
    }
  }
  // The shared templates are catalogued once, under Layout_Normal, and carry the labels of all
  // layouts instead of being repeated for each.
  AddCatalog(root_ + "Layout_Normal/NormalTemplates/catalog_NormalTemplates.json", shared);
  // For a layout without templates of its own, own[layout] makes an empty list, so its catalogue
  // is still written.
  for (const QString& layout : kLayouts)
    AddCatalog(root_ + layout + "/Templates/catalog_Templates.json", own[layout]);
}

void Packer::PackSkins() {
  for (const QString& skin : kSkins) {
    // One bundle holds all atlases of the skin; the catalogues of the layouts differ in their path
    // and lead to the same file.
    const Bundle bundle = AddBundle(skin, FilesOf("skins/" + skin));
    Assets atlases;
    for (const QString& atlas : kSkinAtlases)
      atlases.push_back({atlas, kSecondPhase, "atlas", bundle, atlas});
    for (const QString& layout : kLayouts)
      AddCatalog(root_ + layout + '/' + skin + "/Theme/catalog_Theme.json", atlases);
  }
}

void Packer::PackLanguages() {
  const QByteArray colours = MakeSkinTable(SourcePath("colours/TextColor.json"));
  hosted_.Write(root_ + "tables/TextColor.json", colours);

  const QMap<QString, QString> languages = Languages();
  const QMap<QString, QByteArray> tables = MakeTextTables(SourcePath("texts"), languages.keys());
  for (const auto& [code, language] : languages.asKeyValueRange()) {
    const QString texts = "SystemText_" + code + ".json";
    hosted_.Write(root_ + "tables/" + texts, tables[code]);
    const QString atlas = code + "_TitleAtlas";
    // The prefix puts the sprites under <code>_TitleAtlas/ inside the bundle, which is the path
    // that the catalogue entry below gives.
    const Bundle bundle = AddBundle(atlas, FilesOf("languages/" + code, atlas + '/'));

    for (const QString& layout : kLayouts) {
      for (const QString& skin : kSkins) {
        const QString folder = root_ + layout + '/' + skin + '/' + language + '/';
        const Tables inFolder{{texts, tables[code]}, {"TextColor.json", colours}};
        AddCatalog(folder + "catalog_" + language + ".json", {{atlas, kSecondPhase, "atlas", bundle, atlas}},
                   inFolder);
        // The links lead to tables that were written through hosted_ above. Without those writes
        // RemoveTheRest would delete the targets and leave the links dangling.
        for (const QString& table : inFolder.keys()) hosted_.Link(folder + table, root_ + "tables/" + table);
      }
    }
  }
}

void Packer::PackShipped() const {
  OutputTree shipped(settings_.Build.filePath("shipped"));
  const QDir source(settings_.Source.filePath("shipped"));
  for (const QString& path : FilesBelow(source)) {
    const QString file = source.filePath(path);
    // Called for its exception alone: broken JSON stops the packing, and the bytes are then copied
    // unchanged.
    if (path.endsWith(".json")) ReadJson(file);
    if (path == "sitesConfig.json") Checked(file, [&] { Json::Read<DravikSettings>(ReadFile(file)); });
    shipped.Write(path, ReadFile(file));
  }
  // Goes through the same tree as the copied files, so that RemoveTheRest keeps it.
  shipped.Write("catalog_key.pub", key_.PublicHalf().toBase64() + '\n');
  shipped.RemoveTheRest();
}

// The bundle also holds its own name, so equal files under two names still give two digests. Equal
// bytes fall on the same path and are not written again.
Packer::Bundle Packer::AddBundle(const QString& name, const BundleFiles& files) {
  const QByteArray bytes = MakeBundle(settings_.Build.filePath("bundles"), name, files);
  const QString digest = DigestOf(bytes);
  hosted_.Write(root_ + "bundles/" + digest + ".bundle", bytes);
  return {digest, bytes.size()};
}

// The format is told in engine/assets/AssetCatalog.h.
void Packer::AddCatalog(const QString& path, const Assets& assets, const Tables& tables) {
  // Climbs from the catalogue's folder to the version's. With the root Android/1.2.3/ (two
  // slashes) and the path Android/1.2.3/Layout_Normal/Templates/catalog_Templates.json (four), the
  // way is ../../bundles/.
  const QString wayToBundles =
      QStringLiteral("../").repeated(path.count('/') - root_.count('/')) + "bundles/";
  QStringList digests;
  QJsonArray bundles;
  QJsonArray entries;
  for (const Asset& asset : assets) {
    // digests and bundles grow together, so a digest's index here is the bundle's index in the
    // catalogue, and assets that share a bundle share one entry.
    if (!digests.contains(asset.In.Digest)) {
      digests << asset.In.Digest;
      bundles << QJsonObject{{"file", wayToBundles + asset.In.Digest + ".bundle"},
                             {"sha256", asset.In.Digest},
                             {"size", asset.In.Size}};
    }
    entries << QJsonObject{{"key", asset.Key},
                           {"labels", QJsonArray::fromStringList(asset.Labels)},
                           {"kind", asset.Kind},
                           {"bundle", digests.indexOf(asset.In.Digest)},
                           {"path", asset.Path}};
  }
  QJsonArray files;
  for (const auto& [name, bytes] : tables.asKeyValueRange())
    files << QJsonObject{{"file", name}, {"sha256", DigestOf(bytes)}, {"size", bytes.size()}};
  // The path is part of what is signed, so a catalogue laid at another address no longer agrees
  // with its own content.
  const QByteArray content =
      QJsonDocument(QJsonObject{{"path", path}, {"bundles", bundles}, {"assets", entries}, {"tables", files}})
          .toJson(QJsonDocument::Compact);
  // The content goes in as a string, not as an object, since the signature holds for exactly these
  // bytes; writing the JSON anew could change them.
  const QJsonObject envelope{{"signature", QString::fromLatin1(key_.Sign(content).toBase64())},
                             {"content", QString::fromUtf8(content)}};
  hosted_.Write(path, QJsonDocument(envelope).toJson(QJsonDocument::Compact));
}

QString Packer::SourcePath(const QString& path) const {
  return settings_.Source.filePath("assets/" + path);
}

BundleFiles Packer::FilesOf(const QString& folder, const QString& prefix) const {
  const QDir source(SourcePath(folder));
  BundleFiles files;
  // A folder that doesn't exist gives an empty map, and MakeBundle then makes a bundle that holds
  // just its name.
  for (const QString& path : FilesBelow(source)) files.insert(prefix + path, source.filePath(path));
  return files;
}
