/*
 * Turns keys, text and pastes into pairs of press and release events. They go straight to the
 * window and not through the event queue, so they have been handled when the call returns.
 */
#pragma once

#include <QClipboard>
#include <QGuiApplication>
#include <QKeyEvent>
#include <QQuickWindow>

// Presses keys on a window. They reach the item that has the focus.
class Keyboard {
 public:
  explicit Keyboard(QQuickWindow* window) : window_(window) {}

  void Press(Qt::Key key, Qt::KeyboardModifiers modifiers = {}, const QString& text = {}) {
    for (const auto type : {QEvent::KeyPress, QEvent::KeyRelease}) {
      QKeyEvent event(type, key, modifiers, text);
      QCoreApplication::sendEvent(window_, &event);
    }
  }
  void Type(const QString& text) {
    // Qt numbers the Latin letter keys by their capitals: "a" goes out as key 0x41, Qt::Key_A,
    // with the text "a".
    for (const QChar letter : text) Press(Qt::Key(letter.toUpper().unicode()), {}, letter);
  }
  void Paste(const QString& text) {
    QGuiApplication::clipboard()->setText(text);
    Press(Qt::Key_V, Qt::ControlModifier);
  }

 private:
  QQuickWindow* window_;
};
