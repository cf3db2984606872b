#pragma once

// The player's bonuses that still wait for their turnover, and those that have met it. He can move one that
// waits to the front.

#include "core/json/OrderedMap.h"
#include "ui/BaseCanvasWnd.h"
#include "ui/lists/PagedList.h"
#include "ui/widgets/UITabGroupController.h"

class BonusDetailWnd : public BaseCanvasWnd {
 public:
  Part<UITabGroupController> Tabs{this, "Tabs"};
  Part<ButtonItem> DropdownButton{this, "DropdownButton"};
  Part<PagedList> Bonuses{this, "Bonuses"};

  void SetData(Action backAction);
  void ClickCloseBtn() override;

 private:
  void Reload();
  Task<bool> GetTypeList();
  Task<PageReply> FetchPage(bool isProgress, int typeIndex, PageRequest page);
  void ClickDropdownAction();
  Task<> SetFirst(QString id);

  bool isProgress_ = true;
  int typeIndex_ = 0;
  int nextCompletePage_ = 0;
  std::optional<OrderedMap<QString>> typeList_;
};
