#pragma once

// The last draw of one period: its time, its pool and its winners.

#include "services/jackpot/JackpotLotteryPoolTimeType.h"
#include "ui/BaseCanvasWnd.h"
#include "ui/lists/ScrollerEX.h"

class JackpotHistoryWnd : public BaseCanvasWnd {
 public:
  Part<ScrollerEX> ViewList{this, "ViewList"};
  Part<QQuickItem> NoDataObj{this, "NoDataObj"};
  Part<ButtonItem> RetryBtn{this, "ReloadButton"};

  Task<> SetData(JackpotLotteryPoolTimeType type, Action backAction);

 private:
  Task<> InitJackpotHistory();

  JackpotLotteryPoolTimeType type_ = JackpotLotteryPoolTimeType::hour;
  Property<bool> hasRecord_{this, "hasRecord"};
  Property<bool> hasFailed_{this, "failed"};
};
