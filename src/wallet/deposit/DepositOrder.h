#pragma once

// DepositOrder is one order, with the values of the tap that asked for it. Place sends it and leads on to its
// payment.

#include "engine/Task.h"
#include "services/PlayerSession.h"
#include "services/wallet/DepositChannelModels.h"
#include "services/wallet/DepositOrderModels.h"
#include "wallet/deposit/ReliefRechargeResult.h"

struct DepositOrder {
  enum class Outcome { Placed, NotPlaced, Unknown };

  // The player whose order this is. It is never placed for another, as its owner may have transferred the
  // money before it goes out.
  PlayerSession::Owner Owner;
  RechargeChannelsData Channel;
  DepositService::SubmitPayRequest Request;
  Ref<ReliefRechargeResult> Relief;
  // Runs when the player gives up his relief rate after a refusal, which may mean that the rate has ended.
  std::function<void()> DropRelief;

  // By the end the player has been told the outcome, unless somebody else plays by then.
  static Task<Outcome> Place(DepositOrder order);
};
