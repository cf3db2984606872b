#pragma once

// The files of an installed client and a sandbox of its own: the build's shipped files, which name only that
// sandbox, and an empty data folder. Clients accept only a few ports, so each sandbox takes the usual port on
// another loopback address.

#include <QTemporaryDir>

#include "support/servers/SandboxProcess.h"

class Installation {
 public:
  Installation();

  // The arguments with which the program uses these folders.
  QStringList Arguments() const { return {"--shipped", Path("shipped"), "--data", Path("data")}; }
  QString Path(const QString& name) const { return folder_.filePath(name); }

  void WriteSitesConfig(const QByteArray& text) const;
  // Chooses how the client finds its server: at a "fixed" address, as at first, or by the lines of the family
  // "zw" or "kx".
  void ChooseRoad(const QString& family) const;

  // A random address out of sixteen million, but none that a developer's sandbox takes.
  static QString DrawLoopbackAddress();

  SandboxProcess Sandbox;

 private:
  QTemporaryDir folder_;
};
