/*
 * Builds one input unit for each field that the server defines, locks those that still show the
 * value on file, and binds a changed account. SetData stores the channel and its fields, and
 * MakeWithdrawalInputUnit makes the units from them; cancelling an edit and a successful bind run
 * the same rebuild. What the player types outlives a rebuild in typed_, under a key made of the
 * channel and the values on file, so that key must be right whenever something is kept or put
 * back. The network's unit is held apart from the others and isn't part of the account's values.
 */
#include "wallet/withdraw/WithdrawAccountForm.h"

#include "account/BoundAccount.h"
#include "account/ProfileChange.h"
#include "data/DataOrToast.h"
#include "services/wallet/WithdrawService.h"

REGISTER_COMPONENT(WithdrawAccountForm);

namespace {

Task<Ref<WithdrawFieldsData>> GetAccountOnFile(const QString& channelCode) {
  const Unasked aside;
  return DataOrToast("the account on file", WithdrawService::GetWithdrawFieldsAsync(channelCode, ""));
}

// Whether the server's fields hold each value that was sent. A missing field counts as a mismatch,
// and fields that weren't sent are ignored.
bool Holds(const std::vector<TransferFieldData>& fields, const AccountParameters& values) {
  return std::ranges::all_of(values, [&](const auto& value) {
    const auto field = std::ranges::find(fields, value.first, &TransferFieldData::FieldKey);
    return field != fields.end() && field->CurrentValue == value.second;
  });
}

// Without an answer the outcome is unknown, so the text doesn't speak of failure. A refusal shows
// the server's message and then the general one; an accepted request whose data is false shows the
// general one alone.
void TellNotBound(const Answer<bool>& answer) {
  if (!answer) return UserNotices::ToastNoAnswer(answer.WasNeverSent, TextOf("BindOutcomeUnknown"));
  if (!answer->IsSuccess()) UserNotices::ToastRefusal(answer->Message);
  UserNotices::Toast(TextOf("BindFailed"));
}

}  // namespace

void WithdrawAccountForm::OnCreate() {
  OnTap(EditBtn, [this] {
    // Kept before the fields open, so that cancelling puts back what stood here when editing
    // began, without the edits.
    KeepTyped();
    SetEditing(true);
  });
  OnTap(CancelEditBtn, &WithdrawAccountForm::MakeWithdrawalInputUnit);
}

void WithdrawAccountForm::SetData(const WithdrawChannel& channel, WithdrawFieldsData fields,
                                  std::vector<BankListData> banks) {
  // A bind still under way belongs to the earlier fields. After this it is no longer the latest
  // and leaves the new ones alone.
  binds_.Drop();
  // Must run before channel_ and fieldsData_ change, as the key is made from them. An unfinished
  // edit isn't kept, so it doesn't come back as typed text.
  if (!isEditing_.Get()) KeepTyped();
  channel_ = channel;
  fieldsData_ = std::move(fields);
  PutInNewAccount(channel_.MonetaryInfo.ChannelId, fieldsData_.TypeList);
  bankLists_ = std::move(banks);
  MakeWithdrawalInputUnit();
}

// The key under which typed_ keeps what the player enters. It holds the account on file, so that nothing that
// was entered beside one account appears beside another.
QString WithdrawAccountForm::AccountOnFile() const {
  // Order code X with the values a and b on file gives X, a and b, each on a line of its own.
  QString account = channel_.OrderCode();
  for (const TransferFieldData& field : fieldsData_.TypeList) account += '\n' + field.CurrentValue;
  return account;
}

void WithdrawAccountForm::KeepTyped() {
  for (const auto& unit : units_) typed_.Keep(AccountOnFile(), *unit);
}

void WithdrawAccountForm::MakeWithdrawalInputUnit() {
  // These pointers lead into units_, so they are dropped together with the units.
  withdrawalInputUnits_.clear();
  channelProtocolUnit_ = nullptr;
  units_.Clear();
  const auto changed = [this] {
    DepositInputUnit::KeepToAccount(units_);
    Changed.Raise();
  };
  for (const TransferFieldData& field : fieldsData_.TypeList) {
    DepositInputUnit& unit = units_.Add();
    unit.Object()->setObjectName("Field " + field.FieldKey);
    // The network's unit keeps its place among the fields but is filled after the loop:
    // NetworkField looks up the network by the account, which is whole only once the other units
    // have their values back.
    if (field.IsNetworkChoice()) {
      channelProtocolUnit_ = &unit;
      continue;
    }
    unit.SetData(field, bankLists_, changed, true);
    typed_.PutBack(AccountOnFile(), unit);
    withdrawalInputUnits_.push_back(&unit);
  }
  if (channelProtocolUnit_) {
    channelProtocolUnit_->SetData(channel_.MonetaryInfo.TypeList, changed, NetworkField(), true);
    typed_.PutBack(AccountOnFile(), *channelProtocolUnit_);
  }
  DepositInputUnit::KeepToAccount(units_);
  hasFields_.Set(!units_.empty());
  SetEditing(false);
}

