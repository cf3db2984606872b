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

QString PathOfId() {
  return Paths::Data() + "/device-id";
}

QString KeptId() {
  // Checks the stored id, because a damaged file's content must not get into a header.
  const QByteArray known = AtomicFile::Read(PathOfId()).value_or(QByteArray()).trimmed();
  const bool isSound = std::ranges::all_of(known, [](char c) { return c > ' ' && c <= '~'; });
  return isSound ? QString::fromLatin1(known) : QString();
}

}  // namespace

// An id that can't be written down still holds for this run.
QString DeviceUtils::GetEngineDeviceIdRaw() {
  static QHash<QString, QString> ids;  // by the path of the file that keeps it
  QString& id = ids[PathOfId()];
  if (id.isEmpty()) id = KeptId();
  if (id.isEmpty()) {
    id = QUuid::createUuid().toString(QUuid::Id128);
    KeepsEngineDeviceId();
  }
  return id;
}

bool DeviceUtils::KeepsEngineDeviceId() {
  const QString id = GetEngineDeviceIdRaw();
  const bool isKept = KeptId() == id || AtomicFile::Write(PathOfId(), id.toLatin1());
  if (!isKept) Console::Error(QStringLiteral("the device's id can't be kept: ") + PathOfId());
  return isKept;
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
