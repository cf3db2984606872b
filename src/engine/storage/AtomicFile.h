#pragma once

// Files that are either whole or absent: written under a second name and renamed when complete.

#include <QByteArray>
#include <QString>
#include <optional>

namespace AtomicFile {

// Waits for the disk. Creates missing folders. On a failure the old file stays and false is returned.
bool Write(const QString& path, const QByteArray& bytes);

// Writes the file in the background. The latest bytes of a path win, and a failure is logged. For the main
// thread only.
void WriteLater(const QString& path, const QByteArray& bytes);
// Waits until everything given to WriteLater lies on the disk, and tries once more what that has refused.
// Done by itself when the program ends.
void Finish();

// The bytes that were last given to Write or WriteLater. Absent when the file is missing or unreadable.
std::optional<QByteArray> Read(const QString& path);

}  // namespace AtomicFile
