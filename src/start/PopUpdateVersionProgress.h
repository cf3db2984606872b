#pragma once

// Shows how far the download of an update has come. The player may stop it, unless the offer has its
// Constraint.

#include <functional>

#include "engine/scene/ButtonItem.h"
#include "engine/scene/SceneComponent.h"
#include "engine/scene/TextItem.h"
#include "ui/motion/NumberAnimation.h"
#include "ui/widgets/FillItem.h"

class PopUpdateVersionProgress : public SceneComponent {
 public:
  using Action = std::function<void()>;

  Part<ButtonItem> BackgroundBtn{this, "BackgroundBtn"};
  Part<ButtonItem> CloseBtn{this, "CloseBtn"};
  Part<TextItem> ContentText{this, "ContentText"};
  Part<TextItem> PercentText{this, "PercentText"};
  Part<NumberAnimation> Percent{this, "Percent"};
  Part<FillItem> PercentImg{this, "PercentImg"};

  void SetData(bool constraint, Action cancelLoad, Action onClose);
  // Shows the progress, from 0 to 1.
  void ShowProgress(float downloadProgress);

 protected:
  void OnCreate() override;

 private:
  void AskToLeave();

  float downloadProgress_ = 0;
  bool constraint_ = false;
  Action cancelLoad_;
  Action closeAction_;
  std::vector<Subscription> clicks_;
};
