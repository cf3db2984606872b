#pragma once

// Remote files as local copies: each address is fetched once and read from the disk afterwards. Requests for
// the same file wait on one download. A copy that can't be used counts as missing and is fetched anew.
// Downloads never carry the defaults of ApiSettings: those are for the line alone.

#include <QByteArray>
#include <QImage>
#include <QString>

#include "engine/Task.h"

namespace CDownloadFileManager {

// Joining a running download is told on the console.
inline bool DebugMode = false;

Task<QByteArray> LoadFileRawDataAsync(const QString& url, const QString& subFolder = {});
Task<QImage> LoadTextureAsync(const QString& url, const QString& subFolder = {});

// The path of the local copy of an address.
QString GetSavePath(const QString& url, const QString& subFolder = {});
bool CheckDownloadTaskExist(const QString& saveFullPath);

}  // namespace CDownloadFileManager
