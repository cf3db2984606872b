#pragma once

// The wheel of twelve slots of the VIP lucky draw and of the register wheel. Its owner asks the server.

#include "kit/wheel/PrizeWheel.h"
#include "services/activity/vip/VIPRoulette.h"
#include "services/activity/welcome/RegisterWheel.h"

class Roulette : public PrizeWheel {
 public:
  // An empty list leaves the slots as they are.
  void SetData(RouletteType tier, const std::vector<RouletteBonusItemData>& datas);
  void SetRegisterWheelData(const std::vector<RegisterWheelDetail>& datas);

  // These spin to the slot of the result. A prize that is on no slot stops on the last one.
  Task<> ShowRouletteDrawResult(const RouletteDrawResultData& result);
  Task<> ShowRegisterDrawResult(const RegisterWheelAwardData& award);

 private:
  std::vector<RouletteBonusItemData> rouletteItems_;
  std::vector<RegisterWheelDetail> registerWheels_;
  Property<int> tier_{this, "tier"};
};
