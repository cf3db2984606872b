// The popup with the draw for a player who runs low: reels stop on the extra for his next deposit.

#include "activities/relief/InfiniteSlotMachine.h"
#include "data/AnswerOf.h"
#include "data/Balance.h"
#include "data/DataOrLog.h"
#include "data/DataOrToast.h"
#include "data/PlayerInformation.h"
#include "data/PreferenceData.h"
#include "engine/Attempt.h"
#include "engine/WaitAtMost.h"
#include "kit/AfterUnknown.h"
#include "kit/activity/HideTodayToggle.h"
#include "kit/rewards/Claim.h"
#include "services/activity/ActivityDetail.h"
#include "services/activity/offers/ReliefRecharge.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/popups/DialogManager.h"
#include "ui/BasePopup.h"
#include "ui/loading/LoadingScope.h"
#include "ui/text/Money.h"
#include "ui/web/IWebview.h"
#include "wallet/deposit/ReliefRechargeResult.h"

namespace {

constexpr int kReelMilliseconds = 1500;
constexpr int kWinMilliseconds = 2000;

// An unknown balance counts as no offer. Both wallets together must be below the amount: 60 and 40
// against 100 is not enough of a shortage, 60 and 39 is.
bool IsOnOffer(const Ref<ReliefRechargeData>& data) {
  const auto& amounts = PlayerInformation::Instance().AmountInfo;
  if (!data || !data->MeetConditions || !data->Status || !amounts || !amounts->AvailableBalanceResult)
    return false;
  const AvailableBalanceResult& wallets = *amounts->AvailableBalanceResult;
  return wallets.PlatformWalletBalance + wallets.GameWalletBalance < data->Amount;
}

void OfferDeposit(const ReliefRechargeResult& won, std::function<void()> closeAction) {
  // The extra comes on top of the deposit itself, so a Favorable of 20 is told as 120.
  UIGlobal::DialogManager().ShowPopPrompt({
      .Title = TextOf("ReliefRechargeCongratulations"),
      .Content = TextOf("ReliefRechargeContent", {{"Ratio", Money::Figure(won.Favorable + 100)}}),
      .ComfirmAction =
          [won] {
            // The prompt outlives the draw's popup, so it carries its own copy of the result.
            LobbyScene::Instance()->OpenDepositWnd({}, true, -1, Ref<ReliefRechargeResult>::Make(won));
          },
      .CloseAction = std::move(closeAction),
      .ShowCancelBtn = true,
      .ShowCloseBtn = true,
      .ComfirmBtnName = TextOf("ReliefRechargeGoRecharge"),
      .OpenBackgroundClose = false,
  });
}

// SetData checks the offer and fills the reels. A tap on either button asks the server for the
// result, and then the reels spin to it, the popup closes and OfferDeposit leads on to the
// deposit. Without a result the offer is read anew, and the popup stays only if it still stands.
// IsPlay locks the popup from the tap until then.
class PopupReliefRecharge : public BasePopup, public IWebview {
 public:
  PopupReliefRecharge() : IWebview(this) {}

  void SetData(const Ref<ReliefRechargeData>& data, Action nextStepEvent, Action closeAction) {
    BindClose(std::move(closeAction), Background::Stays);
    NextStepEvent = std::move(nextStepEvent);
    // Comes after the close action and the next step are stored, as ClickCloseBtn needs both: a
    // player without an offer goes straight on to the next step.
    if (!IsOnOffer(data)) return ClickCloseBtn();
    Data = data;
    for (const ReliefRechargeSlots& slot : data->Slots) percents_.push_back(slot.Favorable);
    FillReels();
    NotShowToggle->SetData(PreferenceData::IsShowReliefRechargeKey, data->ShowAgainSwitch);
    OnTap(DrawBtn1, [this] { Run(ClickDrawBtn()); });
    OnTap(DrawBtn2, [this] { Run(ClickDrawBtn()); });
    Run(ShowOwnTitle());
  }

  void ClickCloseBtn() override {
    // The popup can't be closed while a draw is under way, or its result would go unseen.
    if (IsPlay) return;
    // The next step may let go of the popup, and Close below still needs it.
    const auto kept = shared_from_this();
    // Taken out before it is called, so the step runs once at most, even if it leads back here.
    if (const Action next = std::exchange(NextStepEvent, {})) next();
    Close();
  }

 private:
  void FillReels() {
    QStringList faces;
    // As in the prompt, the deposit itself is counted in: an extra of 20 is the face "120%".
    for (const Decimal& percent : percents_) faces << Money::Figure(percent + 100) + u'%';
    for (InfiniteSlotMachine* reel : SlotMachines.All()) reel->SetData(faces);
  }

  Task<> ShowOwnTitle() {
    const auto detail =
        co_await DataOrToast("the relief's title", ActivityService::GetActivityDetailsAsync(Data->MessageId));
    if (!detail) co_return;
    const auto own = detail->ExtJson().ReliefRecharge;
    DefaultBackgroundColorKey = "hero";
    DefaultFontColorKey = "onHero";
    if (own.HasModalTitle) IsContainHTML(TitleText.Get(), own.ModalTitle);
  }

