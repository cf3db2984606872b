#pragma once

#include <QCoreApplication>
#include <QMouseEvent>
#include <QQuickWindow>

// A finger on a window.
class Pointer {
 public:
  explicit Pointer(QQuickWindow* window) : window_(window) {}

  void Press(QPointF at) { Send(QEvent::MouseButtonPress, at, Qt::LeftButton); }
  void Move(QPointF at) { Send(QEvent::MouseMove, at, Qt::NoButton); }
  void Release(QPointF at) { Send(QEvent::MouseButtonRelease, at, Qt::LeftButton); }
  void Tap(QPointF at) {
    Press(at);
    Release(at);
  }
  // As a window system sends it.
  void DoubleTap(QPointF at) {
    Tap(at);
    Press(at);
    Send(QEvent::MouseButtonDblClick, at, Qt::LeftButton);
    Release(at);
  }
  void Tap(const QQuickItem* item) { Tap(item->mapToScene(QPointF(item->width() / 2, item->height() / 2))); }
  void Wheel(QPointF at, QPoint pixels) {
    QWheelEvent event(at, window_->mapToGlobal(at), pixels, pixels * 2, Qt::NoButton, Qt::NoModifier,
                      Qt::NoScrollPhase, false);
    QCoreApplication::sendEvent(window_, &event);
  }

 private:
  void Send(QEvent::Type type, QPointF at, Qt::MouseButton button) {
    const Qt::MouseButtons held = type == QEvent::MouseButtonRelease ? Qt::NoButton : Qt::LeftButton;
    QMouseEvent event(type, at, window_->mapToGlobal(at), button, held, Qt::NoModifier);
    QCoreApplication::sendEvent(window_, &event);
  }

  QQuickWindow* window_;
};
