#pragma once

// A full-screen window that takes one typed argument and draws itself while it is invisible, so that the
// player never sees a half-filled screen. Nothing in the client calls it.

#include "engine/Task.h"
#include "ui/BaseCanvasWnd.h"

template <class T>
class UIFrameBase : public BaseCanvasWnd {
 public:
  // Called by the opener. Calls Initial, fetches what it needs and awaits AsyncDrawUI.
  virtual Task<> SetData(T data) = 0;

 protected:
  void OnEnable() override {
    if (!isInitial) Initial();
  }
  virtual void Initial() {
    SetShown(false);
    isInitial = true;
  }
  // Fills the screen and ends with ShowUI.
  virtual Task<> AsyncDrawUI() = 0;
  virtual Task<> ShowUI() {
    SetShown(true);
    co_await Delay(0);
  }

  bool isInitial = false;

 private:
  void SetShown(bool shown) {
    Object()->setOpacity(shown ? 1 : 0);
    Object()->setEnabled(shown);
  }
};
