/*
 * Picks the device's font files by words in their paths and opens them one by one as characters
 * turn out to be missing. CreateSdfFontAsset fills the list of candidates and loads until one
 * opens; LoadMoreFont goes on from there. A path leaves the list when it is tried, whether or not
 * it opens, so the loading loops end. One instance serves the process, and RefreshFont replaces
 * its contents.
 */
#include "ui/fonts/device/DeviceFontAssetCreator.h"

#include <QDirIterator>
#include <QStandardPaths>

namespace {

bool HoldsAny(const QString& path, const QStringList& keywords) {
  // Heeds upper and lower case and looks at the whole path, so a folder's name can match too.
  return std::ranges::any_of(keywords, [&](const QString& keyword) { return path.contains(keyword); });
}

// Never destroyed: a font must not outlive Qt's font engine.
DeviceFontAssetCreator& FontsOfProcess() {
  static auto* const fonts = new DeviceFontAssetCreator;
  return *fonts;
}

}  // namespace

QStringList DeviceFontAssetCreator::FontFilesOfDevice() {
  QStringList paths;
  for (const QString& folder : QStandardPaths::standardLocations(QStandardPaths::FontsLocation)) {
    QDirIterator files(folder, {"*.ttf", "*.ttc", "*.otf"}, QDir::Files, QDirIterator::Subdirectories);
    while (files.hasNext()) paths << files.next();
  }
  // Folders are read in no fixed order; sorting keeps the choice of fonts the same from run to
  // run.
  paths.sort();
  return paths;
}

QStringList DeviceFontAssetCreator::PickStringContainKeyword(const QStringList& paths,
                                                             const QStringList& keywords) {
  QStringList picked;
  // The order of the words outranks that of the paths: words B, A with paths A1, B1 give B1, A1. A
  // path that has both words keeps its first place.
  for (const QString& keyword : keywords) picked << paths.filter(keyword);
  picked.removeDuplicates();
  return picked;
}

QStringList DeviceFontAssetCreator::CullStringContainsKeyword(QStringList paths,
                                                              const QStringList& keywords) {
  paths.removeIf([&](const QString& path) { return HoldsAny(path, keywords); });
  return paths;
}

void DeviceFontAssetCreator::CreateSdfFontAsset(const QStringList& paths) {
  // An empty pick list replaces the cull list as well, so cull words of one's own need pick words
  // beside them.
  if (PickUpFontKeyWords.isEmpty()) {
    PickUpFontKeyWords = UnicodeFontDefine::PickUpFontKeyWords();
    CullFontKeyWords = UnicodeFontDefine::CullFontKeyWords();
  }
  matchedFontPaths_ =
      CullStringContainsKeyword(PickStringContainKeyword(paths, PickUpFontKeyWords), CullFontKeyWords);
  while (fonts_.empty() && !IsLoadMoreFontEnd()) Load(matchedFontPaths_.takeFirst());
}

void DeviceFontAssetCreator::LoadMoreFont(QString missing) {
  // Fonts are only added, so each round needs to ask just for what was still missing. A character
  // that no candidate has uses up the whole list.
  for (; !missing.isEmpty() && !IsLoadMoreFontEnd(); missing = Missing(missing)) Load(TakePathFor(missing));
}

// Needs at least one candidate, which LoadMoreFont checks. A missing U+4E2D lies within 4E00 to
// 9FFF, so the first path with CJK goes ahead of the rest.
QString DeviceFontAssetCreator::TakePathFor(const QString& missing) {
  for (auto script = scripts_.begin(); script != scripts_.end(); ++script) {
    const auto isOfScript = [&](QChar letter) { return letter >= script->First && letter <= script->Last; };
    if (std::ranges::none_of(missing, isOfScript)) continue;
    for (qsizetype index = 0; index < matchedFontPaths_.size(); ++index) {
      if (!HoldsAny(matchedFontPaths_[index], script->KeyWords)) continue;
      // A script gets this preference once. Erasing ends the iterator, so the method must return
      // right away.
      scripts_.erase(script);
      return matchedFontPaths_.takeAt(index);
    }
  }
  return matchedFontPaths_.takeFirst();
}

void DeviceFontAssetCreator::Load(const QString& path) {
  if (QRawFont font(path, SamplingPointSize); font.isValid()) fonts_.push_back(std::move(font));
}

QString DeviceFontAssetCreator::Missing(const QString& text) const {
  QString missing;
  // Goes by code points, because a character above FFFF takes two QChars and neither half could be
  // looked up alone.
  for (const char32_t point : text.toUcs4()) {
    const auto hasIt = [point](const QRawFont& font) {
      return font.supportsCharacter(static_cast<uint>(point));
    };
    if (QChar::isPrint(point) && !QChar::isSpace(point) && std::ranges::none_of(fonts_, hasIt))
      missing += QString::fromUcs4(&point, 1);
  }
  return missing;
}

QStringList DeviceFontAssetCreator::Families() const {
  QStringList families;
  for (const QRawFont& font : fonts_) families << font.familyName();
  return families;
}

DeviceFontAssetCreator& DeviceFontSingleton::GetFont() {
  return FontsOfProcess().Families().isEmpty() ? RefreshFont({}) : FontsOfProcess();
}

DeviceFontAssetCreator& DeviceFontSingleton::RefreshFont(DeviceFontAssetCreator settings) {
  settings.CreateSdfFontAsset(DeviceFontAssetCreator::FontFilesOfDevice());
  // Assigns into the same object, so references from earlier calls stay valid and see the new
  // fonts.
  return FontsOfProcess() = std::move(settings);
}
