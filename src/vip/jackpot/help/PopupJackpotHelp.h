#pragma once

// The popup that tells what the coins are, and what bets in each category of games earn.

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

  // Shows the texts at once, and loads the table. The texts stay if the table doesn't come.
  void SetData(Action closeAction);

 private:
  void ShowTexts();
  Task<> LoadTable();
};
