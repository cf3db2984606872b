#pragma once

// A desktop has no device to turn, so the window itself changes its sides. One that fills the screen stays.

#include <QPointer>
#include <QWindow>

enum class ScreenOrientation { Portrait = 1, LandscapeLeft = 3 };

class ScreenTurner {
 public:
  // Turns the window. Does nothing without one.
  void Turn(QWindow* window, ScreenOrientation mode);
  void TurnBack();

 private:
  QPointer<QWindow> turned_;
};
