// The window of the first deposit's cashback.

#include "activities/first_recharge/CashbackOffer.h"
#include "kit/activity/ActivityPageWnd.h"
#include "services/ServiceCaches.h"
#include "services/rewards/ActivityCall.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"

namespace {

class FirstRechargeCashbackWnd : public ActivityPageWnd {
  void OnCreate() override {
    Listen(Offer->DepositWanted, [this](const Decimal& amount) { GoDeposit(amount); });
    Listen(Offer->ClaimEnded, [this](ClaimOutcome outcome) {
      // The page loads anew after a refusal, too, because the reward may have been claimed in the rewards'
      // popup.
      outcome == ClaimOutcome::Paid ? LeaveForTheList() : Run(Reload());
    });
  }

  void ShowCover(const ActivityDetailData& detail) override {
    ShowCoverOrBanner(detail, "firstdepositbonus");
  }

  Task<> Draw(Ref<ActivityDetailData> detail) override { co_return Offer->SetData(detail); }

  // The list opens anew, as it may no longer have this activity.
  void LeaveForTheList() {
    ServiceCaches::Drop({ActivityService::ActivityListCacheKey});
    // The list loads without a cover, because the popup with the won amount lies in front of it.
    const Unasked unasked;
    LobbyScene& lobby = *LobbyScene::Instance();
    lobby.CloseActivityWnd();
    Close();
    lobby.OpenActivityWnd();
  }

  Part<CashbackOffer> Offer{this, "Offer"};
};

}  // namespace

REGISTER_COMPONENT(FirstRechargeCashbackWnd);

void LobbyScene::OpenFirstRechargeCashbackWnd(const QString& activityId, Action closeAction) {
  ShowWnd<FirstRechargeCashbackWnd>(LobbyWindows::FirstRechargeCashbackWndAssets, std::move(closeAction),
                                    activityId);
}
