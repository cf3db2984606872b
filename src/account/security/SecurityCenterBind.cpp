/*
 * Builds a form from the fields of a channel, saves what is typed and reads the account back.
 * SetData stores the channel and Draw makes one input per field from it. Each change runs
 * CheckAllInputs, which decides whether the button can be tapped. ClickEditBtn sends the valid
 * values, then ShowSavedAccount replaces infoData_ with the server's channel and passes all
 * channels to editAction_.
 */
#include "account/security/SecurityCenterBind.h"

#include "account/BindReward.h"
#include "account/BoundAccount.h"
#include "account/ProfileChange.h"
#include "data/DataOrToast.h"
#include "engine/WaitAtMost.h"
#include "services/wallet/DepositService.h"
#include "ui/loading/LoadingScope.h"

REGISTER_COMPONENT(SecurityCenterBind);

namespace {

TransferFieldData InputFieldOf(const FieldData& field) {
  TransferFieldData input;
  input.FieldKey = field.FormInputName;
  input.CurrentValue = field.CurrentValue;
  input.FieldName = field.FieldName;
  input.IsRequire = field.IsRequired;
  input.FieldTips = field.Tips;
  input.TipsRule = field.TipsRule;
  return input;
}

// Whether the channel shows that the values were saved. The server may mask them, so where there was no
// account before, any account will do.
bool Shows(const MonetaryInfoData& channel, const AccountParameters& values, bool hadAccount) {
  // Fields that weren't sent are ignored. If "1234" was sent and the channel shows "**34", a first
  // account counts as saved, but a changed one doesn't.
  return channel.HasAccount &&
         (!hadAccount || std::ranges::all_of(channel.FieldList, [&](const FieldData& field) {
           const QString* const sent = values.Find(field.FormInputName);
           return !sent || *sent == field.CurrentValue;
         }));
}

}  // namespace

void SecurityCenterBind::OnCreate() {
  OnTap(EditBtn, &SecurityCenterBind::ClickEditBtn);
  OnTap(RetryBanksBtn, &SecurityCenterBind::LoadBanks);
}

void SecurityCenterBind::SetData(MonetaryInfoData data, std::vector<BankListData> banks,
                                 EditAction editAction) {
  infoData_ = std::move(data);
  bankDatas_ = std::move(banks);
  editAction_ = std::move(editAction);
  Draw();
}

bool SecurityCenterBind::LacksBanks() const {
  // An empty list matters only to a channel that has a field for choosing a bank.
  return bankDatas_.empty() && std::ranges::any_of(infoData_.FieldList, [](const FieldData& field) {
           return InputFieldOf(field).IsBankChoice();
         });
}

Task<> SecurityCenterBind::LoadBanks() {
  const LoadingScope loading;
  const auto banks = co_await DataOrToast("the list of banks", DepositService::GetBankList());
  // The form may be gone after the wait. An empty list changes nothing, so the player can try
  // again.
  if (!IsAlive() || banks.empty()) co_return;
  bankDatas_ = banks;
  Draw();
}

// Rebuilds every input from infoData_, so text that was typed but not saved is not carried over.
void SecurityCenterBind::Draw() {
  lacksBanks_.Set(LacksBanks());
  isEditable_.Set(IsEditable());
  hasAccount_.Set(infoData_.HasAccount);
  // This points into inputUnits_, so it is reset before the units are cleared. AddInputUnit sets
  // it again if the channel has a network field.
  channelProtocolUnit_ = nullptr;
  inputUnits_.Clear();
  for (const FieldData& field : infoData_.FieldList) AddInputUnit(field);
  CheckAllInputs();
}

void SecurityCenterBind::AddInputUnit(const FieldData& field) {
  const auto changed = [this] {
    if (IsAlive()) CheckAllInputs();
  };
  DepositInputUnit& unit = inputUnits_.Add();
  unit.Object()->setObjectName("Field " + field.FormInputName);
  Listen(unit.Input->InputField->Submitted, [this](const QString&) { EditBtn->Click(); });
  TransferFieldData input = InputFieldOf(field);
  // A network field is filled from the channel's TypeList further down; the others get the banks.
  if (!input.IsNetworkChoice()) {
    unit.SetData(input, bankDatas_, changed, IsEditable());
    return unit.SetReadOnly(!IsEditable());
  }
  channelProtocolUnit_ = &unit;
  if (IsEditable()) {
    // NetworkBeside gets the saved values of all fields, since the network has to fit the account.
    // In a form that can't be edited the saved network stays as it is.
    AccountParameters account;
    for (const FieldData& each : infoData_.FieldList)
      account[each.FormInputName] = each.CurrentValue.trimmed();
    input.CurrentValue = NetworkBeside(infoData_.ChannelId, account, input.CurrentValue);
  }
  unit.SetData(infoData_.TypeList, changed, input, IsEditable());
  // With no types there is nothing to choose from.
  unit.SetReadOnly(!IsEditable() || infoData_.TypeList.empty());
}

