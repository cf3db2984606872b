#pragma once

// Plain work on files and folders; texts are UTF-8. Everything waits for the disk. What can't be read gives a
// neutral result.

#include <QIODevice>
#include <QString>
#include <QStringList>
#include <memory>
#include <optional>

namespace CIO {

QString PathCombine(const QString& fileName, const QString& path);

// Creates the folder when it is missing.
void DirectoryExists(const QString& path);
// Both functions throw std::runtime_error: DeleteFolder when something can't be removed, the next one when
// there is no such folder.
void DeleteFolder(const QString& path);
qint64 ReadDirectorySize(const QString& path);

bool IsFileExists(const QString& fullPath);
bool IsFileExists(const QString& fileName, const QString& path);
void Create(const QString& fullPath);
void DeleteFile(const QString& fileName, const QString& path);

// An appended text gets a line end. The error is set on a failure only.
void WriteFile(bool append, const QString& content, const QString& fileName, const QString& path,
               QString& error);
void WriteFile(const QByteArray& bytes, const QString& fileName, const QString& path, QString& error);

QString ReadFile(const QString& fileName, const QString& path);
QStringList ReadFileToArrayString(const QString& fileName, const QString& path);
std::optional<QByteArray> ReadFileToBytes(const QString& fileName, const QString& path);
// A copy of the file in memory, open for reading. Throws std::invalid_argument when the file can't be read.
std::unique_ptr<QIODevice> ReadFileToStream(const QString& fileName, const QString& path);
qint64 ReadFileSize(const QString& fileName, const QString& path);
// 100 nanoseconds since 1601; -1 without the file.
qint64 ReadFileLastWriteTime(const QString& fileName, const QString& path);

}  // namespace CIO
