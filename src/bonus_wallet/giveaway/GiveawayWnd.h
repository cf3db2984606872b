#pragma once

// The window with the bonuses that were granted and wait to be received, one by one or all at once.

#include "services/activity/ActivityClaims.h"
#include "ui/BaseCanvasWnd.h"
#include "ui/art/CountUpItem.h"
#include "ui/lists/PagedList.h"

class GiveawayWnd : public BaseCanvasWnd {
 public:
  Part<PagedList> ItemList{this, "ItemList"};
  Part<CountUpItem> TotalAmount{this, "HeroAmount"};
  Part<ButtonItem> ReceiveAllButton{this, "ReceiveAllButton"};
  Part<ButtonItem> ActivityButton{this, "ActivityButton"};

  void SetData(Action backAction);
  void ClickCloseBtn() override;

 private:
  void Init();
  PagedList::Fetch NewFetch();
  Task<PageReply> GetRecordList(LatestCall::Ticket load, PageRequest);
  void ShowTotal();

  Task<> ClickReceiveButton(UnReceiveBonusRecordData record);
  Task<> ClickReceiveAllButton();

  std::vector<UnReceiveBonusRecordData> records_;
  bool isReceiving_ = false;
  LatestCall loads_;
  Property<bool> isDue_{this, "due"};
};
