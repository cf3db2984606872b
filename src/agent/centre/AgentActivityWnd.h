#pragma once

// The agent centre as a window over the lobby.

#include "agent/centre/AgentActivityPage.h"
#include "ui/BaseCanvasWnd.h"

class AgentActivityWnd : public BaseCanvasWnd {
 public:
  Part<TextItem> HeaderText{this, "TitleText"};
  Part<AgentActivityPage> AgentPage{this, "AgentPage"};

  void SetData(const QString& activityId, AgentTagType type, Action backAction);
};
