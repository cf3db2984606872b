#pragma once

// Keeps a window, with the frame that the desktop puts around it, within what its screen leaves free.

#include <QWindow>

class ScreenFit : public QObject {
 public:
  explicit ScreenFit(QWindow* window);

 protected:
  bool eventFilter(QObject* watched, QEvent* event) override;

 private:
  void Fit();

  QWindow* window_;
};
