#include "agent/referral/RecommendRouletteComponent.h"

#include <QScopeGuard>

#include "data/AnswerOf.h"
#include "data/Balance.h"
#include "data/DataOrToast.h"
#include "data/PlayerInformation.h"
#include "data/PreferenceData.h"
#include "data/activity/ActivityData.h"
#include "engine/Attempt.h"
#include "engine/Console.h"
#include "services/account/AccountService.h"
#include "shell/lobby/LobbyScene.h"
#include "ui/text/HtmlToRichText.h"

REGISTER_COMPONENT(RecommendRouletteComponent);

namespace {

// Asks the server for a spin. There is no result when the player has changed meanwhile, nor after a refusal
// or a failure, of which he is told.
Task<Ref<RecommendWheelSpinResult>> AskForSpin() {
  const PlayerSession::Ticket session;
  const bool isVisitor = !PlayerInformation::Instance().IsLogin();
  const auto answer = co_await AnswerOf("a spin", ActivityService::GetRecommendRouletteSpinAsync());
  // A visitor's prize waits on the device for his account, also if he was logged in during the spin.
  if (isVisitor && answer && answer->IsSuccess() && answer->Data && !answer->Data->RecordId.isEmpty())
    PreferenceData::SetGuestRecommendWheelSpinResult(answer->Data);
  if (!session.IsCurrent() || (answer && !UserNotices::Accepted(answer))) co_return nullptr;
  if (answer && answer->Data) co_return answer->Data;
  UserNotices::ToastNoAnswer(answer.WasNeverSent, TextOf("RecommendRouletteOutcomeUnknown"));
  co_return nullptr;
}

}  // namespace

Task<Ref<RecommendWheel>> RecommendRouletteComponent::FetchWheel() {
  ActivityData& activities = ActivityData::Instance();
  if (!activities.ActivityInfoData)
    co_await Attempt("the referral wheel", [&] { return activities.GetActivityInfo(); });
  const auto wheel = activities.RecommendWheelData();
  if (!wheel)
    UserNotices::ToastFault(activities.ActivityInfoData ? "RecommendWheeloData is null."
                                                        : "ActivityInfoData is null.");
  co_return wheel;
}

Task<> RecommendRouletteComponent::SetData(Ref<RecommendWheel> wheel, Action closeAction) {
  wheel_ = std::move(wheel);
  OnTap(Wheel->DrawBtn, &RecommendRouletteComponent::ClickSpinBtn);
  OnTap(PlanSpinButton, &RecommendRouletteComponent::ClickSpinBtn);
  OnTap(RetryBtn, &RecommendRouletteComponent::Refresh);
  OnTap(PlanDepositButton, [closeAction] {
    LobbyScene::Instance()->OpenDepositWnd();
    closeAction();
  });
  Listen(PlayerInformation::Instance().LoginStateChange, [this] { Run(Refresh()); });
  // A deposit uses the prize up, so the wheel is loaded anew. While it turns, that would give the next prize
  // away.
  Listen(PlayerInformation::Instance().PlayerInfoDataCallBack, [this] {
    if (!isPlayingAnimation_.Get()) Run(Refresh());
  });

  QVariantList slices;
  for (const RecommendWheelDetail& slice : wheel_->RecommendWheelDetailDatas)
    slices << QVariantMap{{"text", RecommendRouletteView::BonusText(slice.bonusType, slice.BonusRate)}};
  Wheel->SetSlices(slices);
  GetTheBonusRateText->SetText(RecommendRouletteView::Headline(wheel_->RecommendWheelDetailDatas));
  if (const auto& info = wheel_->ActivityI18InfoData) {
    ActivityDescriptionText->SetText(HtmlToRichText::ToPlainText(info->ActivityDescription));
  }
  co_await Refresh();
}

Task<> RecommendRouletteComponent::Refresh() {
  const auto refresh = refreshes_.Begin();
  if (!PlayerInformation::Instance().IsLogin()) {
    hasFailed_.Set(false);
    co_return UpdateView(RecommendRouletteView::OfGuest(PreferenceData::GetGuestRecommendWheelSpinResult()),
                         {});
  }
  DropKeptBalances();
  const auto balances = DataOrToast("the wheel's wallet", AccountService::GetAmountInfo());
  const auto player =
      co_await DataOrToast("the player's spins", ActivityService::GetRecommendRoulettePlayerInfoAsync());
  const auto amounts = co_await balances;
  if (!refresh.IsLatest()) co_return;
  hasFailed_.Set(!player || !amounts);
  const Ref<RecommendWallet> wallet = amounts ? amounts->RecommendWalletData : nullptr;
  UpdateView(RecommendRouletteView::OfPlayer(*wheel_, player, wallet), player);
}

void RecommendRouletteComponent::UpdateView(const RecommendRouletteView& view,
                                            const Ref<RecommendWheelPlayerInfo>& player) {
  spinText_.Set(view.SpinText);
  canSpin_.Set(view.CanSpin);
  canDeposit_.Set(view.CanDeposit);
  BonusRateText->SetText(view.Prize);
  // The wheel may not have turned to the prize yet: the answer of the spin may have been lost.
  const int won = RecommendRouletteView::SliceOf(wheel_->RecommendWheelDetailDatas, view.Prize);
  if (won >= 0) Wheel->PointTo(won);
  StatusText->SetText(view.StatusKey.isEmpty() ? QString() : TextOf(view.StatusKey));
  SpinTickText->SetText(view.SpinsRemaining ? TextOf("RecommendRouletteSpinRemaining",
                                                     {{"Tick", QString::number(*view.SpinsRemaining)}})
                                            : QString());
  countdown_.Stop();
  CountdownText->SetText({});
  if (!view.CountsDown) return lookAgain_.Reset();
  const auto tick = [this](std::chrono::seconds left) {
    CountdownText->SetText(TextOf("RecommendRouletteTryAgain") + ' ' + CountDown::Format(left));
  };
  const auto refresh = [this] {
    const Unasked unasked;
    Run(Refresh());
  };
  countdown_.Start(player->NextSpinTime(), tick, refresh);
  if (countdown_.IsRunning() || player->NextSpinTimeTicks <= 0) return lookAgain_.Reset();
  lookAgain_.After(refresh);
}

Task<> RecommendRouletteComponent::ClickSpinBtn() {
  if (isPlayingAnimation_.Get() || !canSpin_.Get()) co_return;
  isPlayingAnimation_.Set(true);
  const auto release = qScopeGuard([this] {
    if (IsAlive()) isPlayingAnimation_.Set(false);
  });

  const auto result = co_await AskForSpin();
  // What the spin has changed is passed on before the wheel turns: the player may have closed it by then.
  DropKeptBalances();
  ReferralRateChange().Raise();
  co_await TurnTo(result);
  // The wheel is loaded anew also after a spin without an answer, which may have counted all the same.
  co_await Refresh();
  if (result) wins_.Set(wins_.Get() + 1);
}

Task<> RecommendRouletteComponent::TurnTo(Ref<RecommendWheelSpinResult> result) {
  if (!result) co_return Console::Error("recommendWheelSpinResult is null.");
  const auto& slices = wheel_->RecommendWheelDetailDatas;
  if (slices.empty()) co_return Console::Error("data.RecommendWheelDetailDatas is null.");
  const int awardIndex = RecommendRouletteView::AwardIndex(slices, *result);
  if (awardIndex < 0) co_return Console::Error("awardIndex is -1.");
  co_await Wheel->SpinTo(awardIndex);
}
