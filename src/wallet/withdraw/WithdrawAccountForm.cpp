#include "wallet/withdraw/WithdrawAccountForm.h"

#include <QCryptographicHash>

#include "account/BoundAccount.h"
#include "account/ProfileChange.h"
#include "data/DataOrToast.h"
#include "data/PreferenceData.h"
#include "services/wallet/WithdrawService.h"

REGISTER_COMPONENT(WithdrawAccountForm);

namespace {

constexpr QLatin1String kNetworkField{"accountType"};

Task<Ref<WithdrawFieldsData>> GetAccountOnFile(const QString& channelCode) {
  const Unasked aside;
  return DataOrToast("the account on file", WithdrawService::GetWithdrawFieldsAsync(channelCode, ""));
}

bool Holds(const std::vector<TransferFieldData>& fields, const AccountParameters& values) {
  return std::ranges::all_of(values, [&](const auto& value) {
    const auto field = std::ranges::find(fields, value.first, &TransferFieldData::FieldKey);
    return field != fields.end() && field->CurrentValue == value.second;
  });
}

void TellNotBound(const Answer<bool>& answer) {
  if (!answer) return UserNotices::ToastNoAnswer(answer.WasNeverSent, TextOf("BindOutcomeUnknown"));
  if (!answer->IsSuccess()) UserNotices::ToastRefusal(answer->Message);
  UserNotices::Toast(TextOf("BindFailed"));
}

}  // namespace

void WithdrawAccountForm::OnCreate() {
  OnTap(EditBtn, [this] {
    // It was chosen for the account on file.
    typed_.ForgetNetwork(channel_.OrderCode());
    SetEditing(true);
  });
  OnTap(CancelEditBtn, &WithdrawAccountForm::ShowOnFile);
}

void WithdrawAccountForm::SetData(const WithdrawChannel& channel, WithdrawFieldsData fields,
                                  std::vector<BankListData> banks) {
  binds_.Drop();
  for (const DepositInputUnit* unit : withdrawalInputUnits_) typed_.Keep(channel_.OrderCode(), *unit);
  channel_ = channel;
  fieldsData_ = std::move(fields);
  PutInNewAccount(channel_.MonetaryInfo.ChannelId, fieldsData_.TypeList);
  bankLists_ = std::move(banks);
  MakeWithdrawalInputUnit();
}

void WithdrawAccountForm::MakeWithdrawalInputUnit() {
  withdrawalInputUnits_.clear();
  channelProtocolUnit_ = nullptr;
  units_.Clear();
  const auto changed = [this] { Changed.Raise(); };
  for (const TransferFieldData& field : fieldsData_.TypeList) {
    DepositInputUnit& unit = units_.Add();
    unit.Object()->setObjectName("Field " + field.FieldKey);
    if (field.FieldKey == kNetworkField) {
      channelProtocolUnit_ = &unit;
    } else {
      unit.SetData(field, bankLists_, changed, true);
      if (field.CurrentValue.isEmpty()) typed_.PutBack(channel_.OrderCode(), unit);
      withdrawalInputUnits_.push_back(&unit);
    }
  }
  ShowNetwork();
  hasFields_.Set(!units_.empty());
  SetEditing(false);
}

void WithdrawAccountForm::ShowNetwork() {
  if (!channelProtocolUnit_) return;
  const auto& field = *std::ranges::find(fieldsData_.TypeList, kNetworkField, &TransferFieldData::FieldKey);
  QString network = typed_.NetworkOf(channel_.OrderCode());
  if (network.isEmpty()) network = field.CurrentValue;
  if (network.isEmpty()) network = PreferenceData::OwnText(NetworkKey());
  const auto changed = [this] {
    typed_.KeepNetwork(channel_.OrderCode(), *channelProtocolUnit_);
    Changed.Raise();
  };
  channelProtocolUnit_->SetData(channel_.MonetaryInfo.TypeList, changed, network, true);
  channelProtocolUnit_->TitleText->SetText(field.FieldName);
  channelProtocolUnit_->Required.Set(field.IsRequire);
}

// Of the account that stands in the form.
QString WithdrawAccountForm::NetworkKey() const {
  QCryptographicHash account(QCryptographicHash::Sha256);
  account.addData(channel_.OrderCode().toUtf8());
  for (const DepositInputUnit* unit : withdrawalInputUnits_) account.addData(unit->Value().toUtf8() + '\n');
  return "WithdrawNetwork_" + QString::fromLatin1(account.result().toHex());
}

