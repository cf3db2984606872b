/*
 * Lets the player choose an amount of turnover or coins, spends it on a card or on a row without
 * one, and plays out the result. Begin sets up amount_, which typing and sliding then change, and
 * phase_ says what is allowed: the preview leads to editing, and a confirmed amount to spending.
 * After that a finished card or a row closes the popup, an unfinished card goes through Begin
 * again with the server's new figures, and a failed spend ends in Over. Delayed steps of a preview
 * hold a ticket from previews_, which Enter makes stale.
 */
#include "bonus_wallet/redeem/PopupUseFreezeBonusPoint.h"

#include "data/AnswerOf.h"
#include "data/DataOrToast.h"
#include "data/LobbyGameListData.h"
#include "kit/rewards/Claim.h"
#include "shell/popups/DialogManager.h"
#include "ui/loading/LoadingScope.h"
#include "ui/text/Money.h"

REGISTER_COMPONENT(PopupUseFreezeBonusPoint);

namespace {

// Durations in milliseconds. The template's fade takes as long as kCompletionFade.
constexpr int kCompletionFade = 800;
constexpr int kBreath = 500;
constexpr int kRest = 800;
constexpr int kFinishedCardStays = 2000;

// Shows the released amount as a one-line bonus under the card's name, for money that wasn't in
// the balance before.
void TellOf(const Decimal& released, const QString& cardName) {
  const ActivityBonusData line{
      .BonusItemType = RouletteBonusItemType::FixedBrl, .BonusNumber = released, .BonusName = cardName};
  UIGlobal::DialogManager().ShowPopupBonus({line});
}

void TellOfSaving(const char* titleKey, const Decimal& amount) {
  UIGlobal::DialogManager().ShowPopActivityAward(TextOf(titleKey), Money::Text(amount), {});
}

}  // namespace

void DialogManager::ShowPopupUseFreezeBonusPoint(AuditBonusType bonusType, const Ref<BonusCardData>& data,
                                                 const Ref<UnauditedData>& unauditedData,
                                                 const Decimal& canValue,
                                                 std::function<void(PopupUseFreezeBonusPoint&)> confirmAction,
                                                 Action closeAction) {
  Show<PopupUseFreezeBonusPoint>(PopupUseFreezeBonusPointAssetsName, std::move(closeAction), bonusType, data,
                                 unauditedData, canValue, std::move(confirmAction));
}

void PopupUseFreezeBonusPoint::OnCreate() {
  OnTap(ConfirmBtn, [this] { Run(ClickConfirmBtn()); });
  OnTap(LeaveBtn, [this] { Close(); });
  OnTap(DirectionsBtn, [this] {
    UIGlobal::DialogManager().ShowPopUseFreezePointHelp(inCoins_.Get() ? UseFreezePointHelpType::Recommend
                                                                       : UseFreezePointHelpType::Bet);
  });
  // A press counts like a drag, so a single tap on the slider also sets the amount.
  Listen(AddSlider->Pressed, [this](QPointF at) { Slide(at); });
  Listen(AddSlider->Dragged, [this](QPointF at) { Slide(at); });

  const Culture& culture = LobbyGameListData::Instance().MoneyPattern();
  AmountInputField->SetDecimalSeparator(QChar(culture.DecimalSeparator));
  Listen(AmountInputField->BeginEdit, [this, &culture] {
    // Grouping marks are taken out for typing: where the comma groups, 1,234.5 becomes 1234.5.
    // Done without notice, so it doesn't count as a key.
    AmountInputField->SetTextWithoutNotify(amount_.InputText().remove(QChar(culture.GroupSeparator)));
  });
  // Each key ends the preview. While leaving the field would correct the typed amount, the button is off, so
  // that the tap that leaves the field can't spend.
  Listen(AmountInputField->ValueChanged, [this, &culture](const QString& text) {
    // Text that the code itself sets while nobody is typing is ignored, as is input once the spend
    // has begun.
    if (!AmountInputField->IsEditing() || (phase_ != Phase::Preview && phase_ != Phase::Editing)) return;
    amount_.Enter(text, culture);
    Enter(Phase::Editing);
    // Only the slider and the card follow here. ShowAmount would rewrite the text under the
    // player's cursor, so that waits for the end of the edit.
    way_.Set(amount_.Way());
    Face().ShowAddPoint(amount_.Type(), amount_.AddValue());
    ConfirmBtn->SetInteractable(amount_.TakesAsTyped(text, culture));
  });
  Listen(AmountInputField->EndEdit, [this, &culture](const QString& text) {
    if (phase_ != Phase::Preview && phase_ != Phase::Editing) return;
    amount_.Enter(text, culture);
    SetChangeAddValue();
  });
}

