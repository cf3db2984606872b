#pragma once

// A window or popup that only shows its name and a way back, for tests of the lobby and the popup manager.

#include "ui/BaseCanvasWnd.h"

class PlainWnd : public BaseCanvasWnd {
 public:
  static inline const QString kWindowTemplate = "tests/support/samples/PlainWnd.qml";

  Part<TextItem> TitleText{this, "TitleText"};

  void SetData(const QString& name, Action closeAction);
};
