#pragma once

// What the coins are, and what bets in each category of games earn.

#include "ui/BasePopup.h"
#include "ui/lists/UnitGroup.h"
#include "vip/jackpot/help/JackpotHelpUnit.h"

class PopupJackpotHelp : public BasePopup {
 public:
  Property<QString> TitleText{this, "title"};
  Part<TextItem> HelpContentText{this, "HelpContentText"};
  Part<QQuickItem> GetGameMoney{this, "GetGameMoney"};
  Part<TextItem> ApiTitleText{this, "ApiTitleText"};
  UnitGroup<JackpotHelpUnit> HelpUnits{this, "HelpUnitTemplate"};

  // The texts stand whatever becomes of the table.
  void SetData(Action closeAction);

 private:
  void ShowTexts();
  Task<> LoadTable();
};
