#pragma once

// The window of the bonus wallet: the bonuses that wait for their turnover, under the points and coins that
// can be spent on them.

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
  // The setting of the automatic allocation. All of it is off until it has been read.
  GetAutoAllocationData autoData_;
  bool isShowRecommendFinger_ = false;
  // True when the cards must load anew once the wallet can be seen again.
  bool isOld_ = false;
  LatestCall loads_;
};
