#pragma once

// One step that a friend takes, and what it brings. The arrow leads to the next step.

#include "ui/UIComponent.h"

class InviteFriendBonusUnit : public UIComponent {
 public:
  Part<TextItem> BonusTip{this, "BonusTip"};
  Part<TextItem> Bonus{this, "BonusAmount"};
  Part<QQuickItem> Arrow{this, "Arrow"};

  void SetData(const QString& artName, const QString& tip, const QString& money, bool showArrow);

 private:
  Property<QString> icon_{this, "Icon", "name"};
};
