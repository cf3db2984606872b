#pragma once

// A small repository of a test's own, and the real packer to run on it.

#include <QColor>
#include <QTemporaryDir>

class PackedSource {
 public:
  // Begins with the least that packs.
  PackedSource();

  // Paths are relative to assets/.
  QString Path(const QString& path) const { return folder_.filePath("assets/" + path); }
  void Write(const QString& path, const QByteArray& bytes) const;
  void WritePicture(const QString& path, QColor colour, QSize size = {8, 8}) const;
  void Remove(const QString& path) const;

  // What the packer complains of; empty when it succeeds.
  QString Pack(const QString& version = "1.2.0") const;
  // The same for a file of the operator, given by its whole path.
  QString Sign(const QString& file) const { return Run({"--sign", file}); }
  QString Build() const { return folder_.filePath("build"); }

 private:
  QString Run(const QStringList& arguments) const;

  QTemporaryDir folder_;
};
