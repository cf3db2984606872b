#pragma once

// The referral wheel as a window, always in its first style. Nothing in the client opens it.

#include "agent/referral/RecommendRouletteComponent.h"
#include "ui/BaseCanvasWnd.h"

class RecommendRouletteWnd : public BaseCanvasWnd {
 public:
  Part<RecommendRouletteComponent> Roulette{this, "Roulette"};

  Task<> SetData(Action closeAction);

 private:
  Property<bool> isReady_{this, "ready"};
};
