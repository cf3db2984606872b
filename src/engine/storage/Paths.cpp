/*
 * Holds the program's folders, filled from the arguments or, for the shipped and data folders,
 * with a default when first asked for. Defaults go through the same setters, so the data folder is
 * created either way. ReadArguments has to come before the first call of Data, or the default
 * folder is created as well.
 */
#include "engine/storage/Paths.h"

#include <QCoreApplication>
#include <QDir>
#include <QFile>
#include <QStandardPaths>

#include "engine/Console.h"

namespace {

QString shippedFolder;
QString dataFolder;
QString screensFolder;

// Takes "--data DIR" and "--data=DIR"; the first match wins, and an option at the end without a
// value counts as absent.
QString ValueOf(const QStringList& arguments, const QString& option) {
  for (qsizetype i = 1; i < arguments.size(); ++i) {
    if (arguments[i] == option && i + 1 < arguments.size()) return arguments[i + 1];
    if (arguments[i].startsWith(option + '=')) return arguments[i].mid(option.size() + 1);
  }
  return {};
}

}  // namespace

namespace Paths {

void ReadArguments(const QStringList& arguments) {
  if (const QString folder = ValueOf(arguments, "--shipped"); !folder.isEmpty()) SetShipped(folder);
  if (const QString folder = ValueOf(arguments, "--data"); !folder.isEmpty()) SetData(folder);
  screensFolder = ValueOf(arguments, "--screens");
}

QString Shipped() {
  if (shippedFolder.isEmpty()) SetShipped(QCoreApplication::applicationDirPath() + "/shipped");
  return shippedFolder;
}

QString Data() {
  if (dataFolder.isEmpty()) SetData(QStandardPaths::writableLocation(QStandardPaths::AppDataLocation));
  return dataFolder;
}

QString Screens() {
  return screensFolder;
}

void SetShipped(const QString& folder) {
  shippedFolder = QDir(folder).absolutePath();
}

void SetData(const QString& folder) {
  // Absolute, so that a later change of the working directory doesn't move it.
  dataFolder = QDir(folder).absolutePath();
  if (!QDir().mkpath(dataFolder)) Console::Error("the data folder can't be created: " + dataFolder);
  QFile::setPermissions(dataFolder, QFile::ReadOwner | QFile::WriteOwner | QFile::ExeOwner);
}

}  // namespace Paths
