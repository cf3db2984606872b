#pragma once

// The player's sound switches. Each is stored the moment it is flipped.

#include "engine/scene/Scene.h"
#include "ui/BaseCanvasWnd.h"

class SettingsWnd : public BaseCanvasWnd {
 public:
  Part<TemplateItem> UnitTemplate{this, "UnitTemplate"};
  Part<QQuickItem> ContentRect{this, "ContentRect"};

  void SetData(Action closeAction);
};
