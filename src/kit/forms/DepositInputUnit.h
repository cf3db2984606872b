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
  // A choice of protocols. Of several, only the one on file is chosen beforehand, because over a wrong
  // network money is lost. A closed protocol is offered only while it is the one on file.
  void SetData(std::vector<PayTypeListData> protocols, Action checkShowBtnAction,
               const TransferFieldData& data, bool isCanUpdate);
  void SetReadOnly(bool isReadOnly);

  // Clears the chosen network when another account stands in the form than the one it was chosen for.
  // Optional values on file, such as a memo, go too, and come back with their account. Call it after each
  // change of a field, and once the form has been filled.
  static void KeepToAccount(const UnitGroup<DepositInputUnit>& form);

  // What was typed, the id of the chosen bank, or the code of the chosen protocol.
  QString Value() const;
  // Fills in what the player had entered before. A text counts as typed by him, unless it is the one on file.
  void PutBack(const QString& value);
  // The value, if it is valid. Otherwise a required field shows its tip; an optional one gives any value.
  Content GetInputContent();
  // Whether the value is valid. Changes nothing on the screen.
  bool CheckInputRule() const { return fieldData_.Accepts(Value()); }

  // Whether the field still holds the value on file.
  bool IsAsOnFile() const {
    return !fieldData_.CurrentValue.isEmpty() && Value() == fieldData_.CurrentValue.trimmed();
  }

  const TransferFieldData& FieldData() const { return fieldData_; }
  // Nothing in the client calls SelectBank.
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
  // This field's part of the account for which the form's network was chosen.
  QString account_;
  Action checkShowBtnAction_;
  std::vector<Subscription> corrections_;
  Property<bool> isChoice_{this, "isChoice"};
  Property<bool> hasChosen_{this, "hasChosen"};
  Property<QString> areaCode_{this, "areaCode"};
};
