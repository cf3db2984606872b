#pragma once

#include <QDir>
#include <QFileInfo>
#include <QImage>
#include <QQuickWindow>

// Lays a picture of the window into build/screens/, for people to look at.
inline QImage SaveScreen(QQuickWindow& window, const QString& name) {
  const QImage picture = window.grabWindow();
  const QString path = qEnvironmentVariable("SOURCE_DIR", ".") + "/build/screens/" + name + ".png";
  QDir().mkpath(QFileInfo(path).path());
  picture.save(path);
  return picture;
}
