#pragma once

// The popup that spends bet points or unlock coins on a bonus card, or coins on an open audit of a
// withdrawal. The card previews the amount, and what it would bring fades in over the card.

#include "bonus_wallet/cards/FreezeBonusHistoryCard.h"
#include "bonus_wallet/cards/FreezeWithdrawCard.h"
#include "bonus_wallet/redeem/RedeemOutcome.h"
#include "engine/scene/TextFieldItem.h"
#include "engine/scene/TouchAreaItem.h"
#include "ui/BasePopup.h"

class PopupUseFreezeBonusPoint : public BasePopup {
 public:
  // Runs when a spend has been sent, whatever came of it: the window below is out of date then.
  using Confirmed = std::function<void(PopupUseFreezeBonusPoint&)>;

  Part<TextItem> TitleText{this, "TitleText"};
  Part<FreezeBonusHistoryCard> BonusCard{this, "BonusCard"};
  Part<FreezeWithdrawCard> RowCard{this, "RowCard"};
  Part<TextItem> SwitchText{this, "SwitchText"};
  Part<TextFieldItem> AmountInputField{this, "AmountInputField"};
  Part<TouchAreaItem> AddSlider{this, "AddSlider"};
  Part<TextItem> LastText{this, "LastText"};
  Part<TextItem> MaxValueText{this, "MaxValueText"};
  Part<ButtonItem> ConfirmBtn{this, "ConfirmBtn"};
  Part<ButtonItem> LeaveBtn{this, "LeaveBtn"};
  Part<ButtonItem> DirectionsBtn{this, "DirectionsBtn"};
  Part<TextItem> BonusFavorableText{this, "BonusFavorableText"};
  Part<TextItem> BonusVIPBonusText{this, "BonusVIPBonusText"};
  Part<TextItem> BonusCompletionText{this, "BonusCompletionText"};
  Part<TextItem> FreezeWithdrawFavorableText{this, "FreezeWithdrawFavorableText"};

  // Takes a card in `data`, or an open audit in `unauditedData`. With neither the popup closes.
  void SetData(AuditBonusType bonusType, const Ref<BonusCardData>& data,
               const Ref<UnauditedData>& unauditedData, const Decimal& canValue, Confirmed confirmAction,
               Action closeAction);

 protected:
  void OnCreate() override;

 private:
  enum class Phase { Preview, Editing, Spending, Over };

  void Begin(AuditBonusType bonusType);
  void ShowAuditBonusType();
  void Enter(Phase phase);
  CardFace& Face() const { return cardData_ ? *BonusCard->Face : *RowCard->Face; }
  // Whether the amount would bring something: on a card only when it finishes that, on an open audit always.
  bool HasCompletion() const { return cardData_ ? amount_.Finishes() : amount_.AddValue() > 0; }
  void ShowCompletion();
  Task<> FirstPreview();

  void Slide(QPointF inWindow);
  void SetChangeAddValue();
  void ShowAmount();
  Task<> ShowCompletionAtRest();

  Task<> ClickConfirmBtn();
  Task<Ref<BonusCardData>> Redeem();
  void TellOfCard(const RedeemOutcome& outcome);
  Task<> EndCard(RedeemOutcome outcome, BonusCardData reply);
  Task<> EndRow(RedeemOutcome outcome);

  std::optional<BonusCardData> cardData_;
  std::optional<UnauditedData> unauditedData_;
  Decimal canValue_;
  RedeemAmount amount_;
  Confirmed confirmAction_;
  Phase phase_ = Phase::Over;
  // The preview that is running, of the opening or of a changed amount.
  LatestCall previews_;

  Property<bool> isRow_{this, "isRow"};
  Property<bool> inCoins_{this, "inCoins"};
  Property<bool> isOver_{this, "isOver"};
  Property<bool> bursts_{this, "bursts"};
  Property<bool> showsCompletion_{this, "showsCompletion"};
  Property<bool> hasSlider_{this, "hasSlider"};
  Property<bool> slides_{this, "slides"};
  Property<double> way_{this, "way"};
  Property<double> sliderInset_{this, "AddSlider", "inset"};
};
