#pragma once

#include <QCoreApplication>
#include <QMouseEvent>
#include <QQuickWindow>

#include "engine/scene/FingerTime.h"
#include "engine/scene/SeenButtons.h"
#include "engine/scene/Wishes.h"

// A finger on a window. Before each tap it moves the time by which taps are judged, so that the tap counts as
// that of a player who has seen what he taps. The test doesn't wait for it.
class Pointer {
 public:
  // The time of the window system that each event carries. Qt takes 0 for a system without a clock.
  uint64_t Timestamp = 0;

  explicit Pointer(QQuickWindow* window) : window_(window) {}

  void Press(QPointF at) {
    Rest(Wishes::kPauseMilliseconds);
    PressAgain(at);
  }
  void Move(QPointF at) { Send(QEvent::MouseMove, at, Qt::NoButton); }
  void Release(QPointF at) { Send(QEvent::MouseButtonRelease, at, Qt::LeftButton); }
  void Tap(QPointF at) {
    Press(at);
    Release(at);
  }
  // Sends the events in the order in which a window system sends them.
  void DoubleTap(QPointF at) {
    Tap(at);
    PressAgain(at);
    Send(QEvent::MouseButtonDblClick, at, Qt::LeftButton);
    Release(at);
  }
  void Tap(const QQuickItem* item) { Tap(item->mapToScene(QPointF(item->width() / 2, item->height() / 2))); }
  // Taps so many milliseconds after the last tap, for a series of hasty taps.
  void TapAfter(int milliseconds) { TapAfter(milliseconds, pressedAt_); }
  void TapAfter(int milliseconds, QPointF at) {
    Rest(milliseconds);
    PressAgain(at);
    Release(at);
  }
  void Wheel(QPointF at, QPoint pixels) {
    QWheelEvent event(at, window_->mapToGlobal(at), pixels, pixels * 2, Qt::NoButton, Qt::NoModifier,
                      Qt::NoScrollPhase, false);
    QCoreApplication::sendEvent(window_, &event);
  }

 private:
  static void Rest(int milliseconds) {
    SeenButtons::Look();
    FingerTime::Pass(milliseconds);
  }
  void PressAgain(QPointF at) {
    pressedAt_ = at;
    Send(QEvent::MouseButtonPress, at, Qt::LeftButton);
  }
  void Send(QEvent::Type type, QPointF at, Qt::MouseButton button) {
    const Qt::MouseButtons held = type == QEvent::MouseButtonRelease ? Qt::NoButton : Qt::LeftButton;
    QMouseEvent event(type, at, window_->mapToGlobal(at), button, held, Qt::NoModifier);
    event.setTimestamp(Timestamp);
    QCoreApplication::sendEvent(window_, &event);
  }

  QQuickWindow* window_;
  QPointF pressedAt_;
};
