#pragma once

// Names and places of downloaded files. All of them lie in the folder "Downloads" of the data folder; a path
// that leads out of it is refused with an error.

#include <QString>

namespace CFileManager {

QString DownloadFolder();

// The file name of an address: the MD5 of the address without its query, and the extension of the whole
// address.
QString GetHashFileName(const QString& url);
QString SplitQuery(const QString& url);
void ArrangeUrl(QString& url);
// The file's name in the address of a local file; empty for any other address. This and the next function
// throw std::invalid_argument for a text that is no address.
QString ExtractFileName(const QString& url);
QString FileNameWithoutExtension(const QString& url);

// The place of a file or folder below the download folder; a path that lies there already stays as it is.
QString GetAbsoluteFilePath(const QString& fileName);
// The absolute path of a folder, which is created when it is missing.
QString GetAbsoluteFullPath(const QString& relativePath = {});
bool PathRootIsDefaultFolder(const QString& path);
bool FileExist(const QString& fileName);
// Notes that the file is in use, by its time of change. For worker threads.
void MarkUsed(const QString& path);

// An empty path means the whole download folder. A missing folder is empty.
qint64 ReadDirectorySize(const QString& path = {});
void DeleteFolder(const QString& path = {});

}  // namespace CFileManager
