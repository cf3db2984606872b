#pragma once

// The bonus wallet: the bonuses that wait for their turnover, under the points and coins that can be spent on
// them.

#include "services/activity/bonus_wallet/AuditBonus.h"
#include "ui/BaseCanvasWnd.h"
#include "ui/lists/PagedList.h"

class FreezeBonusWnd : public BaseCanvasWnd {
 public:
  Part<PagedList> Cards{this, "Cards"};
  Part<ButtonItem> HelpBtn{this, "HelpBtn"};

  void SetData(AuditBonusSendWay selectSendWay, Action backAction);
  void ReloadData();

 protected:
  void OnEnable() override;

 private:
  void Renew();
  PagedList::Fetch NewFetch();
  Task<PageReply> GetAuditBonusCards(LatestCall::Ticket load, PageRequest page);
  Task<> LoadFingerRule(LatestCall::Ticket load);
  Task<> LoadAutoAllocation(LatestCall::Ticket load);
  void ShowHead();
  void ShowGuideOnce();

  void ClickSelectType(AuditBonusSendWay way);
  void ClickUse(AuditBonusType type, const BonusCardData& card);
  void ClickAutoAllocationBtn();
  Task<> SaveAutoAllocation(bool isUnlockCoin, bool isAduit);

  AuditBonusSendWay selectSendWay_ = AuditBonusSendWay::All;
  std::optional<AuditBonusWalletData> walletData_;
  // All off while there is no setting.
  GetAutoAllocationData autoData_;
  bool isShowRecommendFinger_ = false;
  // Money has moved while the wallet lay out of sight.
  bool isOld_ = false;
  LatestCall loads_;
};
