#pragma once

// Every movement of the player's money, by type and days, under the balance.

#include "core/json/OrderedMap.h"
#include "kit/records/RecordList.h"
#include "ui/BaseCanvasWnd.h"

struct PlayerAccountDetailDict;

class AccountDetailWnd : public BaseCanvasWnd {
 public:
  Part<RecordList> Records{this, "Records"};
  Part<TextItem> TotalMoneyText{this, "TotalMoneyText"};
  Part<TextItem> FreezeBonusCardTotalText{this, "FreezeBonusCardTotalText"};
  Part<ButtonItem> FreezeBonusCardTotalBtn{this, "FreezeBonusCardTotalBtn"};

  void SetData(Action backAction);
  // Empty for all types.
  QString TypeKey() const;

 private:
  Task<> ShowBalances();
  Task<std::optional<RecordPage>> FetchPage(RecordFilter filter, PageRequest page);
  void TakeTypes(const PlayerAccountDetailDict& names);

  OrderedMap<QString> typeList_;
};
