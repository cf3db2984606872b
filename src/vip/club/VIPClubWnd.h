#pragma once

// The VIP club as a window.

#include "ui/BaseCanvasWnd.h"
#include "vip/club/VIPClubPage.h"

class VIPClubWnd : public BaseCanvasWnd {
 public:
  Part<TextItem> HeaderText{this, "TitleText"};
  Part<VIPClubPage> VipClubPage{this, "VipClubPage"};

  Task<> SetData(QString activityId, Action backAction);
};
