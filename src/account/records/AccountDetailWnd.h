#pragma once

// The list of all movements of the player's money, which he can filter by type and days, under his balance.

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
  // The key of the type that the player has chosen; empty for all types.
  QString TypeKey() const;

 private:
  Task<> ShowBalances();
  Task<std::optional<RecordPage>> FetchPage(RecordFilter filter, PageRequest page);
  void TakeTypes(const PlayerAccountDetailDict& names);

  OrderedMap<QString> typeList_;
};
