/*
 * Declares a web-view help window whose parts are bound by name to objects of its scene: a
 * picture, two titled texts, the table of bets and a reload button.
 */
#pragma once

// Explains the coins and the exchange of one period, and what bets earn.

#include "ui/pictures/PictureSlot.h"
#include "ui/web/BaseCanvasUsedWebviewWnd.h"
#include "vip/jackpot/help/PopupValidBetInfo.h"

class JackpotExchangeHelpWnd : public BaseCanvasUsedWebviewWnd {
 public:
  Part<PictureSlot> CoverImage{this, "CoverImage"};
  Property<QString> WhatIsTitle{this, "WhatIs", "title"};
  Part<TextItem> WhatIsContent{this, "WhatIsContent"};
  Property<QString> JackpotTitle{this, "HowItWorks", "title"};
  Part<TextItem> JackpotContent{this, "JackpotContent"};
  // The member hides the type of the same name within the class, so the type needs the leading
  // "::".
  Part<::PopupValidBetInfo> PopupValidBetInfo{this, "PopupValidBetInfo"};
  Part<ButtonItem> RetryButton{this, "ReloadButton"};

  Task<> SetData(QString id, QString currencyName, Action backAction);

 private:
  static constexpr int kPageFontSize = 16;

  Task<> Init(QString id, QString currencyName);

  Property<bool> hasFailed_{this, "failed"};
};