  Task<> ClickDrawBtn() {
    // Both buttons come here, so a second tap on either ends before it can ask for another draw.
    // After a win the flag stays set, which is why the end of this method calls Close and not
    // ClickCloseBtn.
    if (std::exchange(IsPlay, true)) co_return;
    // Taken before the first wait, so that the extra stays tied to the player who drew, even if
    // the session changes meanwhile.
    const PlayerSession::Owner owner;
    const std::optional<Decimal> won = co_await GetReliefRechargeRewardAsync();
    if (!won) {
      // Must come before ClickCloseBtn, which does nothing while the flag is set.
      IsPlay = false;
      if (!IsOnOffer(Data)) ClickCloseBtn();
      co_return;
    }
    // The draw is used up as soon as there is a result, not when the reels have stopped. From here
    // on IsOnOffer turns this data down.
    Data->Status = false;
    // Gathers all that the prompt needs while the popup is certain to be there. After the spin
    // only this copy and the owner are used.
    const ReliefRechargeResult extra{Data->MessageId, *won, Data->RechargeWays, owner};
    try {
      co_await Spin(*won);
    } catch (const ObjectGone&) {
      // The popup has gone with the session, but the draw is used up and the extra is the player's.
    }
    if (IsAlive()) Close();
    TellOfReward([extra](Action next) { OfferDeposit(extra, std::move(next)); }, {}, owner);
  }

  Task<std::optional<Decimal>> GetReliefRechargeRewardAsync() {
    const LoadingScope loading;
    const auto answer =
        co_await AnswerOf("the relief draw", ActivityService::GetReliefRechargeRewardAsync(Data->MessageId));
    // A missing answer is not a refusal: the draw may have taken place, so the player is told that
    // the outcome is unknown.
    const bool isRefused = answer && !UserNotices::Accepted(answer);
    // A reply without a figure reads as 0, which is a result only where a reel has it.
    if (answer && !isRefused && (answer->Data > 0 || std::ranges::count(percents_, answer->Data) > 0))
      co_return answer->Data;
    if (!isRefused) UserNotices::ToastNoAnswer(answer.WasNeverSent, TextOf("ReliefRechargeOutcomeUnknown"));
    // A request that was never sent can't have changed the offer, so there is nothing to read
    // anew.
    if (!answer.WasNeverSent) co_await ReloadOffer();
    co_return std::nullopt;
  }

  // Reads the balance and the offer anew after a draw without a result: a deposit may have ended the offer,
  // or the draw may have been used up.
  Task<> ReloadOffer() {
    // Comes before the refresh, because IsOnOffer compares the balance with the offer's amount
    // right after this method.
    DropKeptBalances();
    co_await WaitAtMost(kAsidePatienceMilliseconds, PlayerInformation::Instance().RefreshAmountInfo());
    // The second function withdraws the offer here: with Status false IsOnOffer fails, and
    // ClickDrawBtn closes the popup.
    const auto offer = co_await FiguresAfterUnknown(
        [] { return DataOrLog("the relief offer", ActivityService::GetReliefRechargeInfoAsync()); },
        [this] { Data->Status = false; });
    if (!offer) co_return;
    // Only the two conditions are taken over. The slots stay as they were, so the faces on the
    // reels still match percents_.
    Data->Status = offer->Status;
    Data->MeetConditions = offer->MeetConditions;
  }

  Task<> Spin(Decimal won) {
    const auto index = static_cast<size_t>(std::ranges::find(percents_, won) - percents_.begin());
    // A result that no slot has gets a face of its own, or the reels couldn't stop on it. With
    // five slots find gives 5, and the new face gets just that index. The reels are refilled
    // before they start.
    if (index == percents_.size()) {
      percents_.push_back(won);
      FillReels();
    }
    phase_.Set("spinning");
    for (InfiniteSlotMachine* reel : SlotMachines.All()) reel->Player();
    co_await Delay(kReelMilliseconds);
    // The reels stop one by one. With three of them that is 3, 4.5 and 6 seconds after the start,
    // as each waits once more after the first delay.
    for (size_t reel = 0; reel < SlotMachines.All().size(); ++reel) {
      co_await Delay(kReelMilliseconds);
      // The popup may have gone during the delay, and its reels with it.
      if (!IsAlive()) co_return;
      SlotMachines.All()[reel]->Stop(static_cast<int>(index));
    }
    phase_.Set("won");
    co_await Delay(kWinMilliseconds);
  }

  Part<TextItem> TitleText{this, "TitleText"};
  PartList<InfiniteSlotMachine> SlotMachines{this, "Reel"};
  Part<ButtonItem> DrawBtn1{this, "DrawBtn1"};
  Part<ButtonItem> DrawBtn2{this, "DrawBtn2"};
  Part<HideTodayToggle> NotShowToggle{this, "NotShowToggle"};
  // "idle", "spinning" or "won"
  Property<QString> phase_{this, "phase"};

  Ref<ReliefRechargeData> Data;
  Action NextStepEvent;
  // The extras in the order of the faces, so that an index here is also the one for
  // InfiniteSlotMachine::Stop.
  std::vector<Decimal> percents_;
  bool IsPlay = false;
};

}  // namespace

REGISTER_COMPONENT(PopupReliefRecharge);

void DialogManager::ShowPopupReliefRecharge(const Ref<ReliefRechargeData>& data, Action nextStepEvent,
                                            Action closeAction) {
  Show<PopupReliefRecharge>(PopupReliefRechargeAssetsName, std::move(closeAction), data, nextStepEvent);
}
