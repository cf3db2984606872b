#pragma once

// The form that binds an account to a withdrawal channel, or changes it. The channel defines its fields.

#include "core/common/Ref.h"
#include "kit/forms/DepositInputUnit.h"
#include "services/wallet/WithdrawModels.h"
#include "ui/lists/UnitGroup.h"

class SecurityCenterBind : public UIComponent {
 public:
  using EditAction = std::function<void(const Ref<FundAccountInfoData>&)>;

  Part<ButtonItem> EditBtn{this, "EditBtn"};
  Part<ButtonItem> RetryBanksBtn{this, "RetryBanksBtn"};

  // Whether a save goes on to claim the reward for a first account.
  bool ClaimsReward = false;

  // `editAction` gets all channels, as they are after a save. It may destroy the form.
  void SetData(MonetaryInfoData data, std::vector<BankListData> banks, EditAction editAction);

 protected:
  void OnCreate() override;

 private:
  bool IsEditable() const { return !infoData_.HasAccount || infoData_.IsUpdateAccount; }
  bool LacksBanks() const;
  Task<> LoadBanks();
  void Draw();
  void AddInputUnit(const FieldData& field);
  void CheckAllInputs();
  AccountParameters GetAllDepositInput() const;
  Task<> ClickEditBtn();
  // Shows the account that the server holds after a save. False when the channel can't be had, or doesn't
  // show the values that may have been saved.
  Task<bool> ShowSavedAccount(AccountParameters sent, bool isInDoubt);

  MonetaryInfoData infoData_;
  std::vector<BankListData> bankDatas_;
  EditAction editAction_;
  UnitGroup<DepositInputUnit> inputUnits_{this, "DepositInputUnitTemplate"};
  Property<bool> lacksBanks_{this, "lacksBanks"};
  Property<bool> isEditable_{this, "editable"};
  Property<bool> hasAccount_{this, "hasAccount"};
  DepositInputUnit* channelProtocolUnit_ = nullptr;  // the one of inputUnits_ that chooses the network
};
