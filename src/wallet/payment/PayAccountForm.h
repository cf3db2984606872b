#pragma once

// What a pay account asks of the player: a choice of protocol, and the fields that the server defines.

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
  // Empty without protocols.
  QString ProtocolCode() const;
  // Of two fields with one key, the later counts.
  AccountParameters GetAllDepositInput() const;

 private:
  UnitGroup<DepositInputUnit> ChannelProtocolUnit{this, "DepositInputUnitTemplate"};
  UnitGroup<DepositInputUnit> DepositInputUnits{this, "DepositInputUnitTemplate"};
  QString accountId_;
  TypedValues typed_;
};
