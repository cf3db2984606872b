#pragma once

// WithdrawReminder tells why the player can't withdraw yet, and which limits hold for new players.

#include "ui/UIComponent.h"
#include "wallet/withdraw/WithdrawRules.h"

class WithdrawReminder : public UIComponent {
 public:
  // Each of these texts is hidden while it is empty.
  Part<TextItem> DescribeText{this, "DescribeText"};
  Part<TextItem> RemindText{this, "RemindText"};
  Part<TextItem> AuditRemindDescribeText{this, "AuditRemindDescribeText"};
  Part<TextItem> DepositText{this, "DepositText"};
  Part<TextItem> DiscountText{this, "DiscountText"};
  Part<TextItem> CodingBonusText{this, "CodingBonusText"};
  Part<ButtonItem> AuditRemindBtn{this, "AuditRemindBtn"};

  // The sum that the newcomers' activity wants deposited before a withdrawal, if the player takes part in it
  // and it asks for any. Throws when no answer comes.
  static Task<std::optional<Decimal>> GetNewbieLimit();
  void ShowAudit(const WithdrawRules& rules, const std::optional<Decimal>& newbieLimit);

 protected:
  void OnCreate() override;

 private:
  void ShowDepositLimit(const Decimal& deposit);
  void ShowTurnover(const ImmediateAuditData& audit);

  Property<bool> isUnderReview_{this, "underReview"};
};
