#pragma once

// The client as a player has it, with a platform of its own: the build's shipped files, of which none names a
// server but a private sandbox, and an empty data folder. The client accepts only a few ports, so each
// sandbox takes the usual one on another loopback address.

#include <QTemporaryDir>

#include "support/servers/SandboxProcess.h"

class Installation {
 public:
  Installation();

  // For the program's command line.
  QStringList Arguments() const { return {"--shipped", Path("shipped"), "--data", Path("data")}; }
  QString Path(const QString& name) const { return folder_.filePath(name); }

  void WriteSitesConfig(const QByteArray& text) const;
  // "fixed" unless chosen; with "zw" or "kx" the client searches its line in that family.
  void ChooseRoad(const QString& family) const;

  // One of sixteen million, and never the one that a developer's sandbox holds.
  static QString DrawLoopbackAddress();

  SandboxProcess Sandbox;

 private:
  QTemporaryDir folder_;
};
