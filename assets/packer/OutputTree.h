#pragma once

// A folder that is brought up to date: only what differs is written, and what nobody wrote is removed.

#include <QDir>
#include <QJsonDocument>
#include <QSet>

// These three throw on a failure. ReadJson also names the place of a fault in the JSON.
QByteArray ReadFile(const QString& path);
QJsonDocument ReadJson(const QString& path);
void WriteFile(const QString& path, const QByteArray& bytes);

// Every file below the folder, as sorted paths relative to it.
QStringList FilesBelow(const QDir& folder);

class OutputTree {
 public:
  explicit OutputTree(const QString& root) : root_(root) {}

  void Write(const QString& path, const QByteArray& bytes);
  // Lets a file lie at one more address. The target is a path of this tree.
  void Link(const QString& path, const QString& target);
  void RemoveTheRest() const;

 private:
  QDir root_;
  QSet<QString> written_;
};
