// The popup that shows at which rates bets count as turnover, by kind of game.

#include "data/DataOrToast.h"
#include "data/PlayerInformation.h"
#include "services/wallet/WithdrawService.h"
#include "shell/popups/DialogManager.h"
#include "ui/BasePopup.h"
#include "ui/lists/UnitGroup.h"
#include "wallet/costs/PopupCostDetailsHelpUnit.h"

namespace {

class PopupCostDetailsHelp : public BasePopup {
 public:
  UnitGroup<PopupCostDetailsHelpUnit> HelpUnits{this, "HelpUnitTemplate"};
  Part<ButtonItem> RetryBtn{this, "RetryBtn"};

  // Opening the popup and tapping retry run the same Load, so a retry goes through the login check
  // again.
  void SetData(Action closeAction) {
    BindClose(std::move(closeAction));
    OnTap(RetryBtn, &PopupCostDetailsHelp::Load);
    Run(Load());
  }

 private:
  // Asks for the rates only with a login. A visitor gets no request and no rows, and the popup
  // ends in the same state as after a reply without rates.
  Task<> Load() {
    isLoading_.Set(true);
    std::vector<ActivityBonusAuditRateData> rates;
    if (PlayerInformation::Instance().IsLogin())
      rates = co_await DataOrToast("the audit rates", WithdrawService::GetActivityBonusAuditRateAsync());
    for (const ActivityBonusAuditRateData& rate : rates) HelpUnits.Add().SetData(rate);
    // Set before the loading flag falls, so that the view never shows a finished load with the old
    // value of this flag.
    hasRates_.Set(!rates.empty());
    isLoading_.Set(false);
  }

  Property<bool> isLoading_{this, "loading"};
  Property<bool> hasRates_{this, "hasRates"};
};

}  // namespace

REGISTER_COMPONENT(PopupCostDetailsHelp);

void DialogManager::ShowPopupCostDetailsHelp(Action closeAction) {
  Show<PopupCostDetailsHelp>(PopupCostDetailsHelpAssetsName, std::move(closeAction));
}
