#pragma once

// The commission that waits to be claimed, and below it the team that has earned it.

#include "agent/centre/AgentTab.h"
#include "agent/commission/CommissionActivityPage.h"
#include "agent/commission/CommissionBonusPage.h"
#include "agent/commission/CommissionTeamPage.h"
#include "ui/lists/PagedList.h"

class ProxyCommissionTag : public AgentTab {
 public:
  Part<PagedList> LoopScroller{this, "LoopScroller"};
  // Holds the three pages, and scrolls with the list.
  Part<QQuickItem> Blocks{this, "Blocks"};
  Part<CommissionActivityPage> ActivityPage{this, "ActivityPage"};
  Part<CommissionBonusPage> BonusPage{this, "BonusPage"};
  Part<CommissionTeamPage> TeamPage{this, "TeamPage"};

  AgentTagType TagType() const override { return AgentTagType::Commission; }
  // Loads the tab anew, with the filters as they stand.
  void OnSelect() override;

 protected:
  void OnCreate() override;

 private:
  void MakeRoomForBlocks();
  void ShowTeamPage();
  void OnTeamPicker(int level, const QString& memberName);
  void LoadData();
  Task<PageReply> FetchMembers(QString memberName, QString levelId, PageRequest page);

  // How many members each level has, as the first reply has told.
  std::vector<CommissionTeamNumData> teamNumMap_;
  // The chosen level's place in teamNumMap_, counted from 1. 0 stands for all levels.
  int levelIndex_ = 0;
  QString memberName_ = "";
};
