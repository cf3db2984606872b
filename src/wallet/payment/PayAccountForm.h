#pragma once

// PayAccountForm asks the player for what a pay account needs: a choice of protocol, and the fields that the
// server defines.

#include "kit/forms/TypedValues.h"
#include "ui/lists/UnitGroup.h"

class PayAccountForm : public UIComponent {
 public:
  Event<> Changed;

  void Clear();
  void SetData(const QString& accountId, const std::vector<PayTypeListData>& protocols,
               const std::vector<TransferFieldData>& fields, const std::vector<BankListData>& banks);

  bool PassesRules() const;
  bool HasRequiredField() const;
  // The code of the chosen protocol. Empty for an account without protocols.
  QString ProtocolCode() const;
  // The valid values by the keys of their fields. Of two fields with the same key, the later one counts.
  AccountParameters GetAllDepositInput() const;

 private:
  UnitGroup<DepositInputUnit> ChannelProtocolUnit{this, "DepositInputUnitTemplate"};
  UnitGroup<DepositInputUnit> DepositInputUnits{this, "DepositInputUnitTemplate"};
  QString accountId_;
  TypedValues typed_;
};
