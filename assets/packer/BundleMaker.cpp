#include "BundleMaker.h"

#include <QDateTime>
#include <QProcess>
#include <stdexcept>

#include "OutputTree.h"

namespace {

// The compiler's list of the files. Their times and sizes stand in it as comments, so that the list differs
// whenever a file does.
QByteArray ResourceList(const BundleFiles& files) {
  QString list = "<RCC><qresource>\n";
  for (const auto& [alias, path] : files.asKeyValueRange()) {
    const QFileInfo file(path);
    list += QStringLiteral("<file alias=\"%1\">%2</file> <!-- %3 %4 -->\n")
                .arg(alias.toHtmlEscaped(), file.absoluteFilePath().toHtmlEscaped(),
                     QString::number(file.lastModified().toMSecsSinceEpoch()), QString::number(file.size()));
  }
  return (list + "</qresource></RCC>\n").toUtf8();
}

void Compile(const QString& list, const QString& bundle) {
  // One fixed time for all files; without any, QML would not keep what it has compiled between starts.
  QProcessEnvironment environment = QProcessEnvironment::systemEnvironment();
  environment.insert("SOURCE_DATE_EPOCH", "1");
  QProcess compiler;
  compiler.setProcessEnvironment(environment);
  compiler.setProcessChannelMode(QProcess::ForwardedChannels);
  compiler.start(RCC_PROGRAM, {"--binary", "--compress-algo", "zlib", "--output", bundle, list});
  if (!compiler.waitForFinished(-1) || compiler.exitStatus() != QProcess::NormalExit || compiler.exitCode())
    throw std::runtime_error("can't make the bundle " + bundle.toStdString());
}

}  // namespace

QByteArray MakeBundle(const QDir& workFolder, const QString& name, BundleFiles files) {
  const QString stem = workFolder.filePath(name);
  // A resource file can't be empty, so each holds at least its name.
  if (!QFile::exists(stem + ".name")) WriteFile(stem + ".name", name.toUtf8());
  files.insert("bundle.name", stem + ".name");

  const QByteArray list = ResourceList(files);
  if (!QFile::exists(stem + ".rcc") || ReadFile(stem + ".qrc") != list) {
    QFile::remove(stem + ".rcc");
    WriteFile(stem + ".qrc", list);
    Compile(stem + ".qrc", stem + ".new");
    QFile::rename(stem + ".new", stem + ".rcc");
  }
  return ReadFile(stem + ".rcc");
}
