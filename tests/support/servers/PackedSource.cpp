/*
 * Builds a source tree in a temporary folder and runs the packer on it as a separate process.
 * Pack() and Sign() both go through Run(), which gives them the same build folder, so what one run
 * leaves there is present for the next.
 */
#include "support/servers/PackedSource.h"

#include <gtest/gtest.h>

#include <QBuffer>
#include <QProcess>

#include "engine/storage/AtomicFile.h"
#include "support/stage/SourceAssets.h"

PackedSource::PackedSource() {
  Write("colours/TextColor.json", R"({"Items": []})");
  Write("sheets/PrefabSheet.json", R"({"Items": []})");
  Write("built_in/BuildConfigData.json",
        AtomicFile::Read(SourcePath("assets/built_in/BuildConfigData.json")).value());
}

void PackedSource::Write(const QString& path, const QByteArray& bytes) const {
  AtomicFile::Write(Path(path), bytes);
}

// The picture is encoded in memory first and then takes the same way to the disk as other files.
// The image writer opens the buffer itself.
void PackedSource::WritePicture(const QString& path, QColor colour, QSize size) const {
  QImage picture(size, QImage::Format_RGB32);
  picture.fill(colour);
  QBuffer bytes;
  picture.save(&bytes, "png");
  Write(path, bytes.data());
}

void PackedSource::Remove(const QString& path) const {
  QFile::remove(Path(path));
}

QString PackedSource::Pack(const QString& version) const {
  return Run({"--source", folder_.path(), "--app-version", version});
}

QString PackedSource::Run(const QStringList& arguments) const {
  QProcess packer;
  packer.start(qEnvironmentVariable("BUILD_DIR") + "/bin/asset_packer",
               QStringList{"--build", Build()} + arguments);
  // Waits without a time limit. A packer that could not be started counts as crashed too, as
  // waitForFinished() is then false.
  const bool hasEnded = packer.waitForFinished(-1) && packer.exitStatus() == QProcess::NormalExit;
  const QString said = QString::fromUtf8(packer.readAllStandardError());
  EXPECT_TRUE(hasEnded) << "the packer crashed:\n" << said.toStdString();
  // An ordinary failure doesn't fail the test by itself: exit code 1 with "bad sheet" returns
  // "failed: bad sheet". The prefix keeps the result from being empty when the packer said
  // nothing.
  return hasEnded && packer.exitCode() == 0 ? QString() : "failed: " + said;
}
