// The entry popup that offers the daily loss compensation.

#include "activities/daily_loss/DailyLossOffer.h"
#include "data/AskAgain.h"
#include "data/PlayerInformation.h"
#include "data/activity/ActivityData.h"
#include "engine/WaitAtMost.h"
#include "engine/scene/PointerRouter.h"
#include "kit/rewards/Claim.h"
#include "services/activity/ActivityClaims.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/popups/DialogManager.h"
#include "ui/BasePopup.h"
#include "ui/loading/LoadingScope.h"
#include "ui/pictures/PictureSlot.h"

namespace {

class PopupDailyLossCompensation : public BasePopup {
 public:
  void SetData(const Ref<ActivityDetailData>& detail, Action nextStepEvent, Action closeAction) {
    nextStepEvent_ = std::move(nextStepEvent);
    BindClose(std::move(closeAction));
    Offer->OpenDeposit = [this](Decimal amount) {
      LobbyScene::Instance()->OpenDepositWnd({}, true, amount);
      Close();
    };
    Offer->GetReceive = [this](DailyLossOffer::Bonus bonus) { return GetReceive(bonus); };
    if (!Draw(detail)) return;
    Run(LoadPictureAndTerms());
    Listen(PlayerInformation::Instance().PlayerInfoDataCallBack, [this] { Run(FollowMoney()); });
    Listen(AskAgain(), [this] { Run(FollowMoney()); });
  }

  void ClickCloseBtn() override {
    const auto kept = shared_from_this();
    if (const Action next = std::exchange(nextStepEvent_, {})) Guarded("the next entry popup", next);
    Close();
  }

 private:
  // False when there is nothing to show, and the popup has closed.
  bool Draw(const Ref<ActivityDetailData>& detail) {
    if (!DailyLossOffer::IsDailyLoss(detail) || !DailyLossOffer::HasRewards(*detail->ProfitLossDetailData)) {
      ClickCloseBtn();
      return false;
    }
    detail_ = detail;
    TitleText->SetText(detail->ActivityName.isEmpty() ? TextOf("DailyLossCompensationTitle")
                                                      : detail->ActivityName);
    Offer->SetData(*detail->ProfitLossDetailData);
    return true;
  }

  // Loads the activity's picture and its terms, which the record that the opener hands over doesn't have.
  Task<> LoadPictureAndTerms() {
    const auto detail = co_await ActivityData::Instance().GetActivityDetailsAsync(detail_->ActivityId);
    TitleImage->Load(detail ? detail->ActivityPopImage : QString());
    if (detail) terms_ = detail;
  }

  Task<> GetReceive(DailyLossOffer::Bonus bonus) {
    LoadingScope loading;
    if (!terms_) co_await WaitAtMost(kAsidePatienceMilliseconds, LoadPictureAndTerms());
    const Reward reward = Reward::OfMoney(bonus.Bonus, terms_ ? *terms_ : *detail_);
    const ClaimOutcome outcome =
        co_await Claim(ActivityService::ReceiveBonus(bonus.ActivityResultRecordId), reward);
    if (outcome == ClaimOutcome::NotPaid) UserNotices::Toast(TextOf("FirstRechargeCashbackFail"));
    // The popup with the won amount lies in front, and must not be covered while this one loads anew.
    if (outcome == ClaimOutcome::Paid) loading.End();
    co_await Reload();
  }

  // Loads the offer anew when money has moved. If that fails, the popup stays as it is.
  Task<> FollowMoney() {
    const auto reloaded = co_await ActivityData::Instance().GetActivityDetailsAsync(detail_->ActivityId);
    co_await PointerRouter::UntilLifted();
    if (reloaded && IsAlive() && Draw(reloaded)) terms_ = reloaded;
  }

  // Loads the offer anew after a claim. If that fails, the popup closes, because it might offer a bonus that
  // has been claimed.
  Task<> Reload() {
    const auto reloaded = co_await ActivityData::Instance().GetActivityDetailsAsync(detail_->ActivityId);
    if (!IsAlive()) co_return;
    if (Draw(reloaded)) terms_ = reloaded;
  }

  Part<TextItem> TitleText{this, "TitleText"};
  Part<PictureSlot> TitleImage{this, "TitleImage"};
  Part<DailyLossOffer> Offer{this, "Offer"};
  Action nextStepEvent_;
  Ref<ActivityDetailData> detail_;
  Ref<ActivityDetailData> terms_;
};

}  // namespace

REGISTER_COMPONENT(PopupDailyLossCompensation);

void DialogManager::ShowPopupDailyLossCompensation(const Ref<ActivityDetailData>& data, Action nextStepEvent,
                                                   Action closeAction) {
  Show<PopupDailyLossCompensation>(PopupDailyLossCompensationAssetsName, std::move(closeAction), data,
                                   std::move(nextStepEvent));
}
