#pragma once

// For a run without a display: lays a picture into a folder whenever the screen has come to a new rest. It
// wakes only after a frame was drawn.

#include <QDir>
#include <QImage>
#include <QQuickWindow>

#include "engine/Clock.h"

class ScreenRecorder : public QObject {
 public:
  // Lives as long as the window.
  ScreenRecorder(QQuickWindow* window, const QString& folder);

 private:
  void Record();

  QQuickWindow* window_;
  QDir folder_;
  ClockTimer rest_;
  QImage last_;
  int count_ = 0;
};
