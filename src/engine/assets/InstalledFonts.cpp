#include "engine/assets/InstalledFonts.h"

#include <QCryptographicHash>
#include <QDir>
#include <QFontDatabase>
#include <QResource>

#include "engine/Console.h"
#include "engine/assets/Assets.h"
#include "engine/storage/AtomicFile.h"
#include "engine/storage/Paths.h"

namespace {

// The family of each font by its asset key. Nothing changes here after the installation.
QHash<QString, QString> families;

QDir RenewedFonts() {
  return Paths::Data() + QStringLiteral("/Fonts");
}

// The newest renewed file of each font, by its asset key. Older ones are removed now, before anything draws
// with them.
QHash<QString, QString> TakeRenewed() {
  QHash<QString, QString> files;
  for (const QFileInfo& file : RenewedFonts().entryInfoList({"*.ttf"}, QDir::Files, QDir::Time)) {
    if (const QString key = file.baseName(); files.contains(key)) {
      QFile::remove(file.filePath());
    } else {
      files.insert(key, file.filePath());
    }
  }
  return files;
}

QString FamilyOf(int installed) {
  return installed < 0 ? QString() : QFontDatabase::applicationFontFamilies(installed).value(0);
}

}  // namespace

void InstalledFonts::Install() {
  if (!families.isEmpty()) return;
  // Has the system's fonts read first: of two fonts with the same name the later one counts, which must be
  // ours.
  QFontDatabase::styles({});
  const QHash<QString, QString> renewed = TakeRenewed();
  for (const QFileInfo& builtIn : QDir(QStringLiteral(":/Fonts")).entryInfoList(QDir::Files)) {
    const QString key = builtIn.baseName();
    QString family;
    // Neither is copied: Qt maps the file, and the program holds its own fonts uncompressed.
    if (const QString file = renewed.value(key); !file.isEmpty()) {
      family = FamilyOf(QFontDatabase::addApplicationFont(file));
      if (family.isEmpty()) QFile::remove(file);
    }
    if (family.isEmpty()) {
      const QResource font(builtIn.filePath());
      family = FamilyOf(QFontDatabase::addApplicationFontFromData(font.uncompressedData()));
    }
    families.insert(key, family);
  }
}

QString InstalledFonts::Family(const QString& key) {
  return families.value(key);
}

void InstalledFonts::KeepForNextStart(const AssetLocation& font) {
  if (!families.contains(font.Key)) return;
  // The path holds the digest of the bundle.
  const QByteArray version = QCryptographicHash::hash(font.Path.toUtf8(), QCryptographicHash::Sha1).toHex();
  const QString kept = RenewedFonts().filePath(font.Key + u'.' + QString::fromLatin1(version) + ".ttf");
  QFile file(font.Path);
  if (!QFile::exists(kept) && file.open(QIODevice::ReadOnly)) AtomicFile::Write(kept, file.readAll());
}
