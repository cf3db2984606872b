// The first deposit's cashback among the entry popups.

#include "activities/first_recharge/CashbackOffer.h"
#include "data/PreferenceData.h"
#include "kit/activity/HideTodayToggle.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/popups/DialogManager.h"
#include "ui/BasePopup.h"

namespace {

class PopupFirstRechargeCashback : public BasePopup {
 public:
  void SetData(const Ref<ActivityDetailData>& detail, Action closeAction) {
    BindClose(std::move(closeAction));
    if (!detail || detail->ActivityType != ActivityType::FirstRechargeCashback) return Close();
    TitleText->SetText(detail->ActivityName);
    NotShowToggle->SetData(PreferenceData::IsShowPopupFirstRechargeCashbackKey, detail->ShowAgainSwitch);
    Offer->SetData(detail);
    Listen(Offer->DepositWanted, [this](const Decimal& amount) {
      LobbyScene::Instance()->OpenDepositWnd({}, true, amount);
      Close();
    });
    Listen(Offer->ClaimEnded, [this](ClaimOutcome outcome) {
      if (outcome == ClaimOutcome::Paid) Close();
    });
  }

 private:
  Part<TextItem> TitleText{this, "TitleText"};
  Part<CashbackOffer> Offer{this, "Offer"};
  Part<HideTodayToggle> NotShowToggle{this, "NotShowToggle"};
};

}  // namespace

REGISTER_COMPONENT(PopupFirstRechargeCashback);

void DialogManager::ShowPopupFirstRechargeCashback(const Ref<ActivityDetailData>& data, Action closeAction) {
  Show<PopupFirstRechargeCashback>(PopupFirstRechargeCashbackAssetsName, std::move(closeAction), data);
}
