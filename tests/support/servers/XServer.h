#pragma once

// An X display for one program. Programs that share a display take each other's keyboard focus.

#include <QProcess>
#include <QWindow>

struct xcb_connection_t;

class XServer {
 public:
  explicit XServer(const QString& size = "1280x1000");
  ~XServer();

  // The value for the variable DISPLAY.
  const QString& Name() const { return name_; }

 private:
  QProcess process_;
  QString name_;
  // The connection that owns the desktop's settings.
  std::shared_ptr<xcb_connection_t> desktop_;
};

// Asks a window to close, as a window manager does when the player clicks on the cross.
void AskToClose(const QWindow& window);
// Minimises a window or brings it back, as a window manager does.
void SetMinimised(const QWindow& window, bool isMinimised);
// Changes the scale in the desktop's settings, and tells the windows.
void SetDesktopScale(int percent);
