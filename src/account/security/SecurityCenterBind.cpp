#include "account/security/SecurityCenterBind.h"

#include "account/BindReward.h"
#include "account/BoundAccount.h"
#include "data/DataOrToast.h"
#include "data/PlayerInformation.h"
#include "services/wallet/WithdrawService.h"
#include "ui/loading/LoadingScope.h"

REGISTER_COMPONENT(SecurityCenterBind);

namespace {

constexpr QLatin1String kProtocolKey{"accountType"};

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

Task<bool> UpdatePlayerAccountAsync(QString channelId, AccountParameters values) {
  const auto player = PlayerInformation::Instance().PlayerData();
  if (!PlayerInformation::Instance().IsLogin() || !player) co_return false;
  try {
    const auto reply = co_await WithdrawService::UpdatePlayerAccountAsync(player->Id, channelId, values);
    co_return UserNotices::Accepted(reply) && reply->Data;
  } catch (...) {
    LogError("the binding of a withdrawal account", std::current_exception());
  }
  co_return false;
}

Task<bool> ClaimAccountReward() {
  const auto conditions = co_await BindReward::Conditions();
  if (!BindReward::IsOpen(conditions, TaskRewardType::WITHDRAW_ACCOUNT)) co_return false;
  co_return co_await BindReward::Claim(TaskRewardType::WITHDRAW_ACCOUNT);
}

}  // namespace

void SecurityCenterBind::SetData(MonetaryInfoData data, std::vector<BankListData> banks,
                                 EditAction editAction) {
  infoData_ = std::move(data);
  bankDatas_ = std::move(banks);
  editAction_ = std::move(editAction);
  Draw();
}

void SecurityCenterBind::Draw() {
  isEditable_.Set(IsEditable());
  hasAccount_.Set(infoData_.HasAccount);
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
  if (field.FormInputName != kProtocolKey) {
    unit.SetData(InputFieldOf(field), bankDatas_, changed, IsEditable());
    return unit.SetReadOnly(!IsEditable());
  }
  channelProtocolUnit_ = &unit;
  unit.SetData(infoData_.TypeList, changed, field.CurrentValue, IsEditable());
  unit.SetReadOnly(!IsEditable() || infoData_.TypeList.empty());
  unit.TitleText->SetText(field.FieldName);
  unit.Required.Set(field.IsRequired);
}

void SecurityCenterBind::CheckAllInputs() {
  EditBtn->SetInteractable(std::ranges::all_of(inputUnits_, [this](const auto& unit) {
    return unit.get() == channelProtocolUnit_ ? unit->SelectProtocol().has_value() : unit->CheckInputRule();
  }));
}

AccountParameters SecurityCenterBind::GetAllDepositInput() const {
  AccountParameters values;
  if (channelProtocolUnit_ && channelProtocolUnit_->SelectProtocol())
    values[kProtocolKey] = channelProtocolUnit_->SelectProtocol()->Code;
  for (const auto& unit : inputUnits_) {
    if (unit.get() == channelProtocolUnit_) continue;
    if (const auto content = unit->GetInputContent(); content.IsValid)
      values[unit->FieldData().FieldKey] = content.Text;
  }
  return values;
}

// Goes on to its end also when the form is destroyed on the way.
Task<> SecurityCenterBind::ClickEditBtn() {
  const PlayerSession::Ticket session;
  const LoadingScope loading;
  const bool isSaved = co_await UpdatePlayerAccountAsync(infoData_.ChannelId, GetAllDepositInput());
  if (!session.IsCurrent()) co_return;
  if (!isSaved) co_return UserNotices::Toast(TextOf("EditWithdrawalAccountFailed"));

  co_await ShowSavedAccount();
  if (!session.IsCurrent()) co_return;
  if (ClaimsReward && co_await ClaimAccountReward()) co_return;
  UserNotices::ToastSuccess(TextOf("EditWithdrawalAccountSuccessful"));
}

Task<> SecurityCenterBind::ShowSavedAccount() {
  const auto accounts = co_await DataOrToast("the fund accounts", WithdrawService::GetFundAccountAsync());
  const MonetaryInfoData* const saved = accounts ? FindChannel(*accounts, infoData_.ChannelId) : nullptr;
  if (!saved) co_return;
  infoData_ = *saved;
  if (IsAlive()) Draw();
  if (const EditAction action = editAction_) action(accounts);
}
