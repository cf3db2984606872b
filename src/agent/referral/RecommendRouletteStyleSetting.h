#pragma once

// Dresses the wheel in the operator's five pictures. They appear together, once each has come or failed.

#include "agent/referral/RecommendRoulettePicture.h"

class RecommendRouletteStyleSetting : public UIComponent {
 public:
  Part<RecommendRoulettePicture> RouletteMain{this, "RouletteMain"};
  Part<RecommendRoulettePicture> RouletteMain2{this, "RouletteMain2"};
  Part<RecommendRoulettePicture> RouletteDisk{this, "RouletteDisk"};
  Part<RecommendRoulettePicture> RouletteBtnSpin{this, "RouletteBtnSpin"};
  Part<RecommendRoulettePicture> RouletteLight{this, "RouletteLight"};

 protected:
  void OnStart() override;

 private:
  Property<int> count_{this, "settled"};
};
