/*
 * Puts a fake keyboard into Qt's input method and checks the height reported for it, in pixels and
 * as a part of the screen.
 */
#include "engine/MobileUtilities.h"

#include <gtest/gtest.h>
#include <private/qinputmethod_p.h>

#include <QGuiApplication>
#include <QScreen>

namespace {

// Qt holds a plain pointer to it as testContext, so the destructor has to take it out again.
struct SoftKeyboard : QPlatformInputContext {
  SoftKeyboard() { QInputMethodPrivate::get(QGuiApplication::inputMethod())->testContext = this; }
  ~SoftKeyboard() override {
    QInputMethodPrivate::get(QGuiApplication::inputMethod())->testContext = nullptr;
  }
  bool isInputPanelVisible() const override { return IsShown; }
  QRectF keyboardRect() const override { return {0, 0, 390, Height}; }

  // Hidden, yet with a height of 200: the first check needs this to show that visibility decides.
  bool IsShown = false;
  qreal Height = 200;
};

TEST(MobileUtilitiesTest, OnlyAShownKeyboardTakesRoomAndNeverMoreThanTheScreen) {
  SoftKeyboard keyboard;
  EXPECT_EQ(MobileUtilities::GetKeyboardHeight(), 0);
  keyboard.IsShown = true;
  EXPECT_EQ(MobileUtilities::GetKeyboardHeight(), 200);
  EXPECT_DOUBLE_EQ(MobileUtilities::GetKeyboardHeightRatio(),
                   200.0 / QGuiApplication::primaryScreen()->size().height());
  // Far taller than the screen, so the ratio has to stop at 1.
  keyboard.Height = 100'000;
  EXPECT_EQ(MobileUtilities::GetKeyboardHeightRatio(), 1);
}

}  // namespace
