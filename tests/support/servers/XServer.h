#pragma once

// A display of its own for one program: neighbours on a display take each other's keyboard focus.

#include <QProcess>
#include <QWindow>

class XServer {
 public:
  explicit XServer(const QString& size = "1280x1000");
  ~XServer();

  // For DISPLAY.
  const QString& Name() const { return name_; }

 private:
  QProcess process_;
  QString name_;
};

// As a window manager does when the player clicks on the cross.
void AskToClose(const QWindow& window);
