#include "support/servers/Installation.h"

#include <QRandomGenerator>
#include <filesystem>

#include "engine/storage/AtomicFile.h"

namespace {

QString BuiltShippedFolder() {
  return qEnvironmentVariable("BUILD_DIR") + "/shipped";
}

}  // namespace

Installation::Installation() : Sandbox({"--address", DrawLoopbackAddress(), "--port", "8787"}) {
  std::filesystem::copy(BuiltShippedFolder().toStdString(), Path("shipped").toStdString(),
                        std::filesystem::copy_options::recursive);
  WriteSitesConfig(SoundSitesConfig());
  QFile::copy(qEnvironmentVariable("SOURCE_DIR") + "/sandbox/account/google-services.json",
              Path("shipped/google-services.json"));
}

QByteArray Installation::SoundSitesConfig() const {
  QByteArray text = AtomicFile::Read(BuiltShippedFolder() + "/sitesConfig.json").value();
  return text.replace("localhost", Sandbox.Host().toUtf8());
}

void Installation::WriteSitesConfig(const QByteArray& text) const {
  if (!AtomicFile::Write(Path("shipped/sitesConfig.json"), text))
    throw std::runtime_error("no settings were written");
}

void Installation::ChooseRoad(const QString& family) const {
  auto settings = Json::Read<JsonValue>(SoundSitesConfig());
  const JsonValue road = Sandbox.Control("GET", "road?line=" + family);
  for (const auto& [key, value] : road.Members()) settings.Set(key, value);
  WriteSitesConfig(Json::Write(settings));
}

QString Installation::DrawLoopbackAddress() {
  const auto draw = [] { return QRandomGenerator::system()->bounded(1, 255); };
  return QStringLiteral("127.%1.%2.%3").arg(draw()).arg(draw()).arg(draw());
}
