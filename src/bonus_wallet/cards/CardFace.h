#pragma once

// The part that all cards of the bonus wallet have: name, amount, and the turnover made against the turnover
// needed, with a second bar for what a spend would add.

#include "bonus_wallet/cards/TurnoverGoal.h"
#include "engine/LatestCall.h"
#include "ui/UIComponent.h"
#include "ui/widgets/FillItem.h"

class CardFace : public UIComponent {
 public:
  Part<TextItem> ActivityNameText{this, "ActivityNameText"};
  Part<TextItem> FavorableText{this, "FavorableText"};
  Part<TextItem> VIPBonusText{this, "VIPBonusText"};
  Part<TextItem> MadeText{this, "MadeText"};
  Part<TextItem> AuditPointText{this, "AuditPointText"};
  Part<FillItem> ProgressBar{this, "ProgressBar"};
  Part<FillItem> AddAuditPoint{this, "AddAuditPoint"};

  // A card that is neither frozen nor to be withdrawn can't be drawn.
  static bool Draws(const BonusCardData& card) { return card.BonusSendWay != AuditBonusSendWay::All; }
  // The VIP's extra, such as "(VIP+5)"; empty without one.
  static QString VIPExtra(const BonusCardData& card);
  static double AnimationSeconds(const Decimal& from, const Decimal& to);

  void SetData(const BonusCardData& card);
  void SetData(const UnauditedData& row);

  // Previews a spend at once, and ends an animation.
  void ShowAddPoint(AuditBonusType type, const Decimal& amount);
  // Moves the goal's figure for that type to the target. A simulation moves only the second bar.
  Task<> ShowAnimation(AuditBonusType type, Decimal target, bool isSimulation);

 private:
  void ShowGoal(const TurnoverGoal& goal);
  void ShowProgress(const TurnoverGoal& now, bool isSimulation);

  TurnoverGoal goal_;
  LatestCall moves_;
  Property<QString> kind_{this, "kind"};
};
