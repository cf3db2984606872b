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
  // Each of these is a whole row, with its figure.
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

  // The action refreshes the page. Nothing happens while nobody is logged in.
  void SetData(Action updateAction);
  Task<> SetVipUI(std::vector<ActivityListData> lobbyActivityList);
  Task<> ShowReddot();

  // Empty when the list has no VIP club.
  static QString VipActivityIdIn(const std::vector<ActivityListData>& activities);
  static QString ShortName(const QString& nickname);
  // What the player logs in with; empty for a guest.
  static QString AccountOf(const PlayerInfoData& player);

 protected:
  void OnCreate() override;

 private:
  void ForgetPlayer();
  void SetHead();
  void ArrangeMoneyArea();
  Task<> CheckDataAccuracyAsync();
  // After a write nobody knows whether the old ones still hold.
  void ShowAmountsFailed();
  void ShowPlayerInfo();

  void EditName();
  void OpenReferralPage();

  Ref<AmountInfo> PlayerAmountInfo;
  QString VIPActivityId;
  Action UpdateAction;
  // So many writes had ended when the amounts were asked for.
  int endedWrites_ = 0;
  LatestCall amountReads_;
  LatestCall vipReads_;
  LatestCall bonusReads_;
  Property<bool> hasFailed_{this, "failed"};
};
