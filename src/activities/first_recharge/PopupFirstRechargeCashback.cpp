// The entry popup that offers the first deposit's cashback.

#include "activities/first_recharge/CashbackOffer.h"
#include "data/AskAgain.h"
#include "data/PlayerInformation.h"
#include "data/PreferenceData.h"
#include "data/activity/ActivityData.h"
#include "engine/scene/PointerRouter.h"
#include "kit/activity/HideTodayToggle.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/popups/DialogManager.h"
#include "ui/BasePopup.h"
#include "ui/loading/LoadingScope.h"

namespace {

// Wraps a CashbackOffer as a popup. SetData connects it once; after that, claims and movements of
// money load the record again by its id, and Draw either refills the offer or closes the popup.
class PopupFirstRechargeCashback : public BasePopup {
 public:
  void SetData(const Ref<ActivityDetailData>& detail, Action closeAction) {
    // Bound before the first check, because that check may already close the popup.
    BindClose(std::move(closeAction));
    // Returns before any listener is added or the offer is filled.
    if (!detail || detail->ActivityType != ActivityType::FirstRechargeCashback) return Close();
    TitleText->SetText(detail->ActivityName);
    NotShowToggle->SetData(PreferenceData::IsShowPopupFirstRechargeCashbackKey, detail->ShowAgainSwitch);
    Offer->SetData(detail);
    Listen(Offer->DepositWanted, [this](const Decimal& amount) {
      LobbyScene::Instance()->OpenDepositWnd({}, true, amount);
      Close();
    });
    // The id is copied into the handlers, as the record is passed by reference and they run long
    // after SetData has returned.
    Listen(Offer->ClaimEnded, [this, activityId = detail->ActivityId](ClaimOutcome outcome) {
      // A paid claim ends the popup. Any other outcome loads the offer again, to show what still
      // can be claimed.
      outcome == ClaimOutcome::Paid ? Close() : Run(Reload(activityId));
    });
    const auto follow = [this, activityId = detail->ActivityId] { Run(FollowMoney(activityId)); };
    Listen(PlayerInformation::Instance().PlayerInfoDataCallBack, follow);
    Listen(AskAgain(), follow);
  }

 private:
  // Loads the offer anew when money has moved. If that fails, the popup stays as it is.
  Task<> FollowMoney(QString activityId) {
    const auto detail = co_await ActivityData::Instance().GetActivityDetailsAsync(activityId);
    // Waits until the pointer is up, so the rows aren't rebuilt in the middle of a tap.
    co_await PointerRouter::UntilLifted();
    // The popup may have closed during either wait, so IsAlive is asked after both.
    if (detail && IsAlive()) Draw(detail);
  }

  // Loads the offer anew after a failed claim. Closes the popup if it can't, because the cashback may have
  // been claimed.
  Task<> Reload(QString activityId) {
    const LoadingScope loading;
    const auto detail = co_await ActivityData::Instance().GetActivityDetailsAsync(activityId);
    // Checked before any member is touched, since the popup may have gone while the reply was
    // under way.
    if (!IsAlive()) co_return;
    detail ? Draw(detail) : Close();
  }

  // A record without tiers closes the popup here, also when it was only following the money.
  // CashbackOffer alone would merely hide its tiers.
  void Draw(const Ref<ActivityDetailData>& detail) {
    const auto& offer = detail->FirstRechargeCashback;
    offer && !offer->BonusConfig.empty() ? Offer->SetData(detail) : Close();
  }

  Part<TextItem> TitleText{this, "TitleText"};
  Part<CashbackOffer> Offer{this, "Offer"};
  Part<HideTodayToggle> NotShowToggle{this, "NotShowToggle"};
};

}  // namespace

REGISTER_COMPONENT(PopupFirstRechargeCashback);

void DialogManager::ShowPopupFirstRechargeCashback(const Ref<ActivityDetailData>& data, Action closeAction) {
  Show<PopupFirstRechargeCashback>(PopupFirstRechargeCashbackAssetsName, std::move(closeAction), data);
}
