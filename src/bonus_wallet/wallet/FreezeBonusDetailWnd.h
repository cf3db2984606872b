#pragma once

// The window with the batches of bet points or of unlock coins: those at hand, those spent and those that
// have lapsed.

#include "services/activity/bonus_wallet/AuditBonus.h"
#include "ui/BaseCanvasWnd.h"
#include "ui/lists/PagedList.h"
#include "ui/widgets/UITabGroupController.h"

class FreezeBonusDetailWnd : public BaseCanvasWnd {
 public:
  Part<TextItem> HeaderText{this, "TitleText"};
  Part<UITabGroupController> Tabs{this, "Tabs"};
  Part<PagedList> Details{this, "Details"};
  Part<ButtonItem> GoToGameBtn{this, "GoToGameBtn"};

  void SetData(AuditBonusType type, Action backAction);

 protected:
  void OnEnable() override { Renew(); }

 private:
  void ClickSelectType(AuditBonusStatus status);
  void Renew();
  PagedList::Fetch NewFetch() const;

  AuditBonusType type_{};
  std::optional<AuditBonusStatus> selectStatus_;
  Property<bool> inCoins_{this, "inCoins"};
};
