#include "SiteFileSigner.h"

#include <QDateTime>
#include <stdexcept>

#include "OutputTree.h"
#include "SigningKey.h"
#include "core/assets/SiteSignature.h"

void SignSiteFile(const QDir& build, const QString& file) {
  const QString path = SiteSignature::PathOf(QFileInfo(file).absoluteFilePath());
  if (path.isEmpty())
    throw std::runtime_error(file.toStdString() + " is neither a VersionInfo.json nor below a folder Sites");
  ReadJson(file);

  // Clients take none that is older than what they have seen, whatever this machine's clock says.
  const QString signatureFile = file + SiteSignature::kSuffix;
  const QByteArray former = QFile::exists(signatureFile) ? ReadFile(signatureFile) : QByteArray();
  const qint64 moment =
      std::max(QDateTime::currentMSecsSinceEpoch(), former.split(' ').first().toLongLong() + 1);
  WriteFile(signatureFile, SigningKey(build).SignFile(path, moment, ReadFile(file)));
}
