#pragma once

// The VIP club as a window, under the strip of the other activities.

#include "kit/activity/HorizontalActivityMenu.h"
#include "ui/BaseCanvasWnd.h"
#include "vip/club/VIPClubPage.h"

class VIPClubWnd : public BaseCanvasWnd {
 public:
  Part<TextItem> HeaderText{this, "TitleText"};
  Part<HorizontalActivityMenu> ActivityMenu{this, "ActivityMenu"};
  Part<VIPClubPage> VipClubPage{this, "VipClubPage"};

  Task<> SetData(QString activityId, Action backAction);
};