void PopupUseFreezeBonusPoint::SetData(AuditBonusType bonusType, const Ref<BonusCardData>& data,
                                       const Ref<UnauditedData>& unauditedData, const Decimal& canValue,
                                       Confirmed confirmAction, Action closeAction) {
  BindClose(std::move(closeAction), Background::Stays);
  // One of the two is required. If both are given, the card wins and the row is ignored.
  if (!data && !unauditedData) return Close();
  if (data) {
    cardData_ = *data;
  } else {
    unauditedData_ = *unauditedData;
  }
  canValue_ = canValue;
  confirmAction_ = std::move(confirmAction);
  // A row takes coins, whatever type the caller passed.
  Begin(data ? bonusType : AuditBonusType::Recommend);
}

// The amount and its preview

void PopupUseFreezeBonusPoint::Begin(AuditBonusType bonusType) {
  // Built from the card or row as it stands now, which lets EndCard call Begin again after a
  // partial spend.
  amount_ = {bonusType, cardData_ ? TurnoverGoal::Of(*cardData_) : TurnoverGoal::Of(*unauditedData_),
             canValue_};
  isRow_.Set(!cardData_);
  if (cardData_) {
    BonusCard->SetData(MakeRow({}, *cardData_));
  } else {
    RowCard->SetData(MakeRow({}, AuditCard{.Row = *unauditedData_}));
  }
  hasSlider_.Set(canValue_ > 0);
  ShowAuditBonusType();
  ShowAmount();
  // With nothing to spend, the popup still shows the card, but the button is off and the field
  // can't be edited.
  if (amount_.MaxValue().IsZero()) return Enter(Phase::Over);
  Enter(Phase::Preview);
  // Must follow Enter, which would otherwise make the new preview's ticket stale.
  Run(FirstPreview());
}

void PopupUseFreezeBonusPoint::ShowAuditBonusType() {
  const bool inCoins = amount_.Type() == AuditBonusType::Recommend;
  const QString maximum = Money::Figure(amount_.MaxValue());
  inCoins_.Set(inCoins);
  TitleText->SetTextKey(inCoins ? "PopupUseFreezeBonusPointReferralCoin"
                                : "PopupUseFreezeBonusPointTurnoverTitle");
  AmountInputField->SetPlaceholder(TextOf(
      inCoins ? "PopupUseFreezeBonusPlaceholderReferralCoins" : "PopupUseFreezeBonusPlaceholderTurnover",
      {{"Currency", Money::Sign()}, {"Money", Money::Figure(amount_.Goal().Amount)}}));
  MaxValueText->SetText(
      TextOf(inCoins ? "PopupUseFreezeBonusPointReferralCoins" : "PopupUseFreezeBonusPointUsableTurnover",
             {{"Money", maximum}}));
  LastText->SetText(maximum);
  SwitchText->SetText(TextOf("PopupUseFreezeBonusPointSwitch", {{"Currency", Money::Sign()}}));
  // Offered for coins alone, and then for a row or for a card that pays out to withdrawal, not for
  // a frozen one.
  SwitchText->setVisible(inCoins && (!cardData_ || cardData_->BonusSendWay == AuditBonusSendWay::Withdraw));
}

// Every phase begins with the card in view.
void PopupUseFreezeBonusPoint::Enter(Phase phase) {
  phase_ = phase;
  // Stops whatever preview is still waiting from an earlier phase, so that it can't cover the card
  // later.
  previews_.Drop();
  bursts_.Set(false);
  showsCompletion_.Set(false);
  slides_.Set(phase == Phase::Editing);
  isOver_.Set(phase == Phase::Over);
  ConfirmBtn->SetInteractable(phase == Phase::Editing && amount_.AddValue() > 0);
  // Typing is allowed during the first preview too, and a key then moves the popup on to editing.
  AmountInputField->SetReadOnly(phase != Phase::Preview && phase != Phase::Editing);
}

