#pragma once

// A window or popup that only says its name and leads back, for tests of what holds windows and popups.

#include "ui/BaseCanvasWnd.h"

class PlainWnd : public BaseCanvasWnd {
 public:
  static inline const QString kWindowTemplate = "tests/support/samples/PlainWnd.qml";

  Part<TextItem> TitleText{this, "TitleText"};

  void SetData(const QString& name, Action closeAction);
};
