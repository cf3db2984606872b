/*
 * Gives a test its own copy of the built shipped folder, whose site settings point to a sandbox on
 * a drawn loopback address.
 */
#include "support/Installation.h"

#include <QRandomGenerator>
#include <filesystem>

#include "engine/storage/AtomicFile.h"

namespace {

QString BuiltShippedFolder() {
  return qEnvironmentVariable("BUILD_DIR") + "/shipped";
}

// One of sixteen million, and never the one that a developer's sandbox holds.
QString DrawLoopbackAddress() {
  const auto draw = [] { return QRandomGenerator::system()->bounded(1, 255); };
  return QStringLiteral("127.%1.%2.%3").arg(draw()).arg(draw()).arg(draw());
}

}  // namespace

Installation::Installation() : Sandbox({"--address", DrawLoopbackAddress(), "--port", "8787"}) {
  std::filesystem::copy(BuiltShippedFolder().toStdString(), Path("shipped").toStdString(),
                        std::filesystem::copy_options::recursive);
  WriteSitesConfig(SoundSitesConfig());
}

// Reads the built file, not the copy, so the text stays sound after WriteSitesConfig has
// overwritten the copy.
QByteArray Installation::SoundSitesConfig() const {
  QByteArray text = AtomicFile::Read(BuiltShippedFolder() + "/sitesConfig.json").value();
  return text.replace("localhost", Sandbox.Host().toUtf8());
}

void Installation::WriteSitesConfig(const QByteArray& text) const {
  if (!AtomicFile::Write(Path("shipped/sitesConfig.json"), text))
    throw std::runtime_error("no settings were written");
}
