#pragma once

// The account that the money goes to, in the fields that the server defines for the channel. What is on file
// is locked until the player asks to change it, and counts as changed once the server has bound it. A first
// account is bound by the first order; until one can be placed, it can be bound by itself.

#include "engine/LatestCall.h"
#include "kit/forms/TypedValues.h"
#include "ui/lists/UnitGroup.h"
#include "wallet/withdraw/WithdrawChannel.h"

class WithdrawAccountForm : public UIComponent {
 public:
  Part<ButtonItem> EditBtn{this, "EditBtn"};
  Part<ButtonItem> BindBtn{this, "BindBtn"};
  Part<ButtonItem> CancelEditBtn{this, "CancelEditBtn"};

  // Of a value, or of whether the account is being edited.
  Event<> Changed;

  void SetData(const WithdrawChannel& channel, WithdrawFieldsData fields, std::vector<BankListData> banks);
  void Clear() { SetData({}, {}, {}); }
  void SetOrderable(bool isOrderable) { isOrderable_.Set(isOrderable); }

  bool IsEditing() const { return isEditing_.Get(); }
  bool IsComplete() const;
  // Absent while a required field fails, which then shows its tip.
  std::optional<AccountParameters> GetAllDepositInput();
  // Empty for a channel without sub-types.
  QString ChannelTypeCode() const;
  // The next order to this account begins with the network that was chosen for it.
  void RememberNetwork() const;

  // Sends what was edited. The form stays open unless the server takes it.
  Task<> Bind();

 protected:
  void OnCreate() override;

 private:
  QString AccountOnFile() const;
  void KeepTyped();
  // With what is on file, and what the player has given beside it before.
  void MakeWithdrawalInputUnit();
  // What is on file is the server's to judge: it may be masked, or older than the rule.
  bool IsLeftAsOnFile(const DepositInputUnit& unit) const { return !isEditing_.Get() && unit.IsAsOnFile(); }
  TransferFieldData NetworkField() const;
  // Empty when what is remembered stays.
  QString NetworkToRemember() const;
  // What stands in the form.
  AccountParameters Account() const;
  void SetEditing(bool isEditing);

  UnitGroup<DepositInputUnit> units_{this, "DepositInputUnitTemplate"};
  Property<bool> isEditing_{this, "editing"};
  Property<bool> canEdit_{this, "canEdit"};
  Property<bool> hasFields_{this, "hasFields"};
  Property<bool> isOnFile_{this, "onFile"};
  Property<bool> isOrderable_{this, "orderable"};

  WithdrawChannel channel_;
  WithdrawFieldsData fieldsData_;
  std::vector<BankListData> bankLists_;
  // Both point into units_.
  std::vector<DepositInputUnit*> withdrawalInputUnits_;
  DepositInputUnit* channelProtocolUnit_ = nullptr;
  TypedValues typed_;
  LatestCall binds_;
};
