#pragma once

// Keeps a window, with the frame that the desktop puts around it, within what its screen leaves free, and at
// its size when the desktop's scale changes.

#include <QWindow>
#include <optional>

class ScreenFit : public QObject {
 public:
  explicit ScreenFit(QWindow* window);

 protected:
  bool eventFilter(QObject* watched, QEvent* event) override;

 private:
  void FollowScreen();
  void TakeScale();
  void Fit();

  QWindow* window_;
  const QSize first_;
  bool wasExposed_ = false;
  QMetaObject::Connection geometry_;
  qreal scale_ = 1;
  QSize reported_;
  // The last size for which the screen had no room, and the size to which it was reduced.
  QSize whole_, reduced_;
  // The size that the window has to get after a change of the scale, until it can take it.
  std::optional<QSize> due_;
};