void WithdrawAccountForm::RememberNetwork() const {
  // Masked, two accounts may look the same.
  const bool isWhole = std::ranges::all_of(withdrawalInputUnits_, &DepositInputUnit::CheckInputRule);
  if (channelProtocolUnit_ && isWhole) PreferenceData::SetOwnText(NetworkKey(), ChannelTypeCode());
}

// Only what is on file is put back: the chosen sub-type and the other fields keep what the player gave them.
void WithdrawAccountForm::ShowOnFile() {
  for (DepositInputUnit* unit : withdrawalInputUnits_) {
    const auto field =
        std::ranges::find(fieldsData_.TypeList, unit->FieldData().FieldKey, &TransferFieldData::FieldKey);
    if (!field->CurrentValue.isEmpty()) unit->SetData(*field, bankLists_, [this] { Changed.Raise(); }, true);
  }
  SetEditing(false);
}

void WithdrawAccountForm::SetEditing(bool isEditing) {
  bool isAnyOnFile = false;
  for (DepositInputUnit* unit : withdrawalInputUnits_) {
    // A bank that has gone must stay within reach.
    const bool isOnFile = unit->IsAsOnFile();
    unit->SetReadOnly(isOnFile && !isEditing);
    isAnyOnFile |= isOnFile;
  }
  isOnFile_.Set(isAnyOnFile);
  canEdit_.Set(fieldsData_.IsUpdateAccount && isAnyOnFile);
  isEditing_.Set(isEditing);
  Changed.Raise();
}

bool WithdrawAccountForm::IsComplete() const {
  return std::ranges::all_of(withdrawalInputUnits_,
                             [this](const DepositInputUnit* unit) {
                               return IsLeftAsOnFile(*unit) || unit->CheckInputRule();
                             }) &&
         (!channelProtocolUnit_ || channelProtocolUnit_->SelectProtocol());
}

std::optional<AccountParameters> WithdrawAccountForm::GetAllDepositInput() {
  AccountParameters values;
  bool isValid = true;
  for (DepositInputUnit* unit : withdrawalInputUnits_) {
    const DepositInputUnit::Content content =
        IsLeftAsOnFile(*unit) ? DepositInputUnit::Content{true, unit->Value()} : unit->GetInputContent();
    isValid &= content.IsValid;
    values[unit->FieldData().FieldKey] = content.Text;
  }
  return isValid ? std::optional(values) : std::nullopt;
}

QString WithdrawAccountForm::ChannelTypeCode() const {
  if (!channelProtocolUnit_ || !channelProtocolUnit_->SelectProtocol()) return "";
  return channelProtocolUnit_->SelectProtocol()->Code;
}

Task<> WithdrawAccountForm::Bind() {
  std::optional<AccountParameters> values = GetAllDepositInput();
  if (!values) co_return;
  const auto bind = binds_.Begin();
  const auto player = co_await ProfileChange::NeedProfile();
  if (!player || !bind.IsLatest()) co_return;
  const auto answer = co_await BindAccount(player->Id, channel_.MonetaryInfo.ChannelId, *values);
  bool isBound = answer && answer->IsSuccess() && answer->Data;
  if (answer.IsUnknown()) {
    const auto onFile = co_await GetAccountOnFile(channel_.OrderCode());
    isBound = onFile && Holds(onFile->TypeList, *values);
    // Cancelling the change shows it, and until then what was typed stays.
    if (onFile && bind.IsLatest()) fieldsData_ = *onFile;
  }
  if (!isBound) co_return TellNotBound(answer);

  UserNotices::ToastSuccess(TextOf("BindSuccessful"));
  if (!bind.IsLatest() || !IsAlive()) co_return;
  const bool isFirst = !isOnFile_.Get();
  for (TransferFieldData& field : fieldsData_.TypeList) {
    const QString* const bound = values->Find(field.FieldKey);
    if (bound && (isFirst || !field.CurrentValue.isEmpty())) field.CurrentValue = *bound;
    // That of the account before.
    if (field.FieldKey == kNetworkField) field.CurrentValue.clear();
  }
  ShowNetwork();
  ShowOnFile();
}
