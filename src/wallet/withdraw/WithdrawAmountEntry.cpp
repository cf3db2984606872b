/*
 * Keeps the text in the field, the marked quick amount and submitAmount_ in step. SetAmount writes
 * the text and then calls TakeAmount, which stores the amount, marks the matching quick amount and
 * raises Changed. While the player types, TakeAmount is called alone, so that the text isn't
 * rewritten under his hands. ShowRules has to come before either of them when the rules change,
 * because it makes the quick amounts anew, unmarked.
 */
#include "wallet/withdraw/WithdrawAmountEntry.h"

#include "data/LobbyGameListData.h"
#include "ui/text/Money.h"
#include "ui/text/PatternExtensions.h"
#include "wallet/payment/BonusTexts.h"

REGISTER_COMPONENT(AmountOptionUnit);
REGISTER_COMPONENT(WithdrawAmountEntry);

void AmountOptionUnit::SetData(const Decimal& quickAmount, Action clickAction) {
  QuickAmount = quickAmount;
  Object()->setObjectName("Quick " + quickAmount.Trimmed().ToString());
  AmountText->SetText(Money::Text(quickAmount));
  OnTap(MainBtn, std::move(clickAction));
}

void AmountOptionUnit::ShowBonus(const Decimal& bonusAmount) {
  BubbleBounsText.Set(BonusTag(bonusAmount));
}

void WithdrawAmountEntry::OnCreate() {
  const auto read = [](const QString& text) {
    return LobbyGameListData::Instance().MoneyPattern().Parse(text);
  };
  Listen(MoneyInputField->BeginEdit, [this] { SetAmount(0); });
  Listen(MoneyInputField->ValueChanged, [this, read](const QString& text) {
    const std::optional<Decimal> typed = read(text);
    // An amount counts while typing only if Settle would leave it as it is. If Settle turns 5 into
    // 10, typing 5 gives 0 for now, and leaving the field gives 10. Unreadable text gives 0, too.
    TakeAmount(typed == rules_.Settle(typed) ? *typed : Decimal());
  });
  Listen(MoneyInputField->EndEdit,
         [this, read](const QString& text) { SetAmount(rules_.Settle(read(text))); });
  OnTap(CleanInputBtn, [this] {
    Clear();
    MoneyInputField->Activate();
  });
}

void WithdrawAmountEntry::SetData(const WithdrawRules& rules) {
  MoneyInputField->Deactivate();
  ShowRules(rules);
  SetAmount(rules.StartingAmount());
}

void WithdrawAmountEntry::Renew(const WithdrawRules& rules) {
  ShowRules(rules);
  // The text stays untouched here, also when it is half typed and the amount is 0. TakeAmount is
  // still needed, to mark the new quick amount units.
  submitAmount_.IsZero() || rules.Limits.IsMoneyAlive(submitAmount_) ? TakeAmount(submitAmount_) : Clear();
}

void WithdrawAmountEntry::ShowRules(const WithdrawRules& rules) {
  rules_ = rules;
  UnitText->SetText(Money::Sign());
  MoneyInputField->SetDecimalSeparator(QChar(LobbyGameListData::Instance().MoneyPattern().DecimalSeparator));
  MoneyInputField->SetReadOnly(!rules.WithdrawData.IsManualInput);
  MoneyInputField->SetPlaceholder(rules.Limits.Text({}));
  AmountOptionUnits.Clear();
  for (const Decimal& amount : rules.QuickAmounts())
    AmountOptionUnits.Add().SetData(amount, [this, amount] { SetAmount(amount); });
}

void WithdrawAmountEntry::ShowBonuses(const std::vector<QuickAmountBonusData>& bonuses) {
  for (const auto& unit : AmountOptionUnits) {
    const auto bonus = std::ranges::find(bonuses, unit->QuickAmount, &QuickAmountBonusData::Amount);
    unit->ShowBonus(bonus == bonuses.end() ? Decimal() : bonus->ShownBonus());
  }
}

void WithdrawAmountEntry::SetAmount(const Decimal& amount) {
  // Set without notice, as the handler of ValueChanged would otherwise take the amount a second
  // time. Zero empties the field.
  MoneyInputField->SetTextWithoutNotify(amount.IsZero() ? QString()
                                                        : PatternExtensions::ToCustomString(amount, true));
  TakeAmount(amount);
}

void WithdrawAmountEntry::TakeAmount(const Decimal& amount) {
  submitAmount_ = amount;
  for (const auto& unit : AmountOptionUnits) unit->IsSelected.Set(unit->QuickAmount == amount);
  Changed.Raise();
}