// The network's field. Its value is the network on file, unless the player has chosen another for this
// account.
TransferFieldData WithdrawAccountForm::NetworkField() const {
  // Called only while channelProtocolUnit_ is set, which means that the list has such a field, so
  // the search finds one.
  auto field = *std::ranges::find_if(fieldsData_.TypeList, &TransferFieldData::IsNetworkChoice);
  field.CurrentValue = NetworkBeside(channel_.MonetaryInfo.ChannelId, Account(), field.CurrentValue);
  return field;
}

AccountParameters WithdrawAccountForm::Account() const {
  AccountParameters account;
  for (const DepositInputUnit* unit : withdrawalInputUnits_)
    account[unit->FieldData().FieldKey] = unit->Value();
  return account;
}

QString WithdrawAccountForm::NetworkToRemember() const {
  // While a value is masked the network isn't stored, since two masked accounts may look the same.
  const bool isWhole = std::ranges::all_of(withdrawalInputUnits_, &DepositInputUnit::CheckInputRule);
  if (!channelProtocolUnit_ || !isWhole) return {};
  // A chosen network is stored by its code. Without a choice, kNoNetwork is stored only where
  // nothing is stored yet for this account, so an earlier choice isn't overwritten.
  if (channelProtocolUnit_->SelectProtocol()) return ChannelTypeCode();
  // A server may keep the network of the account before beside this one, which must not be chosen by itself.
  return ChosenNetwork(channel_.MonetaryInfo.ChannelId, Account()).isEmpty() ? kNoNetwork : QString();
}

void WithdrawAccountForm::RememberNetwork() const {
  const QString network = NetworkToRemember();
  if (!network.isEmpty()) SetChosenNetwork(channel_.MonetaryInfo.ChannelId, Account(), network);
}

void WithdrawAccountForm::SetEditing(bool isEditing) {
  bool isAnyOnFile = false;
  for (DepositInputUnit* unit : withdrawalInputUnits_) {
    // If the bank on file isn't offered any more, its field stays open, so that the player can choose
    // another.
    const bool isOnFile = unit->IsAsOnFile();
    unit->SetReadOnly(isOnFile && !isEditing);
    isAnyOnFile |= isOnFile;
  }
  isOnFile_.Set(isAnyOnFile);
  // A first account needs no edit button, since its fields are open already.
  canEdit_.Set(fieldsData_.IsUpdateAccount && isAnyOnFile);
  isEditing_.Set(isEditing);
  Changed.Raise();
}

bool WithdrawAccountForm::IsAccountComplete() const {
  // The network isn't among these units; LacksNetwork tells about it.
  return std::ranges::all_of(withdrawalInputUnits_, [this](const DepositInputUnit* unit) {
    return IsLeftAsOnFile(*unit) || unit->CheckInputRule();
  });
}

bool WithdrawAccountForm::LacksNetwork() const {
  return channelProtocolUnit_ && !channelProtocolUnit_->SelectProtocol();
}

std::optional<AccountParameters> WithdrawAccountForm::GetAllDepositInput() {
  AccountParameters values;
  bool isValid = true;
  for (DepositInputUnit* unit : withdrawalInputUnits_) {
    // The loop goes on after an invalid field, so that each invalid one shows its tip, not just
    // the first.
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
  // Read before the first wait, like the values: the form may have been rebuilt for another
  // channel by the time the answer comes.
  const QString network = NetworkToRemember();
  const auto bind = binds_.Begin();
  const auto player = co_await ProfileChange::NeedProfile();
  if (!player || !bind.IsLatest()) co_return;
  const PlayerSession::Owner owner;
  const auto answer = co_await BindAccount(player->Id, channel_.MonetaryInfo.ChannelId, *values, network);
  // Somebody else may be playing now, and the outcome isn't his to read.
  if (MayBeAnother(owner.Now())) co_return;
  bool isBound = answer && answer->IsSuccess() && answer->Data;
  // The request may have reached the server. The account on file decides: if it holds all the
  // values sent, the bind counts as done.
  if (answer.IsUnknown()) {
    const auto onFile = co_await GetAccountOnFile(channel_.OrderCode());
    isBound = onFile && Holds(onFile->TypeList, *values);
    // The account on file shows when the player cancels his change. Until then what he has typed stays.
    if (onFile && bind.IsLatest()) fieldsData_ = *onFile;
  }
  if (!isBound) co_return TellNotBound(answer);

  UserNotices::ToastSuccess(TextOf("BindSuccessful"));
  // The toast is due even when the form has moved on, but the fields below may be changed only if
  // they are still those of this bind.
  if (!bind.IsLatest() || !IsAlive()) co_return;
  const bool isFirst = !isOnFile_.Get();
  for (TransferFieldData& field : fieldsData_.TypeList) {
    const QString* const bound = values->Find(field.FieldKey);
    // A first account fills each bound field. On a later change, a field that was empty on file
    // stays empty there, and what was typed in it is kept as typed text below.
    if (bound && (isFirst || !field.CurrentValue.isEmpty())) field.CurrentValue = *bound;
    // The network on file belongs to the account before.
    if (field.IsNetworkChoice()) field.CurrentValue.clear();
  }
  // The new values on file have changed the key, so the typed values are kept again under it
  // before the rebuild looks for them.
  KeepTyped();
  MakeWithdrawalInputUnit();
}
