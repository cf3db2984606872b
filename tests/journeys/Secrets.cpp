/*
 * Gathers the captured output and the contents of the data folder's files in one map, then
 * searches it for the caller's secrets and the device id, raw and encoded.
 */
#include "journeys/Secrets.h"

#include <gtest/gtest.h>

#include <QDirIterator>

#include "core/common/DeviceUtils.h"
#include "engine/storage/AtomicFile.h"

void ExpectSecretsKept(const Installation& player, const QByteArray& said, QStringList secrets) {
  ASSERT_TRUE(said.contains("passport/login.html")) << "the log wasn't heard whole";
  const QString idFile = player.Path("data/device-id");
  const QString deviceId = QString::fromLatin1(AtomicFile::Read(idFile).value());
  // Without its '=' padding the encoded id is also found where the padding was dropped.
  secrets << deviceId << DeviceUtils::Encode(deviceId).remove('=');

  std::map<QString, QByteArray> places{{"the log", said}};
  for (QDirIterator files(player.Path("data"), QDir::Files | QDir::Hidden, QDirIterator::Subdirectories);
       files.hasNext();) {
    // A file that can't be read counts as empty.
    if (const QString path = files.next(); path != idFile) places[path] = AtomicFile::Read(path).value_or("");
  }
  for (const QString& secret : secrets) {
    // An empty secret would be found at position 0 of every place.
    ASSERT_GE(secret.size(), 8);
    for (const auto& [place, bytes] : places) {
      const qsizetype at = bytes.indexOf(secret.toUtf8());
      // The message shows at most 200 bytes, ending with the secret, so the place where it leaks
      // can be recognised.
      if (at >= 0)
        ADD_FAILURE() << qPrintable(place) << ": " << bytes.left(at + secret.size()).right(200).toStdString();
    }
  }
}
