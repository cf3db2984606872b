#pragma once

// WithdrawAccountForm shows the account that the money goes to, in the fields that the server defines for the
// channel. An account on file is locked until the player asks to change it, and the change counts once the
// server has bound it. A first account is bound by the first order, or by itself while the player may not
// withdraw yet or has nothing to withdraw.

#include "engine/LatestCall.h"
#include "kit/forms/TypedValues.h"
#include "ui/lists/UnitGroup.h"
#include "wallet/withdraw/WithdrawChannel.h"

class WithdrawAccountForm : public UIComponent {
 public:
  Part<ButtonItem> EditBtn{this, "EditBtn"};
  Part<ButtonItem> BindBtn{this, "BindBtn"};
  Part<ButtonItem> CancelEditBtn{this, "CancelEditBtn"};

  // Raised when a value changes, and when editing begins or ends.
  Event<> Changed;

  void SetData(const WithdrawChannel& channel, WithdrawFieldsData fields, std::vector<BankListData> banks);
  void Clear() { SetData({}, {}, {}); }
  void SetOrderable(bool isOrderable) { isOrderable_.Set(isOrderable); }

  bool IsEditing() const { return isEditing_.Get(); }
  bool IsAccountComplete() const;
  bool LacksNetwork() const;
  // The values by the keys of their fields. Absent while a required field is invalid, which then shows its
  // tip.
  std::optional<AccountParameters> GetAllDepositInput();
  // The code of the chosen network. Empty while none is chosen, and for a channel without networks.
  QString ChannelTypeCode() const;
  // Stores the chosen network, so that the next order to the same account begins with it.
  void RememberNetwork() const;

  // Asks the server to bind the account as it was edited. The form stays open unless the server accepts it.
  Task<> Bind();

 protected:
  void OnCreate() override;

 private:
  QString AccountOnFile() const;
  void KeepTyped();
  // Makes the fields anew, with the values on file and what the player had entered beside them.
  void MakeWithdrawalInputUnit();
  // Whether the field keeps its value on file. Such a value isn't checked here: it may be masked, or older
  // than the field's rule.
  bool IsLeftAsOnFile(const DepositInputUnit& unit) const { return !isEditing_.Get() && unit.IsAsOnFile(); }
  TransferFieldData NetworkField() const;
  // What RememberNetwork stores. Empty when the stored network stays as it is.
  QString NetworkToRemember() const;
  // The account as it stands in the form, without the network.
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
  // withdrawalInputUnits_ and channelProtocolUnit_ point into units_.
  std::vector<DepositInputUnit*> withdrawalInputUnits_;
  DepositInputUnit* channelProtocolUnit_ = nullptr;
  TypedValues typed_;
  LatestCall binds_;
};
