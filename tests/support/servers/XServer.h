#pragma once

// A display of its own for one program: neighbours on a display take each other's keyboard focus.

#include <QProcess>
#include <QWindow>

struct xcb_connection_t;

class XServer {
 public:
  explicit XServer(const QString& size = "1280x1000");
  ~XServer();

  // For DISPLAY.
  const QString& Name() const { return name_; }

 private:
  QProcess process_;
  QString name_;
  // Holds the desktop's settings.
  std::shared_ptr<xcb_connection_t> desktop_;
};

// As a window manager does when the player clicks on the cross.
void AskToClose(const QWindow& window);
// As it does when he minimises the window, and brings it back.
void SetMinimised(const QWindow& window, bool isMinimised);
// As a desktop does when its scale changes.
void SetDesktopScale(int percent);
