#include "kit/forms/DepositInputUnit.h"

#include "data/LobbyGameListData.h"
#include "shell/list_select/ListSelectRequest.h"
#include "shell/popups/DialogManager.h"
#include "ui/inputs/CallingCode.h"

REGISTER_COMPONENT(DepositInputUnit);

namespace {

// "Please enter …", but never twice.
QString GetTips(const QString& tips) {
  if (tips.isEmpty() || tips.contains(TextOf("WithdrawTypeInput", {{"Type", ""}}).trimmed())) return tips;
  return TextOf("WithdrawTypeInput", {{"Type", tips}});
}

// A field's name inside a sentence: "account holder", but "SwiftPay ID".
QString InSentence(const QString& name) {
  const bool isPlain = std::ranges::none_of(name.mid(1), [](QChar letter) { return letter.isUpper(); });
  return isPlain ? name.toLower() : name;
}

QString PictureOf(const BankListData& bank) {
  return bank.IconImagePath.isEmpty() ? bank.FullImagePath : bank.IconImagePath;
}

}  // namespace

void DepositInputUnit::OnCreate() {
  corrections_ = CallingCode::KeepOutOf(*Input->InputField);
  OnTap(DropDownBtn, &DepositInputUnit::OpenList);
  Listen(Input->InputField->ValueChanged, [this](const QString&) {
    ShowTip(false);
    TellChange();
  });
  Input->EndInputAction = [this] {
    ShowTip(!CheckInputRule());
    TellChange();
  };
}

void DepositInputUnit::SetData(const TransferFieldData& data, std::vector<BankListData> bankDatas,
                               Action checkShowBtnAction, bool isCanUpdate) {
  checkShowBtnAction_ = {};
  fieldData_ = data;
  bankDatas_ = std::move(bankDatas);
  selectBank_.reset();
  TitleText->SetText(data.FieldName);
  Required.Set(data.IsRequire);
  isChoice_.Set(IsBankPicker());
  hasChosen_.Set(false);
  const bool isPhone = data.FieldKey == u"phone";
  areaCode_.Set(isPhone ? '+' + LobbyGameListData::Instance().AreaCode() : QString());
  Input->InputField->SetContentType(isPhone ? TextFieldItem::ContentType::PhoneNumber
                                            : TextFieldItem::ContentType::Standard);
  DropDownBtn->SetCaption(TextOf("BankName"));
  IconImage->Clear();
  Input->InputField->SetPlaceholder(GetTips(InSentence(data.FieldName)));
  SetValue(data.CurrentValue);
  SetReadOnly(!isCanUpdate && !Value().isEmpty());
  ShowTip(false);
  checkShowBtnAction_ = std::move(checkShowBtnAction);
}

void DepositInputUnit::SetData(std::vector<PayTypeListData> protocols, Action checkShowBtnAction,
                               const QString& currentCode, bool isCanUpdate) {
  if (protocols.empty()) return;
  const bool isOnlyOne = protocols.size() == 1;
  const auto isCurrent = [&](const PayTypeListData& protocol) {
    return !currentCode.isEmpty() && protocol.Code == currentCode;
  };
  std::erase_if(protocols, [&](const auto& protocol) { return !protocol.Status && !isCurrent(protocol); });
  protocols_ = std::move(protocols);
  checkShowBtnAction_ = {};
  selectProtocol_.reset();
  isChoice_.Set(true);
  hasChosen_.Set(false);
  TitleText->SetText(TextOf("DepositProtocol"));
  DropDownBtn->SetCaption(TextOf("MultipleWithdrawalSelectProtocol"));
  const auto current = isOnlyOne ? protocols_.begin() : std::ranges::find_if(protocols_, isCurrent);
  SetReadOnly(!isCanUpdate && current != protocols_.end());
  if (current != protocols_.end()) ChooseProtocol(*current);
  checkShowBtnAction_ = std::move(checkShowBtnAction);
}

void DepositInputUnit::SetReadOnly(bool isReadOnly) {
  Input->InputField->SetReadOnly(isReadOnly);
  DropDownBtn->SetInteractable(!isReadOnly);
}

DepositInputUnit::Content DepositInputUnit::GetInputContent() {
  if (!fieldData_.IsRequire) return {true, Value()};
  const bool isValid = CheckInputRule();
  ShowTip(!isValid);
  return {isValid, isValid ? Value() : Tip()};
}

QString DepositInputUnit::Value() const {
  if (IsBankPicker()) return selectBank_ ? selectBank_->Id : QStringLiteral("");
  return Input->InputField->Text().trimmed();
}

void DepositInputUnit::SetValue(const QString& value) {
  if (!IsBankPicker()) return Input->InputField->SetText(value);
  const auto bank = std::ranges::find(bankDatas_, value, &BankListData::Id);
  if (bank != bankDatas_.end()) ChooseBank(*bank);
}

void DepositInputUnit::PutBack(const QString& value) {
  if (value == Value()) return;
  IsBankPicker() ? SetValue(value) : Input->InputField->SetTypedText(value);
}

QString DepositInputUnit::Tip() const {
  if (!fieldData_.FieldTips.isEmpty() && fieldData_.FieldKey != u"name") return GetTips(fieldData_.FieldTips);
  return GetTips(TextOf("WithdrawalInputUnitPlaceholder", {{"InputName", InSentence(fieldData_.FieldName)}}));
}

void DepositInputUnit::ShowTip(bool isWrong) {
  TipsText->SetText(isWrong ? Tip() : QString());
  if (isWrong || !Input->InputField->IsEditing()) Input->SetFirstFrameImageColor(isWrong ? "danger" : "line");
}

// Rows are told apart by their places, since banks may share a name or a picture.
void DepositInputUnit::OpenList() {
  ListSelectRequest request{.Title = TextOf("Filter"), .ImmConfirm = true};
  const auto add = [&request](const QString& name, const QString& picture, bool isChosen) {
    if (isChosen) request.StartIndex = static_cast<int>(request.Items.size());
    request.Items.push_back({.IconUrl = picture, .ContentText = name});
  };
  if (IsBankPicker()) {
    for (const BankListData& bank : bankDatas_)
      add(bank.Name, PictureOf(bank), selectBank_ && selectBank_->Id == bank.Id);
  } else {
    for (const PayTypeListData& protocol : protocols_)
      add(protocol.Name, {}, selectProtocol_ && selectProtocol_->Code == protocol.Code);
  }
  if (request.Items.empty()) return;
  UIGlobal::DialogManager().ShowListSelectPopPrompt(
      request, [this, self = shared_from_this()](const QString&, int index) {
        IsBankPicker() ? ChooseBank(bankDatas_.at(index)) : ChooseProtocol(protocols_.at(index));
      });
}

void DepositInputUnit::ChooseBank(const BankListData& bank) {
  selectBank_ = bank;
  hasChosen_.Set(true);
  DropDownBtn->SetCaption(bank.Name);
  IconImage->Load(PictureOf(bank));
  ShowTip(false);
  TellChange();
}

void DepositInputUnit::ChooseProtocol(const PayTypeListData& protocol) {
  selectProtocol_ = protocol;
  hasChosen_.Set(true);
  DropDownBtn->SetCaption(protocol.Name);
  TellChange();
}

void DepositInputUnit::TellChange() const {
  if (const Action action = checkShowBtnAction_) action();
}
