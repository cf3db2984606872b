#pragma once

// Lets the halo of a notification dot swell and fade while it can be seen. In a template: PulsingDot.

#include "engine/Event.h"
#include "engine/scene/SceneComponent.h"
#include "engine/scene/Sight.h"

class RedDotEffectObj : public SceneComponent {
 public:
  Part<QQuickItem> TipRect{this, "TipRect"};

 protected:
  void OnEnable() override;
  void OnDisable() override { tweener_.Stop(); }

 private:
  FramesInSight tweener_{FramesInSight::kCalm};
  double seconds_ = 0;
};
