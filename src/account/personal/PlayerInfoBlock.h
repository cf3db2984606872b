#pragma once

// The head of the account page: who the player is, what he has, and his place in the VIP club.

#include "engine/LatestCall.h"
#include "services/account/PlayerModels.h"
#include "services/activity/ActivityList.h"
#include "ui/UIComponent.h"
#include "ui/pictures/PictureSlot.h"

class PlayerInfoBlock : public UIComponent {
 public:
  Part<ButtonItem> AvatarButton{this, "AvatarButton"};
  Part<PictureSlot> AvatarImage{this, "AvatarImage"};
  Part<TextItem> VIPLevelText{this, "VIPLevelText"};
  Part<TextItem> PlayerNameText{this, "PlayerNameText"};
  Part<ButtonItem> EditNameButton{this, "EditNameButton"};
  Part<TextItem> RestNameBonusText{this, "RestNameBonusText"};
  Part<ButtonItem> RestNameBonusBtn{this, "RestNameBonusBtn"};
  Part<TextItem> IdText{this, "IdText"};
  Part<ButtonItem> CopyIdBtn{this, "CopyIdBtn"};
  Part<TextItem> TelText{this, "TelText"};
  Part<ButtonItem> GuestUpgeadeBtn{this, "GuestUpgeadeBtn"};

  Part<TextItem> AmountText{this, "AmountText"};
  Part<ButtonItem> AmountDetailsBtn{this, "AmountDetailsBtn"};
  Part<ButtonItem> RetryBtn{this, "AmountRetryBtn"};
  Part<ButtonItem> DepositBtn{this, "DepositBtn"};
  Part<ButtonItem> WithdrawalBtn{this, "WithdrawalBtn"};
  // Each of the next four buttons is a whole row, with its figure.
  Part<ButtonItem> PassbookDetailsBtn{this, "PassbookDetailsBtn"};
  Part<ButtonItem> FreezeBonusBtn{this, "FreezeBonusBtn"};
  Part<ButtonItem> GoJackpotBtn{this, "GoJackpotBtn"};
  Part<ButtonItem> RecommendBonusBtn{this, "RecommendBonusBtn"};
  Part<ButtonItem> PassbookHelpBtn{this, "PassbookHelpBtn"};
  Part<ButtonItem> JackpotHelpBtn{this, "JackpotHelpBtn"};
  Part<ButtonItem> RecommendBonusHelpBtn{this, "RecommendBonusHelpBtn"};
  Part<PictureItem> JackpotIcon{this, "JackpotIcon"};
  Property<QString> PassbookAmountText{this, "PassbookDetailsBtn", "figure"};
  Property<bool> PassbookDetailReddot{this, "PassbookDetailsBtn", "dot"};
  Property<QString> JackpotTitle{this, "GoJackpotBtn", "title"};
  Property<QString> JackpotText{this, "GoJackpotBtn", "figure"};
  Property<QString> RecommendBonusNumberText{this, "RecommendBonusBtn", "figure"};

  Part<ButtonItem> VipEventButton{this, "VipEventButton"};
  Part<TextItem> VIPLvText{this, "VIPLvText"};
  Part<TextItem> VIPClassText{this, "VIPClassText"};
  Part<TextItem> VIPClassRangeText{this, "VIPClassRangeText"};
  Property<int> VIPIconImg{this, "VIPIconImg", "rank"};

  // Shows the player who is logged in, if any. `updateAction` refreshes the page around this block.
  void SetData(Action updateAction);
  Task<> SetVipUI(std::vector<ActivityListData> lobbyActivityList);
  Task<> ShowReddot();

  // The id of the VIP club; empty when the list has none.
  static QString VipActivityIdIn(const std::vector<ActivityListData>& activities);
  static QString ShortName(const QString& nickname);
  // The mail address or phone number with which the player logs in; empty for a guest.
  static QString AccountOf(const PlayerInfoData& player);

 protected:
  void OnCreate() override;

 private:
  void ForgetPlayer();
  void SetHead();
  void ArrangeMoneyArea();
  Task<> CheckDataAccuracyAsync();
  // Offers another try after the amounts couldn't be read. The old amounts stay, unless a write has ended
  // since: then nobody knows whether they still hold.
  void ShowAmountsFailed();
  void ShowPlayerInfo();

  void EditName();
  void OpenReferralPage();

  Ref<AmountInfo> PlayerAmountInfo;
  QString VIPActivityId;
  Action UpdateAction;
  // How many writes had ended when the shown amounts were requested.
  int endedWrites_ = 0;
  LatestCall amountReads_;
  LatestCall vipReads_;
  LatestCall bonusReads_;
  Property<bool> hasFailed_{this, "failed"};
};
