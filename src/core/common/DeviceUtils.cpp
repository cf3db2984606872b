#include "core/common/DeviceUtils.h"

#include <QUuid>

#include "core/common/Base64Obfuscator.h"
#include "core/common/CMD5.h"
#include "engine/storage/AtomicFile.h"
#include "engine/storage/Paths.h"

QString DeviceUtils::GetEngineDeviceIdRaw() {
  const QString path = Paths::Data() + "/device-id";
  const auto known = AtomicFile::Read(path);
  if (known && !known->trimmed().isEmpty()) return QString::fromLatin1(known->trimmed());
  const QByteArray drawn = QUuid::createUuid().toByteArray(QUuid::Id128);
  AtomicFile::Write(path, drawn);
  return QString::fromLatin1(drawn);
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
