/*
 * Runs one field of an account form, as a text input or as a picker of banks or protocols, and
 * judges its value. One of the two SetData overloads sets it up; from then on typing or a choice
 * updates the field and runs the form's action through TellChange. Value reads whichever kind of
 * input is in use, and the validation and the comparisons build on it. KeepToAccount works on the
 * whole form: by the account_ that each field remembers it notices another account and drops the
 * protocol chosen for the former one.
 */
#include "kit/forms/DepositInputUnit.h"

#include "data/LobbyGameListData.h"
#include "shell/list_select/ListSelectRequest.h"
#include "shell/popups/DialogManager.h"
#include "ui/inputs/CallingCode.h"

REGISTER_COMPONENT(DepositInputUnit);

namespace {

// Puts "Please enter" before the tip, unless it says so already.
QString GetTips(const QString& tips) {
  // With an empty Type the sentence shrinks to its fixed words, and these are looked for in the
  // tip.
  if (tips.isEmpty() || tips.contains(TextOf("WithdrawTypeInput", {{"Type", ""}}).trimmed())) return tips;
  return TextOf("WithdrawTypeInput", {{"Type", tips}});
}

// A field's name inside a sentence: "account holder", but "SwiftPay ID".
QString InSentence(const QString& name) {
  // The first letter is passed over, since a plain name may begin with a capital too: "Account
  // holder" has no other and is lowered, while the P in "SwiftPay ID" keeps that name as it is.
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
    // Typing just takes the tip away. The verdict waits for the end of the input, so that a
    // half-typed value isn't called wrong.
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
  // The action is off while the field is being filled, because choosing a bank below would already
  // report a change to the form. It is set again as the last step.
  checkShowBtnAction_ = {};
  fieldData_ = data;
  bankDatas_ = std::move(bankDatas);
  TitleText->SetText(data.FieldName);
  Required.Set(data.IsRequire);
  // Needs fieldData_ in place, from which IsBankPicker answers. SetValue below in turn goes by
  // isChoice_.
  isChoice_.Set(IsBankPicker());
  const bool isPhone = data.FieldKey == u"phone";
  areaCode_.Set(isPhone ? '+' + LobbyGameListData::Instance().AreaCode() : QString());
  Input->InputField->SetContentType(isPhone ? TextFieldItem::ContentType::PhoneNumber
                                            : TextFieldItem::ContentType::Standard);
  Input->InputField->SetPlaceholder(GetTips(InSentence(data.FieldName)));
  SetValue(data.CurrentValue);
  // An empty value stays open, or the field could not be filled at all. That includes a bank on
  // file that bankDatas_ doesn't hold, since then none is chosen.
  SetReadOnly(!isCanUpdate && !Value().isEmpty());
  ShowTip(false);
  checkShowBtnAction_ = std::move(checkShowBtnAction);
}

void DepositInputUnit::SetData(std::vector<PayTypeListData> protocols, Action checkShowBtnAction,
                               const TransferFieldData& data, bool isCanUpdate) {
  checkShowBtnAction_ = {};
  fieldData_ = data;
  fieldData_.FieldKey = "accountType";  // a deposit's form names none
  protocols_ = std::move(protocols);
  TitleText->SetText(data.FieldName);
  Required.Set(data.IsRequire);
  isChoice_.Set(true);
  SetValue(data.CurrentValue);
  SetReadOnly(!isCanUpdate && selectProtocol_);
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

void DepositInputUnit::KeepToAccount(const UnitGroup<DepositInputUnit>& form) {
  const auto isRequired = [](const auto& unit) {
    return unit->IsPartOfAccount() && unit->fieldData_.IsRequire;
  };
  const bool isAnyRequired = std::ranges::any_of(form, isRequired);
  // The required fields name the account, and the optional ones do so just where none is required.
  // A change of an optional memo beside a required number is thus no change of account.
  const auto namesAccount = [&](const auto& unit) {
    return isAnyRequired ? isRequired(unit) : unit->IsPartOfAccount();
  };
  bool isAnother = false, isOnFile = true, isNewlyChosen = false;
  for (const auto& unit : form) {
    // A protocol other than the remembered one has just been picked, and so was meant for the
    // account that now stands in the form.
    if (unit->IsProtocolPicker()) isNewlyChosen = unit->Value() != unit->account_;
    if (!namesAccount(unit)) continue;
    isAnother |= unit->IsAnotherAccount();
    isOnFile &= unit->Value() == unit->fieldData_.CurrentValue.trimmed();
  }
  // Runs after the comparisons, which need the old account_, and before the values change below,
  // as such a change can run the form's action. A text shortened at its end doesn't replace the
  // remembered one: after "12345", "1234" leaves it, so that "12346" is then seen as another
  // account.
  for (const auto& unit : form) {
    if (isAnother || isNewlyChosen || !unit->account_.startsWith(unit->Value()))
      unit->account_ = unit->Value();
  }
  if (!isAnother || isNewlyChosen) return;
  for (const auto& unit : form) {
    if (unit->IsProtocolPicker()) {
      unit->SetValue({});
      // Reads the value back, because SetValue chooses a single protocol by itself. An empty
      // account_ would make that look like the player's new choice on the next call.
      unit->account_ = unit->Value();
    } else if (!namesAccount(unit) && !unit->IsHolder()) {
      const QString onFile = unit->fieldData_.CurrentValue;
      // With the account on file, its optional values come back. With another one, a value that is
      // still the one on file is cleared, while one that the player entered himself stays.
      if (isOnFile || unit->Value() == onFile.trimmed()) unit->SetValue(isOnFile ? onFile : QString());
    }
  }
}

// Whether the field names another account than before. A text that loses letters at its end, or gains one, is
// still being typed, while a pasted account may begin like the one before.
bool DepositInputUnit::IsAnotherAccount() const {
  const QString account = Value();
  if (account_.isEmpty() || account == account_) return false;
  // After "12345", both "123" and "123456" count as typing, but "1234567" is another account.
  const bool isTyped = account_.startsWith(account) || account_ == account.chopped(1);
  // A bank's id is picked whole, so a different one counts even if it begins like the former.
  return IsBankPicker() || !isTyped;
}

QString DepositInputUnit::Value() const {
  if (IsBankPicker()) return selectBank_ ? selectBank_->Id : QStringLiteral("");
  if (IsProtocolPicker()) return selectProtocol_ ? selectProtocol_->Code : QStringLiteral("");
  return Input->InputField->Text().trimmed();
}

void DepositInputUnit::SetValue(const QString& value) {
  if (!isChoice_.Get()) return Input->InputField->SetText(value);
  // Emptied first, so that a value found in no list leaves nothing chosen instead of the former
  // choice.
  ChooseNone();
  if (IsBankPicker()) {
    const auto bank = std::ranges::find(bankDatas_, value, &BankListData::Id);
    if (bank != bankDatas_.end()) ChooseBank(*bank);
    return;
  }
  // A single protocol is chosen by itself, unless the account on file uses one that the site doesn't offer.
  const auto protocol = std::ranges::find_if(protocols_, [&](const PayTypeListData& each) {
    if (value.isEmpty()) return each.Status && protocols_.size() == 1;
    return each.Code == value && (each.Status || value == fieldData_.CurrentValue);
  });
  if (protocol != protocols_.end()) ChooseProtocol(*protocol);
}

void DepositInputUnit::PutBack(const QString& value) {
  // An empty value isn't put back, so it can't wipe out what the field was filled with.
  if (value.isEmpty() || value == Value()) return;
  isChoice_.Get() ? SetValue(value) : Input->InputField->SetTypedText(value);
}

QString DepositInputUnit::Tip() const {
  // A holder's name passes over the server's tip and gets the general one, made from the field's
  // title.
  if (!fieldData_.FieldTips.isEmpty() && fieldData_.FieldKey != u"name") return GetTips(fieldData_.FieldTips);
  return GetTips(TextOf("WithdrawalInputUnitPlaceholder", {{"InputName", InSentence(fieldData_.FieldName)}}));
}

void DepositInputUnit::ShowTip(bool isWrong) {
  TipsText->SetText(isWrong ? Tip() : QString());
  // While the player is editing, clearing the tip leaves the frame's colour alone; a wrong value
  // colours it at once.
  if (isWrong || !Input->InputField->IsEditing()) Input->SetFirstFrameImageColor(isWrong ? "danger" : "line");
}

// Rows are told apart by their places, since banks may share a name or a picture.
void DepositInputUnit::OpenList() {
  ListSelectRequest request{.Title = TextOf("Filter"), .StartIndex = -1, .ImmConfirm = true};
  std::vector<PayTypeListData> protocols;
  const auto add = [&request](const QString& name, const QString& picture, bool isChosen) {
    if (isChosen) request.StartIndex = static_cast<int>(request.Items.size());
    request.Items.push_back({.IconUrl = picture, .ContentText = name});
  };
  if (IsBankPicker()) {
    for (const BankListData& bank : bankDatas_)
      add(bank.Name, PictureOf(bank), selectBank_ && selectBank_->Id == bank.Id);
  } else {
    // The callback keeps this filtered copy, because the index it gets counts the offered rows:
    // with the first of three protocols closed and not chosen, row 0 is protocols_[1].
    std::ranges::copy_if(protocols_, std::back_inserter(protocols),
                         [&](const auto& protocol) { return protocol.Status || IsChosen(protocol); });
    for (const PayTypeListData& protocol : protocols) add(protocol.Name, {}, IsChosen(protocol));
  }
  if (request.Items.empty()) return;
  const auto choose = WhileHere([this, protocols](const QString&, int index) {
    IsBankPicker() ? ChooseBank(bankDatas_.at(index)) : ChooseProtocol(protocols.at(index));
  });
  UIGlobal::DialogManager().ShowListSelectPopPrompt(request, choose);
}

void DepositInputUnit::ChooseNone() {
  selectBank_.reset();
  selectProtocol_.reset();
  hasChosen_.Set(false);
  DropDownBtn->SetCaption(TextOf(IsBankPicker() ? "BankName" : "MultipleWithdrawalSelectProtocol"));
  IconImage->Clear();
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
  // Runs a copy, since the action may lead to SetData, which replaces the member meanwhile. During
  // the set-up the action is empty and nothing is told.
  if (const Action action = checkShowBtnAction_) action();
}
