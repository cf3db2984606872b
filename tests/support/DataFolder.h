#pragma once

#include <QTemporaryDir>

#include "engine/storage/AtomicFile.h"
#include "engine/storage/Paths.h"
#include "engine/storage/Preferences.h"
#include "engine/storage/SecretStore.h"

// An empty data folder for as long as it lives, with secrets in memory only. The preferences follow it.
class DataFolder {
 public:
  DataFolder() {
    Paths::SetData(folder_.path());
    SecretStore::SetVault({[](QString) -> Task<QString> { co_return QString(); },
                           [](QString, QString) -> Task<> { co_return; }});
  }
  ~DataFolder() {
    Preferences::Save();
    AtomicFile::Finish();
  }
  DataFolder(const DataFolder&) = delete;
  DataFolder& operator=(const DataFolder&) = delete;

  QString Path(const QString& name = {}) const {
    return name.isEmpty() ? folder_.path() : folder_.filePath(name);
  }

 private:
  QTemporaryDir folder_;
};
