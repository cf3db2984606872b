#pragma once

// A progress bar with a text that has one colour over the filled part and another beside it (TextProgressBar
// in QML).

#include "engine/scene/SceneComponent.h"
#include "engine/scene/TextItem.h"
#include "ui/widgets/FillItem.h"

class UIProgressBar : public SceneComponent {
 public:
  Part<TextItem> FrontText{this, "FrontText"};
  Part<TextItem> BackText{this, "BackText"};
  Part<FillItem> FillAmountImage{this, "FillAmountImage"};

  void Initial() { SetData({}, 0); }
  void SetData(const QString& content, double fillAmount);

 protected:
  void OnCreate() override { Initial(); }
};
