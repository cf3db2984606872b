/*
 * Builds the inputs for one pay account at a time and reads the answers back from them. SetData
 * first stores what was typed for the previous account, then rebuilds both groups of units and
 * puts back what was stored for the new one. The reading methods keep no results of their own but
 * ask the units at each call.
 */
#include "wallet/payment/PayAccountForm.h"

REGISTER_COMPONENT(PayAccountForm);

// Goes through SetData, so the typed values are kept for the old account before its units go. With
// nothing to ask, the form is hidden.
void PayAccountForm::Clear() {
  SetData({}, {}, {}, {});
}

void PayAccountForm::SetData(const QString& accountId, const std::vector<PayTypeListData>& protocols,
                             const std::vector<TransferFieldData>& fields,
                             const std::vector<BankListData>& banks) {
  // This must come before accountId_ changes and the units are cleared. Later the values would be
  // lost, or be kept under the wrong account.
  for (const auto* units : {&ChannelProtocolUnit, &DepositInputUnits}) {
    for (const auto& unit : *units) typed_.Keep(accountId_, *unit);
  }
  accountId_ = accountId;
  ChannelProtocolUnit.Clear();
  DepositInputUnits.Clear();
  if (!protocols.empty()) {
    DepositInputUnit& unit = ChannelProtocolUnit.Add();
    // The first protocol may be chosen beforehand, because the order's page names the network on which it
    // wants the money.
    unit.SetData(protocols, {},
                 {.FieldName = TextOf("DepositProtocol"), .CurrentValue = protocols.front().Code}, true);
    typed_.PutBack(accountId, unit);
    // The protocol that the player chose earlier may have closed since.
    if (!unit.SelectProtocol()) unit.PutBack(protocols.front().Code);
  }
  for (const TransferFieldData& field : fields) {
    DepositInputUnit& unit = DepositInputUnits.Add();
    unit.SetData(field, banks, [this] { Changed.Raise(); }, true);
    typed_.PutBack(accountId_, unit);
  }
  Object()->SetActive(!protocols.empty() || !fields.empty());
}

// True for a form without fields, since all_of holds for an empty range. The choice of protocol
// isn't tested here.
bool PayAccountForm::PassesRules() const {
  return std::ranges::all_of(DepositInputUnits, [](const auto& unit) { return unit->CheckInputRule(); });
}

bool PayAccountForm::HasRequiredField() const {
  return std::ranges::any_of(DepositInputUnits, [](const auto& unit) { return unit->FieldData().IsRequire; });
}

QString PayAccountForm::ProtocolCode() const {
  if (ChannelProtocolUnit.empty()) return "";
  const auto& protocol = (*ChannelProtocolUnit.begin())->SelectProtocol();
  return protocol ? protocol->Code : "";
}

AccountParameters PayAccountForm::GetAllDepositInput() const {
  AccountParameters values;
  for (const auto& unit : DepositInputUnits) {
    // A field whose content isn't valid is left out of the result, so a caller can't tell it from
    // a field that doesn't exist.
    if (const auto content = unit->GetInputContent(); content.IsValid)
      values[unit->FieldData().FieldKey] = content.Text;
  }
  return values;
}