void SecurityCenterBind::CheckAllInputs() {
  // Runs before the check, so that the button is judged by the inputs as this call leaves them.
  DepositInputUnit::KeepToAccount(inputUnits_);
  EditBtn->SetInteractable(std::ranges::all_of(inputUnits_, [this](const auto& unit) {
    return unit.get() == channelProtocolUnit_ ? unit->SelectProtocol().has_value() : unit->CheckInputRule();
  }));
}

AccountParameters SecurityCenterBind::GetAllDepositInput() const {
  AccountParameters values;
  // Neither an unchosen network nor an input with invalid content gets an entry, so a missing key
  // means that the field wasn't sent.
  if (channelProtocolUnit_ && channelProtocolUnit_->SelectProtocol())
    values[channelProtocolUnit_->FieldData().FieldKey] = channelProtocolUnit_->Value();
  for (const auto& unit : inputUnits_) {
    if (unit.get() == channelProtocolUnit_) continue;
    if (const auto content = unit->GetInputContent(); content.IsValid)
      values[unit->FieldData().FieldKey] = content.Text;
  }
  return values;
}

// Saves the account. This goes on to its end also when the form is destroyed on the way.
Task<> SecurityCenterBind::ClickEditBtn() {
  // Both are read before the first wait, so later typing can't change what is sent, nor what the
  // saved channel is compared with.
  const AccountParameters values = GetAllDepositInput();
  const QString network = channelProtocolUnit_ ? channelProtocolUnit_->Value() : QString();
  const auto player = co_await ProfileChange::NeedProfile();
  if (!player) co_return;
  // Taken once the profile is there. The checks after the later waits end the save quietly if the
  // session has changed.
  const PlayerSession::Ticket session;
  const LoadingScope loading;
  const auto answer = co_await BindAccount(player->Id, infoData_.ChannelId, values, network);
  if (!session.IsCurrent()) co_return;
  // Three outcomes are told apart: a request that never left saved nothing, a refusal is a
  // failure, and a lost answer leaves the result open.
  if (answer.WasNeverSent) co_return UserNotices::ToastNoAnswer(true, {});
  if (answer && !(UserNotices::Accepted(answer) && answer->Data))
    co_return UserNotices::Toast(TextOf("EditWithdrawalAccountFailed"));

  // If the answer was lost, the channel itself shows whether the account was saved.
  const auto showing = ShowSavedAccount(values, !answer);
  // With an answer the save is certain, so reading the account back may take only a limited time.
  // Without one, its result decides and is awaited to the end.
  if (answer) co_await WaitAtMost(kAsidePatienceMilliseconds, Ended(showing));
  const bool isSaved = answer || co_await showing;
  if (!session.IsCurrent()) co_return;
  if (!isSaved) co_return UserNotices::Toast(TextOf("EditWithdrawalAccountUnknown"));
  if (ClaimsReward) {
    const auto isPaid = co_await BindReward::ClaimEarned(TaskRewardType::WITHDRAW_ACCOUNT);
    // A paid reward takes the place of the success message. If nothing was paid, or that isn't
    // known, the message still appears.
    if (isPaid.value_or(false)) co_return;
  }
  UserNotices::ToastSuccess(TextOf("EditWithdrawalAccountSuccessful"));
}

Task<bool> SecurityCenterBind::ShowSavedAccount(AccountParameters sent, bool isInDoubt) {
  const auto accounts = co_await BoundAccounts();
  const MonetaryInfoData* const saved = accounts ? FindChannel(*accounts, infoData_.ChannelId) : nullptr;
  // What was typed stays in the form until the server holds it.
  if (!saved || (isInDoubt && !Shows(*saved, sent, infoData_.HasAccount))) co_return false;
  // Replaced even when the inputs aren't redrawn, so the next save compares with the account that
  // the server now holds.
  infoData_ = *saved;
  // If the reply comes late, the player may be changing the account again, and the form must keep that.
  if (IsAlive() && GetAllDepositInput() == sent) Draw();
  // Comes last and runs from a copy, because the action may destroy the form.
  if (const EditAction action = editAction_) action(accounts);
  co_return true;
}
