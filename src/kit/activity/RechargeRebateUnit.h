#pragma once

// RechargeRebateUnit shows one tier of the first deposit's cashback or of the daily loss compensation: the
// deposit, what it earns, and the button that deposits or claims.

#include "services/activity/offers/DepositBonuses.h"
#include "services/activity/offers/EffectiveRechargeBonusResult.h"
#include "ui/UIComponent.h"
#include "ui/lists/UnitGroup.h"

class RechargeRebateUnit : public UIComponent {
 public:
  enum class ApplyState { Deposit, Processing, Receive, Received };
  // Sends a claim. Taps are ignored until it has ended.
  using Claiming = std::function<Task<>()>;

  void SetData(const FirstRechargeCashbackConfigData& configData, Action openDeposit, Claiming receiveAction);
  void SetDailyLossBonusData(const EffectiveRechargeBonusResultUnit& resultData, Action openDeposit,
                             Claiming receiveAction);
  void ShowState(ApplyState state);
  void OpenDeposit() const { openDeposit_(); }
  // The deposit and what it earns. Both are needed where an offer's headline names the most that any tier
  // earns.
  QString DepositText() const {
    return DepositMoneyText->Text() + QStringLiteral(" · ") + BonusMoneyText->Text();
  }

  // The tier that the main button of an offer leads to: of those that wait for a deposit the recommended one,
  // else the first. None when none waits.
  static const RechargeRebateUnit* Suggested(const UnitGroup<RechargeRebateUnit>& tiers);

 protected:
  void OnCreate() override { OnTap(ConfirmBtn, &RechargeRebateUnit::ClickConfirmBtn); }

 private:
  Task<> ClickConfirmBtn();

  Part<TextItem> BonusText{this, "BonusText"};
  Part<TextItem> DepositMoneyText{this, "DepositMoneyText"};
  Part<TextItem> BonusMoneyText{this, "BonusMoneyText"};
  Part<TextItem> BonusRateTagText{this, "BonusRateTagText"};
  Part<ButtonItem> ConfirmBtn{this, "ConfirmBtn"};
  Property<bool> isHot_{this, "hot"};
  Property<QString> look_{this, "look"};

  ApplyState state_ = ApplyState::Deposit;
  Action openDeposit_;
  Claiming receiveAction_;
};
