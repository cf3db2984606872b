#include "core/common/DeviceUtils.h"

#include <QHash>
#include <QUuid>
#include <algorithm>

#include "core/crypto/Base64Obfuscator.h"
#include "core/crypto/CMD5.h"
#include "engine/Console.h"
#include "engine/storage/AtomicFile.h"
#include "engine/storage/Paths.h"

namespace {

QString ReadOrDraw(const QString& path) {
  // What a damaged file holds may not get into a header.
  const QByteArray known = AtomicFile::Read(path).value_or(QByteArray()).trimmed();
  if (!known.isEmpty() && std::ranges::all_of(known, [](char c) { return c > ' ' && c <= '~'; }))
    return QString::fromLatin1(known);
  const QByteArray drawn = QUuid::createUuid().toByteArray(QUuid::Id128);
  if (!AtomicFile::Write(path, drawn))
    Console::Error(QStringLiteral("the device's id can't be kept: ") + path);
  return QString::fromLatin1(drawn);
}

}  // namespace

// One that can't be written down still holds for this run.
QString DeviceUtils::GetEngineDeviceIdRaw() {
  static QHash<QString, QString> ids;  // by file
  const QString path = Paths::Data() + "/device-id";
  QString& id = ids[path];
  if (id.isEmpty()) id = ReadOrDraw(path);
  return id;
}

QString DeviceUtils::GetPreferredDeviceIdRaw() {
  return Encode(GetEngineDeviceIdRaw());
}

QString DeviceUtils::Encode(const QString& text) {
  return Base64Obfuscator::Encrypt(text);
}

QString DeviceUtils::ToMd5Lower32(const QString& text) {
  return text.isEmpty() ? QString() : CMD5::GetMD5Hash(text);
}

QString DeviceUtils::GetDeviceIdMD5Hash() {
  return ToMd5Lower32(GetPreferredDeviceIdRaw());
}
