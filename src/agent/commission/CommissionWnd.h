#pragma once

// The commission activity as a window of three pages: invite, team and bonus.

#include "agent/commission/CommissionBonusPage.h"
#include "agent/commission/CommissionTeamPage.h"
#include "ui/BaseCanvasWnd.h"
#include "ui/widgets/UITabGroupController.h"

enum class CommissionTagType { None, InviteFriend, TeamTag, BonusTag };

class CommissionWnd : public BaseCanvasWnd {
 public:
  Part<TextItem> HeaderText{this, "TitleText"};
  Part<UITabGroupController> CommissionTags{this, "CommissionTags"};
  Part<CommissionTeamPage> TeamPage{this, "TeamPage"};
  Part<CommissionBonusPage> BonusPage{this, "BonusPage"};

  // Without an id the window closes at once.
  Task<> SetData(QString activityId, Action backAction);

 private:
  void ClickCommissionTag(CommissionTagType type);

  Property<int> selectType_{this, "selectType"};
};
