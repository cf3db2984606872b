/*
 * Asks Qt for the visible keyboard's height and sets it against the primary screen.
 */
#include "engine/MobileUtilities.h"

#include <QGuiApplication>
#include <QInputMethod>
#include <QScreen>
#include <algorithm>

int MobileUtilities::GetKeyboardHeight() {
  const QInputMethod& keyboard = *QGuiApplication::inputMethod();
  return keyboard.isVisible() ? qRound(keyboard.keyboardRectangle().height()) : 0;
}

// A keyboard of 300 on a screen of 1200 gives 0.25; without a screen it is 0.
double MobileUtilities::GetKeyboardHeightRatio() {
  const QScreen* const screen = QGuiApplication::primaryScreen();
  const double height = screen ? screen->size().height() : 0;
  return height > 0 ? std::clamp(GetKeyboardHeight() / height, 0.0, 1.0) : 0;
}
