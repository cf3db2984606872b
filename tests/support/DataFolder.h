#pragma once

#include <QTemporaryDir>

#include "engine/storage/AtomicFile.h"
#include "engine/storage/Paths.h"
#include "engine/storage/Preferences.h"
#include "engine/storage/SecretStore.h"

// Gives the client an empty data folder while this object lives, with new preferences in it. Secrets are kept
// in memory only.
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