void PopupUseFreezeBonusPoint::ShowCompletion() {
  if (cardData_) {
    BonusFavorableText->SetText(Money::Text(cardData_->Favorable));
    BonusVIPBonusText->SetText(CardFace::VIPExtra(*cardData_));
    const bool isFrozen = cardData_->BonusSendWay == AuditBonusSendWay::Freeze;
    // The same card gets a different sentence once the spend is made than in the preview, so this
    // must run while phase_ still tells them apart.
    if (phase_ == Phase::Spending) {
      BonusCompletionText->SetTextKey(isFrozen ? "PopupUseFreezeBonusInBalance" : "PopupUseFreezeBonusFreed");
    } else {
      BonusCompletionText->SetTextKey(isFrozen ? "PopupUseFreezeBonusGameWallet"
                                               : "PopupUseFreezeBonusIncreaseWithdrawa");
    }
  } else {
    FreezeWithdrawFavorableText->SetText(
        TextOf("PopupUseFreezeBonusWithdrawalDiscount",
               {{"Currency", Money::Sign()}, {"Money", Money::Figure(amount_.AddValue())}}));
  }
  showsCompletion_.Set(true);
}

Task<> PopupUseFreezeBonusPoint::FirstPreview() {
  const LatestCall::Ticket preview = previews_.Begin();
  co_await Face().ShowAnimation(amount_.Type(), amount_.Target(), true);
  // Checked after every wait, because a key may have ended the preview in the meantime.
  if (!preview.IsLatest()) co_return;
  if (HasCompletion()) {
    bursts_.Set(cardData_.has_value());
    // A card gets its burst and then 500 + 800 = 1300 ms before the completion. A row has no burst
    // and waits 800 ms.
    co_await Delay(cardData_ ? kBreath + kRest : kRest);
    if (!preview.IsLatest()) co_return;
    ShowCompletion();
    co_await Delay(kCompletionFade);
    if (!preview.IsLatest()) co_return;
  }
  // Set by hand, since Enter would hide the completion that has just appeared.
  phase_ = Phase::Editing;
  slides_.Set(true);
  ConfirmBtn->SetInteractable(true);
}

void PopupUseFreezeBonusPoint::Slide(QPointF inWindow) {
  if (phase_ != Phase::Editing) return;
  AmountInputField->Deactivate();
  const double inset = sliderInset_.Get();
  // Read after the field is left, as leaving it can settle a typed amount first.
  const Decimal before = amount_.AddValue();
  // The share of the track between its insets. On a slider 320 wide with an inset of 10, a touch
  // at 160 gives 150 / 300 = 0.5.
  amount_.Slide((AddSlider->mapFromScene(inWindow).x() - inset) / (AddSlider->width() - 2 * inset));
  // A drag that leaves the amount as it was doesn't restart the preview.
  if (amount_.AddValue() != before) SetChangeAddValue();
}

// Both the slider and the end of typing come through here. Enter hides the old completion first,
// and a new one is prepared if this amount reaches it.
void PopupUseFreezeBonusPoint::SetChangeAddValue() {
  Enter(Phase::Editing);
  ShowAmount();
  Face().ShowAddPoint(amount_.Type(), amount_.AddValue());
  if (HasCompletion()) Run(ShowCompletionAtRest());
}

void PopupUseFreezeBonusPoint::ShowAmount() {
  AmountInputField->SetText(amount_.InputText());
  way_.Set(amount_.Way());
}

// Waits for the amount to rest for 800 ms. A further change makes the ticket stale, so a steady
// drag doesn't flash the completion.
Task<> PopupUseFreezeBonusPoint::ShowCompletionAtRest() {
  const LatestCall::Ticket preview = previews_.Begin();
  co_await Delay(kRest);
  if (preview.IsLatest()) ShowCompletion();
}

// The spend and its ending

