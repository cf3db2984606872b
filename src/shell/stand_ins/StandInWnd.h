#pragma once

// Stands in for every window and popup that has no screen of its own yet: it says its name and leads back.

#include "ui/BaseCanvasWnd.h"

class StandInWnd : public BaseCanvasWnd {
 public:
  Part<TextItem> TitleText{this, "TitleText"};
  PartList<ButtonItem> BackButtons{this, "BackButton"};

  // The title is the text of the key name + "Title", else the name.
  void SetData(const QString& name, Action closeAction);
};
