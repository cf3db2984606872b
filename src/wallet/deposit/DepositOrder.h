#pragma once

// One order, with the values of the tap that asked for it: sends it and leads on to its payment.

#include "engine/Task.h"
#include "services/wallet/DepositChannelModels.h"
#include "services/wallet/DepositOrderModels.h"
#include "wallet/deposit/ReliefRechargeResult.h"

struct DepositOrder {
  RechargeChannelsData Channel;
  DepositService::SubmitPayRequest Request;
  Ref<ReliefRechargeResult> Relief;

  // Whether the server has taken the order. If not, or if nobody knows, the player has been told.
  static Task<bool> Place(DepositOrder order);
};
