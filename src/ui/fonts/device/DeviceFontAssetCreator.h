#pragma once

// Finds fonts of the device for texts in any script: one to begin with, and more as characters are missed. Qt
// draws with their families, in this order. Nothing in the client calls it.

#include <QRawFont>

#include "ui/fonts/device/UnicodeFontDefine.h"

class DeviceFontAssetCreator {
 public:
  int SamplingPointSize = 50;
  // The words by which files are picked and passed over. Without any, both lists are those of
  // UnicodeFontDefine.
  QStringList PickUpFontKeyWords;
  QStringList CullFontKeyWords;

  static QStringList FontFilesOfDevice();
  // Word by word, each path once.
  static QStringList PickStringContainKeyword(const QStringList& paths, const QStringList& keywords);
  static QStringList CullStringContainsKeyword(QStringList paths, const QStringList& keywords);

  // Chooses the candidates among the files and loads the first.
  void CreateSdfFontAsset(const QStringList& paths);
  // Loads candidates until none of these characters is missed: first one for their script, then in order.
  void LoadMoreFont(QString missing);
  bool IsLoadMoreFontEnd() const { return matchedFontPaths_.isEmpty(); }

  // The characters of the text that no loaded font has.
  QString Missing(const QString& text) const;
  // The families of the loaded fonts. Empty when no file fitted.
  QStringList Families() const;

 private:
  QString TakePathFor(const QString& missing);
  void Load(const QString& path);

  QStringList matchedFontPaths_;
  // scripts that have no font yet
  std::vector<UnicodeFontDefine::Script> scripts_ = UnicodeFontDefine::Scripts();
  std::vector<QRawFont> fonts_;
};

namespace DeviceFontSingleton {

// The fonts of the process. While there are none, each call looks for them again.
DeviceFontAssetCreator& GetFont();
// Begins anew, with the settings of this one.
DeviceFontAssetCreator& RefreshFont(DeviceFontAssetCreator settings);

}  // namespace DeviceFontSingleton