Task<> PopupUseFreezeBonusPoint::ClickConfirmBtn() {
  // First, so that typed text is settled before the amount is checked and spent.
  AmountInputField->Deactivate();
  if (phase_ != Phase::Editing || amount_.AddValue().IsZero()) co_return;
  // Ahead of the wait: it turns the button off, and a second tap would fail the phase check above,
  // so one confirmation makes one request.
  Enter(Phase::Spending);
  // Taken before the request. If the session has changed by the time of the reply, the popup
  // closes without showing the result to whoever is there now.
  const PlayerSession::Ticket session;
  const Ref<BonusCardData> reply = co_await Redeem();
  if (!session.IsCurrent()) co_return Close();
  // Refreshes without a reply too, since the spend may have gone through even if its answer got
  // lost.
  RefreshAfterClaim();
  if (confirmAction_) confirmAction_(*this);
  // Without a reply nobody knows how the card stands, so nothing more can be spent on it from here.
  if (!reply) {
    Face().ShowAddPoint(amount_.Type(), 0);
    co_return Enter(Phase::Over);
  }

  const RedeemOutcome outcome = cardData_ ? RedeemOutcome::OfCard(amount_, *reply)
                                          : RedeemOutcome::OfRow(amount_, *unauditedData_, *reply);
  co_await Face().ShowAnimation(amount_.Type(), outcome.Target, false);
  bursts_.Set(outcome.IsComplete);
  co_await Delay(kBreath);
  if (cardData_) co_return co_await EndCard(outcome, *reply);
  co_await EndRow(outcome);
}

Task<Ref<BonusCardData>> PopupUseFreezeBonusPoint::Redeem() {
  LoadingScope loading;
  const auto request = cardData_ ? ActivityService::GetAuditBonusPointRedeemAsync(
                                       cardData_->ID, amount_.Type(), amount_.AddValue())
                                 : ActivityService::GetRecommendCoinRedeemAuditPointAsync(
                                       unauditedData_->ID, amount_.Type(), amount_.AddValue());
  const auto reply = co_await AnswerOf("spending on a card", request);
  // Ended here so that the loading cover is gone before a notice appears.
  loading.End();
  // A refusal is a known outcome, so it skips the message below. Refused, unanswered and empty
  // replies all give the caller null.
  if (reply && !UserNotices::Accepted(reply)) co_return nullptr;
  if (reply && reply->Data) co_return reply->Data;
  UserNotices::ToastNoAnswer(reply.WasNeverSent, TextOf("PopupUseFreezeBonusOutcomeUnknown"));
  co_return nullptr;
}

void PopupUseFreezeBonusPoint::TellOfCard(const RedeemOutcome& outcome) {
  // A bonus that was already in the balance is told as freed money, any other as a new bonus.
  outcome.WasInBalance ? TellOfSaving("PopupUseFreezeBonusFreed", outcome.Bonus)
                       : TellOf(outcome.Bonus, cardData_->ActivityName);
}

Task<> PopupUseFreezeBonusPoint::EndCard(RedeemOutcome outcome, BonusCardData reply) {
  if (outcome.IsComplete) {
    ShowCompletion();
    // The completion fades in for 800 ms and stays for 2000 more before the reward is told.
    co_await Delay(kCompletionFade + kFinishedCardStays);
    if (IsAlive()) TellOfCard(outcome);
    co_return Close();
  }
  // A card that isn't full yet can still release a part of its bonus, which is told before the
  // next round starts.
  if (outcome.Bonus > 0) {
    co_await Delay(kBreath);
    if (IsAlive()) TellOfCard(outcome);
  }
  if (!IsAlive()) co_return;
  // Worked out here first, so that a failed wallet request leaves a usable figure: 100 held less
  // 30 spent is 70. The wallet's own figure replaces it when it comes.
  canValue_ -= amount_.AddValue();
  if (const auto wallet =
          co_await DataOrToast("the bonus wallet", ActivityService::GetAuditBonusWalletAsync()))
    canValue_ = amount_.Type() == AuditBonusType::Bet ? wallet->BetEffective : wallet->RecommendCoin;
  // Before Begin, which takes the new goal and the card's face from it.
  cardData_ = reply;
  Begin(amount_.Type());
}

// Unlike a card, a row ends the popup after any accepted spend, full or not. The pause is 800 +
// 800 = 1600 ms for a full row and 800 + 500 = 1300 ms otherwise.
Task<> PopupUseFreezeBonusPoint::EndRow(RedeemOutcome outcome) {
  ShowCompletion();
  co_await Delay(kCompletionFade + (outcome.IsComplete ? kRest : kBreath));
  if (IsAlive())
    TellOfSaving(outcome.IsComplete ? "PopupUseFreezeBonusFreed" : "PopupUseFreezeBonusSaved", outcome.Bonus);
  Close();
}
