#pragma once

// Remote files as local copies: each address is fetched once and read from the disk afterwards. Requests for
// the same file wait on one download. A copy that can't be used counts as missing and is fetched anew.

#include <QByteArray>
#include <QImage>
#include <QString>

#include "engine/Task.h"

namespace CDownloadFileManager {

Task<QByteArray> LoadFileRawDataAsync(QString url);
Task<QImage> LoadTextureAsync(QString url);

// Where the local copy of an address lies.
QString GetSavePath(const QString& url, const QString& subFolder = {});

}  // namespace CDownloadFileManager
