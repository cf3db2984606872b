#pragma once

// A medal's table of rewards, which folds open and shut.

#include "ui/layout/CollapsiblePanel.h"
#include "vip/club/VIPClubRules.h"
#include "vip/club/VIPMedal.h"

class VIPLevelBonusBonus : public UIComponent {
 public:
  Part<CollapsiblePanel> Panel{this, "Panel"};
  Part<VIPMedal> VIPIcon{this, "Medal"};
  Part<TextItem> Title{this, "Title"};

  // Fills the table, which opens when it holds the player's grade. The callback runs after each tap on its
  // head.
  void SetData(const VIPLevels& levels, VIPClubRules::BonusType bonusType, const QString& grades,
               const QString& currentVipGrade, const VipLevelRewardsVoMap& medal, Action callback);
  // Opens or shuts the table, also while it is still moving.
  void SetExpanded(bool expand);

 private:
  // The table as rows of texts. The first row has the titles.
  Property<QVariant> table_{this, "table"};
  Property<int> ownRow_{this, "ownRow"};
};
