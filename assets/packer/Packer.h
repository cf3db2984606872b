#pragma once

// Makes the tree that the asset hosts serve. What lies below assets/ becomes:
//
//   templates/<area>/…/<Key>.qml   the template <Key> of every layout. All below templates/ travels in one
//                                  bundle, so a template may use the components and pictures around it.
//   templates/<area>/…/<Key>-<layout>.qml
//                                  that layout's own template <Key>, which is also found by the file's name;
//                                  the lobby's scene is Templates-<layout>
//   skins/<skin>/<atlas>/*         the sprites of that skin's atlas, such as CommonSkinAtlas
//   languages/<code>/*             the sprites of <code>_TitleAtlas
//   texts/…/*.json                 one SystemText_<code>.json for each language
//   colours/TextColor.json, sheets/PrefabSheet.json
//
// Bundles and tables lie once in a folder of their own; catalogues and links lead to them.

#include <QMap>
#include <vector>

#include "BundleMaker.h"
#include "OutputTree.h"
#include "SigningKey.h"

class Packer {
 public:
  struct Settings {
    QDir Source;  // the repository
    QDir Build;
    QString AppVersion;
    QMap<QString, QString> Fonts;  // asset key to file
  };

  explicit Packer(Settings settings);
  void Pack();

 private:
  struct Bundle {
    QString Digest;
    qint64 Size = 0;
  };
  struct Asset {
    QString Key;
    QStringList Labels;
    QString Kind;
    Bundle In;
    QString Path;
  };
  using Assets = std::vector<Asset>;
  // The tables of a catalogue, by their file names in its folder.
  using Tables = QMap<QString, QByteArray>;

  void CheckBuild() const;
  void PackFonts();
  void PackTemplates();
  void PackSkins();
  void PackLanguages();
  void PackShipped() const;

  Bundle AddBundle(const QString& name, const BundleFiles& files);
  void AddCatalog(const QString& path, const Assets& assets, const Tables& tables = {});
  QString SourcePath(const QString& path) const;
  BundleFiles FilesOf(const QString& folder, const QString& prefix = {}) const;

  Settings settings_;
  QString root_;  // the folder of this version
  SigningKey key_;
  OutputTree hosted_;
};
