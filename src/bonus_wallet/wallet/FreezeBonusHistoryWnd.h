#pragma once

// The window with the bonus cards that are over: completed or expired.

#include "services/activity/bonus_wallet/AuditBonus.h"
#include "ui/BaseCanvasWnd.h"
#include "ui/lists/PagedList.h"
#include "ui/widgets/UITabGroupController.h"

class FreezeBonusHistoryWnd : public BaseCanvasWnd {
 public:
  Part<UITabGroupController> Tabs{this, "Tabs"};
  Part<PagedList> Cards{this, "Cards"};

  void SetData(Action backAction);

 private:
  void ClickSelectTag(AuditBonusCardStatus status);

  std::optional<AuditBonusCardStatus> selectStatus_;
};
