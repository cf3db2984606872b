#pragma once

// For a run without a display: lays a picture into a folder whenever the screen has come to a new rest. It
// wakes only after a frame was drawn.

#include <QDir>
#include <QImage>
#include <QQuickWindow>

#include "engine/Clock.h"
#include "shell/entry/PopupProcess.h"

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
  // Until the home page has had its picture: nobody is there to close what greets a player.
  std::shared_ptr<void> greetingsHeld_ = PopupProcess::HoldBack();
};
