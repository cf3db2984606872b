#pragma once

// One order, with the values of the tap that asked for it: sends it and leads on to its payment.

#include "engine/Task.h"
#include "services/PlayerSession.h"
#include "services/wallet/DepositChannelModels.h"
#include "services/wallet/DepositOrderModels.h"
#include "wallet/deposit/ReliefRechargeResult.h"

struct DepositOrder {
  enum class Outcome { Placed, NotPlaced, Unknown };

  // Whose money it is: it may have been paid before the order goes out, which is never placed for another.
  PlayerSession::Owner Owner;
  RechargeChannelsData Channel;
  DepositService::SubmitPayRequest Request;
  Ref<ReliefRechargeResult> Relief;
  // The player's choice after a refusal, which may mean that the relief rate has ended.
  std::function<void()> DropRelief;

  // The player has been told, unless somebody else plays by now.
  static Task<Outcome> Place(DepositOrder order);
};
