/*
 * Starts a sandbox on a random loopback address, then fills the "shipped" folder and lastly asks
 * the sandbox for the settings that lead to it. That order matters, since ChooseRoad() needs both
 * the running sandbox and the folder.
 */
#include "support/servers/Installation.h"

#include <QRandomGenerator>
#include <filesystem>

#include "engine/storage/AtomicFile.h"

Installation::Installation() : Sandbox({"--address", DrawLoopbackAddress(), "--port", "8787"}) {
  using enum std::filesystem::copy_options;
  const QString sandbox = qEnvironmentVariable("SOURCE_DIR") + "/sandbox";
  // The folder comes first: its copy creates "shipped", and the two single files are then copied
  // into it under their own names.
  for (const QString& files :
       {qEnvironmentVariable("BUILD_DIR") + "/shipped", sandbox + "/account/google-services.json",
        sandbox + "/tracking/userTrackingConfig.json"})
    std::filesystem::copy(files.toStdString(), Path("shipped").toStdString(), recursive | overwrite_existing);
  ChooseRoad("fixed");
}

void Installation::WriteSitesConfig(const QByteArray& text) const {
  if (!AtomicFile::Write(Path("shipped/sitesConfig.json"), text))
    throw std::runtime_error("no settings were written");
}

void Installation::ChooseRoad(const QString& family) const {
  WriteSitesConfig(Json::Write(Sandbox.Control("GET", "road?line=" + family)));
}

QString Installation::DrawLoopbackAddress() {
  // The upper limit is excluded, so a part is 1 to 254. The second part is thus at least 1, which
  // rules out 127.0.0.1.
  const auto draw = [] { return QRandomGenerator::system()->bounded(1, 255); };
  return QStringLiteral("127.%1.%2.%3").arg(draw()).arg(draw()).arg(draw());
}
