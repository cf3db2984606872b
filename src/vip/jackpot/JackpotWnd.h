#pragma once

// The jackpot's tab: the site's pool and, as far as the site switches them on, lottery, exchange and ranking.

#include "engine/LatestCall.h"
#include "engine/scene/ScrollViewItem.h"
#include "services/account/PlayerModels.h"
#include "ui/BaseCanvasWnd.h"
#include "vip/jackpot/exchange/JackpotTaskProgressWnd.h"
#include "vip/jackpot/lottery/JackpotLottery.h"
#include "vip/jackpot/pool/JackpotPrizePoolAmount.h"
#include "vip/jackpot/ranking/JackpotRankSheet.h"

class JackpotWnd : public BaseCanvasWnd {
 public:
  Part<ScrollViewItem> ScrollArea{this, "JackpotScroll"};
  Part<JackpotPrizePoolAmount> PrizePool{this, "PrizePool"};
  Part<::JackpotLottery> JackpotLottery{this, "JackpotLottery"};
  Part<::JackpotTaskProgressWnd> JackpotTaskProgressWnd{this, "JackpotTaskProgressWnd"};
  Part<::JackpotRankSheet> JackpotRankSheet{this, "JackpotRankSheet"};
  Part<ButtonItem> RetryBtn{this, "ReloadButton"};

  Task<> SetData(bool jumpToExchange, std::optional<JackpotLotteryPoolTimeType> draw, Action closeAction);
  // Loads everything anew, and never fails. Without the switches or the coins the panels give way to a retry:
  // what they show is from before the stake, exchange or draw that asked for the load.
  Task<> InitBase(bool isWait);

 protected:
  void OnCreate() override;
  void OnEnable() override;

 private:
  // Whether the panels were filled.
  Task<bool> Load(LatestCall::Ticket load, bool isWait);
  // Renews the coins, the stakes, the exchange's task and the day's ranking where they stand.
  Task<> Renew();
  Task<> RenewCoins();
  Task<Ref<AmountInfo>> GetAmountInfo();
  PlatformCurrencyData RecordOf(const AmountInfo& amounts);
  void ShowCoins(const Decimal& coins);

  LatestCall loads_;
  // The player's coins as a push has told them. They hold until the next profile comes: what is read right
  // after a stake may be old.
  std::optional<Decimal> pushedCoins_;
  bool isOld_ = false;
  Property<bool> isLoaded_{this, "loaded"};
  Property<bool> hasFailed_{this, "failed"};
  Property<bool> isEmpty_{this, "empty"};
};
