#pragma once

// One row of an account form whose fields the server defines (AccountField in QML): a text, a phone number, a
// choice of banks, or a choice of protocols.

#include "services/wallet/PayFormModels.h"
#include "ui/UIComponent.h"
#include "ui/inputs/InputFieldButton.h"
#include "ui/lists/UnitGroup.h"
#include "ui/pictures/PictureSlot.h"

class DepositInputUnit : public UIComponent {
 public:
  struct Content {
    bool IsValid = false;
    QString Text;  // the value, or the tip that says what is wrong with it
  };

  Part<TextItem> TitleText{this, "FieldName"};
  Part<TextItem> TipsText{this, "TipsText"};
  Part<InputFieldButton> Input{this, "Input"};
  Part<ButtonItem> DropDownBtn{this, "DropDownBtn"};
  Part<PictureSlot> IconImage{this, "IconImage"};
  Property<bool> Required{this, "isRequired"};

  // The action runs after every change. Without isCanUpdate a value that is on file is locked.
  void SetData(const TransferFieldData& data, std::vector<BankListData> bankDatas, Action checkShowBtnAction,
               bool isCanUpdate);
  // Of several, none is chosen but the one on file: over a wrong network money is lost. A closed one is
  // offered only while it is that.
  void SetData(std::vector<PayTypeListData> protocols, Action checkShowBtnAction,
               const TransferFieldData& data, bool isCanUpdate);
  void SetReadOnly(bool isReadOnly);

  // A network belongs to the account beside which it was chosen: takes it away when another account stands in
  // the form. So it does with what an optional field has on file, such as a memo, which comes back with its
  // account. For each change, and for the form when it has been filled.
  static void KeepToAccount(const UnitGroup<DepositInputUnit>& form);

  // What was typed, the id of the chosen bank, or the code of the chosen protocol.
  QString Value() const;
  // What the player gave it before. A text counts as typed again, unless it is on file.
  void PutBack(const QString& value);
  // Shows the tip of a required field that fails. An optional one gives its value whatever it is.
  Content GetInputContent();
  // Changes nothing on the screen.
  bool CheckInputRule() const { return fieldData_.Accepts(Value()); }

  // Whether the value on file stands there untouched.
  bool IsAsOnFile() const {
    return !fieldData_.CurrentValue.isEmpty() && Value() == fieldData_.CurrentValue.trimmed();
  }

  const TransferFieldData& FieldData() const { return fieldData_; }
  const std::optional<BankListData>& SelectBank() const { return selectBank_; }
  const std::optional<PayTypeListData>& SelectProtocol() const { return selectProtocol_; }

 protected:
  void OnCreate() override;

 private:
  bool IsBankPicker() const { return fieldData_.IsBankChoice(); }
  bool IsProtocolPicker() const { return fieldData_.IsNetworkChoice(); }
  bool IsHolder() const { return fieldData_.FieldKey == u"name"; }
  bool IsPartOfAccount() const { return !IsProtocolPicker() && !IsHolder(); }
  bool IsAnotherAccount() const;
  bool IsChosen(const PayTypeListData& protocol) const {
    return selectProtocol_ && selectProtocol_->Code == protocol.Code;
  }
  void SetValue(const QString& value);
  QString Tip() const;
  void ShowTip(bool isWrong);
  void OpenList();
  void ChooseNone();
  void ChooseBank(const BankListData& bank);
  void ChooseProtocol(const PayTypeListData& protocol);
  void TellChange() const;

  TransferFieldData fieldData_;
  std::vector<BankListData> bankDatas_;
  std::vector<PayTypeListData> protocols_;
  std::optional<BankListData> selectBank_;
  std::optional<PayTypeListData> selectProtocol_;
  // Part of the account that the form's network was chosen for.
  QString account_;
  Action checkShowBtnAction_;
  std::vector<Subscription> corrections_;
  Property<bool> isChoice_{this, "isChoice"};
  Property<bool> hasChosen_{this, "hasChosen"};
  Property<QString> areaCode_{this, "areaCode"};
};
