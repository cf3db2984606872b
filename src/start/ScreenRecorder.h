#pragma once

// Saves a picture into a folder whenever the screen has come to a new rest, for a run without a display. It
// wakes only after a frame was drawn.

#include <QDir>
#include <QImage>
#include <QQuickWindow>

#include "engine/Clock.h"
#include "shell/entry/PopupProcess.h"

class ScreenRecorder : public QObject {
 public:
  // The recorder lives as long as the window.
  ScreenRecorder(QQuickWindow* window, const QString& folder);

 private:
  void Record();

  QQuickWindow* window_;
  QDir folder_;
  ClockTimer rest_;
  QImage last_;
  int count_ = 0;
  // Holds back the popups that greet a player until the home page has had its picture, because nobody is
  // there to close them.
  std::shared_ptr<void> greetingsHeld_ = PopupProcess::HoldBack();
};
