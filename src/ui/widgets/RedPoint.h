#pragma once

// The badge that says "something is waiting": while it can be seen it breathes and sends out ripples. Its
// template may set breathScale, breathDuration, rippleScale and rippleDuration.

#include "engine/scene/SceneComponent.h"
#include "engine/scene/Sight.h"

class RedPoint : public SceneComponent {
 public:
  // The dot that breathes. Without one the whole badge does.
  Part<QQuickItem> RedDot{this, "RedDot", Optional};
  Part<QQuickItem> Ripple{this, "Ripple", Optional};

 protected:
  void OnEnable() override;
  void OnDisable() override { frames_.Stop(); }

 private:
  void Show(double seconds);
  double Setting(const char* name, double standard) const;

  double seconds_ = 0;
  FramesInSight frames_{FramesInSight::kCalm};
};
