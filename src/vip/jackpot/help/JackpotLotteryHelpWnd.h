#pragma once

// Explains the coins and the lottery of one pool, and what bets earn.

#include "ui/pictures/PictureSlot.h"
#include "ui/web/BaseCanvasUsedWebviewWnd.h"
#include "vip/jackpot/help/PopupValidBetInfo.h"

class JackpotLotteryHelpWnd : public BaseCanvasUsedWebviewWnd {
 public:
  Part<PictureSlot> TitleImage{this, "CoverImage"};
  Property<QString> WhatIsTitle{this, "WhatIs", "title"};
  Part<TextItem> WhatIsContent{this, "WhatIsContent"};
  Property<QString> JackpotTitle{this, "HowItWorks", "title"};
  Part<TextItem> JackpotContent{this, "JackpotContent"};
  Part<::PopupValidBetInfo> PopupValidBetInfo{this, "PopupValidBetInfo"};

  // The program's own explanations stay when the server's can't be had.
  Task<> SetData(QString id, QString currencyName, Action backAction);

 private:
  static constexpr int kPageFontSize = 16;
};
