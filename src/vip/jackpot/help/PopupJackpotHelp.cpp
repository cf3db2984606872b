/*
 * Shows the jackpot's help popup: texts from the site's own data at once, and a table that needs
 * two server replies. LoadTable joins the bet ratios with the lobby's categories by ApiTypeId and
 * makes a row for each match. It runs apart from SetData, which doesn't wait for it.
 */
#include "vip/jackpot/help/PopupJackpotHelp.h"

#include "data/DataOrToast.h"
#include "data/LobbyGameListData.h"
#include "engine/Attempt.h"
#include "services/account/SiteHelp.h"
#include "services/game/GameService.h"
#include "shell/popups/DialogManager.h"
#include "ui/text/Money.h"

REGISTER_COMPONENT(PopupJackpotHelp);

void DialogManager::ShowPopupJackpotHelp(Action closeAction) {
  Show<PopupJackpotHelp>(PopupJackpotHelpAssetsName, std::move(closeAction));
}

void PopupJackpotHelp::SetData(Action closeAction) {
  BindClose(std::move(closeAction));
  ShowTexts();
  Run(Attempt("what bets earn", [this] { return LoadTable(); }));
}

Task<> PopupJackpotHelp::LoadTable() {
  const auto ratiosAsked = DataOrToast("what bets earn", AccountService::GetJackpotConfigBetRation());
  const std::vector<CategoryNavigation> categories =
      co_await DataOrToast("the categories of games", GameService::GetCategoryNavigation());
  const std::vector<JackpotBetReturnRatio> ratios = co_await ratiosAsked;

  // Cleared only after both replies are in, so earlier rows stay during the wait.
  HelpUnits.Clear();
  for (const JackpotBetReturnRatio& ratio : ratios) {
    const auto category = std::ranges::find(categories, ratio.ApiTypeId, &CategoryNavigation::ApiTypeId);
    // A ratio without a category gets no row: with categories 1 and 2, a ratio for 3 is dropped.
    // The name shown is the category's, not one from the ratio.
    if (category != categories.end()) HelpUnits.Add().SetData(category->Name, ratio.BetCount, ratio.Bond);
  }
  GetGameMoney->setVisible(!HelpUnits.empty());
}

void PopupJackpotHelp::ShowTexts() {
  const LobbyGameListData& site = LobbyGameListData::Instance();
  // This text is itself a value for the two titles below, so it has to be built first.
  const QString coins = TextOf("VIPClubDreamCoinText", {{"Jackpot", site.CurrencyName}});
  TitleText.Set(TextOf("JackpotHelpTitle", {{"platformCurrency", coins}}));
  ApiTitleText->SetText(TextOf("PopupJackpotHelpTitle", {{"GameName", coins}}));
  HelpContentText->SetText(TextOf("PopupJackpotHelpContent", {{"platformCurrency", site.CurrencyName},
                                                              {"gameCurrency", Money::Sign()},
                                                              {"platformName", site.GameName}}));
}
