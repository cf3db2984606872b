#pragma once

// One medal's table of rewards, which folds open and shut.

#include "ui/layout/CollapsiblePanel.h"
#include "vip/club/VIPClubRules.h"
#include "vip/club/VIPMedal.h"

class VIPLevelBonusBonus : public UIComponent {
 public:
  Part<CollapsiblePanel> Panel{this, "Panel"};
  Part<VIPMedal> VIPIcon{this, "Medal"};
  Part<TextItem> Title{this, "Title"};

  // Opens when it holds the player's grade. The callback runs after each tap on its head.
  void SetData(const VIPLevels& levels, VIPClubRules::BonusType bonusType, const QString& grades,
               const QString& currentVipGrade, const VipLevelRewardsVoMap& medal, Action callback);
  // Also in the middle of a fold.
  void SetExpanded(bool expand);

 private:
  // Rows of texts, the first of them the titles.
  Property<QVariant> table_{this, "table"};
  Property<int> ownRow_{this, "ownRow"};
};
