#pragma once

// A small source folder with assets of a test's own, on which the real packer runs.

#include <QColor>
#include <QTemporaryDir>

class PackedSource {
 public:
  // Writes the fewest files with which the packer succeeds.
  PackedSource();

  // Paths are relative to assets/.
  QString Path(const QString& path) const { return folder_.filePath("assets/" + path); }
  void Write(const QString& path, const QByteArray& bytes) const;
  void WritePicture(const QString& path, QColor colour, QSize size = {8, 8}) const;
  void Remove(const QString& path) const;

  // Runs the packer and returns its complaints, which are empty when it succeeds.
  QString Pack(const QString& version = "1.2.0") const;
  // Lets the packer sign a file of the operator, named by its whole path. Returns its complaints.
  QString Sign(const QString& file) const { return Run({"--sign", file}); }
  QString Build() const { return folder_.filePath("build"); }

 private:
  QString Run(const QStringList& arguments) const;

  QTemporaryDir folder_;
};
